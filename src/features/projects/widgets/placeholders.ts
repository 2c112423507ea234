import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import {
  bar,
  col,
  row,
  rowCard,
  shimmer,
  threeFacts,
  times,
  titles,
  twoButtons,
  W,
  withLogo,
} from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';

const centred: ViewStyle = { alignItems: 'center' };

const heading = row([bar(0.6 * W, 20, 10), bar(0.2 * W, 12, 10)], 16);
const offer = row(
  [col([bar(0.1 * W, 15), bar(0.4 * W, 15, 10)]), ...times(2, bar(0.2 * W, 40))],
  16,
  centred,
);
export const propertyCardWithHeaderSkeleton = placeholder(
  withLogo(
    shimmer([heading, bar('100%', 190, 10), ...titles, threeFacts, offer], { paddingHorizontal: 0.08 * W }),
    151,
  ),
);

const square = (width: ViewStyle['width'], height: number, margin = 0) =>
  bar(width, height, margin, 0, { marginBottom: margin });
const unit = col(
  [
    bar('100%', 20, 20),
    square('80%', 20, 12),
    square('50%', 20),
    square('70%', 20, 12),
    square('50%', 20),
    square('100%', 30, 12),
    square('100%', 1, 16),
  ],
  { marginHorizontal: 16 },
);
export const UnitListSkeleton = placeholder(({ firstStyle }: { firstStyle?: ViewStyle }) =>
  shimmer([bar('100%', device.os === 'ios' ? 100 : 70, 0, 0, firstStyle), ...times(3, unit)], {
    flexGrow: 1,
    backgroundColor: tone.white,
  }),
);

const amenity = [bar(30, 30, 0, 0), col(times(2, bar(112, 20, 5, 0)), { flex: 1, marginStart: 13 })];
const price = col([bar(32, 21, 0, 0), bar(104, 24, 5, 0)], { flex: 1 });
const planCard = col([
  bar('100%', 246, 5, 0),
  col(
    [
      bar('100%', 24, 0, 0),
      bar('100%', 24, 5, 0),
      bar('100%', 40, 12, 0),
      row([...amenity, ...amenity], 14),
      row(amenity, 14),
      row([price, ...times(2, bar(58, 45, 0, 0, { marginHorizontal: 5 }))], 24),
    ],
    { margin: 16 },
  ),
]);
export const muhakatatCardSkeleton = placeholder(
  shimmer([col([square('100%', 48, 12)], { paddingHorizontal: 16 }), ...times(3, planCard)]),
);

export const PropertyHeader = placeholder(
  shimmer([bar('80%', 20, 10), twoButtons, bar('40%', 20, 20)], {
    paddingStart: 32,
    paddingEnd: 0.16 * W - 32,
    paddingBottom: 20,
  }),
);

export const CompactSinglePropSkeleton = placeholder(
  rowCard(
    W - 32,
    132,
    { flex: 0.6 },
    [0.4, 0.2, 0.4, 0.2, 0.4].map(share => bar(share * W, 12, 10)),
  ),
);

type MapProps = { kmlDataPlots?: object | null };
const sectionBand = bar('100%', 8, 0, 0, { backgroundColor: tone.page });
const titleAndMap = col([bar('40%', 32, 0, 8), bar('100%', 335, 16, 10)], {
  marginVertical: 32,
  marginHorizontal: 20,
});
const squareMap = col([sectionBand, titleAndMap]);
const wideMap = bar('100%', 0.65 * W, 0, 0);
export const MdpSquareKMLSkeleton = placeholder(({ kmlDataPlots }: MapProps) =>
  kmlDataPlots ? squareMap : null,
);
export const MdpRectKMLSkeleton = placeholder(({ kmlDataPlots }: MapProps) =>
  kmlDataPlots ? wideMap : null,
);
