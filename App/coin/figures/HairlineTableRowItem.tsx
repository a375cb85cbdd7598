import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function HairlineTableRowItem({ style, ...rest }: ComponentProps<typeof View>) {
  const { rules } = useThemeColors();
  return <View {...rest} style={[style, styles.cell, { borderColor: rules }]} />;
}

const styles = StyleSheet.create({
  cell: {
    flexBasis: '33%',
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    alignItems: 'flex-start',
    gap: space[2],
    paddingHorizontal: edge.coin,
    paddingVertical: space[8],
    borderRightWidth: VLHairlineWidth,
  },
});
