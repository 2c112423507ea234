import type { Feature, FeatureCollection, Polygon } from 'geojson';
import type { Id } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import { calcDistance } from '#/domain/places/geography';
import type { Bounds, Point } from '#/platform/mapTypes';
import { strings } from '#/services/texts';
import type { PlotOutlineFeature } from './records';

/** `mine` is reserved by the user, `foreign` belongs to another developer, `gone` is sold or otherwise off the market. */
export type PlotStatus = 'free' | 'reserved' | 'mine' | 'foreign' | 'gone';

const MASTERPLAN_PROPERTY_NON_SELVAR = 'NW';

export function plotStatus({ properties }: PlotOutlineFeature, userId?: Id | null): PlotStatus {
  const { avail, userId: holder } = properties ?? {};
  if (avail === 'A') return 'free';
  if (avail === MASTERPLAN_PROPERTY_NON_SELVAR) return 'foreign';
  if (avail !== 'R') return 'gone';
  return String(holder) === String(userId ?? '') ? 'mine' : 'reserved';
}

type ShapeFields = { id?: Id; status: PlotStatus };

/** Outlines as the map draws them: its layers filter by `status`, and a tap reports `id`. */
export const plotShapes = (
  plots: readonly PlotOutlineFeature[],
  userId?: Id | null,
): FeatureCollection<Polygon, ShapeFields> => ({
  type: 'FeatureCollection',
  features: plots
    .filter(plot => plot?.geometry)
    .map(
      (plot): Feature<Polygon, ShapeFields> => ({
        type: 'Feature',
        geometry: plot.geometry,
        properties: { id: plot.id, status: plotStatus(plot, userId) },
      }),
    ),
});

export const middleOf = ([west, south, east, north]: Bounds): Point => [
  (west + east) / 2,
  (south + north) / 2,
];

/** The zoom at which a plan fits the header map. */
export const calculateZoomLevel = ([west, south, east, north]: Bounds) =>
  Math.log2(288 / Math.hypot(east - west, north - south));

/** The sides of a plot's outer ring, each with its middle and its length, such as "23.5m". */
export function plotSides({ geometry }: PlotOutlineFeature) {
  const ring = (geometry?.coordinates?.[0] ?? []).map(toPoint).filter(point => point !== undefined);
  return ring.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = ring[index] as Point;
    const metres = calcDistance(fromY, fromX, y, x) * 1000;
    return {
      middle: middleOf([fromX, fromY, x, y]),
      length: strings('distance.m', { length: metres.toFixed(1) }),
    };
  });
}
