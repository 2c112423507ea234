import { ARABICSAUDIARABIA, ENGLISHSAUDIARABIA } from '#/domain/places/geography';
import { getHeaderTitle } from '#/domain/places/places';
import { countSet, isWhole, type Options, priceSteps } from '#/domain/search/filters';
import { propertyPriceData } from '#/domain/search/filterTables';
import { planCityLabel } from '#/domain/search/plans';
import { verifiedIn } from '#/features/filters/state/count';
import { selectPlanSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { emit } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

export type Pill = {
  id: number;
  label: string;
  /** Its filter is set. */
  isMarked: boolean;
  /** The number of filters that are set; only the pill of the filter page has it. */
  count?: number;
  onPress: () => void;
};

const hasChosen = (options?: Options | '') => (options || []).some(({ selected }) => selected);

function placePill(id: number, place: string | null | undefined, onPress: () => void): Pill {
  const isCountry =
    !place || [ARABICSAUDIARABIA, ENGLISHSAUDIARABIA, strings('search.allSaudi')].includes(place);
  return { id, label: isCountry ? strings('search.allSaudi') : place, isMarked: !isCountry, onPress };
}

export function useProjectPills(): Pill[] {
  const { places, selection, purpose, category, choice } = useSearchCopy('projects');
  const isVerified = useApp(state => verifiedIn(state, 'projects'));
  const { propertyType, bedrooms, propertyPrice } = choice;
  const count = countSet(selection ?? [], { purpose }) + (isVerified ? 1 : 0);
  const pills: Pill[] = [
    {
      id: 1,
      label: strings('search.filters'),
      isMarked: count > 0,
      count,
      onPress: () => emit('MAIN_TRAY_FILTER_OPEN', 1),
    },
    placePill(2, getHeaderTitle(places), () => emit('MAIN_TRAY_FILTER_OPEN', 2)),
    {
      id: 3,
      label: strings('newfilter.type'),
      isMarked: hasChosen(propertyType),
      onPress: () => emit('QUICK_FILTER_CTA_SELECTION', consts.PROPPERTY_TYPE),
    },
    {
      id: 4,
      label: strings('newfilter.bedroom'),
      isMarked: hasChosen(bedrooms),
      onPress: () => emit('QUICK_FILTER_CTA_SELECTION', consts.BEDROOMS),
    },
    {
      id: 5,
      label: strings('newfilter.budget'),
      isMarked: !isWhole(propertyPrice, priceSteps(purpose)),
      onPress: () => emit('QUICK_FILTER_CTA_SELECTION', consts.PROPERTY_PRICE),
    },
  ];
  return category === consts.COMMERCIAL ? pills.filter(({ id }) => id !== 4) : pills;
}

export function usePlanPills(): Pill[] {
  const { locationInfo, propertyStatus, propertyPricePreLoadData: price } = useApp(selectPlanSearch);
  return [
    placePill(6, planCityLabel(locationInfo), () => emit('MASTERPLAN_LOCATION_MODAL', 6)),
    {
      id: 7,
      label: strings('muhaktatDetails.purpose'),
      isMarked: hasChosen(propertyStatus),
      onPress: () => emit('MASTERPLAN_QUICK_FILTER', consts.PURPOSE),
    },
    {
      id: 8,
      label: strings('newfilter.budget'),
      isMarked: Boolean(price?.length) && !isWhole(price, propertyPriceData),
      onPress: () => emit('MASTERPLAN_QUICK_FILTER', consts.PROPERTY_PRICE_MASTERPLAN),
    },
  ];
}
