import { hosts } from '../address';

type Pair = readonly [longitude: number, latitude: number];

/** The place-search service. Its addresses end where a value or the query follows. */
const places = `${process.env.EXPO_PUBLIC_PLACE_SERVICE || `${hosts().api}/outside/places`}/maps/api`;
export const GOOGLE_API_KEY = process.env.EXPO_PUBLIC_PLACE_KEY ?? '';
export const GOOGLE_PLACE_BASE_URL = `${places}/place/nearbysearch/json?location=`;
export const GOOGLE_AUTOCOMPLETE = `${places}/place/autocomplete/json`;
export const GOOGLE_PLACE_DETAILS = `${places}/place/details/json`;
export const GOOGLE_DIRECTIONS = `${places}/directions/json`;
/** A public web page with directions; it needs no key. */
export const GOOGLE_MAP_NAVIGATION_URL =
  'https://www.google.com/maps/dir/?api=1&destination=LATITUDE,LONGITUDE';

/** The map service. */
const maps = process.env.EXPO_PUBLIC_MAP_SERVICE || `${hosts().api}/outside/maps`;
export const MAPBOX_POI_GEOCODING = `${maps}/geocoding/v5/mapbox.places/`;
export const MAPBOX_PLACES = (pair: Pair) => `${MAPBOX_POI_GEOCODING}${pair.join(',')}.json`;
export const MAPBOX_SEARCH_SUGGEST = (text: string) =>
  `${maps}/search/v1/suggest/${encodeURIComponent(text)}`;
export const MAPBOX_RETRIEVE = `${maps}/search/v1/retrieve`;
export const MAPBOX_DIRECTION = `${maps}/directions/v5/mapbox/driving/`;
