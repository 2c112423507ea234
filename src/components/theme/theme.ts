import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { tone } from './colors';

/** Each getter returns a new object, which the caller may change. */
const getters = <Table extends Record<string, string | number>, Field extends string>(
  field: Field,
  table: Table,
) =>
  Object.fromEntries(
    Object.entries(table).map(([name, value]) => [name, () => ({ [field]: value })]),
  ) as unknown as { [Name in keyof Table]: () => { [F in Field]: Table[Name] } };

/** Type sizes in points; Arabic text is drawn a point smaller by `Text` itself. */
export const fontSize = getters('fontSize', {
  fontSizeExtraXSmall: 8,
  fontSizeExtraSmall: 10,
  fontSizelittleSmall: 11,
  fontSizeSmall: 12,
  fontSizeSmallRegular: 13,
  fontSizeRegular: 14,
  fontSizeMedium: 16,
  fontSizeLarge: 18,
  fontSizeExtraLarge: 20,
  fontSizeExtraXLarge: 22,
  fontSizeExtra25Large: 25,
  fontSizeExtraXXLarge: 24,
  fontSizeExtraX25Large: 25,
  fontSizeExtraXXXLarge: 26,
  fontSizeExtraXXXXLarge: 32,
  fontSizeExtra36Large: 36,
  fontSizeExtra39Large: 39,
  fontSizeExtra44Large: 44,
  fontSizeExtra50Large: 50,
});

export const fontRegularEn = 'Jost-Regular';
const fontRegularAr = 'NotoKufiArabic-Regular';

/** A text of Latin letters, digits, blanks and `( ) . _ -` only. */
export const isEnglishLang = (text: string) => /^[a-zA-Z0-9 ().\-_]+$/.test(text);

/** The direction lasts until the next start. */
const face = isRTL() ? (arabic: string, _: string) => arabic : (_: string, latin: string) => latin;
const byDirection = getters('fontFamily', {
  fontFamilyLight: face('NotoKufiArabic-Light', 'Jost-Light'),
  fontFamilyRegular: face(fontRegularAr, fontRegularEn),
  fontFamilyMedium: face('NotoKufiArabic-Medium', 'Jost-Medium'),
  fontFamilySemiBold: face('NotoKufiArabic-SemiBold', 'Jost-SemiBold'),
  fontFamilyBold: face('NotoKufiArabic-Bold', 'Jost-Bold'),
  fontFamilyExtraBold: face('NotoKufiArabic-ExtraBold', 'Jost-ExtraBold'),
  fontFamilyBlack: face('NotoKufiArabic-Black', 'Jost-Black'),
  fontFamilyMediumAr: 'NotoKufiArabic-Medium',
  fontFamilyRegularAr: fontRegularAr,
  fontFamilyRegularItalic: face(fontRegularAr, 'Jost-Italic'),
  /** The other language's font, for the label that switches to it. */
  fontFamilyRegularLanguageSwitch: face(fontRegularEn, fontRegularAr),
});

export const fonts = {
  ...byDirection,
  fontFamilyJostAr: () =>
    isRTL() && device.os === 'ios' ? { fontFamily: fontRegularAr } : byDirection.fontFamilyMedium(),
  /** The font that matches a free text's script, in either direction. */
  fontFamilyDescription: (text: string) => ({
    fontFamily: isEnglishLang(text) ? fontRegularEn : fontRegularAr,
  }),
};

/**
 * For rows that read left to right in Arabic too. Keep it out of `StyleSheet.create`, which drops `direction` in
 * browser development builds.
 */
export const latinRow = { direction: 'ltr' } as const;

const shadowOf =
  (height: number, shadowOpacity: number, shadowRadius: number) =>
  (color: string = tone.ink) => ({
    shadowColor: color,
    shadowOffset: { width: 0, height },
    shadowOpacity,
    shadowRadius,
    borderColor: color,
    elevation: 7,
  });

export const shadow = { shadow: shadowOf(2, 0.25, 3.84), shadowV2: shadowOf(6, 0.11, 4) };
