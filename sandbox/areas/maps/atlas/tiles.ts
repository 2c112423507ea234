import { GeoJSONVT, geoJSONToTile } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import type { Point } from '../../../world/records';
import { collection } from './features';
import { cities, distance, groundFeatures } from './ground';
import { streetsOf } from './streets';
import { MAX_TILE_ZOOM } from './style';

const STREETS_FROM_ZOOM = 8;
/** No city reaches farther from its centre, in degrees. */
const CITY_RADIUS = 0.4;
/** From the middle of the world's one tile to its corners and a little beyond, in metres at the equator. */
const WORLD_RADIUS = 3e7;

const ground = new GeoJSONVT(collection(groundFeatures()), { maxZoom: MAX_TILE_ZOOM, indexMaxZoom: 0 });

function streetsAround(z: number, x: number, y: number) {
  if (z < STREETS_FROM_ZOOM) return [];
  const tiles = 2 ** z;
  const latitude = Math.atan(Math.sinh(Math.PI * (1 - (2 * y + 1) / tiles)));
  const centre: Point = [((x + 0.5) / tiles) * 360 - 180, (latitude * 180) / Math.PI];
  const radius = (WORLD_RADIUS / tiles) * Math.cos(latitude);
  return cities
    .filter(city => distance(city.centre, centre) < CITY_RADIUS + 360 / tiles)
    .flatMap(city => streetsOf(city, { centre, radius, zoom: z }));
}

/** One vector tile, with a single layer. */
export function makeTile(z: number, x: number, y: number) {
  const options = { maxZoom: MAX_TILE_ZOOM, clip: true };
  const streets = geoJSONToTile(collection(streetsAround(z, x, y)), z, x, y, options);
  const features = [...(ground.getTile(z, x, y)?.features ?? []), ...streets.features];
  return Buffer.from(fromGeojsonVt({ all: { features } }, { version: 2, extent: 4096 }));
}
