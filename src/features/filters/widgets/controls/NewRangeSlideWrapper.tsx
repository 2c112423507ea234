/*
 * Draws a slider under a title, with the two current values below. `useRange` holds the pair: a
 * movement goes from `RangeSlider` to the hook, which caps and reports it, and comes back as the
 * new pair that both the slider and the texts show.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Steps } from '#/domain/search/filterTables';
import { getMaxAndActualMaxValues } from '#/domain/search/ranges';
import { currencyArabicFormatter } from '#/services/formats';
import { RangeSlider } from './RangeSlider';
import { type RangeFilter, useRange } from './useRange';

type NewRangeSlideWrapperProps = RangeFilter & {
  /**
   * Required here though optional in `RangeFilter`, because the text of the upper value is looked
   * up in it.
   */
  dropdownData: Steps;
  title?: string;
  /** Follows the title in small letters. */
  unit?: string;
  /** Between two resting places, unless the slider rests only at the values. */
  step?: number;
  /** The values under the slider. */
  showInputField?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A slider for a minimum and a maximum, with both values under it. */
export function NewRangeSlideWrapper({
  title = '',
  unit,
  step = 1000,
  showInputField = true,
  titleStyle,
  containerStyle,
  ...range
}: NewRangeSlideWrapperProps) {
  // Taken out of `range` and not out of the parameters, so that it stays among the props that
  // `useRange` gets.
  const { dropdownData } = range;
  const { pair, slider } = useRange(range);
  // The slider's own end texts are switched off with `paddingHorizontal={false}`, as the values
  // stand below. `step` counts only when `useOptionsRange` is false or the list is empty;
  // otherwise the handles go from one listed value to the next.
  return (
    <View style={[styles.section, containerStyle]}>
      {title ? (
        <Text role="heading" style={[styles.title, titleStyle]}>
          {title}
          {unit ? <Text style={styles.unit}> ({unit})</Text> : null}
        </Text>
      ) : null}
      <RangeSlider {...slider} step={step} paddingHorizontal={false} isNewFilterPage />
      {showInputField ? (
        <View style={styles.values}>
          <Text style={styles.value}>{currencyArabicFormatter(pair[0])}</Text>
          <Text style={styles.value}>
            {getMaxAndActualMaxValues(dropdownData, false, pair[1]).actualMaxValue}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  unit: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeSmall(), color: tone.quiet },
  values: { flexDirection: 'row', justifyContent: 'space-between' },
  value: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.ink },
});
