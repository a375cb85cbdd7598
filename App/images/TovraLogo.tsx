import { Path } from 'react-native-svg';
import { tovra } from './brand/lettering.ts';
import { TovraEmblem } from './brand/TovraEmblem.tsx';
import { WordMark } from './brand/WordMark.tsx';

interface TovraLogoProps {
  width?: number;
  height?: number;
  textColor?: string;
}

export function TovraLogo({ width = 62, height = 19, textColor = 'white' }: TovraLogoProps) {
  return (
    <WordMark label="Tovra" width={width} height={height} viewBox="0 0 62 19">
      <TovraEmblem transform="translate(0 1.9) scale(.49)" />
      <Path d={tovra} fill={textColor} />
    </WordMark>
  );
}
