import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { edge, space } from '../../ui/theme/space.ts';

const line = (left: number, right: number, height: number) => (
  <View style={styles.line}>
    <Skeleton width={left} height={height} />
    <Skeleton width={right} height={height} />
  </View>
);

/** The outlines of closed rows. */
export function HistorySkeleton() {
  return (
    <View style={styles.place}>
      <SkeletonShimmer
        animating
        skeleton={
          <View style={styles.row}>
            <Skeleton width={30} height={30} borderRadius={15} />
            <View style={styles.texts}>
              {line(110, 84, 14)}
              {line(128, 96, 10)}
            </View>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: edge.coin },
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12], height: 63 },
  texts: { flex: 1, gap: space[8] },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
