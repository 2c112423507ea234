import type { Id } from '#/domain/listing/listingRecord';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { locationInfoPayload, newSrpLocationPayload, type SearchFilters } from '#/domain/search/listingBody';
import type { ListBody } from '#/features/listings/state/lists';
import { consts } from '#/services/names/consts';
import { dataAction } from '#/state/actions';

// What the map of the results is asked for, and told to forget.

type Ask<Rest extends object> = { data: Rest };

declare module '#/state/actions' {
  interface AppActions {
    MAPBOX_DATA_REQUEST: Ask<{ filterSelection: ListBody; isUserInteraction: boolean }>;
    MAPBOX_PROPERTY_COUNT_REQUEST: Ask<{ body: ListBody }>;
    MAPBOX_DISTRICT_DATA_REQUEST: Ask<{ body: object }>;
    GET_ALL_CITIES_KML_REQUEST: { data: { cityID?: Id | null } };
    GET_ALL_COUNTRY_CITIES_KML_REQUEST: { data?: undefined };
    GET_ZOOM_CONFIG_DATA_REQUEST: Ask<{ body?: object }>;
    /** Forgets the pins; `data` tells whether the map may show. */
    RESET_MAPBOX_PROPERTIES_DATA_ACTION: { data: boolean };
    RESET_MAPBOX_PROPERTIES_PINS_ACTION: { data?: unknown };
    /** Draws a pin above the others. */
    PUSH_MAP_MARKER_ON_TOP: { data: object };
  }
}

type MapFilters = Omit<SearchFilters, 'selectedLocationList'> & {
  zoomLevel?: number | null;
  /** The part of the earth that shows. */
  geo_bounding_box?: object | null;
};
type PinFilters = MapFilters & {
  /** Ids of districts here, not places. */
  selectedLocationList?: readonly (Id | null | undefined)[];
  staticZoomFilterValue?: number;
  isProjectOnlySRP?: boolean;
  cityId?: Id | null;
};

const MOST_PINS = 50;
/** Asks for the pins of the part that shows. */
export function mapBoxPropertiesActions({
  filters = {},
  isUserInteraction = false,
}: {
  filters?: PinFilters;
  isUserInteraction?: boolean;
}) {
  const { selectedLocationList: districts = [], zoomLevel = null, geo_bounding_box = null } = filters;
  const filterSelection: ListBody = {
    includeProperties: filters.includeProperties ?? false,
    ...filterPropertiesPayload(filters.filterSelectionData ?? []),
    ...(filters.newSrpPage
      ? newSrpLocationPayload(districts.length ? undefined : [])
      : locationInfoPayload(filters.locationInfo)),
    view: consts.MAP_VIEW_MOBILE,
    isVerified: filters.isVerified,
    pageSize: MOST_PINS,
    project: filters.project,
    zoomLevel,
    geo_bounding_box,
    districtId: districts.filter(Boolean),
    staticZoomFilterValue: filters.staticZoomFilterValue,
    isProjectOnlySRP: filters.isProjectOnlySRP,
    cityId: filters.cityId,
  };
  return {
    type: 'MAPBOX_DATA_REQUEST',
    payload: { data: { filterSelection, isUserInteraction } },
  } as const;
}
mapBoxPropertiesActions.type = 'MAPBOX_DATA_REQUEST' as const;

/** Asks how many listings each city, zone and district has. */
export function getCityDistrictCountActions({
  filters = {},
}: {
  filters?: MapFilters & { pageSize?: number; districtId?: readonly Id[]; isShowLoader?: boolean };
}) {
  const { zoomLevel = null, geo_bounding_box = null, districtId = [], isShowLoader = true } = filters;
  const body: ListBody = {
    propertyFor: filters.propertyFor,
    ...filterPropertiesPayload(filters.filterSelectionData ?? []),
    view: consts.MAP_VIEW_MOBILE,
    isVerified: filters.isVerified,
    pageSize: filters.pageSize,
    project: filters.project,
    zoomLevel,
    geo_bounding_box,
    districtId,
    isShowLoader,
  };
  return { type: 'MAPBOX_PROPERTY_COUNT_REQUEST', payload: { data: { body } } } as const;
}

export const mapBoxPolygonActions = dataAction('MAPBOX_DISTRICT_DATA_REQUEST');
export const getAllCitiesKML = dataAction('GET_ALL_CITIES_KML_REQUEST');
export const getAllCountryCitiesKML = () =>
  ({ type: 'GET_ALL_COUNTRY_CITIES_KML_REQUEST', payload: {} }) as const;
export const getAllZoomConfig = dataAction('GET_ZOOM_CONFIG_DATA_REQUEST');
export const resetMapBoxPropertiesAction = (data = true) =>
  ({ type: 'RESET_MAPBOX_PROPERTIES_DATA_ACTION', payload: { data } }) as const;
export const resetMapBoxPropertiesPinsAction = () =>
  ({ type: 'RESET_MAPBOX_PROPERTIES_PINS_ACTION', payload: {} }) as const;
export const pushMapMarkerToTop = dataAction('PUSH_MAP_MARKER_ON_TOP');
