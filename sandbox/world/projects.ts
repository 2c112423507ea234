/*
 * Makes building projects together with their units, and offers the naming and entry steps that
 * land plans use too. A project is put together from a weighted form, a name, a pitch and a
 * district; entryOf adds what offers have in common, and makeUnits then copies that entry into
 * each unit. The project has to exist before its units, since they refer to it, and one running id
 * numbers both.
 */
import type { Dice } from './dice';
import { shares } from './geography';
import { kinds, type MarketKind } from './kinds';
import { DAY, licenceOf, type Market, makeFacts, pointIn, slugOf } from './listings';
import type { Listing, Project, Purpose, Text } from './records';
import { addressOf, advertise } from './words';

type Pair = [en: string, ar: string];

/**
 * First half of a title; the second comes from the form. With a single kind word there are 24
 * different titles before any must repeat.
 */
const names: Pair[] = [
  ['Sidra', 'سدرة'],
  ['Rimas', 'ريماس'],
  ['Layan', 'ليان'],
  ['Nasma', 'نسمة'],
  ['Jouri', 'جوري'],
  ['Wateen', 'وتين'],
  ['Sahab', 'سحاب'],
  ['Danat', 'دانة'],
  ['Rawabi', 'روابي'],
  ['Maysan', 'ميسان'],
  ['Ghadeer', 'غدير'],
  ['Afaq', 'آفاق'],
  ['Tilal', 'تلال'],
  ['Rihab', 'رحاب'],
  ['Ajwan', 'أجوان'],
  ['Basmah', 'بسمة'],
  ['Durrah', 'درة'],
  ['Nada', 'ندى'],
  ['Shams', 'شمس'],
  ['Zahra', 'زهرة'],
  ['Majd', 'مجد'],
  ['Reem', 'ريم'],
  ['Dhilal', 'ظلال'],
  ['Noor', 'نور'],
];

/** What a project is called by what it is made of. */
const forms: { kinds: string[]; names: Pair[]; drawing: string; weight: number }[] = [
  {
    kinds: ['apartment'],
    names: [
      ['Residence', 'مساكن'],
      ['Towers', 'أبراج'],
      ['Heights', 'مرتفعات'],
    ],
    drawing: 'tower',
    weight: 5,
  },
  {
    kinds: ['villa', 'townhouse'],
    names: [
      ['Villas', 'فلل'],
      ['Gardens', 'حدائق'],
      ['Village', 'قرية'],
    ],
    drawing: 'compound',
    weight: 4,
  },
  {
    kinds: ['apartment', 'townhouse', 'villa'],
    names: [
      ['Community', 'ضاحية'],
      ['Oasis', 'واحة'],
    ],
    drawing: 'compound',
    weight: 2,
  },
  {
    kinds: ['office-space', 'retail-outlet'],
    names: [
      ['Business Park', 'مجمع أعمال'],
      ['Plaza', 'مركز'],
    ],
    drawing: 'office-space',
    weight: 1,
  },
];

export const pitches: Pair[] = [
  [
    'Homes around shaded courtyards, ten minutes from the centre. Cars stay below, so children play in front of the door.',
    'مساكن حول أفنية مظللة على بُعد عشر دقائق من وسط المدينة. المواقف في القبو، والأطفال يلعبون أمام الباب.',
  ],
  [
    'Each home faces a garden or the street, never another window. A gym, a pool and a mosque are inside the project.',
    'كل وحدة تطل على حديقة أو شارع، لا على نافذة أخرى. داخل المشروع نادٍ رياضي ومسبح ومسجد.',
  ],
  [
    'Simple plans, thick walls and good glass: cool in summer and cheap to run. Every home has its own meter and parking.',
    'تصاميم عملية وجدران معزولة وزجاج مزدوج: بيوت باردة صيفًا وفواتيرها منخفضة. لكل وحدة عداد وموقف.',
  ],
  [
    'Two minutes from the main road and right beside the new park. Payments follow the progress of the site.',
    'على بُعد دقيقتين من الطريق الرئيسي وبجوار الحديقة الجديدة. الدفعات مرتبطة بنسب الإنجاز.',
  ],
];

/** Names of two words that come once each, as long as there are enough. */
export const makeNames = ({ pick }: Dice) => {
  // Belongs to one call of makeNames, so titles are kept apart only among those asked from the
  // same returned function.
  const used = new Set<string>();
  return (kinds: readonly Pair[]): Text => {
    // Draws again while the title is taken, but after 50 repeats accepts a used one. Without that
    // limit the loop would never end once all combinations are gone.
    for (let tries = 0; ; tries++) {
      const [[en, ar], [kind, kindAr]] = [pick(names), pick(kinds)];
      if (used.has(`${en} ${kind}`) && tries < 50) continue;
      used.add(`${en} ${kind}`);
      // Arabic puts the kind first: 'Sidra Towers' becomes 'أبراج سدرة'.
      return { en: `${en} ${kind}`, ar: `${kindAr} ${ar}` };
    }
  };
};

/**
 * What the caller has to settle; entryOf derives or draws the rest from it.
 */
type Given = Pick<Project, 'id' | 'title' | 'description' | 'district' | 'advertiser'>;

