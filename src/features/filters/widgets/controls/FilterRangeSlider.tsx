import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Step } from '#/domain/search/filterTables';
import { isRTL } from '#/platform/direction';
import { showAlertWithDefaultTitle } from '#/services/phone';
import { strings } from '#/services/texts';
import { CustomRangeDropDown } from './CustomRangeDropDown';
import { RangeSlider } from './RangeSlider';
import { InputRangeView, TextWithSubtitle } from './rangeInputs';
import { type RangeFilter, useRange } from './useRange';

export type FilterRangeSliderProps = RangeFilter & {
  /** Between two resting places of the slider, unless it rests only at the values. */
  step?: number;
  subTitle?: string;
  /** The labels of the boxes, and the titles of the lists that they open. */
  minInputLevel?: string;
  maxInputLevel?: string;
  minDropdownLevel?: string;
  maxDropdownLevel?: string;
  /** The unit, and whether it stands before the value. */
  sqValue?: string;
  isLeftAlign?: boolean;
  /** "inputrangeview" leaves the unit to the lists. */
  inputtype?: string;
  /** With `false` it has no margins, and the slider no texts under its ends. */
  paddingHorizontal?: boolean;
  updateBottomTextValue?: boolean;
  /** Boxes alone. */
  fromMasterPlan?: boolean;
  /** Boxes alone, with short amounts, as forms for requirements have them. */
  isSyr?: boolean;
  rangeBaseWidth?: number;
  textStyles?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A minimum and a maximum, chosen from two lists or with a slider. */
export function FilterRangeSlider({
  step = 500_000,
  subTitle,
  minInputLevel = strings('filter.minPrice'),
  maxInputLevel = strings('filter.maxPrice'),
  minDropdownLevel = strings('filter.minPriceDropdowmTitle'),
  maxDropdownLevel = strings('filter.maxPriceDropdowmTitle'),
  sqValue = strings('app.currency'),
  isLeftAlign = !isRTL(),
  inputtype,
  paddingHorizontal = true,
  updateBottomTextValue = true,
  fromMasterPlan,
  isSyr = false,
  rangeBaseWidth,
  textStyles,
  style,
  ...range
}: FilterRangeSliderProps) {
  const { dropdownData = [] } = range;
  const { pair, setPair, slider } = useRange(range);
  const [min, max] = pair;
  const minList = useRef<SheetHandle>(null);
  const maxList = useRef<SheetHandle>(null);

  const choose = (next: [number, number], warning: string) => {
    if (next[0] > next[1]) showAlertWithDefaultTitle(warning);
    else setPair(next);
    minList.current?.close();
    maxList.current?.close();
  };
  const isAt = (value: number) => (option: Step) => option.val === value;
  /** A slider may stand between two of the values. */
  const before = (value: number) => dropdownData.findLast(({ val }) => val <= value);
  const list = { isSyr, sqValue, isLeftAlign };
  return (
    <View style={[paddingHorizontal && styles.padded, style]}>
      {subTitle ? <TextWithSubtitle subTitle={subTitle} /> : null}
      <InputRangeView
        minValue={min}
        maxValue={max}
        minString={minInputLevel}
        maxString={maxInputLevel}
        onMinPress={() => minList.current?.open()}
        onMaxPress={() => maxList.current?.open()}
        dropdownData={dropdownData}
        hasUnit={inputtype === 'inputrangeview' ? undefined : true}
        rangeBaseWidth={rangeBaseWidth}
        {...list}
      />
      {fromMasterPlan || isSyr ? null : (
        <RangeSlider
          {...slider}
          step={step}
          paddingHorizontal={paddingHorizontal}
          updateBottomTextValue={updateBottomTextValue}
          labels={[minInputLevel, maxInputLevel]}
          textStyles={textStyles}
        />
      )}
      <CustomRangeDropDown
        ref={minList}
        titleString={minDropdownLevel}
        dropdownData={dropdownData.filter(({ val }) => val < max)}
        selectedVal={dropdownData.find(isAt(min))}
        startsAt={before(min)}
        onPress={({ val }) => choose([val, max], strings('filter.alertMin'))}
        isMin
        {...list}
      />
      <CustomRangeDropDown
        ref={maxList}
        titleString={maxDropdownLevel}
        dropdownData={dropdownData.filter(({ val }) => val > min)}
        selectedVal={dropdownData.find(isAt(max))}
        startsAt={before(max)}
        onPress={({ val }) => choose([min, val], strings('filter.alertMax'))}
        {...list}
      />
    </View>
  );
}

const styles = StyleSheet.create({ padded: { paddingHorizontal: 16 } });
