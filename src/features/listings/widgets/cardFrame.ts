import type { ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';

/** The outline that listing cards and their placeholders share. */
export const CARD_FRAME = {
  borderRadius: 16,
  borderWidth: 1,
  borderColor: tone.line,
  overflow: 'hidden',
  backgroundColor: tone.white,
} as const satisfies ViewStyle;

export const RESULT_PHOTO_HEIGHT = 188;
