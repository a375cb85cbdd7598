import { Skeleton } from '../controls/Skeleton.tsx';
import { SkeletonShimmer } from '../controls/SkeletonShimmer.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Stands where a field's text will be, on the field's own ground. */
export function InputSkeleton() {
  const { ui1, ui2 } = useThemeColors();
  return <SkeletonShimmer colors={[ui1, ui2]} skeleton={<Skeleton width={82} height={12} borderRadius={39} />} />;
}
