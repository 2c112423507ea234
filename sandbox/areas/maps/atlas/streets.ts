import type { Feature, Geometry } from 'geojson';
import { type Dice, dice } from '../../../world/dice';
import type { City, Point, Text } from '../../../world/records';

/** Metres from the middle of a city, along its grid. */
type Box = [x: number, y: number, width: number, height: number];
const { abs, cos, sin, round, floor, max } = Math;
const DEGREE = 111_320;

export const drawn = (kind: string, type: Geometry['type'], coordinates: unknown, name?: Text) =>
  ({ type: 'Feature', properties: { kind, ...name }, geometry: { type, coordinates } }) as Feature;
export const steps = (count: number) => Array.from({ length: count + 1 }, (_, i) => i / count);

const holds = ({ outline }: City, [x, y]: Point) =>
  outline.some(ring =>
    ring.reduce((isIn, [bx, by], i) => {
      const [ax, ay] = ring.at(i - 1) as Point;
      return isIn !== (ay > y !== by > y && x < ax + ((y - ay) / (by - ay)) * (bx - ax));
    }, false),
  );

/**
 * What a city has within `reach` metres of a point: its ground is halved again and again, and each cut is a
 * road. Every piece has its own seed, so all tiles and zooms agree without anything being kept.
 */
export function streetsOf(city: City, near: Point, reach: number, zoom: number) {
  const [lon, lat] = city.centre;
  const [narrow, turn] = [cos((lat * Math.PI) / 180), 0.42 - (city.id % 7) * 0.13];
  const names = city.country.cities.flatMap(other => other.districts).map(({ name }) => name);
  // The grid is turned and bends a little, as no real one is straight.
  const place = (x: number, y: number): Point => {
    const u = (x + 900 * sin(y / 4200) + 70 * sin(y / 830 + x / 2900)) / DEGREE;
    const v = (y + 700 * sin(x / 6100) + 60 * sin(x / 970 + y / 3700)) / DEGREE;
    return [lon + (u * cos(turn) - v * sin(turn)) / narrow, lat + u * sin(turn) + v * cos(turn)];
  };
  const line = (...[x, y, w, h]: Box) =>
    steps(Math.ceil(abs(w + h) / (zoom < 13 ? 250 : 60))).map(t => place(x + t * w, y + t * h));
  const area = (kind: string, [x, y, w, h]: Box, name?: Text) => {
    const ring = [line(x, y, w, 0), line(x + w, y, 0, h), line(x + w, y + h, -w, 0), line(x, y + h, 0, -h)];
    found.push(drawn(kind, 'Polygon', [ring.flat()], name));
  };
  const way = (kind: string, points: Point[], name?: Text) => {
    const inside = points.filter(point => holds(city, point));
    if (inside.length > 1) found.push(drawn(kind, 'LineString', inside, name));
  };
  // Building stops short of the city's limits, here more and there less.
  const isInTown = ([x, y]: Point, out = 1.12 + 0.08 * sin(x * 95 + y * 40) + 0.04 * sin(y * 230)) =>
    holds(city, [lon + (x - lon) * out, lat + (y - lat) * out]);
  const houses = ([x, y, w, h]: Box, { between, chance }: Dice) => {
    const [across, down] = w > h ? [round(w / 26), 2] : [2, round(h / 26)];
    const [wide, deep] = [(w - 22) / across, (h - 22) / down];
    for (let i = 0; i < across * down; i++) {
      const [left, top] = [x + 13 + (i % across) * wide, y + 13 + floor(i / across) * deep];
      if (chance(0.88)) area('house', [left, top, wide * between(0.66, 0.86), deep * between(0.6, 0.86)]);
    }
  };
  const valley = (y: number) => -6500 + 1500 * sin(y / 3100) + 420 * sin(y / 760);

  const divide = ([x, y, w, h]: Box, seed: number, isLying = true, isBuilt = false): unknown => {
    const [size, middle, chances] = [max(w, h), place(x + w / 2, y + h / 2), dice(seed)];
    const { between, chance, pick, whole } = chances;
    if (Math.hypot((middle[0] - near[0]) * narrow, middle[1] - near[1]) * DEGREE > reach + size) return;
    if (!isBuilt && size < 1300 && !isInTown(middle)) return;
    if (!isBuilt && size < 1300) area('town', [x, y, w, h]);
    if (size < 700 && abs(x + w / 2 - valley(y + h / 2)) < 260) return;
    const { en, ar } = pick(names);
    if (size < 1300 && size > 130 && chance(0.012))
      return area('park', [x, y, w, h], { en: `${en} Park`, ar: `حديقة ${ar}` });
    if (zoom < 12 && size < 330 * 2 ** (11 - max(zoom, 9))) return;
    // Blocks are long and narrow, and those of one quarter lie the same way.
    const lies = size > 420 ? chance(0.5) : isLying;
    const [overW, overH] = size > 420 ? [w, h] : [w / (lies ? 280 : 105), h / (lies ? 105 : 280)];
    if (max(overW, overH) < 1) return zoom > 14 && houses([x, y, w, h], chances);
    const share = size > 4100 ? 0.5 : between(0.38, 0.62);
    const [a, b] = overW >= overH ? [w * share, 0] : [0, h * share];
    const isHighway = size > 17e3 || (size > 9e3 && chance(0.4));
    const kind = isHighway ? 'highway' : size > 3e3 ? 'avenue' : size > 750 ? 'street' : 'lane';
    const name = size > 3e3 ? { en: `${en} Road`, ar: `طريق ${ar}` } : { en: `${en} St`, ar: `شارع ${ar}` };
    if (size > 4100 || size < 1300 || isInTown(middle)) way(kind, line(x + a, y + b, b && w, a && h), name);
    divide([x, y, a || w, b || h], whole(0, 2 ** 30), lies, size < 1300);
    divide([x + a, y + b, w - a, h - b], whole(0, 2 ** 30), lies, size < 1300);
  };
  const found: Feature[] = [];
  const bed = steps(500).map(t => place(valley(64e3 * t - 32e3), 64e3 * t - 32e3));
  way('valley', bed);
  divide([-32e3, -32e3, 64e3, 64e3], city.id);
  return found;
}
