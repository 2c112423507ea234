/*
 * Builds a placeholder of four bars above a row of two more, all in one shimmering bordered box
 * inside a column 190 high.
 */
import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, W } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';

const centred: ViewStyle = { alignItems: 'center' };

/**
 * Widths given as a share of W scale with it, while the heights stay the same whatever W is.
 */
const planLines = [bar(0.55 * W, 16, 10), bar(0.5 * W, 8, 14), bar(0.65 * W, 8, 12), bar(0.23 * W, 8, 12)];
export const MasterPlanBannerSkeleton = placeholder(
  col(
    [
      shimmer([...planLines, row([bar(0.4 * W, 37, 0, 8), bar(96, 83, 0, 10)], 0, centred)], {
        marginHorizontal: 16,
        padding: 11,
        borderWidth: 1,
        borderColor: tone.line,
        borderRadius: 8,
        backgroundColor: tone.white,
      }),
    ],
    { height: 190, marginTop: 4, marginBottom: 28 },
  ),
);
