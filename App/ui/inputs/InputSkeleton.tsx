import { Skeleton } from '../controls/Skeleton.tsx';
import { SkeletonShimmer } from '../controls/SkeletonShimmer.tsx';

/** Stands where a field's text will be. */
export function InputSkeleton() {
  return <SkeletonShimmer skeleton={<Skeleton width={82} height={12} borderRadius={39} />} />;
}
