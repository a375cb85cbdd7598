import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { heights, space } from '../../ui/theme/space.ts';
import { columns } from './columns.ts';

const rows = ['1', '2', '3', '4', '5', '6', '7', '8'];

function Lines({ long, short }: { long: number; short: number }) {
  return (
    <>
      <Skeleton width={long} height={14} />
      <Skeleton width={short} height={10} />
    </>
  );
}

export function MarketsListSkeleton() {
  return (
    <SkeletonShimmer
      skeleton={
        <View>
          {rows.map((row) => (
            <View key={row} style={styles.row}>
              <View style={[columns.first, styles.coin]}>
                <Skeleton width={24} height={24} borderRadius={12} />
                <View style={styles.lines}>
                  <Lines long={44} short={30} />
                </View>
              </View>
              <View style={[columns.second, styles.lines]}>
                <Lines long={72} short={44} />
              </View>
              <View style={[columns.third, styles.lines]}>
                <Lines long={60} short={44} />
              </View>
            </View>
          ))}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { height: heights.rowMarket, flexDirection: 'row', alignItems: 'center' },
  // Where the logos will stand, behind the ranks.
  coin: { flexDirection: 'row', alignItems: 'center', gap: space[8], marginLeft: 22 },
  lines: { gap: space[8] },
});
