import { decodePolyline } from '#/services/placeService/polyline';
import { createWorld } from '../../../world/world';
import { drive } from './driving';
import { encodePolyline } from './placeSearch';
import { metresBetween, nearby } from './spots';

/** A sample of the market, and a home beyond the drawn streets. */
const homes = createWorld().listings.filter(
  ({ district }, index) => index % (district.name.en === 'Sadyan' ? 140 : 700) === 0,
);

test('every home has places nearby, and a believable route leads to them', () => {
  for (const { point } of homes) {
    const [mosque] = nearby('mosque', point, 2000);
    expect(mosque).toBeDefined();
    const { line, metres, seconds } = drive(point, mosque!.point)!;
    expect(metresBetween(line[0]!, point) + metresBetween(line.at(-1)!, mosque!.point)).toBeLessThan(3);
    expect(metres).toBeLessThan(3 * metresBetween(point, mosque!.point) + 1000);
    expect(metres / seconds).toBeLessThan(25);
  }
});

test('no route leads to another continent', () => {
  expect(drive([46.7, 24.7], [-0.15, 51.5])).toBeUndefined();
});

test('the app reads the polylines that the service writes', () => {
  const line: [number, number][] = [
    [-120.2, 38.5],
    [-120.95, 40.7],
    [-126.453, 43.252],
  ];
  expect(encodePolyline(line)).toBe('_p~iF~ps|U_ulLnnqC_mqNvxq`@');
  expect(decodePolyline(encodePolyline(line))).toEqual(line);
});
