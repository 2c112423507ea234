import { useState } from 'react';
import { ScrollView } from 'react-native';
import { DISTRICTS, type Sample } from '#/components/samples';
import { chooseOnly, type Options } from '#/domain/search/filters';
import {
  bedroomsData,
  propertyPriceData,
  propertySizeData,
  propertyStatusData,
  propertyTypeData,
} from '#/domain/search/filterTables';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { FilterCard } from '../widgets/controls/FilterCard';
import { FilterRangeSlider } from '../widgets/controls/FilterRangeSlider';
import { FilterSelection } from '../widgets/controls/FilterSelection';
import { FilterTypeWrapper } from '../widgets/controls/FilterTypeWrapper';
import { NewRangeSlideWrapper } from '../widgets/controls/NewRangeSlideWrapper';
import { FilterOptionCard } from './FilterOptionCard';
import { PropertyCategoriesRevamp } from './PropertyCategoriesRevamp';

type Held = {
  options: Options;
  children: (data: Options, setData: (data: Options) => void) => React.ReactNode;
};
function Chosen({ options, children }: Held) {
  const [data, setData] = useState(options);
  return children(data, setData);
}

const SIZE = {
  name: consts.PROPERTY_SIZE,
  dropdownData: propertySizeData,
  minInputLevel: strings('filter.minCaps'),
  maxInputLevel: strings('filter.maxCaps'),
  sqValue: strings('app.sqm'),
  isLeftAlign: false,
};
const nearby = DISTRICTS.slice(0, 3).map((title, id) => ({
  id,
  en: { title },
  ar: { title },
  selected: true,
}));

/** The parts of filter pages in their states, for the kit page alone. */
export const samples: Sample[] = Object.entries({
  FilterTypeWrapper: (
    <Chosen options={chooseOnly(bedroomsData, [2])}>
      {(data, setData) => (
        <FilterTypeWrapper
          name={consts.BEDROOMS}
          mainTitle={strings('filter.bedrooms')}
          isMultipleSelection
          data={data}
          setData={setData}
        />
      )}
    </Chosen>
  ),
  NewRangeSlideWrapper: (
    <NewRangeSlideWrapper
      title={strings('filter.price')}
      unit={strings('app.currency')}
      dropdownData={propertyPriceData}
      defaultSelectedRange={[500_000, 3_000_000]}
    />
  ),
  FilterRangeSlider: <FilterRangeSlider dropdownData={propertyPriceData} inputtype="inputrangeview" />,
  'FilterRangeSlider: a unit': <FilterRangeSlider {...SIZE} defaultSelectedRange={[200, 750]} />,
  'FilterRangeSlider: isSyr': <FilterRangeSlider dropdownData={propertyPriceData} isSyr />,
  'FilterCard, FilterOptionCard': (
    <FilterCard
      filterTitle={strings('filter.propertyType')}
      filterChild={
        <Chosen options={chooseOnly(propertyTypeData)}>
          {(data, setData) => (
            <FilterOptionCard
              name={consts.PROPPERTY_TYPE}
              filterOptionData={data}
              selectedFilterOption={setData}
              isMultipalSelection
              itemSpace={8}
            />
          )}
        </Chosen>
      }
    />
  ),
  'FilterOptionCard: a switch': (
    <Chosen options={chooseOnly(propertyStatusData, [consts.PROPERTY_BUY])}>
      {(data, setData) => (
        <FilterOptionCard
          name={consts.PROPPERTY_STATUS}
          filterOptionData={data}
          selectedFilterOption={setData}
        />
      )}
    </Chosen>
  ),
  PropertyCategoriesRevamp: <PropertyCategoriesRevamp filterHandler={() => {}} noOfFilterSelected={2} />,
  FilterSelection: (
    <ScrollView contentContainerStyle={{ paddingHorizontal: 16 }}>
      <FilterSelection
        isfilterByRequired
        filterSelectionData={[{ name: consts.NEIGHBORHOODS, data: nearby }]}
      />
    </ScrollView>
  ),
}).map(([name, element]) => ({ name, element, isWide: true }));
