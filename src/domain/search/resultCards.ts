import type { Id } from '#/domain/listing/listingRecord';
import { locationTypes, type Places, readPlaces } from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { entryOf, type Options, type Range, rangeOf, type Selection, updateFilter } from './filters';
import { BUY_BUDGET_LAST_VAL, RENT_BUDGET_LAST_VAL } from './filterTables';

// The cards between the results, with which a search is narrowed down.

/** The cards as events call them. */
export const FILTER_CARD_TYPE = {
  district: consts.DISTRICT,
  propertyType: consts.PROPERTY,
  budget: consts.BUDGET,
} as const;
type Card = keyof typeof FILTER_CARD_TYPE;

/** What to ask for the districts near the one place that is searched in; nothing where the search is wider. */
export function nearbyDistrictSearch(places: Places = [], propertyFor?: string) {
  const { districts, districtIds } = readPlaces(places);
  const isInCity = places.every(
    ({ locationType, cityId }) =>
      locationType === locationTypes.CITY || (locationType !== locationTypes.COUNTRY && cityId),
  );
  if (!places.length || !isInCity || districts.length > 1) return undefined;
  return {
    cityId: places.at(-1)?.cityId ?? '',
    newAutoSuggest: true,
    pageSize: 15,
    propertyFor,
    searchText: '',
    ...(districts.length && { districtId: districtIds }),
  };
}

const SLOTS = [
  [4, 20],
  [7, 23],
  [10, 26],
] as const;

/** Below which two rows each card stands. A card whose filter is chosen leaves its place to the next one. */
export function cardRows(
  places: Places | undefined,
  selection: Selection | undefined,
  nearbyList?: readonly unknown[],
): Record<Card, readonly [number, number] | undefined> {
  const types = entryOf(selection, consts.PROPPERTY_TYPE)?.data ?? [];
  const { min, max } = rangeOf(entryOf(selection, consts.PROPERTY_PRICE)) ?? {
    min: 0,
    max: BUY_BUDGET_LAST_VAL,
  };
  const isWide = Boolean(places?.length) && !nearbyDistrictSearch(places);
  const isOff: Record<Card, boolean> = {
    district: isWide || nearbyList?.length === 0,
    propertyType: types.some(({ selected }) => selected),
    budget: min !== 0 || (max !== BUY_BUDGET_LAST_VAL && max !== RENT_BUDGET_LAST_VAL),
  };
  const shown = (Object.keys(isOff) as Card[]).filter(card => !isOff[card]);
  const rowsOf = (card: Card) => SLOTS[shown.indexOf(card)];
  return { district: rowsOf('district'), propertyType: rowsOf('propertyType'), budget: rowsOf('budget') };
}

/** The selection with these types marked; nothing when it says so already. */
export function withTypes(selection: Selection | undefined, options: Options) {
  const held = entryOf(selection, consts.PROPPERTY_TYPE)?.data ?? [];
  const isNew = options.some(
    ({ id, selected }) => held.find(option => same(option.id, id))?.selected !== Boolean(selected),
  );
  return isNew ? updateFilter(consts.PROPPERTY_TYPE, selection, options) : undefined;
}

/** The selection with this budget; nothing when it says so already. */
export function withBudget(selection: Selection | undefined, [min, max]: Range | [] = []) {
  const held = rangeOf(entryOf(selection, consts.PROPERTY_PRICE));
  const isSame = Number(held?.min ?? 0) === Number(min ?? 0) && Number(held?.max ?? 0) === Number(max ?? 0);
  return isSame ? undefined : updateFilter(consts.PROPERTY_PRICE, selection, [{ min, max }]);
}

/** A count in round figures: 7, 10+, 1500+. */
export function getCountPlusNumber(count: Id) {
  const floor = [1500, 1000, 500, 100, 50, 10].find(step => Number(count) >= step);
  return floor ? `${floor}+` : String(count);
}
