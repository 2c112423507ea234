import { setI18nConfig } from '#/services/texts';
import { calculateZoomLevel, plotShapes, plotSides, plotStatus } from './plotShapes';
import type { PlotOutlineFeature } from './records';

beforeAll(() => setI18nConfig('en'));

const METRE = 180 / Math.PI / 6_371_000;
const corner = (x: number, y: number) => [46 + x * METRE, y * METRE];
const plot = (properties: object | null) =>
  ({
    type: 'Feature',
    id: 7,
    properties,
    geometry: {
      type: 'Polygon',
      coordinates: [[corner(0, 0), corner(23.456, 0), corner(23.456, 30), corner(0, 30), corner(0, 0)]],
    },
  }) as PlotOutlineFeature;

test.each([
  [{ avail: 'A' }, 5, 'free'],
  [{ avail: 'R', userId: '5' }, 5, 'mine'],
  [{ avail: 'R', userId: 5 }, 6, 'reserved'],
  [{ avail: 'R' }, undefined, 'reserved'],
  [{ avail: 'NW' }, 5, 'foreign'],
  [{ avail: 'S', userId: 5 }, 5, 'gone'],
  [null, 5, 'gone'],
])('a plot with %j is, for user %s, %s', (properties, userId, status) => {
  expect(plotStatus(plot(properties), userId)).toBe(status);
});

test('a closed ring of five positions has four sides, measured to a decimal', () => {
  expect(plotSides(plot({})).map(({ length }) => length)).toEqual(['23.5m', '30.0m', '23.5m', '30.0m']);
});

test('an outline without geometry is not drawn and has no sides', () => {
  const broken = { ...plot({}), geometry: null } as unknown as PlotOutlineFeature;
  expect(plotShapes([broken, plot({ avail: 'A' })]).features).toMatchObject([{ properties: { id: 7 } }]);
  expect(plotSides(broken)).toEqual([]);
});

test('the header map zooms by the diagonal of the plan', () => {
  expect(calculateZoomLevel([46, 24, 46.006, 24.008])).toBeCloseTo(14.81);
});
