/*
 * Lays out land plans as grids of plots on the map and fills them with prices, uses and states.
 * For each plan a district at a city's edge is picked, then the shared entry, the grid and at last
 * the plots, which point back to their plan. Plans and plots draw on one running id, so plans must
 * be made one after the other.
 */
import type { Dice } from './dice';
import { shares } from './geography';
import { edgeOf, type Market, neat, streetsOf } from './listings';
import { entryOf, makeNames } from './projects';
import type { District, Plan, Plot, Point, Ring } from './records';
import { addressOf } from './words';

/**
 * One metre in degrees of latitude. Lengths below are in metres until place turns them into
 * degrees.
 */
const METRE = 1 / 111_320;
const DEPTH = 30;
const STREET = 18;
/**
 * From the start of one block to the start of the next: two rows of 30 and a street of 18 make 78.
 */
const ROWS = 2 * DEPTH + STREET;

/** A grid of blocks, each two rows of plots with these widths, turned by an angle. */
type Grid = { blocks: number; columns?: number; widths: number[]; turn: number };

/** Plots back to back in their blocks, numbered block by block. */
const drawPlots = ([lon, lat]: Point, { blocks, columns = 1, widths, turn }: Grid) => {
  // The angle is in radians, and the scale to degrees is already multiplied in.
  const [cos, sin] = [Math.cos(turn) * METRE, Math.sin(turn) * METRE];
  const round = (value: number) => Math.round(value * 1e7) / 1e7;
  // Turns a point of the grid around the plan's own point. The longitude is divided by the cosine
  // of the latitude, because degrees of longitude get shorter away from the equator; without it
  // plots would look squeezed.
  const place = (x: number, y: number): Point => [
    round(lon + (x * cos - y * sin) / Math.cos((lat * Math.PI) / 180)),
    round(lat + x * sin + y * cos),
  ];
  const box = (x: number, y: number, w: number, h: number): Ring => {
    const corner = place(x, y);
    return [corner, place(x + w, y), place(x + w, y + h), place(x, y + h), corner];
  };
  // Where each plot begins along its row: widths 15, 20 and 25 start at 0, 15 and 35, and the row
  // is 60 long.
  const starts = widths.map((_, i) => widths.slice(0, i).reduce((sum, width) => sum + width, 0));
  const whole = widths.reduce((sum, width) => sum + width, 0);
  const plots = Array.from({ length: blocks * columns * 2 }, (_, row) => {
    const block = Math.floor(row / 2);
    // With one column x stays 0 and blocks only stack up: row 3 is the second row of block 1 and
    // lies at y = 78 + 30 = 108.
    const x = (block % columns) * (whole + STREET);
    const y = Math.floor(block / columns) * ROWS + (row % 2) * DEPTH;
    return widths.map((width, i) => ({
      outline: box(x + (starts[i] ?? 0), y, width, DEPTH),
      area: width * DEPTH,
      // The first row lies on the main road.
      use: y === 0 ? ('commercial' as const) : ('residential' as const),
    }));
  }).flat();
  // Starts one street before the first plot. In a single column of blocks it also ends one street
  // after the last, so streets frame the plots on all four sides.
  return {
    plots,
    outline: box(-STREET, -STREET, columns * (whole + STREET) + STREET, blocks * ROWS + STREET),
  };
};

/** A plan on its grid; its plots take the ids after its own. */
export function makePlan(
  entry: ReturnType<typeof entryOf>,
  master: boolean,
  grid: Grid,
  chances: Dice,
): Plan {
  const { between, chance, next } = chances;
  const { plots, outline } = drawPlots(entry.point, grid);
  // Three layouts for everywhere, and one by the sea.
  const layout = 1 + (entry.id % (entry.district.city.picture.startsWith('coast') ? 4 : 3));
  const plan: Plan = {
    type: 'plan',
    ...entry,
    master,
    outline,
    plots: [],
    foreignPlots: [],
    package: chance(0.3) ? 'premium' : undefined,
    media: {
      images: [`plots-${layout}-day.jpg`, 'street-1-dusk.jpg', 'garden-1-day.jpg'],
      floorPlans: [],
    },
  };
  // Filled in only now, because each plot holds the plan itself. A 20 metre plot has 600 square
  // metres; at 2000 a metre and residential use that is 960,000 before the random factor and neat.
  plan.plots = plots.map((plot, n): Plot => {
    const state = next();
    const isCommercial = plot.use === 'commercial';
    return {
      type: 'plot',
      id: entry.id + 1 + n,
      plan,
      number: String(n + 1),
      ...plot,
      status: state < 0.6 ? 'available' : state < 0.75 ? 'reserved' : 'sold',
      price: neat(plot.area * entry.district.landPrice * (isCommercial ? 1.3 : 0.8) * between(0.93, 1.08)),
      streets: streetsOf(chances, isCommercial),
    };
  });
  return plan;
}

export const describePlan = (district: District) => {
  const place = addressOf(district);
  return {
    en: `Plots in ${place.en} with asphalt, lighting, water and electricity up to the border of each. Parks and a mosque are part of the plan.`,
    ar: `قطع أراضٍ في ${place.ar} مع سفلتة وإنارة ومياه وكهرباء واصلة إلى حد كل قطعة. ويضم المخطط حدائق ومسجدًا.`,
  };
};

export const makePlans = ({ cities, advertisers, firstId, count, now }: Market, chances: Dice): Plan[] => {
  const { byWeight, between, pick, whole } = chances;
  const aCity = byWeight(cities, city => shares.get(city.id) ?? 1);
  const aName = makeNames(chances);
  const developers = advertisers.filter(({ role }) => role === 'developer');
  let id = firstId;

  return Array.from({ length: count }, (_, i): Plan => {
    const district = pick(edgeOf(aCity()));
    const given = { id, title: aName([['Plan', 'مخطط']]), description: describePlan(district), district };
    const entry = entryOf({ ...given, advertiser: pick(developers) }, now, chances);
    // Plans 0, 7, 14 and so on are master plans, which may draw more blocks.
    const master = i % 7 === 0;
    const widths = Array.from({ length: whole(6, 10) }, () => pick([15, 18, 20, 20, 25, 30]));
    const grid = { widths, blocks: whole(3, master ? 7 : 5), turn: between(-0.5, 0.5) };
    const plan = makePlan(entry, master, grid, chances);
    // Some plans have plots of one use only.
    const only = i % 5 === 1 ? 'commercial' : i % 5 === 2 && 'residential';
    if (only) for (const plot of plan.plots) plot.use = only;
    // Skips the plan and its plots: 3 blocks of 6 widths make 36 plots, so the next plan's id is
    // 37 higher.
    id += 1 + plan.plots.length;
    return plan;
  });
};
