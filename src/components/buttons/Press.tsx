import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { generateId } from '#/services/headers';
import { Resume } from './again';
import { Touch, type TouchProps } from './Touch';

/** Each press gets a request id of its own, which the requests that follow from it carry. */
const requestIdCtaWrapper = (then?: ((requestId: string) => void) | null) => () => {
  const requestId = generateId();
  then?.(requestId);
};

type Look = { ground?: string; line?: string; ink: string };

/** Each look's background, border, and text and icon colour. */
const LOOKS = {
  /** Unstyled, for custom children. */
  bare: { ink: tone.accent },
  filled: { ground: tone.accent, line: tone.accent, ink: tone.white },
  soft: { ground: tone.accentTint, line: tone.accentLine, ink: tone.accent },
  outlined: { ground: tone.white, line: tone.accent, ink: tone.accent },
  plain: { ground: tone.white, line: tone.line, ink: tone.ink },
  green: { ground: tone.greenTint, line: tone.greenLine, ink: tone.green },
  filledGreen: { ground: tone.green, line: tone.green, ink: tone.white },
  danger: { ground: tone.redTint, line: tone.redLine, ink: tone.red },
  dark: { ground: tone.ink, line: tone.ink, ink: tone.white },
  link: { ink: tone.accent },
} satisfies Record<string, Look>;

export type PressProps = Omit<TouchProps, 'onPress'> & {
  look?: keyof typeof LOOKS;
  text?: string | null;
  /** Drawn before the text, in its colour. */
  icon?: PictureSource;
  iconSize?: number;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
  /** The connection presses it too when it returns: see `again`. */
  resumes?: boolean;
  onPress?: ((requestId: string) => void) | null;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** The button of the app. */
export function Press({
  look = 'bare',
  text,
  icon,
  iconSize = 18,
  busy,
  resumes,
  disabled,
  onPress,
  textStyle,
  style,
  children,
  ...rest
}: PressProps) {
  const { ground, line, ink }: Look = LOOKS[look];
  const press = requestIdCtaWrapper(onPress);
  return (
    <Touch
      fade={ground ? 0.8 : 0.5}
      aria-busy={busy}
      {...rest}
      disabled={disabled || busy}
      onPress={press}
      style={[
        look !== 'bare' && styles.button,
        line ? { backgroundColor: ground, borderWidth: 1, borderColor: line } : undefined,
        disabled && look !== 'bare' && styles.disabled,
        style,
      ]}
    >
      {icon ? <Picture source={icon} size={iconSize} tint={ink} /> : null}
      {text ? (
        <Text numberOfLines={1} style={[styles.text, { color: ink }, textStyle]}>
          {text}
        </Text>
      ) : null}
      {children}
      {busy ? <ActivityIndicator size="small" color={ink} /> : null}
      {resumes ? <Resume then={press} /> : null}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 12,
  },
  disabled: { opacity: 0.45 },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flexShrink: 1, textAlign: 'center' },
});
