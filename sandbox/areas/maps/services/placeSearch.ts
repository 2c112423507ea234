import { route } from '../../../server/route';
import type { Point } from '../../../world/records';
import { drive } from './driving';
import { around, inLanguage, named, nearby, type Spot, spots, withCity } from './spots';

const BASE = '/outside/places/maps/api';

/** This service writes the latitude first. */
const pointOf = (text = '') => text.split(',').map(Number).reverse() as Point;
const statusOf = (list: unknown[]) => (list.length ? 'OK' : 'ZERO_RESULTS');

const result = ({ id, type, name, point: [lng, lat] }: Spot, language?: string) => ({
  place_id: id,
  name: inLanguage(name, language),
  types: [type],
  geometry: { location: { lat, lng } },
});

function results(list: Spot[], language?: string) {
  return { status: statusOf(list), results: list.slice(0, 20).map(spot => result(spot, language)) };
}

export function encodePolyline(line: Point[]) {
  const numbers = line.flatMap(([x, y]) => [Math.round(y * 1e5), Math.round(x * 1e5)]);
  const codes: number[] = [];
  numbers.forEach((number, index) => {
    const step = number - (numbers[index - 2] ?? 0);
    let rest = step < 0 ? ~(step << 1) : step << 1;
    for (; rest >= 32; rest >>= 5) codes.push((rest & 31) | 32);
    codes.push(rest);
  });
  return codes.map(code => String.fromCharCode(code + 63)).join('');
}

/** The place-search service: nearby places, suggestions and directions. */
export const placeSearch = [
  route('GET', `${BASE}/place/nearbysearch/json`, ({ query }) =>
    results(nearby(query.types, pointOf(query.location), Number(query.radius)), query.language),
  ),

  route('GET', `${BASE}/place/autocomplete/json`, ({ query }) => {
    const predictions = around(named(query.input), pointOf(query.location), Number(query.radius))
      .slice(0, 5)
      .map(spot => ({ place_id: spot.id, description: withCity(spot, query.language) }));
    return { status: statusOf(predictions), predictions };
  }),

  route('GET', `${BASE}/place/details/json`, ({ query }) => {
    const spot = spots.find(({ id }) => id === query.placeid);
    return spot ? { status: 'OK', result: result(spot, query.language) } : { status: 'NOT_FOUND' };
  }),

  route('GET', `${BASE}/directions/json`, ({ query }) => {
    const way = drive(pointOf(query.origin), pointOf(query.destination));
    const routes = (way ? [way] : []).map(({ line, metres, seconds }) => ({
      legs: [{ distance: { value: metres }, duration: { value: seconds } }],
      overview_polyline: { points: encodePolyline(line) },
    }));
    return { status: statusOf(routes), routes };
  }),
];
