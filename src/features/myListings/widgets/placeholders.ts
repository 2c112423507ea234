import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, shimmer, threeFacts, times, titles } from '#/components/skeletons/shapes';

export const NameListSkeleton = placeholder(shimmer(times(6, bar('60%', 16, 30))));

export const MyListingsSkeleton = placeholder(
  col(times(3, shimmer([bar('100%', 220, 0, 16), ...titles, threeFacts], { paddingHorizontal: 16 })), {
    gap: 32,
  }),
);
