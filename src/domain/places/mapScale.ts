import { strings } from '#/services/texts';

const SCALE_SCREEN_RATIO = 0.45;
const FEET_PER_METER = 3.28084;
/** Metres per point at zoom 0 on the equator, for tiles of 256 points. */
const TILE_SIZE_METERS_AT_0_ZOOM = 156543.03;
const FEET_PER_MILE = 5280;

/** Each metric step with the imperial one that is shown below it. */
const SCALE_STEPS = [
  [5, 10],
  [10, 20],
  [20, 50],
  [50, 100],
  [100, 200],
  [200, 500],
  [500, 1000],
  [1000, 2640],
  [2000, 5280],
  [5000, 10_560],
  [10_000, 26_400],
  [20_000, 52_800],
  [50_000, 105_600],
  [100_000, 264_000],
  [200_000, 528_000],
  [500_000, 1_056_000],
  [1_000_000, 2_640_000],
  [2_000_000, 5_280_000],
] as const;

const rounded = (length: number) => Number(length.toFixed(7));

/** The longest round distance that fits the scale bar, with its lengths in points. */
export function getScaleBarInfoFromZoomLevel(zoom: number, latitude: number, windowWidth: number) {
  const resolution = (TILE_SIZE_METERS_AT_0_ZOOM * Math.cos((latitude * Math.PI) / 180)) / 2 ** zoom;
  // Twice, as the map's tiles are 512 points wide.
  const lengthOf = (meters: number) => rounded((2 * meters) / resolution);
  const fitting = SCALE_STEPS.filter(([meters]) => lengthOf(meters) / windowWidth < SCALE_SCREEN_RATIO);
  const [meters, feet] = fitting.at(-1) ?? SCALE_STEPS[0];
  return {
    scaleBarSizeInMeters: lengthOf(meters),
    scaleBarTextInMeters:
      meters < 1000
        ? strings('distance.m', { length: String(meters) })
        : strings('distance.km', { length: String(meters / 1000) }),
    scaleBarSizeInFeet: lengthOf(feet / FEET_PER_METER),
    scaleBarTextInFeet:
      feet <= 1000
        ? strings('distance.ft', { length: String(feet) })
        : strings('distance.mi', { length: String(feet / FEET_PER_MILE) }),
  };
}
