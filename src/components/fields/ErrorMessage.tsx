import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings, type TextKey } from '#/services/texts';

/** The text of a key, or a text that has been translated already. */
export const textOfKey = (text?: string | null) => {
  const told: unknown = strings(text as TextKey);
  return typeof told === 'string' && told ? told : (text ?? '');
};

export type ErrorMessageProps = {
  /** A key or a text; without it there is no line at all. */
  message?: string | null;
  messageContainer?: StyleProp<ViewStyle>;
  messageText?: StyleProp<TextStyle>;
};

/** The validation error below a field or choice. */
export function ErrorMessage({ message, messageContainer, messageText }: ErrorMessageProps) {
  if (!message) return null;
  const text = textOfKey(message);
  return (
    <Live role="status" says={text} style={[styles.box, messageContainer]}>
      <Text style={[styles.text, messageText]}>{text}</Text>
    </Live>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: 4, paddingBottom: 6 },
  text: { ...fontSize.fontSizeSmall(), lineHeight: 18, color: tone.red },
});
