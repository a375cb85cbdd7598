import { Circle, Rect, Svg } from 'react-native-svg';

export function ToggleButton() {
  return (
    <Svg width={29} height={20} viewBox="0 0 29 20" fill="none">
      <Rect width={28} height={16.8} rx={8.4} fill="#06C133" />
      <Circle cx={19.6} cy={8.4} r={7} fill="white" />
    </Svg>
  );
}
