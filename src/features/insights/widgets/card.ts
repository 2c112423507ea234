/*
 * Defines the frame style of the insight cards and a loading placeholder built on it, so that
 * replacing the placeholder with content keeps the same frame.
 */
import type { ViewStyle } from 'react-native';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col, row, shimmer, times } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';

/** The frame that the meter, the chart, the lock and their placeholder share. */
export const INSIGHT_CARD = {
  minHeight: 199,
  borderRadius: 12,
  borderWidth: 1,
  borderColor: tone.line,
  overflow: 'hidden',
  backgroundColor: tone.white,
} as const satisfies ViewStyle;

/**
 * `flex: 1` lets this column take the width left beside the first box.
 */
const lines = col([bar('100%', 20), bar('100%', 32, 8), bar('100%', 36, 8)], { flex: 1, marginStart: 8 });
export const InsightsCardSkeleton = placeholder(
  shimmer([row([bar(46, 46), lines]), row(times(2, bar(50, 16)), 16), bar('100%', 16, 12)], {
    ...INSIGHT_CARD,
    padding: 16,
  }),
);
