/*
 * Shows short messages by handing a description to `showBanner`. The three `SnackBar` functions
 * are called like any function, not drawn as elements, and take their arguments by position.
 * `SnackBarV2` passes a plain title, while the other two wrap `ToastMessage` or `CustomMessage`,
 * which both lay out their content with `Line`. A press hides each of them, and only `SnackBarSYR`
 * also sets a time, 3000 milliseconds, after which it goes by itself.
 */
import type { ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { showBanner } from '#/components/notices/Banner';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { COLOR_GREEN_BORDER, COLOR_ORANGE_TOAST_TOP, COLOR_RED_40, COLOR_WHITE, GREY_600 } from './colors';

/** A message in the caller's own looks; it stays until it is pressed or hidden. */
export const SnackBarV2 = (
  message?: string | null,
  backgroundColor?: ColorValue,
  titleStyle?: StyleProp<TextStyle>,
  style?: StyleProp<ViewStyle>,
) =>
  showBanner({
    title: message,
    kind: 'success',
    ground: backgroundColor,
    hideOnPress: true,
    titleStyle,
    boxStyle: style,
  });

/** A floating line that reports a success. */
export const SnackBarSYR = (
  msg?: string | null,
  backgroundColor?: ColorValue,
  style?: StyleProp<ViewStyle>,
  iconTxt?: string,
  iconClose?: string,
  iconTxtColor?: ColorValue,
  iconCloseColor?: ColorValue,
) =>
  showBanner({
    title: (
      <ToastMessage
        msg={msg}
        iconTxt={iconTxt}
        iconClose={iconClose}
        iconTxtColor={iconTxtColor}
        iconCloseColor={iconCloseColor}
      />
    ),
    kind: 'success',
    autoHide: 3000,
    hideOnPress: true,
    ground: backgroundColor,
    boxStyle: [styles.bare, style],
  });

/** A floating card that stays until it is pressed. */
export const SnackBarFloating = (
  renderCustomContent?: () => ReactNode,
  message?: string | null,
  topLineColor?: ColorValue,
  icon?: string,
  iconColor?: ColorValue,
  iconSize?: number,
) =>
  showBanner({
    hideOnPress: true,
    ground: COLOR_WHITE,
    boxStyle: styles.bare,
    content:
      renderCustomContent ??
      (() => (
        <CustomMessage
          message={message}
          topLineColor={topLineColor}
          icon={icon}
          iconColor={iconColor}
          iconSize={iconSize}
        />
      )),
  });

/**
 * `close` is a finished element rather than a glyph's name, because the two messages give their
 * cross a different size, colour and place.
 */
type LineProps = { icon: string; colour: ColorValue; size: number; text?: string | null; close: ReactNode };

/** A glyph, a text and a cross. The cross is no button: a press anywhere hides the message. */
const Line = ({ icon, colour, size, text, close }: LineProps) => (
  <View style={styles.line}>
    <Glyph name={icon} size={size} color={colour} />
    <Text style={styles.text}>{text}</Text>
    {close}
  </View>
);

/**
 * `SnackBarSYR` fills these from its own arguments, and those left out arrive as undefined.
 */
type ToastMessageProps = {
  msg?: string | null;
  /**
   * The name of a glyph, not a text; the same goes for `iconClose`.
   */
  iconTxt?: string;
  iconClose?: string;
  iconTxtColor?: ColorValue;
  iconCloseColor?: ColorValue;
};

/**
 * The defaults stand here and not in `SnackBarSYR`, so they hold for both ways of use. They
 * replace undefined only.
 */
export const ToastMessage = ({
  msg,
  iconTxt = ICONOGRAPHY.TICKETFILL,
  iconClose = ICONOGRAPHY.CLOSE,
  iconTxtColor = COLOR_GREEN_BORDER,
  iconCloseColor = GREY_600,
}: ToastMessageProps) => (
  <Line
    icon={iconTxt}
    colour={iconTxtColor}
    size={20}
    text={msg}
    close={<Glyph name={iconClose} size={12} color={iconCloseColor} />}
  />
);

type CustomMessageProps = {
  message?: string | null;
  /**
   * Colours the strip above the line, not the card, whose ground is set by `SnackBarFloating`.
   */
  topLineColor?: ColorValue;
  icon?: string;
  iconColor?: ColorValue;
  iconSize?: number;
};

/**
 * Drawn by `SnackBarFloating` only when the caller brings no content of its own; the message and
 * icon arguments are ignored otherwise.
 */
export const CustomMessage = ({
  message,
  topLineColor = COLOR_ORANGE_TOAST_TOP,
  icon = ICONOGRAPHY.ERROR,
  iconColor = COLOR_RED_40,
  iconSize = 28,
}: CustomMessageProps) => (
  <View>
    <View style={[styles.strip, { backgroundColor: topLineColor }]} />
    <Line
      icon={icon}
      colour={iconColor}
      size={iconSize}
      text={message}
      close={<Glyph name={ICONOGRAPHY.CLOSE} size={10} color={tone.quiet} style={styles.corner} />}
    />
  </View>
);

/**
 * `bare` takes away the banner's padding so that the strip can reach the edges, and `line` adds 14
 * around the text instead. `text` fills the room between the glyphs, which pushes the cross to the
 * end. `corner` lifts the cross to the top of a row whose other items are centred, which shows
 * once a message runs over several lines.
 */
const styles = StyleSheet.create({
  /** The content brings its own padding. */
  bare: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flex: 1, color: tone.ink },
  strip: { height: 3 },
  corner: { alignSelf: 'flex-start' },
});
