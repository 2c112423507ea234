import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { filterPropertiesPayload, removeDistictFromNeighbourHood } from '#/domain/search/filters';
import { locationInfoPayload, type SearchFilters, sortingInfoPayload } from '#/domain/search/listingBody';
import type { ListBody, Problem } from '#/features/listings/state/lists';
import { consts } from '#/services/names/consts';
import { dataAction, plainAction } from '#/state/actions';

export type Body<Data> = { data?: Data };
export type DistrictListings = { properties?: readonly ListingRecord[] };

declare module '#/state/actions' {
  interface AppActions {
    MAP_DATA_REQUEST: { data: { filterSelection: ListBody } };
    MAP_DATA_SUCCESS: { mapData: Body<object> };
    MAP_DATA_DISTRICT_SUCCESS: { mapDistrictData: Body<object> };
    MAP_DATA_ERROR: Problem;
    MAP_NETWORK_ERROR: Problem;
    MAP_PROPERTIES_REQUEST: { data: { filterSelection: ListBody } };
    MAP_PROPERTIES_SUCCESS: { mapData: Body<DistrictListings> };
    MAP_RESET_KML_LAYER: { data: unknown };
    SINGLE_PROP_REQUEST: { data: { id: Id } };
    SINGLE_PROP_SUCCESS: { result: Body<ListingRecord> };
    SINGLE_PROP_ERROR: Problem;
    SINGLE_PROP_RESET: undefined;
    SINGLE_COMP_REQUEST: { data: { propertyId: Id } };
    SINGLE_COMP_SUCCESS: { result: Body<ListingRecord> };
    SINGLE_COMP_ERROR: Problem;
    SINGLE_COMP_RESET: undefined;
  }
}

const areaBody = (filters: SearchFilters, includeProperties: boolean) => ({
  includeProperties: filters.includeProperties ?? includeProperties,
  propertyFor: filters.propertyFor,
  ...filterPropertiesPayload(filters.filterSelectionData ?? []),
  ...sortingInfoPayload(filters.sortBy),
  isVerified: filters.isVerified,
  project: filters.project,
});

/** Requests the outlines of cities, zones or districts with their counts. */
export function mapDataActions({ filters = {}, districtId }: { filters?: SearchFilters; districtId?: Id }) {
  const body: ListBody = areaBody(filters, false);
  const filterSelection: ListBody = {
    ...body,
    ...locationInfoPayload(filters.locationInfo),
    view: consts.MAP_VIEW_MOBILE,
    ...removeDistictFromNeighbourHood(body.neighborhoodsData as Id[] | undefined, districtId),
  };
  return { type: 'MAP_DATA_REQUEST', payload: { data: { filterSelection } } } as const;
}

/** Requests the listings of one district. */
export function mapPropertiesAction({
  filters = {},
}: {
  filters?: SearchFilters & { districtId?: Id; zoneId?: Id };
}) {
  const filterSelection: ListBody = {
    ...areaBody(filters, true),
    ...locationInfoPayload(filters.locationInfo, consts.KSA_REGION, false, filters.zoneId),
    view: consts.MAP_MIN_VIEW_MOBILE,
    districtId: filters.districtId ?? '',
  };
  return { type: 'MAP_PROPERTIES_REQUEST', payload: { data: { filterSelection } } } as const;
}

export const resetKmlLayer = dataAction('MAP_RESET_KML_LAYER');
export const fetchSingleProperty = dataAction('SINGLE_PROP_REQUEST');
export const fetchSingleCompound = dataAction('SINGLE_COMP_REQUEST');
export const resetSingleProperty = plainAction('SINGLE_PROP_RESET');
export const resetSingleCompound = plainAction('SINGLE_COMP_RESET');
