import type { Dice } from './dice';
import { shares } from './geography';
import { edgeOf, type Market, neat, streetsOf } from './listings';
import { entryOf, makeNames } from './projects';
import type { Plan, Plot, Point, Ring } from './records';
import { addressOf } from './words';

const METRE = 1 / 111_320;
const DEPTH = 30;
const STREET = 18;
const ROWS = 2 * DEPTH + STREET;

/** Plots back to back in blocks of two rows, on a grid of streets that is turned a little. */
const drawPlots = ([lon, lat]: Point, blocks: number, widths: number[], turn: number) => {
  const [cos, sin] = [Math.cos(turn) * METRE, Math.sin(turn) * METRE];
  const round = (value: number) => Math.round(value * 1e7) / 1e7;
  const place = (x: number, y: number): Point => [
    round(lon + (x * cos - y * sin) / Math.cos((lat * Math.PI) / 180)),
    round(lat + x * sin + y * cos),
  ];
  const box = (x: number, y: number, w: number, h: number): Ring => {
    const corner = place(x, y);
    return [corner, place(x + w, y), place(x + w, y + h), place(x, y + h), corner];
  };
  const starts = widths.map((_, i) => widths.slice(0, i).reduce((sum, width) => sum + width, 0));
  const whole = widths.reduce((sum, width) => sum + width, 0);
  const plots = Array.from({ length: blocks * 2 }, (_, row) => {
    const y = Math.floor(row / 2) * ROWS + (row % 2) * DEPTH;
    return widths.map((width, i) => ({ outline: box(starts[i] ?? 0, y, width, DEPTH), area: width * DEPTH }));
  }).flat();
  return { plots, outline: box(-STREET, -STREET, whole + 2 * STREET, blocks * ROWS + STREET) };
};

export const makePlans = ({ cities, advertisers, firstId, count, now }: Market, chances: Dice): Plan[] => {
  const { byWeight, between, chance, next, pick, whole } = chances;
  const aCity = byWeight(cities, city => shares.get(city.id) ?? 1);
  const aName = makeNames(chances);
  const developers = advertisers.filter(({ role }) => role === 'developer');
  let id = firstId;

  return Array.from({ length: count }, (_, i): Plan => {
    const district = pick(edgeOf(aCity()));
    const place = addressOf(district);
    const description = {
      en: `Plots in ${place.en} with asphalt, lighting, water and electricity up to the border of each. Parks and a mosque are part of the plan.`,
      ar: `قطع أراضٍ في ${place.ar} مع سفلتة وإنارة ومياه وكهرباء واصلة إلى حد كل قطعة. ويضم المخطط حدائق ومسجدًا.`,
    };
    const title = aName([['Plan', 'مخطط']]);
    const entry = entryOf(
      { id: id++, title, description, district, advertiser: pick(developers) },
      now,
      chances,
    );
    const master = i % 7 === 0;
    const widths = Array.from({ length: whole(6, 10) }, () => pick([15, 18, 20, 20, 25, 30]));
    const { plots, outline } = drawPlots(entry.point, whole(3, master ? 7 : 5), widths, between(-0.5, 0.5));
    const plan: Plan = {
      type: 'plan',
      ...entry,
      master,
      outline,
      plots: [],
      package: chance(0.3) ? 'premium' : undefined,
      media: {
        images: ['plots-1-day.jpg', 'residential-land-1-dusk.jpg', 'aerial-1-day.jpg'],
        floorPlans: [],
      },
    };
    plan.plots = plots.map((plot, n): Plot => {
      const state = next();
      // The first row lies on the main road.
      const use = n < widths.length ? 'commercial' : 'residential';
      const worth = use === 'commercial' ? 1.3 : 0.8;
      return {
        ...{ type: 'plot', id: id++, plan, number: String(n + 1), use, ...plot },
        status: state < 0.6 ? 'available' : state < 0.75 ? 'reserved' : 'sold',
        price: neat(plot.area * district.landPrice * worth * between(0.93, 1.08)),
        streets: streetsOf(chances, use === 'commercial'),
      };
    });
    return plan;
  });
};
