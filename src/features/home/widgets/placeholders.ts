/*
 * Draws the grey shapes that hold the place of a home page rail while its listings load. Bars are
 * joined into blocks of text, these into a wide or a narrow card, and the exported component
 * repeats one of the two under a heading. Widths are fractions of W, so the shapes scale with it.
 */
import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times, W, withLogo } from '#/components/skeletons/shapes';

const centred: ViewStyle = { alignItems: 'center' };
const fromStart: ViewStyle = { justifyContent: 'flex-start' };
/** A card of a rail, with half of the space to its neighbours at each side. */
const railCard = (width: number): ViewStyle => ({ width: width + 16, paddingHorizontal: 8 });

const twoLines = col([bar(0.12 * W, 15), bar(0.4 * W, 15, 6)]);
const contact = row([twoLines, row(times(2, bar(0.12 * W, 36, 0, 8, { marginStart: 5 })))], 14, centred);

const developer = row([bar(45, 45, 0, 4, { marginEnd: 12 }), twoLines], 14, { ...centred, ...fromStart });
const wideCard = withLogo(
  shimmer(
    [bar('100%', 144, 10, 8), bar(0.6 * W, 20, 10), bar(0.4 * W, 10, 10), developer, contact],
    railCard(0.74 * W),
  ),
  82,
  70,
);
const narrowCard = shimmer(
  [
    bar('100%', 144, 10, 0, { borderTopStartRadius: 8, borderTopEndRadius: 8 }),
    bar('100%', 20, 2, 0, { borderBottomStartRadius: 8, borderBottomEndRadius: 8 }),
  ],
  railCard(0.45 * W),
);
const railHeading = bar(0.55 * W, 24);
/**
 * Two wide cards take 2 * (0.74 * W + 16) and three narrow ones 3 * (0.45 * W + 16), both more
 * than W; the hidden overflow cuts off what runs past the edge.
 */
export const HomeScreenCarouselSkeleton = placeholder(({ isVertical }: { isVertical?: boolean }) =>
  col(
    [
      shimmer([row(isVertical ? [railHeading] : [railHeading, bar(0.2 * W, 20)], 0, centred)], {
        paddingHorizontal: 10,
      }),
      row(isVertical ? times(3, narrowCard) : times(2, wideCard), 0, fromStart),
    ],
    { marginTop: 20, paddingStart: 10, overflow: 'hidden' },
  ),
);
