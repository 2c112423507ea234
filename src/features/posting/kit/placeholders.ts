import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times, W, withLogo } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';

const belowStatusBar = device.insets.top + 20;
const fromStart: ViewStyle = { justifyContent: 'flex-start' };

const avatar = (size: number, logo: number) =>
  withLogo(bar(size, size, 0, size / 2, { backgroundColor: tone.mist }), '50%', logo);

export const ProfileHeaderSkeleton = placeholder(
  row(
    [
      avatar(100, 60),
      shimmer([bar(0.35 * W, 12, 28), bar(0.45 * W, 15, 20)], { height: 100, marginStart: 10 }),
      bar(18, 18, 5, 4, { marginStart: 20 }),
    ],
    belowStatusBar,
    { height: 0.18 * device.size.height, marginHorizontal: 0.05 * W, alignItems: 'flex-start', ...fromStart },
  ),
);

const nameAndTag = row([bar(0.4 * W, 20, 20), bar(0.07 * W, 16, 20, 8, { marginStart: 10 })], 0, fromStart);
const profileCard = col(
  [
    row(
      [
        col([avatar(70, 42)], { marginTop: 30 }),
        shimmer([nameAndTag, bar(0.54 * W, 12, 10)], { width: 0.59 * W, marginTop: 20.5, marginStart: 10 }),
        col([bar(0.04 * W, 12, 50)], { width: 0.08 * W }),
      ],
      0,
      { height: 92, marginHorizontal: 23.5 },
    ),
  ],
  { height: 70 },
);
export const ProfileCardSkeleton = placeholder(profileCard);
export const ProfileListSkeleton = placeholder(col(times(4, profileCard), { gap: 28 }));
