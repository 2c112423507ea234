import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, gap, row, shimmer, times, W } from '#/components/skeletons/shapes';
import { cardWidth } from '../preload';
import { CARD_FRAME, RESULT_PHOTO_HEIGHT } from './cardFrame';

const fromStart: ViewStyle = { justifyContent: 'flex-start' };
const attributes = [...times(2, bar(0.1 * W, 20, 0, 4, { marginEnd: 20 })), bar(0.2 * W, 20)];
const details = col(
  [
    bar(0.4 * W, 20, 2, 8),
    bar(0.3 * W, 14, 13, 8),
    row(attributes, 13, fromStart),
    bar('80%', 14, 13, 8),
    row(times(2, bar('48.5%', 44, 0, 12)), 13),
  ],
  { paddingHorizontal: 14, paddingVertical: 12 },
);
/** The size of a result card, so that the page does not jump when the cards arrive. */
const resultCard = shimmer([bar('100%', RESULT_PHOTO_HEIGHT, 0, 0), details], {
  ...CARD_FRAME,
  width: cardWidth(),
  alignSelf: 'center',
});
export const VirediroPropertycardSkeleton = placeholder(resultCard);

type ListProps = { noOfCards?: number; horizontalScroll?: boolean };
export const VirediroPropertyListSkeleton = placeholder(({ noOfCards = 1, horizontalScroll }: ListProps) =>
  col([
    {
      of: times(noOfCards, col([gap(12), resultCard], { marginEnd: horizontalScroll ? 10 : 0 })),
      scroll: horizontalScroll ? 'horizontal' : 'vertical',
    },
  ]),
);
