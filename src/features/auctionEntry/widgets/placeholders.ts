import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer } from '#/components/skeletons/shapes';

const between = { justifyContent: 'space-between' } as const;

/** A title, a line, and the balance beside the logo. */
export const ConfirmPaymentSkeleton = placeholder(
  shimmer(
    [
      bar(143, 24),
      bar(175, 16, 12),
      row([col([bar(93, 20), bar(97, 20, 10)]), col([bar(50, 12), bar(78, 24, 10)])], 40, between),
      bar('100%', 44, 40, 12),
    ],
    { padding: 16 },
  ),
);
