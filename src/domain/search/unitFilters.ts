import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import {
  type Choice,
  chooseOnly,
  endsWithin,
  entryOf,
  filterPropertiesPayload,
  getDefaultPrice,
  type Range,
  rangeOf,
  type Selection,
  typesOf,
  wholeRange,
} from './filters';
import {
  bathroomsData,
  bedroomsData,
  furnishingsData,
  parkingData,
  propertyAgeData,
  propertySizeData,
} from './filterTables';

/** What the units of a project are chosen by; ranges are pairs here, and none is an empty list. */
export type UnitFilter = {
  propertyFor?: string;
  propertyTypeData?: readonly Id[];
  bedroomsCount?: readonly Id[];
  bathroomsCount?: readonly Id[];
  priceRange?: readonly number[];
  propertySizeRange?: readonly number[];
  /** "" for none. */
  furnishingTypeId?: Id;
  parkingCount?: string;
  showAvailableOnly?: boolean;
  countryId?: Id;
  page?: number;
};

const pairOf = (selection: Selection, name: string) => {
  const ends = rangeOf(entryOf(selection, name));
  return ends ? [Number(ends.min), Number(ends.max)] : [];
};

/** The filter that a selection makes; parking counts only where the project is commercial. */
export function getUnitFilters(
  selection: Selection,
  {
    propertyFor,
    showAvailableOnly,
    includeParking = false,
  }: { propertyFor?: string; showAvailableOnly?: boolean; includeParking?: boolean },
): UnitFilter {
  const fields = filterPropertiesPayload(selection) as UnitFilter;
  return {
    propertyFor,
    propertyTypeData: fields.propertyTypeData,
    bathroomsCount: fields.bathroomsCount,
    bedroomsCount: fields.bedroomsCount,
    priceRange: pairOf(selection, consts.PROPERTY_PRICE),
    furnishingTypeId: fields.furnishingTypeId ?? '',
    propertySizeRange: pairOf(selection, consts.PROPERTY_SIZE),
    showAvailableOnly,
    countryId: 1,
    ...(includeParking && { parkingCount: (fields.parkingCount ?? '').replaceAll(',', ', ') }),
    page: 0,
  };
}

/** The choice that a unit filter stands for, as the filter page starts with it. */
export function unitChoice(filter: UnitFilter, category?: string): Choice {
  const ends = ([min, max]: readonly number[] = [], whole: Range) => endsWithin({ min, max }, whole);
  return {
    propertyType: chooseOnly(typesOf(category), filter.propertyTypeData),
    bedrooms: chooseOnly(bedroomsData, filter.bedroomsCount),
    bathrooms: chooseOnly(bathroomsData, filter.bathroomsCount),
    furnishings: chooseOnly(furnishingsData, [filter.furnishingTypeId]).reverse(),
    parkingCount: chooseOnly(
      parkingData,
      filter.parkingCount?.split(',').map(id => id.trim()),
    ),
    propertyAge: chooseOnly(propertyAgeData),
    neighbourhood: [],
    propertyPrice: ends(filter.priceRange, getDefaultPrice(filter.propertyFor)),
    propertySize: ends(filter.propertySizeRange, wholeRange(propertySizeData)),
  };
}
