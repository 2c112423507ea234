import type { Position } from 'geojson';
import type { Id } from '#/domain/listing/listingRecord';
import {
  showTypeMarker,
  staticDisrictFilterValue,
  ZONE_ZOOM_LEVEL,
  type ZoomSettings,
} from '#/domain/places/mapRules';
import type { CountItem } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import type { Point, Region } from '#/platform/mapTypes';
import { same } from '#/services/formats';
import type { Counts } from '../mapbox';
import type { Pins } from '../pins';

/** The room that one marker needs, in points. */
const ROOM = { width: 96, height: 30 };
const WORLD_WIDTH = 512;

const pointOf = ({ centerCoordinates: [lat, lon] = [] }: CountItem): Point => [Number(lon), Number(lat)];

/** Markers don't avoid each other: a count marker gives way to pins, and to places with more listings. */
function spreadOut(items: readonly CountItem[], zoom: number, pins: readonly Position[] = []) {
  const pointsPerDegree = (WORLD_WIDTH * 2 ** zoom) / 360;
  const overlap = ([x = 0, y = 0]: Position, [otherX = 0, otherY = 0]: Position) =>
    Math.abs(x - otherX) * pointsPerDegree < ROOM.width &&
    Math.abs(y - otherY) * pointsPerDegree < ROOM.height;
  // A pin stands above its point.
  const taken = pins.map(([x = 0, y = 0]) => [x, y + ROOM.height / 2 / pointsPerDegree]);
  const kept: CountItem[] = [];
  for (const item of [...items].sort((a, b) => (b.count ?? 0) - (a.count ?? 0))) {
    const point = pointOf(item);
    if (taken.some(other => overlap(point, other))) continue;
    taken.push(point);
    kept.push(item);
  }
  return kept;
}

type City = {
  cityId?: Id | null;
  hasZone?: boolean | null;
  hasChosenDistricts: boolean;
  settings: ZoomSettings;
};

/** The places that get a count marker: cities from afar, then the chosen city's zones, then its districts. */
export function countMarkers(counts: Counts, { zoom, bounds }: Region, city: City, pins?: Pins | null) {
  if (zoom < ZONE_ZOOM_LEVEL) return spreadOut(counts.cities ?? [], zoom);
  if (city.hasChosenDistricts || zoom >= staticDisrictFilterValue) return [];
  const kind = showTypeMarker(zoom, Boolean(city.hasZone), city.settings);
  const areas = kind === 'DISTRICT_MARKER' ? counts.districts : kind === 'ZONE_MARKER' ? counts.zones : [];
  const [west, south, east, north] = bounds;
  const isInView = ([x, y]: Point) => x >= west && x <= east && y >= south && y <= north;
  return spreadOut(
    (areas ?? []).filter(area => same(area.cityId, city.cityId) && isInView(pointOf(area))),
    zoom,
    pins?.features.map(({ geometry }) => geometry.coordinates),
  );
}
