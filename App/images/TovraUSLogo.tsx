import { Path } from 'react-native-svg';
import { tovraUS } from './brand/lettering.ts';
import { TovraEmblem } from './brand/TovraEmblem.tsx';
import { WordMark } from './brand/WordMark.tsx';

interface TovraUSLogoProps {
  width?: number;
  height?: number;
  textColor?: string;
}

export function TovraUSLogo({ width = 88, height = 19, textColor = 'white' }: TovraUSLogoProps) {
  return (
    <WordMark label="Tovra US" width={width} height={height} viewBox="0 0 88 19">
      <TovraEmblem isUS transform="translate(0 1.9) scale(.49)" />
      <Path d={tovraUS} fill={textColor} />
    </WordMark>
  );
}
