import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times } from '#/components/skeletons/shapes';
import { CARD_FRAME, RESULT_PHOTO_HEIGHT } from '#/features/listings/widgets/cardFrame';

const words = col([bar('64%', 20, 14), bar('80%', 16, 12), bar('44%', 18, 12)]);
const contact = row([bar('40%', 20, 10), row(times(2, bar(44, 40, 0, 12, { marginStart: 8 })))], 12);

/** As large as a card of the deals. */
export const DealsCardSkeleton = placeholder(
  shimmer([bar('100%', RESULT_PHOTO_HEIGHT, 0, 0), col([words, contact], { padding: 14, paddingTop: 0 })], {
    ...CARD_FRAME,
    marginHorizontal: 16,
    marginBottom: 12,
  }),
);
