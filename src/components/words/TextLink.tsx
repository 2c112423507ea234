import { StyleSheet, type TextProps } from 'react-native';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { Text } from './Text';

/** In browsers an inline link needs these props to be reachable by keyboard. */
const byKeyboard = (press?: () => void) =>
  device.os === 'web'
    ? { tabIndex: 0, onKeyDown: ({ key }: { key: string }) => key === 'Enter' && press?.() }
    : undefined;

/** A link within a text. */
export const TextLink = ({
  onPress,
  style,
  ...rest
}: Omit<TextProps, 'onPress'> & { onPress?: () => void }) => (
  <Text
    role="link"
    {...rest}
    {...byKeyboard(onPress)}
    onPress={onPress && (() => onPress())}
    style={[styles.link, style]}
  />
);

const styles = StyleSheet.create({ link: { color: tone.accent, textDecorationLine: 'underline' } });
