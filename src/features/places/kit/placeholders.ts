/*
 * Builds a shimmering placeholder for a list out of twelve like bars, centred across.
 */
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times, W } from '#/components/skeletons/shapes';

export const SearchCitySkeleton = placeholder(
  shimmer(times(12, bar(0.8 * W, 12, 16, 8, { marginBottom: 16, marginHorizontal: 10 })), {
    alignItems: 'center',
  }),
);
