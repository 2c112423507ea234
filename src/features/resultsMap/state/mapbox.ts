import type { FeatureCollection } from 'geojson';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { ZoomConfig } from '#/domain/places/mapRules';
import type { Problem } from '#/features/listings/state/lists';
import type { CountItem } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import { consts } from '#/services/names/consts';
import type { AppState } from '#/state/actions';
import { slice } from '#/state/slice';
import {
  collectionOf,
  makeGeoJSONOfMarker,
  type Pins,
  type PropertyMarkerFeature,
  withPinOnTop,
} from './pins';

export type PinListings = { properties: readonly ListingRecord[]; count?: number };
export type Counts = Partial<Record<'cities' | 'zones' | 'districts', readonly CountItem[]>>;

declare module '#/state/actions' {
  interface AppActions {
    MAPBOX_DATA_SUCCESS: { data: PinListings };
    MAPBOX_DATA_FAIL: Problem;
    MAPBOX_PROPERTY_COUNT_SUCCESS: { data?: Counts };
    MAPBOX_PROPERTY_COUNT_FAIL: Problem;
    /** The response holds one collection for each district. */
    MAPBOX_DISTRICT_DATA_SUCCESS: { data: { data?: readonly FeatureCollection[] } };
    MAPBOX_DISTRICT_DATA_FAIL: Problem;
    GET_ALL_CITIES_KML_SUCCESS: { data: FeatureCollection };
    GET_ALL_CITIES_KML_FAIL: Problem;
    GET_ALL_COUNTRY_CITIES_KML_SUCCESS: { data: FeatureCollection };
    GET_ALL_COUNTRY_CITIES_KML_FAIL: Problem;
    GET_ZOOM_CONFIG_DATA_SUCCESS: { data?: ZoomConfig };
    GET_ZOOM_CONFIG_DATA_FAIL: Problem;
  }
  interface AppAnswers {
    MAPBOX_DATA_REQUEST: { data: PinListings };
  }
  interface AppState {
    mapboxReducer: MapboxState;
  }
}

type MapboxState = {
  /** Shared by all requests of the slice: the first one to end lowers it. */
  isFetchingMB: boolean;
  /** The results map shows only while this is set. */
  isViewPropClicked?: boolean;

  isFetchingPropertyPins?: boolean;
  geoJSONPropertiesData: Pins | null;
  /** The pins response as it came. */
  allKMLProperties: PinListings | null;
  /** The number of pins, and of all matching listings. */
  propertyCount?: number | null;
  totalCount?: number | null;

  citiesList?: readonly CountItem[];
  zonesList?: readonly CountItem[];
  districtsList?: readonly CountItem[];

  /** The districts of one city, for the requirement map. */
  polygonGeoJSON?: FeatureCollection | null;
  /** One city with its zones and districts. */
  kmlCitiesData?: FeatureCollection | null;
  hasZone?: boolean | null;
  /** All cities of the country. */
  multipleKmlCitiesData?: FeatureCollection | null;
  zoomConfigData?: ZoomConfig | null;
};

const initial: MapboxState = {
  isFetchingMB: false,
  geoJSONPropertiesData: null,
  allKMLProperties: null,
};

const noPins = { geoJSONPropertiesData: null, allKMLProperties: null };
const noPinCounts = { propertyCount: null, totalCount: null };

function districtOutlines(districts: readonly FeatureCollection[] = []) {
  if (!districts.every(district => Array.isArray(district?.features))) return null;
  return collectionOf(
    districts.flatMap(({ features: [first] }) => {
      if (!first) return [];
      // The network layer has turned a `null` into `undefined` and kept its key.
      const { properties } = first;
      return properties && 'zoneId' in properties
        ? { ...first, properties: { ...properties, zoneId: properties.zoneId ?? '' } }
        : first;
    }),
  );
}

const hasZones = ({ features }: FeatureCollection) =>
  Array.isArray(features)
    ? features.some(each => each?.properties?.type === consts.ZONE && Boolean(each.properties.zone_id))
    : null;

