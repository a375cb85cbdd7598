import { Circle, Svg } from 'react-native-svg';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

export function Shutter({ color }: { color?: string | null }) {
  const { foreground } = useThemeColors();
  const paint = color || foreground;
  return (
    <Svg width={74} height={74} viewBox="0 0 74 74" fill="none">
      <Circle cx={37} cy={37} r={34} stroke={paint} strokeWidth={5} />
      <Circle cx={37} cy={37} r={28.33} fill={paint} />
    </Svg>
  );
}
