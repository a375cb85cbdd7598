/*
 * Draws five placeholder rows, each with two lines on the left and two on the right, and hands
 * them to one shimmer so that a single shine crosses them all.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../controls/Skeleton.tsx';
import { SkeletonShimmer } from '../controls/SkeletonShimmer.tsx';
import { edge, heights, space } from '../theme/space.ts';

/**
 * Serve only as keys; their number sets how many rows appear.
 */
const rows = ['1', '2', '3', '4', '5'];

/** The outlines of entries. */
export function HistorySkeleton() {
  return (
    <SkeletonShimmer
      skeleton={rows.map((row) => (
        <View key={row} style={styles.row}>
          <View style={styles.lines}>
            <Skeleton width={72} height={14} />
            <Skeleton width={96} height={10} />
          </View>
          <View style={[styles.lines, styles.right]}>
            <Skeleton width={110} height={14} />
            <Skeleton width={80} height={10} />
          </View>
        </View>
      ))}
    />
  );
}

/**
 * The fixed row height keeps the placeholder's size independent of the bars inside it.
 */
const styles = StyleSheet.create({
  row: {
    height: heights.rowWatch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: edge.text,
  },
  lines: { gap: space[8] },
  right: { alignItems: 'flex-end' },
});
