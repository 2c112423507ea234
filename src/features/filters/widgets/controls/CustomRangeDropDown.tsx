import type { Ref } from 'react';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { ListSheet } from '#/components/sheets/ListSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Step, Steps } from '#/domain/search/filterTables';
import { getMaxAndActualMaxValues } from '#/domain/search/ranges';
import { device } from '#/platform/device';
import { priceConverterEnglish, same } from '#/services/formats';
import { strings, type TextKey } from '#/services/texts';

type CustomRangeDropDownProps = {
  ref?: Ref<SheetHandle>;
  titleString?: string;
  dropdownData?: Steps;
  /** Called with the value that is pressed; the sheet stays open until the caller closes it. */
  onPress?: (step: Step) => void;
  selectedVal?: Step;
  /** Where it opens. */
  startsAt?: Step;
  /** The unit; "" for none. */
  sqValue?: string;
  /** The unit stands before the value. */
  isLeftAlign?: boolean;
  /** Short amounts, as forms for requirements write them; the highest maximum stands for more than the last. */
  isSyr?: boolean;
  isMin?: boolean;
  /** The texts of the values are keys. */
  isAddString?: boolean;
  height?: number;
};

/** The values that one end of a range can have. */
export function CustomRangeDropDown({
  ref,
  titleString,
  dropdownData = [],
  onPress,
  selectedVal,
  startsAt,
  sqValue = strings('app.currency'),
  isLeftAlign = false,
  isSyr = false,
  isMin = false,
  isAddString = false,
  height,
}: CustomRangeDropDownProps) {
  const textOf = ({ val, formateVal }: Step) => {
    if (isSyr && isMin) return priceConverterEnglish(val);
    if (isSyr) return getMaxAndActualMaxValues(dropdownData, true, val).actualMaxValue;
    return isAddString ? strings(formateVal as TextKey) : formateVal;
  };
  return (
    <ListSheet
      ref={ref}
      title={titleString}
      height={height || device.size.height / 2}
      rows={dropdownData}
      // The highest maximum is no limit: whoever sets one begins at the lowest.
      startsAt={isMin || startsAt !== dropdownData.at(-1) ? startsAt : undefined}
      draw={step => (
        <ChoiceRow
          chosen={same(step.val, selectedVal?.val)}
          label={(isLeftAlign ? [sqValue, textOf(step)] : [textOf(step), sqValue]).filter(Boolean).join(' ')}
          onPress={() => onPress?.(step)}
        />
      )}
    />
  );
}
