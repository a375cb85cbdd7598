import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function HairlineTableRow({ style, children, ...rest }: ComponentProps<typeof View>) {
  const { rules } = useThemeColors();
  return (
    <View {...rest} style={[style, styles.row, { borderColor: rules }]}>
      <View style={styles.cells}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden', borderBottomWidth: VLHairlineWidth },
  // Each cell has a line on its right. That of the last one falls outside the row, and is not seen.
  cells: { flexDirection: 'row', marginRight: -1 },
});
