import { hosts } from '../address';

export const MAPBOX_PROPERTIES_FILTER_URL = '/gateway/v1/map/pins';
export const MAPBOX_PROPERTY_COUNT = '/gateway/v1/map/counts';
export const MAPBOX_ZOOM_LEVEL_CONFIG = '/gateway/v1/map/zoom-levels';
/** `/true/polygon/` and region, city, zone, kind, view and a flag follow. */
export const MAP_KML_URL = '/gateway/v1/map/outlines';
/** Outlines of the map as files: a city's id and "_feb28_2023.json" follow the first. */
export const SINGLE_CITY_KML_CDN = `${hosts().file}/outlines/`;
export const COUNTRY_CITY_KML_CDN = `${hosts().file}/outlines/cities.json`;