/** Pins, counts, outlines and zoom settings of the results map. */
export const mapBoxReducer = slice(
  initial,
  {
    MAPBOX_DATA_REQUEST: () => ({ isFetchingMB: true, isFetchingPropertyPins: true }),
    MAPBOX_DATA_SUCCESS: ({ data }) => {
      const pins = makeGeoJSONOfMarker(data.properties);
      return {
        isFetchingMB: false,
        isFetchingPropertyPins: false,
        geoJSONPropertiesData: pins,
        allKMLProperties: data,
        propertyCount: pins.features.length,
        totalCount: data.count,
      };
    },
    MAPBOX_DATA_FAIL: () => ({ ...noPins, isFetchingMB: false, isFetchingPropertyPins: false }),
    PUSH_MAP_MARKER_ON_TOP: ({ data }, { geoJSONPropertiesData: pins }) => ({
      geoJSONPropertiesData: withPinOnTop(pins, (data as PropertyMarkerFeature).properties.id),
    }),

    MAPBOX_PROPERTY_COUNT_REQUEST: ({ data }) => ({ isFetchingMB: Boolean(data.body.isShowLoader) }),
    MAPBOX_PROPERTY_COUNT_SUCCESS: ({ data }) => ({
      isFetchingMB: false,
      citiesList: data?.cities ?? [],
      zonesList: data?.zones ?? [],
      districtsList: data?.districts ?? [],
    }),
    MAPBOX_PROPERTY_COUNT_FAIL: () => ({ isFetchingMB: false }),

    MAPBOX_DISTRICT_DATA_REQUEST: () => ({ isFetchingMB: true, polygonGeoJSON: null }),
    MAPBOX_DISTRICT_DATA_SUCCESS: ({ data }) => ({
      isFetchingMB: false,
      polygonGeoJSON: districtOutlines(data.data),
    }),
    MAPBOX_DISTRICT_DATA_FAIL: () => ({ isFetchingMB: false, polygonGeoJSON: null }),

    GET_ALL_CITIES_KML_REQUEST: () => ({ isFetchingMB: true, hasZone: null }),
    GET_ALL_CITIES_KML_SUCCESS: ({ data }) => ({
      isFetchingMB: false,
      kmlCitiesData: data,
      hasZone: hasZones(data),
    }),
    GET_ALL_CITIES_KML_FAIL: () => ({ isFetchingMB: false, kmlCitiesData: null, hasZone: null }),

    GET_ALL_COUNTRY_CITIES_KML_REQUEST: () => ({ isFetchingMB: true, multipleKmlCitiesData: null }),
    GET_ALL_COUNTRY_CITIES_KML_SUCCESS: ({ data }) => ({ isFetchingMB: false, multipleKmlCitiesData: data }),
    GET_ALL_COUNTRY_CITIES_KML_FAIL: () => ({ isFetchingMB: false, multipleKmlCitiesData: null }),

    GET_ZOOM_CONFIG_DATA_REQUEST: () => ({ isFetchingMB: true, zoomConfigData: null }),
    GET_ZOOM_CONFIG_DATA_SUCCESS: ({ data }) => ({ isFetchingMB: false, zoomConfigData: data }),
    GET_ZOOM_CONFIG_DATA_FAIL: () => ({ isFetchingMB: false, zoomConfigData: null }),

    RESET_MAPBOX_PROPERTIES_DATA_ACTION: ({ data }) => ({
      ...noPins,
      ...noPinCounts,
      isViewPropClicked: data ?? true,
    }),
    RESET_MAPBOX_PROPERTIES_PINS_ACTION: () => ({ ...noPinCounts, geoJSONPropertiesData: null }),
  },
  { perSubject: ['polygonGeoJSON'] },
);

export const selectDistrictOutlines = (state: AppState) => state.mapboxReducer.polygonGeoJSON;
