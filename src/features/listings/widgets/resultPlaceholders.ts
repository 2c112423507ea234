import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, gap, row, shimmer, times } from '#/components/skeletons/shapes';
import { isRTL } from '#/platform/direction';
import { cardWidth } from '../preload';
import { CARD_FRAME, RESULT_PHOTO_HEIGHT } from './cardFrame';

const fromStart: ViewStyle = { justifyContent: 'flex-start' };
const attributes = [...times(2, bar('12%', 20, 0, 4, { marginEnd: 20 })), bar('24%', 20)];
const details = col(
  [
    bar('48%', 20, 2, 8),
    bar('36%', 14, 13, 8),
    row(attributes, 13, fromStart),
    bar('80%', 14, 13, 8),
    row(times(2, bar('48.5%', 44, 0, 12)), 13),
  ],
  { paddingHorizontal: 14, paddingTop: 12, paddingBottom: isRTL() ? 20 : 14 },
);
/** The size of a result card, so that the page does not jump when the cards arrive. */
const card = (style: ViewStyle) =>
  shimmer([bar('100%', RESULT_PHOTO_HEIGHT, 0, 0), details], { ...CARD_FRAME, ...style });
const resultCard = card({ marginHorizontal: 16 });
export const VirediroPropertycardSkeleton = placeholder(resultCard);

type ListProps = { noOfCards?: number; horizontalScroll?: boolean };
export const VirediroPropertyListSkeleton = placeholder(({ noOfCards = 1, horizontalScroll }: ListProps) =>
  col([
    {
      of: times(
        noOfCards,
        col([gap(12), horizontalScroll ? card({ width: cardWidth(), marginEnd: 10 }) : resultCard]),
      ),
      scroll: horizontalScroll ? 'horizontal' : 'vertical',
    },
  ]),
);
