/*
 * Makes the example projects and plans, whose ids, titles and main statuses are fixed while the
 * other details come from the dice. Both exported functions first make a shared entry, then the
 * units or plots, and last overwrite what must be certain. All examples made with the same dice
 * share its sequence, so another order or an extra throw changes the ones that follow.
 */
import type { Dice } from './dice';
import { kinds } from './kinds';
import { DAY, edgeOf, type Market } from './listings';
import { describePlan, makePlan } from './plans';
import { entryOf, makeUnits, pitches } from './projects';
import type { City, Listing, Plan, Plot, Project, Purpose, Text } from './records';

/** The ids of projects and plans with fixed facts. A unit's or plot's id is its parent's plus its place, from 1. */
export const DEVELOPMENTS = {
  /** 45 apartments, every third for rent; the first 37 are available. */
  mixedProject: 250_000,
  /** 300 homes. */
  largeProject: 251_000,
  commercialProject: 252_000,
  /** 40 plots, of which the first 25 are available, and eight of another developer after them. */
  masterPlan: 350_000,
  planWithoutOutlines: 351_000,
  /** 2,000 plots. */
  largePlan: 360_000,
} as const;

/** Gives the first units or plots that are taken to the owner's account, as its past bookings. */
function bookForOwner(children: (Listing | Plot)[], count: number) {
  // The list's order decides which children count as first, and a count beyond the taken ones
  // simply books fewer. Statuses must be set before this runs.
  for (const child of children.filter(({ status }) => status !== 'available').slice(0, count))
    child.holder = { userId: 1 };
}

type Setting = Pick<Market, 'cities' | 'advertisers' | 'now'>;

/** The examples stand in the capital, have a developer who can be reached, and are the market's oldest. */
function exampleEntry({ cities, advertisers, now }: Setting, id: number, title: Text, chances: Dice) {
  // The setting must hold a city with this English name, as the cast hides a missing one.
  const capital = cities.find(({ name }) => name.en === 'Riyadh') as City;
  // Ids divide the two types: 252,000 is a project and 350,000 a plan, so a new project needs an
  // id below the master plan's.
  const isPlan = id >= DEVELOPMENTS.masterPlan;
  const district = chances.pick(isPlan ? edgeOf(capital) : capital.districts);
  // Thrown for plans too, though they use another description; skipping it there would shift all
  // later throws.
  const [en, ar] = chances.pick(pitches);
  const description = isPlan ? describePlan(district) : { en, ar };
  const advertiser = chances.pick(
    advertisers.filter(({ role, phone, whatsApp }) => role === 'developer' && phone && whatsApp),
  );
  // The date stands after the spread so that it replaces any date from the entry.
  return {
    ...entryOf({ id, title, description, district, advertiser }, now, chances),
    postedAt: now - 210 * DAY,
  };
}

export function exampleProjects(setting: Setting, chances: Dice): Project[] {
  const make = (id: number, title: Text, slugs: string[], drawing: string, purposes: Purpose[]) => {
    const entry = exampleEntry(setting, id, title, chances);
    const project: Project = {
      type: 'project',
      ...entry,
      purpose: 'sale',
      kinds: kinds.filter(({ slug }) => slugs.includes(slug)),
      units: [],
      stage: 'ready',
      completedAt: setting.now - 90 * DAY,
      amenities: ['pool', 'gym', 'guard', 'garden', 'lift'],
      media: {
        images: [`${drawing}-12-day.jpg`, 'street-1-dusk.jpg', 'living-2-day.jpg', 'aerial-3-noon.jpg'],
        floorPlans: ['plan-1-day.jpg'],
      },
    };
    // The units come second because makeUnits needs the project itself.
    project.units = makeUnits(project, entry, purposes, chances);
    if (id === DEVELOPMENTS.largeProject) bookForOwner(project.units, 3);
    return project;
  };
  const forSale = (count: number): Purpose[] => Array(count).fill('sale');

  // Index 2, 5, 8 and so on become rentals: 15 of the 45.
  const mixed = make(
    DEVELOPMENTS.mixedProject,
    { en: 'Yasmin Towers', ar: 'أبراج ياسمين' },
    ['apartment'],
    'tower',
    forSale(45).map((purpose, i) => (i % 3 === 2 ? 'rent' : purpose)),
  );
  // Index 0 to 36 is available, 37 to 39 reserved, and the last five are sold or rented by their
  // purpose.
  for (const [i, unit] of mixed.units.entries())
    unit.status = i < 37 ? 'available' : i < 40 ? 'reserved' : unit.purpose === 'sale' ? 'sold' : 'rented';
  return [
    mixed,
    make(
      DEVELOPMENTS.largeProject,
      { en: 'Nakheel Community', ar: 'ضاحية نخيل' },
      ['townhouse', 'villa'],
      'compound',
      forSale(300),
    ),
    make(
      DEVELOPMENTS.commercialProject,
      { en: 'Mirsa Business Park', ar: 'مجمع أعمال مرسى' },
      ['office-space', 'retail-outlet'],
      'office-space',
      forSale(24),
    ),
  ];
}

export function examplePlans(setting: Setting, chances: Dice): Plan[] {
  const make = (id: number, title: Text, master: boolean, grid: Parameters<typeof makePlan>[2]): Plan => {
    const plan = makePlan(exampleEntry(setting, id, title, chances), master, grid, chances);
    if (id === DEVELOPMENTS.largePlan) bookForOwner(plan.plots, 11);
    // Changes the plan itself and clears its package, whatever makePlan gave it.
    return Object.assign(plan, { package: undefined });
  };

  const small = { blocks: 3, columns: 2, widths: [25, 20, 18, 30], turn: 0.2 };
  const master = make(DEVELOPMENTS.masterPlan, { en: 'Yasmin Plan', ar: 'مخطط ياسمين' }, true, small);
  // The splice both shortens the master plan to its first 40 plots and yields the rest, of which
  // only id, number and outline are kept. It must come before the loop, which then marks 25 as
  // available, 7 as reserved and 8 as sold.
  master.foreignPlots = master.plots.splice(40).map(({ id, number, outline }) => ({ id, number, outline }));
  for (const [i, plot] of master.plots.entries())
    plot.status = i < 25 ? 'available' : i < 32 ? 'reserved' : 'sold';
  return [
    master,
    make(DEVELOPMENTS.planWithoutOutlines, { en: 'Mirsa Plan', ar: 'مخطط مرسى' }, false, small),
    make(DEVELOPMENTS.largePlan, { en: 'Nakheel Plan', ar: 'مخطط نخيل' }, true, {
      blocks: 20,
      columns: 5,
      turn: -0.3,
      widths: [30, 20, 20, 18, 18, 18, 18, 20, 20, 30],
    }),
  ];
}
