import { GeoJSONVT, geoJSONToTile } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import type { Feature, FeatureCollection } from 'geojson';
import { merge, mesh } from 'topojson-client';
import { countries } from '../../../world/geography';
import type { City, Point, Ring } from '../../../world/records';
import { drawn, steps, streetsOf } from './streets';

const { sin, PI } = Math;
const SAUDI_ARABIA = /^682$/;
const cities = countries.flatMap(country => country.cities);
const apart = ({ centre: [x, y] }: City, { centre: [u, v] }: { centre: Point }) => Math.hypot(x - u, y - v);
const between = ([x, y]: Point, [u, v]: Point, t: number): Point => [x + t * (u - x), y + t * (v - y)];
const all = (features: Feature[]): FeatureCollection => ({ type: 'FeatureCollection', features });

const STATES = { SA: [46.4, 21.6], YE: [47, 15.6], OM: [56.6, 20.6], IQ: [43.4, 32.6], JO: [36.6, 30.8] };
const FARTHER = { EG: [30, 26.5], SD: [31.5, 16], ET: [39.5, 9], IR: [54, 32], SY: [38.5, 35] };
const nameOf = (code: string, language: string) =>
  `${new Intl.DisplayNames(language, { type: 'region' }).of(code)}`;

/** A road joins two cities when no third lies between them. */
function route(a: City, b: City) {
  const far = apart(a, b);
  if (a.id >= b.id || cities.some(c => apart(a, c) ** 2 + apart(b, c) ** 2 < far ** 2)) return [];
  const sway = (t: number) => far * sin(t * PI) * (0.03 + 0.025 * sin(t * 11) + 0.008 * sin(t * 47));
  const way = steps(400).map(t => between(a.centre, b.centre, t).map(degrees => degrees + sway(t)));
  return drawn('route', 'LineString', way);
}

/** The atlas's coast is coarse: a city counts as dry land, or some homes would stand in the sea. */
const shore = (ring: Ring, { centre }: City) =>
  ring
    .flatMap((to, i) => steps(24).map(t => between(ring.at(i - 1) as Point, to, t)))
    .map(([x, y]) => between(centre, [x, y], 1.04 + 0.028 * sin(x * 70 + y * 120) + 0.012 * sin(y * 370)));

/** Coasts and borders are Natural Earth's (public domain); places are the seeded ones. */
function makeGround() {
  const atlas = require('world-atlas/countries-10m.json');
  const states = atlas.objects.countries;
  const land = (ids: RegExp, list: Feature[] = states.geometries) =>
    merge(atlas, list.filter(({ id }) => ids.test(String(id))) as never).coordinates;
  // What crosses the date line draws bands around the world: Antarctica and Fiji go, Siberia moves.
  const world = land(/^(?!010|242)/);
  for (const ring of world.flat() as Ring[])
    if (ring.some(([x]) => x > 179)) for (const point of ring) if (point[0] < -160) point[0] += 360;
  const places = cities.flatMap(city => {
    const isFirstAround = cities.find(other => apart(other, city) < 1.3) === city;
    const ground = city.outline.map(ring => [shore(ring, city)]);
    return [
      drawn(city.country.id === 1 ? 'home' : 'land', 'MultiPolygon', ground),
      drawn(isFirstAround ? 'city' : 'satellite', 'Point', city.centre, city.name),
      ...city.districts.map(({ centre, name }) => drawn('district', 'Point', centre, name)),
      ...city.country.cities.flatMap(other => route(city, other)),
    ];
  });
  places.push(
    ...[drawn('land', 'MultiPolygon', world), drawn('home', 'MultiPolygon', land(SAUDI_ARABIA))],
    drawn('border', 'MultiLineString', mesh(atlas, states, (a, b) => a !== b).coordinates),
    ...Object.entries({ ...STATES, ...FARTHER }).map(([code, point]) =>
      drawn('country', 'Point', point, { en: nameOf(code, 'en'), ar: nameOf(code, 'ar') }),
    ),
    drawn('sea', 'Point', [38.6, 19.8], { en: 'Red Sea', ar: 'البحر الأحمر' }),
  );
  return new GeoJSONVT(all(places), { maxZoom: 15, indexMaxZoom: 0 });
}
let ground: GeoJSONVT | undefined;

export function tile(z: number, x: number, y: number) {
  ground ??= makeGround();
  const lat = Math.atan(Math.sinh(PI * (1 - (2 * y + 1) / 2 ** z)));
  const centre: Point = [((x + 0.5) / 2 ** z) * 360 - 180, (lat * 180) / PI];
  const near = z < 8 ? [] : cities.filter(city => apart(city, { centre }) < 0.4 + 360 / 2 ** z);
  const found = near.flatMap(city => streetsOf(city, centre, (3e7 / 2 ** z) * Math.cos(lat), z));
  const streets = geoJSONToTile(all(found), z, x, y, { maxZoom: 15, clip: true });
  const features = [...(ground.getTile(z, x, y)?.features ?? []), ...streets.features];
  return Buffer.from(fromGeojsonVt({ all: { features } }, { version: 2, extent: 4096 }));
}
