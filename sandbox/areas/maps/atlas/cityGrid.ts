import type { City, Point, Ring } from '../../../world/records';

const { cos, sin } = Math;
const METRES_PER_DEGREE = 111_320;

function isInRing(ring: Ring, [x, y]: Point) {
  let isInside = false;
  ring.forEach(([toX, toY], index) => {
    const [fromX, fromY] = ring.at(index - 1) as Point;
    const crosses = fromY > y !== toY > y && x < fromX + ((y - fromY) / (toY - fromY)) * (toX - fromX);
    if (crosses) isInside = !isInside;
  });
  return isInside;
}

/** A city's street grid: positions on it are metres from the centre. */
export function cityGrid(city: City) {
  const [lon, lat] = city.centre;
  const shrink = cos((lat * Math.PI) / 180);
  const turn = 0.42 - (city.id % 7) * 0.13;
  const isInCity = (point: Point) => city.outline.some(ring => isInRing(ring, point));
  return {
    isInCity,
    /** Building stops short of the city's limits, here more and there less. */
    isBuiltUp([x, y]: Point) {
      const stretch = 1.12 + 0.08 * sin(x * 95 + y * 40) + 0.04 * sin(y * 230);
      return isInCity([lon + (x - lon) * stretch, lat + (y - lat) * stretch]);
    },
    /** The grid is turned and bends a little, as no real one is straight. */
    pointAt(x: number, y: number): Point {
      const u = (x + 900 * sin(y / 4200) + 70 * sin(y / 830 + x / 2900)) / METRES_PER_DEGREE;
      const v = (y + 700 * sin(x / 6100) + 60 * sin(x / 970 + y / 3700)) / METRES_PER_DEGREE;
      return [lon + (u * cos(turn) - v * sin(turn)) / shrink, lat + u * sin(turn) + v * cos(turn)];
    },
    metresBetween: ([x, y]: Point, [u, v]: Point) => Math.hypot((x - u) * shrink, y - v) * METRES_PER_DEGREE,
  };
}

/** Where a green valley crosses the grid's row `y`. */
export const valleyAt = (y: number) => -6500 + 1500 * sin(y / 3100) + 420 * sin(y / 760);
