import type { Id } from '#/domain/listing/listingRecord';
import type { Point } from '#/platform/mapTypes';

/** The whole country. */
export const MIN_ZOOM_LEVEL = 3;
export const CITY_ZOOM_LEVEL = 4;
/** From here on, a user's move asks for pins and the count message shows. */
export const ZOOM_LEVEL_PINS = 5;
export const ZONE_ZOOM_LEVEL = 7;
export const DISTRICT_ZOOM_LEVEL = 10;
export const minZoomForPropertyPins = 11;
export const staticDisrictFilterValue = 13;
export const MAX_ZOOM_LEVEL = 20;

export const initialMapCenterCoords: Point = [45.07, 23.88];
/** The camera's limits on the country's map. */
export const mapBounds: { ne: Point; sw: Point } = { ne: [60.54, 41.5], sw: [32.05, 9.77] };

// In kilometres.
const MIN_DISTANCE_CONSIDER_TO_SIGNIFICANT_MOVE = 0.5;
const MIN_DISTANCE_CONSIDER_TO_MOVE = 0.1;
const SMALL_DISTANCE_CONSIDER_TO_MOVE = 0.01;
const SMALLEST_DISTANCE_CONSIDER_TO_MOVE = 0.001;

/** Whether a camera move of this many kilometres is worth a new request; the closer the view, the less it takes. */
export function isDistanceMoved(zoom: number, distance: number) {
  if (zoom < 10) return distance > MIN_DISTANCE_CONSIDER_TO_SIGNIFICANT_MOVE;
  if (zoom < 12) return distance > MIN_DISTANCE_CONSIDER_TO_MOVE;
  if (zoom < 15) return distance > SMALL_DISTANCE_CONSIDER_TO_MOVE;
  return distance > SMALLEST_DISTANCE_CONSIDER_TO_MOVE;
}

/** The "click_type" of the analytics event for a tap on a place. */
export const EVENT_CLICK_TYPE = {
  CITY_KML: 'city kml',
  ZONE_KML: 'zone kml',
  DISTRICT_KML: 'district kml',
  DOT_KML: 'dot kml',
} as const;

/** The zoom levels at which a city's outlines and markers show. */
export type ZoomSettings = {
  cityId?: Id;
  /** District outlines and dots show from here. */
  dotMinZoom?: number;
  dotMaxZoom?: number;
  /** District markers show from here. */
  districtZoom?: number;
  /** Zone outlines show from here. */
  zoneKmlZoom?: number;
};
export type ZoomConfig = { zoomLevelConfig?: readonly ZoomSettings[] };

export const DEFAULT_ZOOM_CONFIG: ZoomSettings = {
  dotMinZoom: MIN_ZOOM_LEVEL,
  dotMaxZoom: DISTRICT_ZOOM_LEVEL,
  districtZoom: DISTRICT_ZOOM_LEVEL,
  zoneKmlZoom: MIN_ZOOM_LEVEL,
};

export const zoomLevelForDots = (cityId?: Id | null, config?: ZoomConfig | null): ZoomSettings =>
  config?.zoomLevelConfig?.find(city => city.cityId === cityId) ?? DEFAULT_ZOOM_CONFIG;

export type MarkerKind = 'CITY_MARKER' | 'ZONE_MARKER' | 'DISTRICT_MARKER' | 'ZERO_COUNT_DISTRICT_MARKER';

/** Which places get a count marker at a zoom. */
export function showTypeMarker(
  zoom: number,
  hasZones: boolean,
  { districtZoom = Infinity, dotMinZoom = Infinity }: ZoomSettings,
  hasDots = false,
): MarkerKind {
  if (zoom >= districtZoom) return 'DISTRICT_MARKER';
  if (hasDots && zoom >= dotMinZoom) return 'ZERO_COUNT_DISTRICT_MARKER';
  return hasZones && zoom >= ZONE_ZOOM_LEVEL ? 'ZONE_MARKER' : 'CITY_MARKER';
}

const PLACEHOLDERS = ['PROPERTY_COUNT', 'COUNT', 'NEARBY_PROPERTY_COUNT', 'NEARBY_COUNT'];
const PLACEHOLDER = new RegExp(`\\b(?:${PLACEHOLDERS.join('|')})\\b`, 'g');

/** Fills a count message; the values stand in the order of `PLACEHOLDERS`. */
export const multiStringReplaceFunc = (text = '', ...values: (string | number)[]) =>
  text.replace(PLACEHOLDER, word => String(values[PLACEHOLDERS.indexOf(word)] ?? ''));
