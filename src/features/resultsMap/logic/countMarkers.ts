import type { Id } from '#/domain/listing/listingRecord';
import {
  showTypeMarker,
  staticDisrictFilterValue,
  ZONE_ZOOM_LEVEL,
  type ZoomSettings,
} from '#/domain/places/mapRules';
import type { CountItem } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import type { Region } from '#/platform/mapTypes';
import { same } from '#/services/formats';
import type { Counts } from '../state/mapbox';

/** The room that one marker needs, in points. */
const ROOM = { width: 96, height: 34 };
const WORLD_WIDTH = 512;

/** Markers don't avoid each other, so of those that would overlap only the one with the most listings stays. */
function spreadOut(items: readonly CountItem[], zoom: number) {
  const pointsPerDegree = (WORLD_WIDTH * 2 ** zoom) / 360;
  const gap = (one: CountItem, other: CountItem, axis: 0 | 1) =>
    Math.abs(Number(one.centerCoordinates?.[axis]) - Number(other.centerCoordinates?.[axis])) *
    pointsPerDegree;
  const kept: CountItem[] = [];
  for (const item of [...items].sort((a, b) => (b.count ?? 0) - (a.count ?? 0)))
    if (!kept.some(other => gap(item, other, 1) < ROOM.width && gap(item, other, 0) < ROOM.height))
      kept.push(item);
  return kept;
}

type City = {
  cityId?: Id | null;
  hasZone?: boolean | null;
  hasChosenDistricts: boolean;
  settings: ZoomSettings;
};

/** The places that get a count marker: cities from afar, then the chosen city's zones, then its districts. */
export function countMarkers(counts: Counts, { zoom, bounds }: Region, city: City) {
  if (zoom < ZONE_ZOOM_LEVEL) return spreadOut(counts.cities ?? [], zoom);
  if (city.hasChosenDistricts || zoom >= staticDisrictFilterValue) return [];
  const kind = showTypeMarker(zoom, Boolean(city.hasZone), city.settings);
  const areas = kind === 'DISTRICT_MARKER' ? counts.districts : kind === 'ZONE_MARKER' ? counts.zones : [];
  const [west, south, east, north] = bounds;
  const isInView = ({ centerCoordinates: [lat, lon] = [] }: CountItem) =>
    Number(lon) >= west && Number(lon) <= east && Number(lat) >= south && Number(lat) <= north;
  return spreadOut(
    (areas ?? []).filter(area => same(area.cityId, city.cityId) && isInView(area)),
    zoom,
  );
}
