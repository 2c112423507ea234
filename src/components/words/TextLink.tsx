import { StyleSheet, type TextProps } from 'react-native';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { Text } from './Text';

/** In browsers an inline link is no stop of the Tab key by itself. */
const STOP = device.os === 'web' ? ({ tabIndex: 0 } as const) : undefined;

/** A link within a text. */
export const TextLink = ({
  onPress,
  style,
  ...rest
}: Omit<TextProps, 'onPress'> & { onPress?: () => void }) => (
  <Text role="link" {...rest} {...STOP} onPress={onPress && (() => onPress())} style={[styles.link, style]} />
);

const styles = StyleSheet.create({ link: { color: tone.accent, textDecorationLine: 'underline' } });
