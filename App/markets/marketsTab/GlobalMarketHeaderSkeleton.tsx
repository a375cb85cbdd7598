import { View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { createGlobalMarketStyles } from './globalMarketStyles.ts';

const columns = ['cap', 'volume', 'dominance'];

export function GlobalMarketHeaderSkeleton() {
  const [styles] = useThemedStyles(createGlobalMarketStyles);
  return (
    <SkeletonShimmer
      duration={2000}
      skeleton={
        <View style={styles.row}>
          {columns.map((column, index) => (
            <View key={column} style={[styles.column, index === 0 && styles.first]}>
              <Skeleton width="80%" height={10} />
              <Skeleton width="90%" height={20} />
              <Skeleton width="50%" height={10} />
            </View>
          ))}
        </View>
      }
    />
  );
}
