import type { Id } from '#/domain/listing/listingRecord';
import { endsWithin, getDefaultPrice, isWhole, priceSteps, wholeRange } from '#/domain/search/filters';
import { propertyPriceData, propertySizeData, type Steps } from '#/domain/search/filterTables';
import type { UnitFilter } from '#/domain/search/unitFilters';
import { consts } from '#/services/names/consts';

/** What the units of a project or the plots of a plan are listed by. */
export type ChildFilter = UnitFilter & {
  /** The project or plan. */
  compoundId?: Id;
  /** For units the project's category, for plots the chosen uses. */
  type?: string | readonly Id[];
  sort?: string;
  pageSize?: number;
  view?: string;
};

export const PAGE_SIZE = 10;

const unfiltered = {
  page: 0,
  pageSize: PAGE_SIZE,
  countryId: '1',
  sort: '',
  priceRange: [],
  propertySizeRange: [],
};

/** These leave `showAvailableOnly` as it is. */
export const clearedUnitFilter: ChildFilter = {
  ...unfiltered,
  propertyFor: '',
  type: '',
  furnishingTypeId: '',
  parkingCount: '',
  propertyTypeData: [],
  bedroomsCount: [],
  bathroomsCount: [],
};
export const clearedPlotFilter: ChildFilter = { ...unfiltered, type: [], view: consts.MAP_VIEW_MOBILE };

export const intialCompoundUnitFilterData: ChildFilter = { ...clearedUnitFilter, showAvailableOnly: true };
export const initialPlotsFilterData: ChildFilter = { ...clearedPlotFilter, showAvailableOnly: true };

/** Identifies a list, whichever of its pages is asked for. */
export const queryOf = ({ page, pageSize, ...filter }: ChildFilter) =>
  JSON.stringify(filter, Object.keys(filter).sort());

/** A request's body: each range becomes a list of one record, with the scale's ends for missing ones. */
export function listBody(filter: ChildFilter, includeProperties: boolean) {
  const endsOf = ([from, to]: readonly number[] = [], whole: [number, number]) => {
    const [min, max] = endsWithin({ min: from, max: to }, whole);
    return [{ min, max }];
  };
  return {
    ...filter,
    includeProperties,
    priceRange: endsOf(filter.priceRange, getDefaultPrice(filter.propertyFor)),
    propertySizeRange: endsOf(filter.propertySizeRange, wholeRange(propertySizeData)),
  };
}

const narrows = (range: readonly number[] | undefined, steps: Steps) =>
  Boolean(range?.length) && !isWhole({ min: range?.[0], max: range?.[1] }, steps);

/** How many of a plot filter's three groups leave something out. */
export const calculatePropertyCount = ({ type, priceRange, propertySizeRange }: ChildFilter) =>
  [type?.length, narrows(priceRange, propertyPriceData), narrows(propertySizeRange, propertySizeData)].filter(
    Boolean,
  ).length;

/** Whether a unit filter narrows by more than purpose and availability. */
export const isFilterPageApplied = (filter: ChildFilter) =>
  Boolean(
    filter.propertyTypeData?.length ||
      filter.bathroomsCount?.length ||
      filter.bedroomsCount?.length ||
      filter.furnishingTypeId ||
      narrows(filter.priceRange, priceSteps(filter.propertyFor)) ||
      narrows(filter.propertySizeRange, propertySizeData) ||
      (filter.type === consts.COMMERCIAL && filter.parkingCount),
  );

/** The category of a project or unit with this main type. */
export const categoryOf = (mainType = '') =>
  mainType.toLowerCase() === consts.COMMERCIAL ? consts.COMMERCIAL : consts.RESIDENTIAL;
