import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, shimmer, times, W } from '#/components/skeletons/shapes';

const sellerCard = shimmer(
  [bar('100%', 104, 10, 8), bar('70%', 15, 10), bar('60%', 10, 10), bar('30%', 10, 5)],
  {
    width: 160,
    marginEnd: 12,
  },
);

export const SimilarSuccessPropertiesSkeleton = placeholder(
  col([
    shimmer([bar(0.63 * W, 22), bar(0.35 * W, 13, 10)], { paddingHorizontal: 16, paddingBottom: 10 }),
    { of: times(3, sellerCard), scroll: 'horizontal', style: { paddingStart: 16 } },
    shimmer([bar('100%', 35, 15)], { paddingHorizontal: 16 }),
  ]),
);
