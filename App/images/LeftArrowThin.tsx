import { Path, Svg } from 'react-native-svg';

export function LeftArrowThin({ width = 32, height = 33 }: { width?: number; height?: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 22 23" fill="none">
      <Path
        d="M14.7 4.3a1 1 0 0 1 0 1.4l-5.8 5.8 5.8 5.8a1 1 0 0 1-1.4 1.4l-6.5-6.5a1 1 0 0 1 0-1.4l6.5-6.5a1 1 0 0 1 1.4 0Z"
        fill="white"
      />
    </Svg>
  );
}
