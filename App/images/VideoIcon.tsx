import { Path, Svg } from 'react-native-svg';

export function VideoIcon({ width = 22, height = 23 }: { width?: number; height?: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 22 23" fill="none">
      <Path d="M3 3.6a2.5 2.5 0 0 1 3.7-2.2l13.3 7.9a2.5 2.5 0 0 1 0 4.4L6.7 21.6A2.5 2.5 0 0 1 3 19.4Z" fill="white" />
    </Svg>
  );
}
