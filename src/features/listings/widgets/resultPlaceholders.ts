import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, gap, row, shimmer, times, W } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';

const fromStart: ViewStyle = { justifyContent: 'flex-start' };
const attributes = [...times(2, bar(0.1 * W, 20, 0, 4, { marginEnd: 20 })), bar(0.2 * W, 20)];
const resultCard = shimmer(
  [
    bar('100%', 180, 0, 8),
    bar(0.3 * W, 16, 10, 8),
    bar(0.2 * W, 12, 10, 8),
    row(attributes, 16, fromStart),
    bar('80%', 12.5, 10, 8),
    row(times(2, bar('48%', 36, 0, 8)), 20),
  ],
  { width: W - 24, alignSelf: 'center', paddingVertical: 10, borderRadius: 8, backgroundColor: tone.white },
);
export const VirediroPropertycardSkeleton = placeholder(resultCard);

type ListProps = { noOfCards?: number; horizontalScroll?: boolean };
export const VirediroPropertyListSkeleton = placeholder(({ noOfCards = 1, horizontalScroll }: ListProps) =>
  col([
    {
      of: times(noOfCards, col([gap(16), resultCard], { marginEnd: horizontalScroll ? 10 : 0 })),
      scroll: horizontalScroll ? 'horizontal' : 'vertical',
    },
  ]),
);
