import type { Polygon } from 'geojson';
import type { Bounds, Point } from '#/platform/mapTypes';

const degrees = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value.trim()) ? Number(value) : Number.NaN;

/**
 * Reads a position in any of the forms that the servers use: `[longitude, latitude]`, or a record with
 * `lat` or `latitude` and `lon`, `lng`, `long` or `longitude`, as numbers or texts.
 * Undefined for what is no place on earth, and for 0, 0, which stands for "not set".
 */
export function toPoint(position: unknown): Point | undefined {
  if (!position || typeof position !== 'object') return undefined;
  const { lat, latitude, lon, lng, long, longitude } = position as Record<string, unknown>;
  const pair = Array.isArray(position) ? position : [lon ?? lng ?? long ?? longitude, lat ?? latitude];
  const [x, y] = [degrees(pair[0]), degrees(pair[1])];
  return Math.abs(x) <= 180 && Math.abs(y) <= 90 && (x !== 0 || y !== 0) ? [x, y] : undefined;
}

function visitPoints(shape: unknown, visit: (point: Point) => void) {
  if (!shape || typeof shape !== 'object') return;
  const point = toPoint(shape);
  if (point) visit(point);
  else if (Array.isArray(shape)) for (const part of shape) visitPoints(part, visit);
  else {
    const { features, geometry, geometries, coordinates } = shape as Record<string, unknown>;
    visitPoints(features ?? geometry ?? geometries ?? coordinates, visit);
  }
}

/** The box around positions or GeoJSON, or around lists of them; undefined when there is no readable point. */
export function boundsOf(shape: unknown): Bounds | undefined {
  let [west, south, east, north] = [Infinity, Infinity, -Infinity, -Infinity];
  visitPoints(shape, ([x, y]) => {
    west = Math.min(west, x);
    south = Math.min(south, y);
    east = Math.max(east, x);
    north = Math.max(north, y);
  });
  return west <= east ? [west, south, east, north] : undefined;
}

/** A closed polygon through positions; undefined when fewer than three of them are readable. */
export function polygonOf(positions: readonly unknown[] = []): Polygon | undefined {
  const ring = positions.map(toPoint).filter(point => point !== undefined);
  const [first] = ring;
  if (!first || ring.length < 3) return undefined;
  const isClosed = String(first) === String(ring.at(-1));
  return { type: 'Polygon', coordinates: [isClosed ? ring : [...ring, first]] };
}
