import { Path, Svg } from 'react-native-svg';

interface LogoMarkProps {
  /** Width and height of the box: the mark keeps its own proportions and stands in the middle. */
  size?: number;
  left?: string;
  right?: string;
}

export function LogoMark({ size = 81, left = '#A49CF1', right = '#665AE2' }: LogoMarkProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 88 77" fill="none">
      <Path
        d="M1.3 21.5A5 5 0 0 1 5.9 14.5h15.6a7 7 0 0 1 6.5 4.4L44 59.5 37.2 75.5a1.8 1.8 0 0 1-3.3 0Z"
        fill={left}
      />
      <Path
        d="M86.7 7A5 5 0 0 0 82.1 0H66.5a7 7 0 0 0-6.5 4.4L33 72.7A3 3 0 0 0 35.8 77h14.4a7 7 0 0 0 6.4-4.3Z"
        fill={right}
      />
    </Svg>
  );
}
