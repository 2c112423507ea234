import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import {
  bar,
  col,
  gap,
  row,
  type Shape,
  shimmer,
  statusTabs,
  times,
  W,
  withLogo,
} from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

const centred: ViewStyle = { alignSelf: 'center' };
const evenly: ViewStyle = { justifyContent: 'space-evenly' };

const picture = bar('100%', 150, 0, 0, { borderTopStartRadius: 8, borderTopEndRadius: 8 });
const card = (...rows: Shape[]) =>
  shimmer([picture, bar('90%', 12, 20, 4, centred), ...rows], {
    width: 0.9 * W,
    ...centred,
    marginBottom: 14,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 8,
    backgroundColor: tone.white,
  });

const labelAndValue = (label: number, above = 15) =>
  row([bar(label, 10, 0, 3), bar(70, 10, 0, 3)], above, { width: '70%', ...centred });
const detailCard = card(
  bar('90%', 35, 6, 4, centred),
  labelAndValue(100, 23),
  labelAndValue(100),
  ...times(2, labelAndValue(50)),
  gap(25),
);
const bidCard = card(
  row(times(4, bar(0.19 * W, 24)), 18, evenly),
  row(times(2, bar(0.4 * W, 20)), 18, evenly),
  row(times(2, bar(50, 10, 0, 3)), 16, { marginHorizontal: 16, marginBottom: 16 }),
);

const belowHeader = (isRTL() ? 155 : 145) + (device.os === 'ios' && device.notch !== 'none' ? 20 : 0);
type CardProps = { noMargin?: boolean; customMargin?: number; navigation?: unknown };
export const AuctionCardSkeleton = placeholder(({ noMargin, customMargin = -1 }: CardProps) =>
  col([detailCard, detailCard, bidCard, ...times(2, withLogo(bidCard, 76))], {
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
