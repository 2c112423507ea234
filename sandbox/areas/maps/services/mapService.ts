import { route, Stop } from '../../../server/route';
import type { Point } from '../../../world/records';
import { drive } from './driving';
import {
  around,
  inLanguage,
  metresBetween,
  named,
  nearby,
  ofType,
  type Spot,
  spots,
  withCity,
} from './spots';

const BASE = '/outside/maps';

/** This service's words for the types of places. */
const CATEGORIES = new Map(
  Object.entries({
    shop: 'store',
    food: 'restaurant',
    hospital: 'hospital',
    mosque: 'mosque',
    education: 'school',
  }),
);

const pointOf = (text = '') => text.split(',').map(Number) as Point;
const collection = (features: object[]) => ({ type: 'FeatureCollection', features });
const feature = ({ id, point }: Spot, fields: object) => ({
  type: 'Feature',
  id,
  center: point,
  geometry: { type: 'Point', coordinates: point },
  ...fields,
});

/** The house number follows from the distance to the district's centre; the desert has no address. */
function addressAt(point: Point, language?: string) {
  const spot = around(ofType('district'), point, 15_000)[0];
  if (!spot) return [];
  const number = 2000 + Math.round(metresBetween(point, spot.point) / 4);
  return [feature({ ...spot, point }, { place_name: `${number} ${withCity(spot, language)}` })];
}

/** The map service: places by category, addresses of points, suggestions and directions. */
export const mapService = [
  route('GET', `${BASE}/geocoding/v5/mapbox.places/*`, ({ params, query }) => {
    const asked = (params['*'] ?? '').replace(/\.json$/, '');
    const type = CATEGORIES.get(asked);
    if (!type) return collection(addressAt(pointOf(asked), query.language));
    const near = nearby(type, pointOf(query.proximity), 2500).slice(0, Number(query.limit ?? 5));
    return collection(near.map(spot => feature(spot, { text: inLanguage(spot.name, query.language) })));
  }),

  route('GET', `${BASE}/search/v1/suggest/*`, ({ params, query: { language, limit = 5, proximity } }) => ({
    suggestions: named(params['*'])
      .filter(({ district }) => district.city.country.id === 1)
      .sort((a, b) => {
        const near = proximity && pointOf(proximity);
        return near ? metresBetween(a.point, near) - metresBetween(b.point, near) : 0;
      })
      .slice(0, Number(limit))
      .map(spot => ({ feature_name: withCity(spot, language), action: { body: { id: spot.id, language } } })),
  })),

  route<{ id: string; language: string }>('POST', `${BASE}/search/v1/retrieve`, ({ body }) =>
    collection(
      spots
        .filter(({ id }) => id === body.id)
        .map(spot => feature(spot, { properties: { feature_name: withCity(spot, body.language) } })),
    ),
  ),

  route('GET', `${BASE}/directions/v5/mapbox/driving/*`, ({ params }) => {
    const [from, to] = (params['*'] ?? '').split(';');
    const way = drive(pointOf(from), pointOf(to));
    if (!way) throw new Stop(422, 'Route exceeds maximum distance limitation');
    const geometry = { type: 'LineString', coordinates: way.line };
    return { code: 'Ok', routes: [{ geometry, distance: way.metres, duration: way.seconds }] };
  }),
];
