import { Path, Svg } from 'react-native-svg';

interface ArrowProps {
  color: string;
  width: number;
  height: number;
}

export function Arrow({ color, width, height }: ArrowProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 33 28" fill="none">
      <Path
        d="M17.9 1a2 2 0 0 1 2.9 0l11 11.6a2 2 0 0 1 0 2.8l-11 11.6a2 2 0 0 1-2.9-2.8l7.7-8.2H2.5a2 2 0 0 1 0-4h23.1l-7.7-8.2a2 2 0 0 1 0-2.8Z"
        fill={color}
      />
    </Svg>
  );
}
