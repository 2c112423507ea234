import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Range } from '#/components/choices/Range';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { propertyPriceData, type Steps } from '#/domain/search/filterTables';
import { getMaxAndActualMaxValues } from '#/domain/search/ranges';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

export type RangeSliderProps = {
  /** The lower and the upper value. */
  sliderValue: readonly number[];
  /** Called on every movement, and once more when a handle is let go. */
  setSliderValue: (value: number[]) => void;
  min?: number;
  max?: number;
  step?: number;
  /** The handles rest only at the values of `dropdownData`, which are spread evenly. */
  useOptions?: boolean;
  dropdownData?: Steps;
  /** As wide as its place when left out. */
  sliderBaseWidth?: number;
  /** With `false` it has no margins and no texts under its ends. */
  paddingHorizontal?: boolean;
  /** The texts under the ends tell where the handles are, not where the scale ends. */
  updateBottomTextValue?: boolean;
  isNewFilterPage?: boolean;
  /** The names of the two handles, for a screen reader. */
  labels?: readonly string[];
  textStyles?: StyleProp<TextStyle>;
};

/** A slider for a price or a size, from a minimum to a maximum. */
export function RangeSlider({
  sliderValue,
  setSliderValue,
  min = 100_000,
  max = 1_000_000,
  step = 1000,
  useOptions,
  dropdownData = propertyPriceData,
  sliderBaseWidth,
  paddingHorizontal,
  updateBottomTextValue,
  isNewFilterPage,
  labels = [strings('filter.minCaps'), strings('filter.maxCaps')],
  textStyles,
}: RangeSliderProps) {
  const tell = (value: number) => getMaxAndActualMaxValues(dropdownData, false, value).actualMaxValue;
  const ends = updateBottomTextValue ? sliderValue : [min, max];
  return (
    <View style={{ width: sliderBaseWidth }}>
      <Range
        testID={testIds.filterRangeSlider}
        options={useOptions ? dropdownData.map(({ val }) => val) : { min, max, step }}
        value={sliderValue}
        onChange={setSliderValue}
        onEnd={setSliderValue}
        look={isNewFilterPage ? 'plain' : 'ring'}
        labels={labels}
        tell={tell}
      />
      {paddingHorizontal === false ? null : (
        <View style={styles.ends}>
          {ends.map((end, index) => (
            <Text key={index ? 'max' : 'min'} style={[styles.end, textStyles]}>
              {tell(end)}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -4 },
  end: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
