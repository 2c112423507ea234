import { createContext, type Ref, use } from 'react';
import { Text as NativeText, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

const KUFI = /^NotoKufi/;
const KUFI_LINE = 1.7;

/** Phones turn "left" into the reading direction's start by themselves, browsers do not. */
const SIDES = device.os === 'web' && isRTL() ? ({ left: 'right', right: 'left' } as const) : undefined;

/**
 * Adapts a text style to the direction: "left" is the start of the line, and Arabic letters, which are larger than
 * Latin ones of the same size, run a point smaller on a taller line. Inputs use it too.
 */
function typeset(style: TextStyle, surrounding?: string): TextStyle {
  const { fontFamily = surrounding, fontSize: size, lineHeight = 0, textAlign } = style;
  const side = textAlign === 'left' || textAlign === 'right' ? (SIDES?.[textAlign] ?? textAlign) : textAlign;
  const set = side ? { ...style, textAlign: side } : style;
  if (!size || !fontFamily || !KUFI.test(fontFamily)) return set;
  return {
    ...set,
    // Letter spacing would break joined Arabic letters.
    letterSpacing: undefined,
    fontSize: size - 1,
    lineHeight: Math.max(lineHeight, Math.round((size - 1) * KUFI_LINE)),
  };
}

const looks = new Map<string, TextStyle>();

/** Cached by style, so that browsers share a few class names instead of inline styles on every text. */
function lookOf(style: TextStyle, surrounding?: string) {
  const key = JSON.stringify([style, surrounding]);
  const look = looks.get(key) ?? StyleSheet.create({ text: typeset(style, surrounding) }).text;
  looks.set(key, look);
  return look;
}

/** The font of the enclosing `Text`, which a nested one inherits. */
const Surrounding = createContext<string | undefined>(undefined);

type Props = TextProps & {
  ref?: Ref<NativeText>;
  /** What a screen reader says instead, where a picture beside the text tells what it counts. */
  says?: string;
};

/** Browsers take such a name only with a role. */
const NAMED = device.os === 'web' ? ({ role: 'img' } as const) : undefined;

/** The app's base text: regular font and size by default, aligned to the start of the line. */
export function Text({ style, says, ...rest }: Props) {
  const surrounding = use(Surrounding);
  const own: TextStyle = StyleSheet.flatten<TextStyle>(surrounding ? style : [styles.text, style]) ?? {};
  const told = says ? { ...NAMED, 'aria-label': says } : undefined;
  const text = <NativeText allowFontScaling={false} {...told} {...rest} style={lookOf(own, surrounding)} />;
  if (typeof rest.children === 'string') return text;
  return <Surrounding value={own.fontFamily ?? surrounding}>{text}</Surrounding>;
}

const styles = StyleSheet.create({
  text: {
    ...fonts.fontFamilyRegular(),
    ...fontSize.fontSizeRegular(),
    color: tone.ink,
    textAlign: 'left',
    writingDirection: 'auto',
  },
});