export const entryOf = (given: Given, now: number, chances: Dice) => {
  const { id, title, district } = given;
  // Between 1 and 200 days ago. The licence is made from the same moment, so it is fixed before
  // the entry is put together.
  const postedAt = now - chances.between(1, 200) * DAY;
  return {
    ...given,
    reference: String(id),
    slug: slugOf(`${title.en} ${addressOf(district).en}`, id),
    point: pointIn(district, chances),
    licence: licenceOf(id, postedAt),
    verified: chances.chance(0.7),
    postedAt,
    updatedAt: now - chances.next() * 20 * DAY,
  };
};

/** A project's units, one for each of these purposes; they take the ids after the project's. */
export const makeUnits = (
  project: Project,
  entry: ReturnType<typeof entryOf>,
  purposes: Purpose[],
  chances: Dice,
): Listing[] => {
  // The order of the spreads below counts. The project's entry comes first, so that a unit's own
  // id, reference and slug replace the project's, while point, advertiser and licence stay shared.
  const { next, pick } = chances;
  const { district } = project;
  return purposes.map((purpose, i): Listing => {
    const kind = pick(project.kinds) as MarketKind;
    const facts = makeFacts(kind, district, purpose, chances, 0);
    // Four units to a floor, counted from 1; houses have floor 0 and are numbered straight
    // through. Unit i = 5 in a tower is on floor 2 and gets number 202, while a house there is
    // number 6.
    const floor = kind.family === 'house' ? 0 : 1 + Math.floor(i / 4);
    const taken = purpose === 'sale' ? 'sold' : 'rented';
    // One draw splits the units: below 0.66 available, up to 0.78 reserved, the rest sold or
    // rented by purpose.
    const state = next();
    return {
      type: 'listing',
      ...entry,
      id: project.id + 1 + i,
      reference: `${project.id}-${i + 1}`,
      slug: `${project.slug}-${i + 1}`,
      kind,
      purpose,
      status: state < 0.66 ? 'available' : state < 0.78 ? 'reserved' : taken,
      ...advertise(kind, { ...facts, purpose, district }, chances),
      ...facts,
      media: {
        images: ['living', 'kitchen', 'bedroom', 'bathroom'].map(
          scene => `${scene}-${i + 1}-${pick(['day', 'dusk'])}.jpg`,
        ),
        floorPlans: ['plan-1-day.jpg'],
      },
      unit: { project, number: floor ? `${floor}0${(i % 4) + 1}` : String(i + 1), floor },
    };
  });
};

export const makeProjects = (
  { cities, advertisers, firstId, count, now }: Market,
  chances: Dice,
): Project[] => {
  const { byWeight, chance, next, pick, some, whole } = chances;
  // A city without a share of its own weighs 1.
  const aCity = byWeight(cities, city => shares.get(city.id) ?? 1);
  const aForm = byWeight(forms, form => form.weight);
  const aName = makeNames(chances);
  // Must not be empty, as each project picks its advertiser here.
  const developers = advertisers.filter(({ role }) => role === 'developer');
  let id = firstId;

  return Array.from({ length: count }, (): Project => {
    const form = aForm();
    const [en, ar] = pick(pitches);
    const given = { title: aName(form.names), description: { en, ar }, district: pick(aCity().districts) };
    const entry = entryOf({ id, ...given, advertiser: pick(developers) }, now, chances);
    // Used further down for the package: below 0.22 premium, up to 0.45 featured, otherwise none.
    const tier = next();
    // Months from now to completion, which keeps stage and date in step: -3 is 'ready' and 90 days
    // past, 12 is 'building', 20 or more is 'planned'.
    const months = whole(-14, 34);
    const project: Project = {
      type: 'project',
      ...entry,
      purpose: chance(0.9) ? 'sale' : 'rent',
      kinds: kinds.filter(kind => form.kinds.includes(kind.slug)),
      units: [],
      stage: months < 0 ? 'ready' : months < 20 ? 'building' : 'planned',
      completedAt: now + months * 30 * DAY,
      amenities: some(['pool', 'gym', 'guard', 'playground', 'garden', 'fibre', 'lift'], whole(3, 6)),
      roi: chance(0.5) ? whole(50, 95) / 10 : undefined,
      package: tier < 0.22 ? 'premium' : tier < 0.45 ? 'featured' : undefined,
      media: {
        images: [form.drawing, 'street', 'living', 'kitchen', 'bedroom', 'aerial'].map(
          (scene, i) => `${scene}-${i || whole(6, 14)}-${pick(['day', 'noon', 'dusk'])}.jpg`,
        ),
        floorPlans: ['plan-1-day.jpg', 'plan-2-day.jpg'],
      },
    };
    // All units share the project's purpose. In the pictures above, only the first has index 0 and
    // so draws a number from whole(6, 14); the others use their index, as in street-1.
    project.units = makeUnits(project, entry, Array(whole(6, 18)).fill(project.purpose), chances);
    // Leaves room for the units: a project with id 500 and 10 units uses 500 to 510, and the next
    // starts at 511.
    id += 1 + project.units.length;
    return project;
  });
};
