import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** An amount, and a line below it. */
export const QuoteSkeleton = () => (
  <View style={styles.bars}>
    <Skeleton width="50%" height={32} borderRadius={39} />
    <Skeleton width="30%" height={20} borderRadius={39} />
  </View>
);

/** Stands for what a trade costs and brings until there is a price. */
export function QuoteSkeletonLoader() {
  const { rules, ui1 } = useThemeColors();
  return (
    <View style={styles.place}>
      <SkeletonShimmer colors={[rules, ui1]} duration={2000} skeleton={<QuoteSkeleton />} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: 100, justifyContent: 'center' },
  bars: { alignItems: 'center', gap: 18 },
});
