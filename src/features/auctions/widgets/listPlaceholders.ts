/*
 * Builds the placeholders for lists of auctions: the cards, the search bar or status tabs above
 * them, and the filter chips. The shapes are made once at load, along with the sizes that depend
 * on direction and device, and the components only pick one or set a margin.
 */
import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, type Shape, shimmer, statusTabs, times, W } from '#/components/skeletons/shapes';
import { cardWidth } from '#/features/listings/preload';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

const centred: ViewStyle = { alignSelf: 'center' };

/**
 * Overrides how a row spreads its children, so the three small bars sit together at the start.
 */
const fromStart: ViewStyle = { justifyContent: 'flex-start', gap: 16 };
/** The price, and beside it the time. */
const figures = col([bar('60%', 12), bar('85%', 20, 8), bar('50%', 12, 8)], { width: '45%' });
/** The size of an auction's card, so that the page does not jump when the cards arrive. */
const card = shimmer(
  [
    bar('100%', undefined, 0, 0, { aspectRatio: 16 / 9 }),
    col(
      [
        bar('60%', 20),
        row(times(3, bar(56, 18)), 12, fromStart),
        bar('45%', 14, 14),
        row(times(2, figures), 18, { paddingHorizontal: 12 }),
      ],
      { paddingHorizontal: 14, paddingVertical: 16 },
    ),
    bar('100%', 46, 0, 0),
  ],
  { ...CARD_FRAME, width: cardWidth(), ...centred, marginBottom: 12 },
);

/**
 * Starts from 155 in right-to-left layouts and 145 in others, plus 20 on an iOS device with a
 * notch: 175 at most.
 */
const belowHeader = (isRTL() ? 155 : 145) + (device.os === 'ios' && device.notch !== 'none' ? 20 : 0);
type CardProps = { noMargin?: boolean; customMargin?: number; navigation?: unknown };
/**
 * The -1 stands for "not given", so a customMargin of 0 still counts. It wins over noMargin, which
 * leaves 20 rather than nothing; without either, the cards start below the header.
 */
export const AuctionCardSkeleton = placeholder(({ noMargin, customMargin = -1 }: CardProps) =>
  col(times(4, card), {
    marginTop: customMargin >= 0 ? customMargin : noMargin ? 20 : belowHeader,
  }),
);

const searchBar = shimmer([row([bar(0.75 * W, 40, 0, 40), bar(45, 45, 0, 30)])], {
  width: 0.9 * W,
  ...centred,
});
export const AuctionTabItemSekeleton = placeholder(({ isSearch }: { isSearch?: boolean }) =>
  isSearch ? searchBar : statusTabs,
);

/**
 * Spreads any set of shapes evenly over one row; the optional style goes to the shimmer around it.
 */
const chips = (of: Shape[], style?: ViewStyle) =>
  shimmer([row(of, 0, { justifyContent: 'space-around' })], style);
export const ZaruvaFilterTabSkeleton = placeholder(
  chips(times(2, bar(90, 30, 0, 40, { marginEnd: 8 })), { paddingTop: 16 }),
);
const sellers = chips(times(2, bar(160, 40, 0, 10)));
const statuses = chips(times(3, bar(100, 40, 0, 10)), { width: 0.9 * W, ...centred });
export const ZaruvaFilterTabItemSkeleton = placeholder(({ isSeller }: { isSeller?: boolean }) =>
  isSeller ? sellers : statuses,
);
