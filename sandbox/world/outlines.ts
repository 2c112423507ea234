import type { Point, Ring } from './records';

/*
 * Districts are drawn from their middles: each reaches as far as it is the nearest, so that neighbours share
 * their border exactly and nothing is left between them. What lies far outside its city is cut off.
 */

interface Site {
  point: Point;
  city: number;
}

/** The points where a x + b y <= c. */
type Half = [a: number, b: number, c: number];

const KM = 1 / 111.32;
const SIDES = 14;

const cut = (ring: Point[], [a, b, c]: Half) => {
  const beyond = ring.map(([x, y]) => a * x + b * y - c);
  if (beyond.every(distance => distance <= 0)) return ring;
  return ring.flatMap((point, i) => {
    const j = (i + 1) % ring.length;
    const next = ring[j] ?? point;
    const [here = 0, there = 0] = [beyond[i], beyond[j]];
    const kept = here <= 0 ? [point] : [];
    if (here <= 0 === there <= 0) return kept;
    const share = here / (here - there);
    const crossing: Point = [
      point[0] + share * (next[0] - point[0]),
      point[1] + share * (next[1] - point[1]),
    ];
    return [...kept, crossing];
  });
};

/** A city ends `margin` kilometres beyond the middles of its districts. */
const limits = (points: Point[], margin: number): Half[] =>
  Array.from({ length: SIDES }, (_, side) => {
    const [a, b] = [Math.cos((2 * Math.PI * side) / SIDES), Math.sin((2 * Math.PI * side) / SIDES)];
    return [a, b, Math.max(...points.map(([x, y]) => a * x + b * y)) + margin * KM];
  });

const round = (value: number) => Math.round(value * 1e5) / 1e5;

const close = (points: Point[]): Ring => {
  const ring = points.filter((point, i) => String(point) !== String(points.at(i - 1)));
  return [...ring, ring[0] as Point];
};

export const outlinesOf = (sites: Site[], margin = 1.7): Ring[] => {
  // Longitudes are drawn together, so that distances count alike in both directions.
  const narrow = Math.cos(((sites[0]?.point[1] ?? 0) * Math.PI) / 180);
  const flat = sites.map(({ point: [lon, lat], city }) => ({ point: [lon * narrow, lat] as Point, city }));
  const limitsOf = new Map(
    [...new Set(flat.map(site => site.city))].map(city => [
      city,
      limits(
        flat.filter(site => site.city === city).map(site => site.point),
        margin,
      ),
    ]),
  );
  return flat.map(({ point: [x, y], city }) => {
    const near = flat.filter(({ point }) => Math.hypot(point[0] - x, point[1] - y) < 0.5);
    const borders = near.map(({ point: [otherX, otherY] }): Half => {
      const [dx, dy] = [otherX - x, otherY - y];
      return [dx, dy, (dx * (otherX + x) + dy * (otherY + y)) / 2];
    });
    const around: Point[] = [
      [x - 1, y - 1],
      [x + 1, y - 1],
      [x + 1, y + 1],
      [x - 1, y + 1],
    ];
    const ring = [...(limitsOf.get(city) ?? []), ...borders].reduce(cut, around);
    return close(ring.map(([px, py]) => [round(px / narrow), round(py)]));
  });
};

/** The outline of several neighbours: the borders that no two of them share. */
export const joined = (rings: Ring[]): Ring[] => {
  const edges = new Map<string, [Point, Point]>();
  for (const ring of rings)
    for (const [i, from] of ring.slice(0, -1).entries()) {
      const to = ring[i + 1] as Point;
      if (!edges.delete(`${to} ${from}`)) edges.set(`${from} ${to}`, [from, to]);
    }
  const onward = new Map([...edges.values()].map(edge => [String(edge[0]), edge]));
  const outlines: Ring[] = [];
  while (onward.size) {
    const ring: Ring = [];
    let [at = ''] = onward.keys();
    for (let edge = onward.get(at); edge; edge = onward.get(at)) {
      onward.delete(at);
      ring.push(edge[0]);
      at = String(edge[1]);
    }
    outlines.push([...ring, ring[0] as Point]);
  }
  return outlines;
};
