import type { Feature } from 'geojson';
import { merge, mesh } from 'topojson-client';
import { countries } from '../../../world/geography';
import type { City, Point, Ring } from '../../../world/records';
import { feature, fractions } from './features';

const { sin, PI } = Math;
export const cities = countries.flatMap(country => country.cities);

/** In degrees, which is close enough for choosing neighbours. */
export const distance = ([x, y]: Point, [u, v]: Point) => Math.hypot(x - u, y - v);
const along = ([x, y]: Point, [u, v]: Point, share: number): Point => [
  x + share * (u - x),
  y + share * (v - y),
];

// ISO 3166 numbers.
const SAUDI_ARABIA = '682';
const ANTARCTICA = '010';
const FIJI = '242';

/** Where countries' names stand. */
const COUNTRY_LABELS: Record<string, Point> = {
  SA: [46.4, 21.6],
  YE: [47, 15.6],
  OM: [56.6, 20.6],
  IQ: [43.4, 32.6],
  JO: [36.6, 30.8],
  SY: [38.5, 35],
  IR: [54, 32],
  EG: [30, 26.5],
  SD: [31.5, 16],
  ET: [39.5, 9],
};
const countryName = (code: string, language: string) =>
  new Intl.DisplayNames(language, { type: 'region' }).of(code) ?? code;

const GLOBE: Ring = [
  [-180, -85],
  [180, -85],
  [180, 85],
  [-180, 85],
  [-180, -85],
];

/** Coasts and borders are Natural Earth's, which are in the public domain. */
function continents() {
  const world = require('world-atlas/countries-10m.json');
  const states = world.objects.countries;
  const landOf = (isWanted: (id: string) => boolean) =>
    merge(
      world,
      states.geometries.filter(({ id }: Feature) => isWanted(String(id))),
    ).coordinates;

  // What crosses the date line would draw bands around the world: Antarctica and Fiji go, Siberia's tip moves.
  const land = landOf(id => id !== ANTARCTICA && id !== FIJI);
  for (const ring of land.flat() as Ring[]) {
    if (!ring.some(([x]) => x > 179)) continue;
    for (const point of ring) if (point[0] < -160) point[0] += 360;
  }
  return [
    feature('water', 'Polygon', [GLOBE]),
    feature('land', 'MultiPolygon', land),
    feature(
      'home',
      'MultiPolygon',
      landOf(id => id === SAUDI_ARABIA),
    ),
    feature('border', 'MultiLineString', mesh(world, states, (one, other) => one !== other).coordinates),
    feature('sea', 'Point', [38.6, 19.8], { en: 'Red Sea', ar: 'البحر الأحمر' }),
    ...Object.entries(COUNTRY_LABELS).map(([code, point]) =>
      feature('country', 'Point', point, { en: countryName(code, 'en'), ar: countryName(code, 'ar') }),
    ),
  ];
}

/** A winding road joins two cities when no third lies between them. */
function roadBetween(from: City, to: City) {
  const length = distance(from.centre, to.centre);
  const isBetween = ({ centre }: City) =>
    distance(from.centre, centre) ** 2 + distance(to.centre, centre) ** 2 < length ** 2;
  if (from.id >= to.id || cities.some(isBetween)) return [];
  const sway = (share: number) =>
    length * sin(share * PI) * (0.03 + 0.025 * sin(share * 11) + 0.008 * sin(share * 47));
  const points = fractions(400).map(share =>
    along(from.centre, to.centre, share).map(degrees => degrees + sway(share)),
  );
  return feature('route', 'LineString', points);
}

/** A city's outline, a little wider and uneven. The coasts are coarse: without it some homes would stand in the sea. */
const dryLand = (ring: Ring, centre: Point) =>
  ring
    .flatMap((corner, index) => fractions(24).map(share => along(ring.at(index - 1) as Point, corner, share)))
    .map(([x, y]) => along(centre, [x, y], 1.04 + 0.028 * sin(x * 70 + y * 120) + 0.012 * sin(y * 370)));

function cityFeatures(city: City) {
  const { centre, country } = city;
  const isMainCity = cities.find(other => distance(other.centre, centre) < 1.3) === city;
  const land = city.outline.map(ring => [dryLand(ring, centre)]);
  return [
    feature(country.id === 1 ? 'home' : 'land', 'MultiPolygon', land),
    feature(isMainCity ? 'city' : 'satellite', 'Point', centre, city.name),
    ...city.districts.map(district => feature('district', 'Point', district.centre, district.name)),
    ...country.cities.flatMap(other => roadBetween(city, other)),
  ];
}

/** All of the map but the cities' streets. */
export const groundFeatures = () => [...cities.flatMap(cityFeatures), ...continents()];
