/*
 * Holds the place of a signal with a round logo, two title lines, an age and four lines of text,
 * all under one shimmer.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';

/** A signal that is still to come. */
export function SignalFeedSkeleton() {
  // The 40 wide circle, the row's gap of `space[12]` and its top padding of `space[16]` are those
  // of SignalLogo and SignalItem; change them together to keep the two alike.
  return (
    <SkeletonShimmer
      skeleton={
        <View style={styles.row}>
          <Skeleton width={40} height={40} borderRadius={20} />
          <View style={styles.column}>
            <View style={styles.header}>
              <View style={styles.title}>
                <Bar width={120} height={14} />
                <Bar width={80} height={10} />
              </View>
              <Bar width={60} height={10} />
            </View>
            <Bar />
            <Bar />
            <Bar />
            <Bar width="90%" />
          </View>
        </View>
      }
    />
  );
}

/**
 * Without sizes, a bar stands for a full line of text: the whole column wide and 12 high.
 */
const Bar = ({ width = '100%', height = 12 }: { width?: number | `${number}%`; height?: number }) => (
  <Skeleton width={width} height={height} borderRadius={radius.pill} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[12], paddingHorizontal: edge.text, paddingTop: space[16] },
  column: { flex: 1, gap: space[12] },
  header: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', paddingBottom: space[4] },
  title: { gap: space[8] },
});
