import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** A grid of labelled figures. Its lines run to the sides of a screen that keeps the coin view's edge. */
export function HairlineTable({ style, ...rest }: ComponentProps<typeof View>) {
  const { rules } = useThemeColors();
  return <View {...rest} style={[style, styles.table, { borderColor: rules }]} />;
}

const styles = StyleSheet.create({ table: { marginHorizontal: -edge.coin, borderTopWidth: VLHairlineWidth } });
