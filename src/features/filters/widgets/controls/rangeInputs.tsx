/*
 * Draws the two boxes of a range and, apart from them, a title with a line of explanation. Neither
 * holds state. A box is not typed into: a press calls the caller, which changes the value
 * elsewhere and passes it back as a prop to be formatted here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Field } from '#/components/fields/Field';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Steps } from '#/domain/search/filterTables';
import { getMaxAndActualMaxValues } from '#/domain/search/ranges';
import { isRTL } from '#/platform/direction';
import { currencyArabicFormatter, priceConverterEnglish } from '#/services/formats';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type InputRangeViewProps = {
  /**
   * May be a text, so it goes through `Number` before each comparison. A negative or unreadable
   * minimum leaves its box empty.
   */
  minValue: number | string;
  maxValue: number | string;
  /** The labels of the two boxes. */
  minString?: string;
  maxString?: string;
  onMinPress: () => void;
  onMaxPress: () => void;
  dropdownData: Steps;
  /** Short amounts, as forms for requirements write them. */
  isSyr?: boolean;
  /** The unit, which stands with the values where `hasUnit` says so. */
  sqValue?: string;
  isLeftAlign?: boolean;
  /**
   * An explicit `undefined` takes the default too: the unit then shows only with short amounts
   * whose unit stands after the value.
   */
  hasUnit?: boolean;
  rangeBaseWidth?: number;
  style?: StyleProp<ViewStyle>;
};

/** The minimum and the maximum of a range in two boxes, which open the lists of their values. */
export function InputRangeView({
  minValue,
  maxValue,
  minString,
  maxString,
  onMinPress,
  onMaxPress,
  dropdownData,
  isSyr = false,
  sqValue = strings('app.currency'),
  isLeftAlign = !isRTL(),
  hasUnit = isSyr && !isLeftAlign,
  rangeBaseWidth,
  style,
}: InputRangeViewProps) {
  // With no highest value to go by, 0 stands in, and a maximum above 0 gets no unit.
  const { maxPossibleValue = 0, actualMaxValue } = getMaxAndActualMaxValues(dropdownData, isSyr, maxValue);
  const least = isSyr ? priceConverterEnglish(minValue) : currencyArabicFormatter(minValue);
  // With the unit SAR, 20 reads "SAR 20" when left aligned and "20 SAR" otherwise. A minimum of 0
  // stays a bare amount, and so does a maximum above `maxPossibleValue`, even where `hasUnit` is
  // true.
  const measured = (text: string, isMeasured: boolean) =>
    hasUnit && isMeasured ? (isLeftAlign ? [sqValue, text] : [text, sqValue]).join(' ') : text;
  return (
    <View testID={testIds.filterInputView} style={[styles.boxes, { width: rangeBaseWidth }, style]}>
      <Field
        look="outlined"
        label={minString}
        value={Number(minValue) >= 0 ? measured(String(least), Number(minValue) > 0) : ''}
        onPress={onMinPress}
        style={styles.box}
      />
      <Field
        look="outlined"
        label={maxString}
        value={measured(actualMaxValue, Number(maxValue) <= maxPossibleValue)}
        onPress={onMaxPress}
        style={styles.box}
      />
    </View>
  );
}

/**
 * Each part is drawn only when given; the icon can stand in its line without a subtitle.
 */
type TextWithSubtitleProps = { titleText?: string; subTitle?: string; isImageRequired?: boolean };

/** What a filter is about, with a line of explanation. */
export const TextWithSubtitle = ({ titleText, subTitle, isImageRequired = false }: TextWithSubtitleProps) => (
  <View style={styles.texts}>
    {titleText ? <Text style={styles.title}>{titleText}</Text> : null}
    {subTitle || isImageRequired ? (
      <View style={styles.line}>
        {subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
        {isImageRequired ? <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} /> : null}
      </View>
    ) : null}
  </View>
);

/**
 * Two boxes of 160 and the gap of 12 need 332 across. With less room the second wraps below the
 * first, 16 apart, and `flexGrow` lets each fill its line.
 */
const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 16, paddingVertical: 8 },
  // The highest price needs this width; on narrow phones the boxes stack.
  box: { flexGrow: 1, flexBasis: 160 },
  texts: { gap: 4, marginBottom: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  subTitle: { flexShrink: 1, color: tone.quiet },
});
