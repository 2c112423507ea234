import { placeholder } from '#/components/skeletons/Skeleton';
import { fieldLine, row, shimmer, times } from '#/components/skeletons/shapes';

export const SubUserListSkeleton = placeholder(
  shimmer(times(6, row(times(2, fieldLine))), { paddingHorizontal: 20, gap: 20 }),
);
