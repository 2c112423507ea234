import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, fieldLine, shimmer, threeFacts, times, titles } from '#/components/skeletons/shapes';

const inset = { paddingHorizontal: 16 };
const statusBox = bar('100%', 44, 0, 12);
const cards = col(times(3, shimmer([bar('100%', 220, 0, 16), ...titles, threeFacts], inset)), { gap: 32 });

export const StatusBoxSkeleton = placeholder(shimmer([statusBox]));
export const MyListingsSkeleton = placeholder(cards);
/** The status box, the count line and the cards, while neither counts nor listings have arrived. */
export const PPHeaderListSkelton = placeholder(
  col([shimmer([statusBox, fieldLine], inset), cards], { gap: 32 }),
);

export const NameListSkeleton = placeholder(shimmer(times(6, bar('60%', 16, 30))));
