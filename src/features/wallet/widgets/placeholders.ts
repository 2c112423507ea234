import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, row, shimmer } from '#/components/skeletons/shapes';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

/** Label, amount and button follow the line heights of the text that they stand for. */
const ios = device.os === 'ios';
const [label, amount, button] = isRTL()
  ? [bar(175, 16, 7), bar(90, 26, 5, 4, { marginBottom: 7 }), bar(85, 30, ios ? -15 : -17)]
  : ios
    ? [bar(115, 15, 6), bar(115, 22, 6, 4, { marginBottom: 8 }), bar(85, 30, -17)]
    : [bar(115, 15, 7), bar(115, 22, 7, 4, { marginBottom: 6 }), bar(85, 30, -17)];
export const WalletRefreshSkeleton = placeholder(shimmer([label, row([amount, button])]));
