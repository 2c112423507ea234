import { Chips } from '#/components/choices/Chips';
import { choose, type Options, optionLabel, type Range } from '#/domain/search/filters';
import { propertyPriceData, propertySizeData } from '#/domain/search/filterTables';
import { FilterRangeSlider } from '#/features/filters/widgets/controls/FilterRangeSlider';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type Control<Value> = { value: Value; onChange: (value: Value) => void };

/** The purposes of plots, of which any number can be chosen. */
export const MuhakatatFilterOptionCard = ({ value, onChange }: Control<Options>) => (
  <Chips
    label={strings('muhaktatDetails.purpose')}
    options={value.map(option => ({
      id: option.id,
      text: optionLabel(option, consts.PROPPERTY_STATUS) ?? '',
    }))}
    chosen={value.flatMap(({ id, selected }) => (selected && id !== undefined ? id : []))}
    onChoose={({ id }) => onChange(choose(value, id, 'many'))}
  />
);

type RangeProps = Control<Range> & { paddingHorizontal?: boolean };

export const PriceRange = ({ value, onChange, paddingHorizontal }: RangeProps) => (
  <FilterRangeSlider
    name={consts.PROPERTY_PRICE}
    dropdownData={propertyPriceData}
    step={50_000}
    inputtype="inputrangeview"
    paddingHorizontal={paddingHorizontal}
    defaultSelectedRange={value}
    pressSelectedRange={pair => onChange(pair)}
  />
);

export const SizeRange = ({ value, onChange }: RangeProps) => (
  <FilterRangeSlider
    name={consts.PROPERTY_SIZE}
    dropdownData={propertySizeData}
    step={500}
    inputtype="inputrangeview"
    minInputLevel={strings('filter.minSQMSize')}
    maxInputLevel={strings('filter.maxSQMSize')}
    minDropdownLevel={strings('filter.minSQMDropdowmTitle')}
    maxDropdownLevel={strings('filter.maxSQMDropdowmTitle')}
    sqValue={strings('app.sqm')}
    isLeftAlign={false}
    defaultSelectedRange={value}
    pressSelectedRange={pair => onChange(pair)}
  />
);
