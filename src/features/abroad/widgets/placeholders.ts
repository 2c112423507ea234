import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, gap, row, type Shape, shimmer, times, W, withLogo } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';

/** A picture card with white lines over it and a white button at its foot. */
const poster = (size: ViewStyle, lines: Shape[], button: Shape, logo?: number) => {
  const foot = col([button], { marginTop: 'auto', marginBottom: 20, alignItems: 'center' });
  const ground: ViewStyle = { backgroundColor: tone.line, alignSelf: 'center', ...size };
  return withLogo(shimmer([...lines, foot], ground, tone.white), '50%', logo);
};

const centred: ViewStyle = { alignSelf: 'center' };
const countryCard = poster(
  { width: 0.91 * W, height: W, borderRadius: 4 },
  [bar(0.728 * W, 30, 25, 4, centred), ...[25, 10].map(above => bar(0.455 * W, 16, above, 4, centred))],
  bar(0.728 * W, 45),
);
export const PropertyCountryCardSkeleton = placeholder(countryCard);
export const InspiringQuoteDetailsSkeleton = placeholder(col([gap(45), countryCard, gap(16), countryCard]));

const heading = [0.9, 0.8, 0.5].map(share => bar(share * W, 23, 10, 0, centred));
/** From the start edge ("l") it has no heading. */
export const InternationalPropertySkeleton = placeholder(({ direction = 'c' }: { direction?: string }) =>
  col([gap(20), shimmer(direction === 'l' ? [] : heading), gap(40), countryCard]),
);

const quoteCard = poster(
  { width: 164, height: 196, borderRadius: 8 },
  [bar(120, 20, 15, 4, { marginStart: 8 })],
  bar(110, 20),
  60,
);
export const InspiringQuoteSkeleton = placeholder(
  col([
    shimmer(times(2, bar(0.8 * W, 23, 10, 0)), { paddingStart: 40, paddingBottom: 30 }),
    { of: times(4, quoteCard), scroll: 'horizontal', style: { paddingStart: 16, gap: 6 } },
  ]),
);

/** Tall pictures in a row, under their title. */
export const CuratedCollectionSkeleton = placeholder(
  shimmer(
    [
      bar(0.5 * W, 20),
      row(times(2, bar(0.7 * W, 0.9722 * W, 0, 16, { marginEnd: 12 })), 16, { justifyContent: 'flex-start' }),
    ],
    { paddingStart: 16, overflow: 'hidden' },
  ),
);
