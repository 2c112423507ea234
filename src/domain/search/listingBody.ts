import type { Id } from '#/domain/listing/listingRecord';
import type { LocationInfo } from '#/domain/places/geography';
import { getLocationIds, locationTypes, type Places } from '#/domain/places/places';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { filterPropertiesPayload, isWhole, priceSteps, type Selection } from './filters';
import { propertySizeData, type SortOption, type Steps } from './filterTables';

// How searches are written for the back end. A field without a value is not sent.

/** What a list is asked for. */
export type SearchFilters = {
  includeProperties?: boolean;
  propertyFor?: string;
  filterSelectionData?: Selection | null;
  /** The places stand in `selectedLocationList`; otherwise in the older `locationInfo`. */
  newSrpPage?: boolean;
  selectedLocationList?: Places;
  locationInfo?: LocationInfo;
  sortBy?: SortOption | null;
  isVerified?: boolean | null;
  project?: boolean | string;
};

const first = (value: Id | readonly Id[] | null | undefined) =>
  Array.isArray(value) ? (value[0] ?? '') : value;

/** The place fields of the older record. */
export const locationInfoPayload = ({
  countryId,
  cityId,
  zoneId,
  kmlFor,
  districtId,
}: LocationInfo = {}) => ({
  regionId: consts.KSA_REGION,
  countryId: first(countryId) ?? '',
  ...(cityId && { cityId: first(cityId) }),
  ...(zoneId && { zoneId }),
  kmlFor: kmlFor ?? consts.ZONE,
  ...(Array.isArray(districtId) && districtId.length && { districtId }),
});

/** The whole country as a request names it. */
const getSaudi = () => {
  const title = strings('search.allSaudi');
  return {
    countryId: 1,
    title,
    srpTitle: title,
    category: consts.RESIDENTIAL,
    locationType: locationTypes.COUNTRY,
  };
};

/** The place fields of chosen places; an empty choice is the whole country. */
export const newSrpLocationPayload = (places?: Places) => ({
  regionId: consts.KSA_REGION,
  ...getLocationIds(places),
  ...(places?.length === 0 && getSaudi()),
});

/** The body of a search: its filters and places, then what the list itself adds. */
export const listingBody = <Tail extends object>(filters: SearchFilters = {}, tail: Tail = {} as Tail) => ({
  includeProperties: filters.includeProperties,
  propertyFor: filters.propertyFor,
  ...filterPropertiesPayload(filters.filterSelectionData ?? []),
  ...(filters.newSrpPage
    ? newSrpLocationPayload(filters.selectedLocationList)
    : locationInfoPayload(filters.locationInfo)),
  ...tail,
});

/** What every list of listings adds. */
export const pageOf = (pageNumber: number | undefined, pageSize: number, sortBy?: SortOption | null) => ({
  view: consts.LIST_VIEW_MOBILE,
  page: pageNumber || 0,
  pageSize,
  sort: sortBy?.id || null,
});

// The last touch before a search is sent.

type Body = Record<string, unknown>;
type Ranges = readonly { min?: Id; max?: Id }[] | undefined;

/** The body without price and size ranges that span their whole scale. */
export function removeDefaultFilterInReq(body: Body): Body {
  const { priceRange, propertySizeRange, ...rest } = body;
  const purpose = body.propertyFor as string;
  const isNarrow = (ranges: unknown, steps: Steps) =>
    Boolean((ranges as Ranges)?.length) && !isWhole((ranges as Ranges)?.[0], steps);
  const hasPrices = purpose === consts.PROPERTY_BUY || purpose === consts.PROPERTY_RENT;
  return {
    ...rest,
    ...(hasPrices && isNarrow(priceRange, priceSteps(purpose)) && { priceRange }),
    ...(isNarrow(propertySizeRange, propertySizeData) && { propertySizeRange }),
  };
}

/** Whether a search is for projects; older screens say so in words. */
export const isForProjects = ({ project }: { project?: unknown }) =>
  Boolean(project) && String(project) !== 'false';
