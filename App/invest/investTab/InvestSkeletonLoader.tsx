/*
 * Draws grey placeholders with a moving shimmer: two bars for a header and a column of rows that
 * fills the height available. The whole-page version stacks both, and each part is exported so
 * that it can be used alone. The rows borrow their height and gap from the real asset row, so the
 * list does not jump when the data replace them.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { assetRowGap, assetRowHeight } from '../../ui/rows/AssetRow.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';

/**
 * One duration for both kinds of shimmer, so that header and rows move at the same pace.
 */
const sweep = 2000;

/** Stands for a whole tab until its first data have come. */
export function InvestSkeletonLoader() {
  // The header takes one part of the height and the list two: of 600 points, 200 and 400.
  return (
    <View style={styles.fill}>
      <View style={styles.header}>
        <InvestHeaderSkeleton />
      </View>
      <View style={styles.list}>
        <InvestListSkeletonLoader />
      </View>
    </View>
  );
}

/**
 * The first bar is given as a share of the width, so it adapts to whatever space the parent
 * leaves.
 */
export function InvestHeaderSkeleton() {
  const { rules, ui1 } = useThemeColors();
  return (
    <SkeletonShimmer
      colors={[rules, ui1]}
      duration={sweep}
      skeleton={
        <View style={styles.bars}>
          <Skeleton width="75%" height={38} borderRadius={radius.chip} />
          <Skeleton width="40%" height={16} />
        </View>
      }
    />
  );
}

/** As many rows as there is room for. */
export function InvestListSkeletonLoader() {
  const { rules2, ui1, ui2 } = useThemeColors();
  // The height is known only after the first layout, so the first render draws the empty container
  // and the next one fills it.
  const [layout, onLayout] = useLayout();
  // Rounded up, so that a cut-off row fills the rest instead of a blank strip. With rows of 64 and
  // gaps of 8, a height of 400 gives 400 / 72 = 5.6 and so 6 rows. Without a layout it gives 0.
  const rows = Math.ceil((layout?.height ?? 0) / (assetRowHeight + assetRowGap));
  return (
    <View onLayout={onLayout} style={[styles.fill, styles.rows]}>
      {Array.from({ length: rows }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same.
        <View key={row} style={[styles.row, { backgroundColor: rules2 }]}>
          <SkeletonShimmer
            colors={[ui1, ui2]}
            duration={sweep}
            skeleton={
              <View style={styles.asset}>
                <Skeleton width={24} height={24} borderRadius={12} />
                <View style={[styles.texts, styles.names]}>
                  <Skeleton width={96} height={14} />
                  <Skeleton width={40} height={10} />
                </View>
                <View style={[styles.texts, styles.figures]}>
                  <Skeleton width={80} height={14} />
                  <Skeleton width={48} height={10} />
                </View>
              </View>
            }
          />
        </View>
      ))}
    </View>
  );
}

/**
 * `rows` and `row` must keep the gap and height used for the count. The hidden overflow cuts off
 * the last row where it does not fit.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flex: 1, justifyContent: 'center' },
  list: { flex: 2 },
  bars: { gap: space[12] },
  rows: { gap: assetRowGap, overflow: 'hidden' },
  row: {
    height: assetRowHeight,
    justifyContent: 'center',
    paddingHorizontal: space[16],
    borderRadius: radius.chip,
  },
  asset: { flexDirection: 'row', alignItems: 'center', gap: space[12] },
  texts: { gap: space[8] },
  names: { flex: 1 },
  figures: { alignItems: 'flex-end' },
});
