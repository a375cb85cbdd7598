import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../ui/controls/SkeletonShimmer.tsx';
import { isSmall } from '../ui/theme/screen.ts';
import { edge, space } from '../ui/theme/space.ts';

const rows = ['1', '2', '3', '4', '5'];

/** The outlines of coins to choose from. */
export function CoinRowsSkeleton() {
  return (
    <SkeletonShimmer
      skeleton={rows.map((row) => (
        <View key={row} style={styles.row}>
          <Skeleton width={40} height={40} borderRadius={20} />
          <View style={styles.lines}>
            <Skeleton width={96} height={14} />
            <Skeleton width={40} height={10} />
          </View>
        </View>
      ))}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    height: isSmall() ? 66 : 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  lines: { gap: space[8] },
});
