import { View } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

export const badgeDot = { position: 'absolute', top: -2, right: -4, width: 12, height: 12, borderRadius: 6 } as const;

/** Sits on the upper right corner of the icon beside which it is drawn. */
export function BadgeDot() {
  const { down } = useThemeColors();
  return <View style={[badgeDot, { backgroundColor: down }]} />;
}
