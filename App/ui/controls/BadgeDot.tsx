import { View } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Sits on the upper right corner of the icon beside which it is drawn. */
export function BadgeDot() {
  const { down } = useThemeColors();
  return (
    <View
      style={{
        position: 'absolute',
        top: -2,
        right: -4,
        width: 12,
        height: 12,
        borderRadius: 6,
        backgroundColor: down,
      }}
    />
  );
}
