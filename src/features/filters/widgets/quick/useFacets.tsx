import { type ReactNode, useState } from 'react';
import { type Choice, chooseOnly, getPriceBuyRent, priceSteps } from '#/domain/search/filters';
import { consts } from '#/services/names/consts';
import { FilterRangeSlider } from '../controls/FilterRangeSlider';
import { BedroomTiles, TypeTiles } from './OptionTiles';
import { BEDROOM_POSITION, BUDGET_POSITION, PROPERTY_TYPE_POSITION } from './useWidgetBar';

/** How one filter is chosen, and how its choice is taken back. */
type Facet = { body: ReactNode; clear: () => void };

/** The type, the bedrooms and the budget on a copy of the choice, which the search takes over only when told to. */
export function useFacets(held: Choice, purpose?: string) {
  const [choice, setChoice] = useState(held);
  const change = (changes: Partial<Choice>) => setChoice(now => ({ ...now, ...changes }));
  const facets: { [position: number]: Facet | undefined } = {
    [PROPERTY_TYPE_POSITION]: {
      body: <TypeTiles options={choice.propertyType} onChange={propertyType => change({ propertyType })} />,
      clear: () => change({ propertyType: chooseOnly(choice.propertyType) }),
    },
    [BEDROOM_POSITION]: {
      body: <BedroomTiles options={choice.bedrooms} onChange={bedrooms => change({ bedrooms })} />,
      clear: () => change({ bedrooms: chooseOnly(choice.bedrooms) }),
    },
    [BUDGET_POSITION]: {
      body: (
        <FilterRangeSlider
          name={consts.PROPERTY_PRICE}
          dropdownData={priceSteps(purpose)}
          defaultSelectedRange={choice.propertyPrice}
          pressSelectedRange={propertyPrice => change({ propertyPrice })}
          inputtype="inputrangeview"
          paddingHorizontal={false}
        />
      ),
      clear: () => change({ propertyPrice: getPriceBuyRent(purpose) }),
    },
  };
  return { choice, facets };
}
