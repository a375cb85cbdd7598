import { Path } from 'react-native-svg';
import { vellarin } from './brand/lettering.ts';
import { WordMark } from './brand/WordMark.tsx';

interface VellarinLogoProps {
  color?: string | null;
  width?: string | number | null;
  height?: string | number | null;
}

export function VellarinLogo({ color, width, height }: VellarinLogoProps) {
  const paint = color || 'white';
  return (
    <WordMark label="Vellarin" width={width || '102'} height={height || '21'} viewBox="0 0 102 21">
      <Path d={vellarin} fill={paint} />
      <Path
        d="M1.3 21.5A5 5 0 0 1 5.9 14.5h15.6a7 7 0 0 1 6.5 4.4L39 46.7 31.3 66.2a1.6 1.6 0 0 1-2.9.2ZM86.7 7A5 5 0 0 0 82.1 0H66.5a7 7 0 0 0-6.5 4.4L33 72.7A3 3 0 0 0 35.8 77h14.4a7 7 0 0 0 6.4-4.3Z"
        transform="translate(0 1.2) scale(.24)"
        fill={paint}
        opacity={0.7}
      />
    </WordMark>
  );
}
