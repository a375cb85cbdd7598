import { Circle, Rect, Svg } from 'react-native-svg';
import { useThemeColors } from '../../../ui/theme/useThemeColors.ts';

/** A disc to begin with, a square to end with. */
export function RecordButtonIcon({ color, isRecording }: { color?: string; isRecording: boolean }) {
  const { down, foreground } = useThemeColors();
  return (
    <Svg width={74} height={74} viewBox="0 0 74 74" fill="none">
      <Circle cx={37} cy={37} r={34} stroke={foreground} strokeWidth={5} />
      {isRecording ? (
        <Rect x={24.7} y={24.7} width={24.6} height={24.6} rx={4} fill={down} />
      ) : (
        <Circle cx={37} cy={37} r={28.33} fill={color ?? foreground} />
      )}
    </Svg>
  );
}
