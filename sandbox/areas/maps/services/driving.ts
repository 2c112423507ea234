import type { Point } from '../../../world/records';
import { fractions } from '../atlas/features';
import { streetsOf } from '../atlas/streets';
import { around, metresBetween, ofType } from './spots';

/** Metres a second, with traffic. */
const SPEEDS: Record<string, number> = { highway: 20, avenue: 13, street: 9, lane: 5.5 };
const SUBURB_SPEED = 11;
const COUNTRY_SPEED = 24;
/** Metres: beyond the first a route leaves the drawn streets, beyond the second there is none. */
const IN_TOWN = 40_000;
const FARTHEST = 1_800_000;

type Node = { point: Point; links: [to: Node, seconds: number][]; seconds: number; before?: Node };

function link(a: Node, b: Node, speed: number) {
  const seconds = metresBetween(a.point, b.point) / speed;
  a.links.push([b, seconds]);
  b.links.push([a, seconds]);
}

/** The base map's streets around two points as a graph. Its streets never cross: each ends on another. */
function streetGraph(from: Point, to: Point) {
  const city = around(ofType('district'), from, IN_TOWN)[0]?.district.city;
  if (!city) return [];
  const middle: Point = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  const apart = metresBetween(from, to);
  const streets = streetsOf(city, {
    centre: middle,
    radius: apart / 2 + 800,
    zoom: apart < 8000 ? 14 : 10,
  }).flatMap(({ geometry, properties }) => {
    const speed = SPEEDS[properties?.kind];
    if (!speed || geometry.type !== 'LineString') return [];
    const nodes = (geometry.coordinates as Point[]).map(
      (point): Node => ({ point, links: [], seconds: Infinity }),
    );
    return { speed, nodes };
  });

  const cellOf = ([x, y]: Point, dx = 0, dy = 0) => `${Math.round(x * 400) + dx} ${Math.round(y * 400) + dy}`;
  const ends = new Map<string, Node[]>();
  for (const { nodes } of streets)
    for (const end of [nodes[0], nodes.at(-1)] as Node[])
      ends.set(cellOf(end.point), [...(ends.get(cellOf(end.point)) ?? []), end]);
  const endsNear = (point: Point) =>
    [-1, 0, 1].flatMap(dx => [-1, 0, 1].flatMap(dy => ends.get(cellOf(point, dx, dy)) ?? []));

  for (const { nodes, speed } of streets)
    nodes.slice(1).forEach((b, index) => {
      const a = nodes[index] as Node;
      const length = metresBetween(a.point, b.point);
      const joining = endsNear(a.point).filter(
        ({ point }) => metresBetween(a.point, point) + metresBetween(point, b.point) < length + 2,
      );
      link(a, b, speed);
      for (const end of joining) for (const other of [a, b, ...joining]) link(end, other, speed);
    });
  return streets.flatMap(({ nodes }) => nodes);
}

/** The quickest way along the streets; undefined where they don't join the two points. */
function alongStreets(from: Point, to: Point) {
  const nodes = streetGraph(from, to);
  const nearest = (list: Node[], point: Point) =>
    list.reduce((a, b) => (metresBetween(a.point, point) <= metresBetween(b.point, point) ? a : b));
  if (!nodes.length) return undefined;
  const start = nearest(nodes, from);
  start.seconds = 0;
  const queue = new Set([start]);
  for (const node of queue) {
    queue.delete(node);
    for (const [next, seconds] of node.links)
      if (node.seconds + seconds < next.seconds - 1e-6) {
        Object.assign(next, { seconds: node.seconds + seconds, before: node });
        queue.add(next);
      }
  }
  const end = nearest(
    nodes.filter(({ seconds }) => seconds < Infinity),
    to,
  );
  const offRoad = metresBetween(from, start.point) + metresBetween(end.point, to);
  // At the edge of town the way to a street may be longer than the way itself.
  if (offRoad > Math.min(3000, metresBetween(from, to) + 150)) return undefined;
  const line = [to];
  for (let node: Node | undefined = end; node; node = node.before) line.unshift(node.point);
  return { line: [from, ...line], seconds: end.seconds + offRoad / 4 };
}

/** A country road that winds a little. */
const acrossCountry = ([ax, ay]: Point, [bx, by]: Point) =>
  fractions(40).map((t): Point => {
    const aside = Math.sin(t * Math.PI) * (0.08 + 0.03 * Math.sin(t * 11));
    return [ax + (bx - ax) * t - (by - ay) * aside, ay + (by - ay) * t + (bx - ax) * aside];
  });

/** The driving route between two points; undefined when they are too far apart or no points at all. */
export function drive(from: Point, to: Point) {
  const apart = metresBetween(from, to);
  if (!(apart <= FARTHEST)) return undefined;
  const inTown = apart < IN_TOWN ? alongStreets(from, to) : undefined;
  const line = (inTown?.line ?? acrossCountry(from, to)).map(
    point => point.map(degrees => Number(degrees.toFixed(5))) as Point,
  );
  const metres = line.reduce((sum, point, index) => sum + metresBetween(line[index - 1] ?? point, point), 0);
  const speed = apart < IN_TOWN ? SUBURB_SPEED : COUNTRY_SPEED;
  return { line, metres: Math.round(metres), seconds: Math.round(inTown?.seconds ?? metres / speed) };
}
