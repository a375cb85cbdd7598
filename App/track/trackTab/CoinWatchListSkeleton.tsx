import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { heights, space } from '../../ui/theme/space.ts';
import { coinWatchColumns, coinWatchRowHeight, pageEdge } from './layout.ts';

const [coinColumn, priceColumn, holdingsColumn, bellColumn] = coinWatchColumns;

const figures = (
  <>
    <Skeleton width={76} height={14} />
    <Skeleton width={44} height={10} />
  </>
);

/** The outline of a row, where the first one will stand. */
export function CoinWatchListSkeleton({ animating }: { animating: boolean }) {
  return (
    <View style={styles.place}>
      <SkeletonShimmer
        animating={animating}
        skeleton={
          <View style={styles.row}>
            <View style={[coinColumn, { gap: space[8] }]}>
              <Skeleton width={22} height={22} borderRadius={11} />
              <Skeleton width={40} height={14} />
            </View>
            <View style={[priceColumn, styles.lines]}>{figures}</View>
            <View style={[holdingsColumn, styles.lines]}>{figures}</View>
            <View style={bellColumn} />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingTop: heights.sort + space[8], paddingHorizontal: pageEdge.text },
  row: { height: coinWatchRowHeight, flexDirection: 'row', alignItems: 'center' },
  lines: { gap: space[8] },
});
