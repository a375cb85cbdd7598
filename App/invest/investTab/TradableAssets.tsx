/*
 * Draws the bar of asset filters in a padded block whose background follows the theme; it takes no
 * props and keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AssetFilterTabBar } from './AssetFilterTabBar.tsx';

/** Heads the list of what can be traded. */
export function TradableAssets() {
  const { background } = useThemeColors();
  return (
    <View style={[styles.block, { backgroundColor: background }]}>
      <AssetFilterTabBar />
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingTop: space[16], paddingHorizontal: edge.exchange } });
