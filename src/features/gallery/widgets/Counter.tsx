import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { counterText } from '#/domain/listing/gallery';
import { strings } from '#/services/texts';

type CounterProps = { current: number; count: number; onPress?: () => void; style?: StyleProp<ViewStyle> };

/** The number of the visible image or page, counted from 1. */
export function Counter({ current, count, onPress, style }: CounterProps) {
  const figures = counterText(current, count);
  return (
    <Touch
      testID="mediaCounter"
      aria-label={`${strings('bigGallery.open')}, ${figures}`}
      fade={0.8}
      onPress={onPress}
      style={[styles.counter, style]}
    >
      <Text style={styles.figures}>{figures}</Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  counter: {
    minHeight: 26,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: faded(tone.ink, 0.75),
  },
  figures: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmallRegular(),
    color: tone.white,
    writingDirection: 'ltr',
  },
});
