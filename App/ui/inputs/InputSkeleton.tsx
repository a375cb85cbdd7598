import { View } from 'react-native';
import { SkeletonShimmer } from '../controls/SkeletonShimmer.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Stands where a field's text will be. */
export function InputSkeleton() {
  const { rules, ui1 } = useThemeColors();
  return (
    <SkeletonShimmer
      colors={[rules, ui1]}
      skeleton={<View style={{ width: 82, height: 12, borderRadius: 39, backgroundColor: ui1 }} />}
    />
  );
}
