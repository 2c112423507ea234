import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times, W, withLogo } from '#/components/skeletons/shapes';
import { getPropertyDetailCarousalHeight } from '#/services/operators';

const threeSquares = row(times(3, bar(0.25 * W, 0.25 * W)), 40);
const address = row(times(2, bar(0.35 * W, 12)), 16);
export const DetailPropertySkeleton = placeholder(
  col([
    withLogo(shimmer([bar('100%', getPropertyDetailCarousalHeight(), 0, 0)])),
    shimmer([bar(0.8 * W, 12, 20), bar(0.2 * W, 12, 16), bar('100%', 12, 16), address, threeSquares], {
      paddingHorizontal: 16,
    }),
  ]),
);

const lines = [bar(0.35 * W, 16, 32), bar('100%', 12, 20), bar('100%', 12, 12), bar('60%', 12, 12)];
/** In place of the blocks that wait for the whole record. */
export const BlocksSkeleton = placeholder(shimmer([...lines, ...lines], { paddingHorizontal: 16 }));
