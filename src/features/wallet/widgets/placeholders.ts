/*
 * Builds the wallet's loading skeletons once, at import. The platform and the direction are read
 * at that moment, not at each render.
 */
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times } from '#/components/skeletons/shapes';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

/** Label, amount and button follow the line heights of the text that they stand for. */
const ios = device.os === 'ios';
/**
 * Right to left, the platforms differ only in the button's last number: -15 on iOS, -17 elsewhere.
 */
const [label, amount, button] = isRTL()
  ? [bar(175, 16, 7), bar(90, 26, 5, 4, { marginBottom: 7 }), bar(85, 30, ios ? -15 : -17)]
  : ios
    ? [bar(115, 15, 6), bar(115, 22, 6, 4, { marginBottom: 8 }), bar(85, 30, -17)]
    : [bar(115, 15, 7), bar(115, 22, 7, 4, { marginBottom: 6 }), bar(85, 30, -17)];
export const WalletRefreshSkeleton = placeholder(shimmer([label, row([amount, button])]));

export const BalanceSkeleton = placeholder(shimmer([bar(110, 14, 4), bar(150, 26, 10)]));

/**
 * The 40 by 40 start, the gap of 12 and the side padding of 16 repeat those of `MoneyRow`; change
 * them together.
 */
const moneyRow = row(
  [bar(40, 40, 0, 10), col([bar(110, 14), bar(150, 10, 10), bar(130, 10, 8)], { flex: 1 }), bar(56, 16)],
  0,
  { alignItems: 'center', gap: 12, padding: 16 },
);
export const MoneyRowSkeleton = placeholder(shimmer([moneyRow]));
export const HistorySkeleton = placeholder(
  shimmer([bar(110, 18, 12, 4, { marginStart: 16 }), ...times(5, moneyRow)]),
);
