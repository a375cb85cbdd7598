/*
 * Draws the placeholder for a chart that is still loading, wrapped in a shimmer, with the size
 * deciding how much room it takes.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';

interface Props {
  size?: 'sm' | 'lg';
}

/** A flat line that leads to its price. */
export function ChartSkeleton({ size = 'sm' }: Props) {
  return (
    <SkeletonShimmer
      skeleton={
        <View style={[styles.row, size === 'lg' && styles.large]}>
          <Skeleton height={2} borderRadius={1} style={styles.line} />
          <Skeleton width={20} height={8} borderRadius={8} />
        </View>
      }
    />
  );
}

/**
 * In the style array large follows row, so its vertical margin of 38 replaces the 16.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 20, marginRight: 16, marginVertical: 16 },
  large: { marginVertical: 38 },
  line: { flex: 1 },
});
