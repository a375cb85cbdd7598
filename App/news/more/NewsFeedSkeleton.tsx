import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { LARGE_PICTURE_HEIGHT, SMALL_PICTURE_SIDE } from './NewsItem.tsx';

function Lines() {
  return (
    <View style={styles.lines}>
      <Skeleton width="80%" height={14} />
      <Skeleton width="90%" height={14} />
      <Skeleton width="50%" height={10} />
    </View>
  );
}

/** As the feed begins: a large row, and small ones below it. */
export function NewsFeedSkeleton() {
  return (
    <SkeletonShimmer
      skeleton={
        <View>
          <View style={styles.largeRow}>
            <Skeleton height={LARGE_PICTURE_HEIGHT} borderRadius={radius.card} />
            <Lines />
          </View>
          {['first', 'second', 'third'].map((key) => (
            <View key={key} style={styles.smallRow}>
              <Lines />
              <Skeleton width={SMALL_PICTURE_SIDE} height={SMALL_PICTURE_SIDE} borderRadius={radius.chip} />
            </View>
          ))}
        </View>
      }
    />
  );
}

const row = { gap: space[12], paddingHorizontal: edge.text, paddingVertical: space[16] };
const styles = StyleSheet.create({
  largeRow: row,
  smallRow: { ...row, flexDirection: 'row' },
  lines: { flexGrow: 1, flexShrink: 1, gap: space[8], paddingTop: space[4] },
});
