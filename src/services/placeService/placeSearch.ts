import type { Point } from '#/platform/mapTypes';
import { address } from '../address';
import {
  GOOGLE_API_KEY,
  GOOGLE_AUTOCOMPLETE,
  GOOGLE_DIRECTIONS,
  GOOGLE_PLACE_BASE_URL,
  GOOGLE_PLACE_DETAILS,
} from '../endpoints/mapServices';
import { API_RESPONSE_SUCCESS, DEFAULT_ERROR_STATUS, DEFAULT_ERROR_STRING } from '../network';
import {
  type Directions,
  type FindPlaces,
  fetchJson,
  type LatLng,
  type LatLon,
  language,
  pointOf,
} from './client';
import { decodePolyline } from './polyline';

/** In metres: how far nearby places, and places that are searched by name, may lie from a listing. */
const SURROUNDING_RADIUS = 2000;
const SURROUNDING_SEARCH_PLACES = 20_000;
const TRAVEL_MODE = 'driving';

type Result = { types?: string[]; geometry?: { location?: LatLng }; place_id?: string; name?: string };

export type NearbyPlace = {
  placeTypes?: string[];
  coordinate: { latitude?: number; longitude?: number };
  placeId?: string;
  placeName?: string;
  gallery: never[];
};
type NearbyResult = { status: number | string; data?: unknown; message?: string };

const get = <Body>(url: string, query: Record<string, unknown> = {}) =>
  fetchJson<Body>(address('', url, { ...query, key: GOOGLE_API_KEY }));

const nearbyPlace = ({ types, geometry, place_id, name }: Result): NearbyPlace => ({
  placeTypes: types,
  coordinate: { latitude: geometry?.location?.lat, longitude: geometry?.location?.lng },
  placeId: place_id,
  placeName: name,
  gallery: [],
});

export const hasPlaces = (result: NearbyResult): result is NearbyResult & { data: NearbyPlace[] } =>
  result.status === API_RESPONSE_SUCCESS && Array.isArray(result.data);

/** The places of one type around a position. Never rejects. */
export async function fetchNearestPlacesFromGoogle(query: {
  location: LatLon;
  type: string;
}): Promise<NearbyResult> {
  const { lat = '', lon = '' } = query.location;
  try {
    const { status, data } = await get<{ results: Result[]; status?: string; message?: string }>(
      GOOGLE_PLACE_BASE_URL + [lat, lon].map(encodeURIComponent).join(','),
      { radius: SURROUNDING_RADIUS, types: query.type, language: language() },
    );
    // The service refuses a key or an exhausted quota with status 200 and an empty list.
    const isRefused = typeof data.status === 'string' && !/^(OK|ZERO_RESULTS)$/.test(data.status);
    if ((status === 200 || status === 201) && !isRefused)
      return { status: API_RESPONSE_SUCCESS, data: data.results.map(nearbyPlace) };
    return { status: data.status || status, data, message: data.message };
  } catch {
    return { status: DEFAULT_ERROR_STATUS, message: DEFAULT_ERROR_STRING };
  }
}

async function placeDetails(placeid?: string) {
  const { data } = await get<{ result?: Result }>(GOOGLE_PLACE_DETAILS, { placeid, language: language() });
  const { lat, lng } = data.result?.geometry?.location ?? {};
  const point = pointOf([lng, lat]);
  return point && { point, name: data.result?.name };
}

/** Suggests only places within `radius` metres of a point. */
export const findPlacesAround =
  ([longitude, latitude]: Point, radius = SURROUNDING_SEARCH_PLACES): FindPlaces =>
  async input => {
    const { data } = await get<{ predictions?: { description?: string; place_id?: string }[] }>(
      GOOGLE_AUTOCOMPLETE,
      { input, language: language(), location: `${latitude}, ${longitude}`, radius, strictbounds: true },
    );
    return (data.predictions ?? []).map(({ description = '', place_id }) => ({
      name: description,
      retrieve: () => placeDetails(place_id),
    }));
  };

type Leg = { distance?: { value?: number }; duration?: { value?: number } };

export const placeServiceDirections: Directions = async (from, to) => {
  const [origin, destination] = [from, to].map(([longitude, latitude]) => `${latitude},${longitude}`);
  const { status, data } = await get<{
    routes?: { legs?: Leg[]; overview_polyline?: { points?: string } }[];
  }>(GOOGLE_DIRECTIONS, { origin, destination, mode: TRAVEL_MODE });
  const route = data.routes?.[0];
  const line = decodePolyline(route?.overview_polyline?.points ?? '');
  if (line.length < 2) return { status };
  const leg = route?.legs?.[0];
  return { line, metres: leg?.distance?.value ?? 0, seconds: leg?.duration?.value ?? 0 };
};
