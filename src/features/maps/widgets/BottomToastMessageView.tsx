import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Live } from '#/components/notices/Live';
import { faded, tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { countMessage, type MapCounts } from '#/domain/places/mapMessage';

/** Tells how many of the matching listings the pins show, or that none match. */
export function BottomToastMessageView({ style, ...counts }: MapCounts & { style?: StyleProp<ViewStyle> }) {
  const message = countMessage(counts);
  if (!message) return null;
  return (
    <Live role="status" says={message} style={[styles.box, style]}>
      <Text style={styles.text}>{message}</Text>
    </Live>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    marginHorizontal: 16,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: faded(tone.white, 0.8),
    pointerEvents: 'none',
  },
  text: { ...fontSize.fontSizeSmallRegular(), textAlign: 'center', color: tone.quiet },
});
