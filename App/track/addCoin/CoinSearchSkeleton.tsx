import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

const widths = [98, 72, 84, 110, 66, 92, 78, 104];

export function CoinSearchSkeleton() {
  return (
    <View style={styles.all}>
      <SkeletonShimmer
        skeleton={widths.map((width) => (
          <View key={width} style={styles.row}>
            <Skeleton width={24} height={24} borderRadius={12} />
            <Skeleton width={width} height={12} borderRadius={6} />
          </View>
        ))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  all: { height: windowDimensions.height, overflow: 'hidden' },
  row: { height: 64, flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.text },
});
