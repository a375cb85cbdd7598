import { Circle, Path, Svg } from 'react-native-svg';

export function CircledCheckmark({ fillColor = 'white' }: { fillColor?: string }) {
  return (
    <Svg width={100} height={100} viewBox="0 0 100 100" fill="none">
      <Circle cx={50} cy={50} r={49} stroke={fillColor} strokeWidth={2} />
      <Path
        d="M32.5 51.5 45 64l24-25.5"
        stroke={fillColor}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
