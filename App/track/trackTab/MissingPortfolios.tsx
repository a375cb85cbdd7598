import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { usePortfoliosLoad } from '../portfolios/usePortfoliosLoad.ts';

/** In place of a list of portfolios without entries. */
export const MissingPortfolios = () => (
  <EmptyList {...usePortfoliosLoad()} skeleton={outline}>
    {null}
  </EmptyList>
);

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.text },
  texts: { gap: space[8] },
});

const outline = (
  <SkeletonShimmer
    skeleton={[96, 72, 84].map((width) => (
      <View key={width} style={styles.row}>
        <Skeleton width={24} height={24} borderRadius={12} />
        <View style={styles.texts}>
          <Skeleton width={width} height={14} />
          <Skeleton width={56} height={10} />
        </View>
      </View>
    ))}
  />
);
