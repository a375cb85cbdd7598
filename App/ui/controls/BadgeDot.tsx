import { View } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

export const badgeDot = { position: 'absolute', top: -2, right: -4, width: 12, height: 12, borderRadius: 6 } as const;

const RING = 2;
const ring = {
  position: 'absolute',
  top: badgeDot.top - RING,
  right: badgeDot.right - RING,
  padding: RING,
  borderRadius: badgeDot.borderRadius + RING,
} as const;
const dot = { width: badgeDot.width, height: badgeDot.height, borderRadius: badgeDot.borderRadius };

/** Sits on the upper right corner of the icon beside which it is drawn, and stands clear of its lines. */
export function BadgeDot() {
  const { background, down } = useThemeColors();
  return (
    <View style={[ring, { backgroundColor: background }]}>
      <View style={[dot, { backgroundColor: down }]} />
    </View>
  );
}
