import type { Point } from '#/platform/mapTypes';
import { address } from '../address';
import {
  MAPBOX_DIRECTION,
  MAPBOX_PLACES,
  MAPBOX_POI_GEOCODING,
  MAPBOX_RETRIEVE,
  MAPBOX_SEARCH_SUGGEST,
} from '../endpoints/mapServices';
import { consts } from '../names/consts';
import {
  type Degrees,
  type Directions,
  type FindPlaces,
  fetchJson,
  type LatLon,
  language,
  pointOf,
} from './client';

export type MapFeature = {
  id?: string;
  center?: Point;
  text?: string;
  place_name?: string;
  geometry?: { coordinates?: Point };
  properties?: { feature_name?: string };
};
type Features = { features?: MapFeature[] };
export type MapSuggestion = { feature_name?: string; action?: { body?: object } };

const LIMIT = 10;
const access_token = consts.MAP_BOX_ACCESS_TOKEN;
const locale = () => ({ language: language(), country: consts.SA });

/** A coordinate rounded to five decimals, about a metre; NaN for what is no number. */
export const coordsFixedNumeric = (value?: Degrees) => Number(Number.parseFloat(String(value)).toFixed(5));

/** The address of a position; `address` is absent when the service knows none. */
export async function getAddressFromLatLong({ lat, lon }: LatLon, limit?: number) {
  const { data } = await fetchJson<Features>(
    address('', MAPBOX_PLACES([Number(lon), Number(lat)]), { access_token, ...locale(), limit }),
  );
  if (!data.features) throw new Error('The address lookup was refused');
  return { address: data.features[0]?.place_name };
}

/** The places of a category near a position. Rejects when the response has no list. */
export async function getPointOfInterest({ lat, lon }: LatLon, category: string) {
  const proximity = [lon, lat].map(coordsFixedNumeric).join(',');
  const query = {
    type: 'poi',
    proximity,
    access_token,
    limit: LIMIT,
    country: consts.SA,
    language: language(),
  };
  const { data } = await fetchJson<Features>(address(MAPBOX_POI_GEOCODING, `${category}.json`, query));
  if (!data.features) throw new Error('The search for places was refused');
  return data.features;
}

/** Null when nothing matches. */
export async function suggestAddressList(text: string, near?: Point) {
  const query = { access_token, session_token: '', ...locale(), limit: LIMIT, proximity: near?.join(',') };
  const { data } = await fetchJson<{ suggestions?: MapSuggestion[] }>(
    address('', MAPBOX_SEARCH_SUGGEST(text), query),
  );
  return data.suggestions?.length ? data.suggestions : null;
}

async function retrieve({ action }: MapSuggestion) {
  const url = address('', MAPBOX_RETRIEVE, { access_token, session_token: '' });
  const feature = (await fetchJson<Features>(url, action?.body ?? {})).data.features?.[0];
  const point = pointOf(feature?.geometry?.coordinates);
  return point && { point, name: feature?.properties?.feature_name };
}

/** Suggests places in the whole country. */
export const findPlaces: FindPlaces = async (text, near) =>
  ((await suggestAddressList(text, near)) ?? []).map(suggestion => ({
    name: suggestion.feature_name ?? '',
    retrieve: () => retrieve(suggestion),
  }));

type DrivingRoute = { geometry?: { coordinates?: Point[] }; distance?: number; duration?: number };

export const mapServiceDirections: Directions = async (from, to) => {
  const { ok, status, data } = await fetchJson<{ routes?: DrivingRoute[] }>(
    address(MAPBOX_DIRECTION, `${from.join(',')};${to.join(',')}`, { geometries: 'geojson', access_token }),
  );
  const { geometry, distance = 0, duration = 0 } = data.routes?.[0] ?? {};
  const line = geometry?.coordinates ?? [];
  return ok && line.length > 1 ? { line, metres: distance, seconds: duration } : { status };
};
