/*
 * Generates the property market. For each listing makeListings draws a city, a purpose, a kind and
 * a district, in that order because each narrows the next, and makeFacts then derives size, age,
 * price and rent that fit together. Texts and media are made from those facts, so they have to be
 * known first. Chance comes from the dice passed in, and the current time from the market.
 */
import type { Dice } from './dice';
import { shares } from './geography';
import { kinds, type MarketKind } from './kinds';
import { mediaOf } from './media';
import type { Advertiser, City, District, Facing, Listing, Point, Purpose } from './records';
import { addressOf, advertise, offersOf } from './words';

export const DAY = 86_400_000;

/** What a part of the world is made from. */
export interface Market {
  cities: City[];
  advertisers: Advertiser[];
  /**
   * Ids start one above this.
   */
  firstId: number;
  count: number;
  now: number;
}

/** A point of the district, never on its border: outlines bulge outwards everywhere. */
export const pointIn = ({ outline, centre }: District, { next, whole }: Dice): Point => {
  // Stops at the second-last point, so that corner + 1 still exists.
  const corner = whole(0, outline.length - 2);
  const [[ax, ay], [bx, by]] = [outline[corner] as Point, outline[corner + 1] as Point];
  // The square root spreads points evenly over the triangle between centre and edge instead of
  // crowding them at the centre. The factor 0.94 keeps them off the border: a draw of 0.25 reaches
  // 0.47 of the way.
  const [reach, turn] = [Math.sqrt(next()) * 0.94, next()];
  const toward = (from: number, a: number, b: number) => from + reach * (a + turn * (b - a) - from);
  return [toward(centre[0], ax, bx), toward(centre[1], ay, by)].map(
    value => Math.round(value * 1e6) / 1e6,
  ) as Point;
};

/** Where land is cheap there is room for farms, warehouses and new plans. */
export const edgeOf = ({ districts }: City) =>
  [...districts].sort((a, b) => a.landPrice - b.landPrice).slice(0, Math.ceil(districts.length / 4));

/** Prices are never odd: 1,237,412 is advertised as 1,240,000. */
export const neat = (price: number) => {
  // Half a unit of the second digit, and at least 50. For 77,880 the step is 500, which gives
  // 78,000. Zero stays zero, as the lower limit absorbs its infinite logarithm.
  const step = 10 ** Math.max(2, Math.floor(Math.log10(price)) - 1) / 2;
  return Math.round(price / step) * step;
};

/**
 * The id keeps slugs apart when two listings share kind, purpose and address.
 */
export const slugOf = (text: string, id: number) => `${text.toLowerCase().replace(/[^a-z0-9]+/g, '-')}-${id}`;

const FACINGS: Facing[] = ['north', 'south', 'east', 'west'];
/**
 * Ascending, since streetsOf slices by position: wide streets start at 20, others stop at 30.
 * Repeated widths come up more often.
 */
const WIDTHS = [10, 12, 15, 15, 15, 18, 20, 20, 25, 30, 36, 40, 60];

export const streetsOf = ({ pick, chance, some }: Dice, wide = false) =>
  some(FACINGS, chance(0.22) ? 2 : 1).map(facing => ({
    width: pick(wide ? WIDTHS.slice(6) : WIDTHS.slice(0, -3)),
    facing,
  }));

/**
 * Worked out once per kind and keyed by the object, so makeFacts finds nothing for a copy of a
 * kind.
 */
const offers = new Map(kinds.map(kind => [kind, offersOf(kind)]));

/** What is true of a place of this kind in this district, with a price that fits. */
export const makeFacts = (
  kind: MarketKind,
  district: District,
  purpose: Purpose,
  chances: Dice,
  years?: number,
) => {
  const { between, whole, chance, some, next } = chances;
  const { family, area: range, bedrooms: beds } = kind;
  // Most are nearer to the small end of their kind.
  const size = next() ** 1.7;
  // Large kinds are measured in coarser steps. A villa with a draw of 0.5 has size 0.31, which is
  // 374 square metres, rounded to 370.
  const step = range[1] > 2000 ? 50 : range[1] > 400 ? 10 : 1;
  const area = Math.round((range[0] + size * (range[1] - range[0])) / step) * step;
  // Follows the same size as the area, with some play, so larger homes tend to have more bedrooms.
  // A villa of size 0.31 with 0.1 added gets 4 + 0.41 × 4, rounded to 6.
  const bedrooms =
    beds && Math.min(beds[1], Math.round(beds[0] + (size + between(-0.1, 0.35)) * (beds[1] - beds[0])));
  const studio = kind.slug === 'apartment' && area < 90 && chance(0.4);
  const built = family !== 'land';
  // A given age wins, even 0. Otherwise three in ten are new, and squaring favours young
  // buildings: a draw of 0.5 gives 8 years, and 28 is the most. Land has no age.
  const age = built ? (years ?? (chance(0.3) ? 0 : Math.floor(next() ** 2 * 28) + 1)) : undefined;
  const [landShare, walls] = kind.price;
  // Walls lose 1.8% of their value a year for 25 years, down to 55%; the land's share doesn't
  // wear.
  const worn = 1 - Math.min(age ?? 0, 25) * 0.018;
  const value = area * (district.landPrice * landShare + walls * worn) * between(0.88, 1.14);
  const yearly = neat(value * kind.yearly);
  const paidMonthly = chance(family === 'flat' ? 0.35 : 0.08);
  const known = offers.get(kind) ?? [];
  return {
    area,
    age,
    ...(beds && { bedrooms: studio ? 0 : bedrooms }),
    ...((beds || family === 'work') && {
      bathrooms: beds
        ? Math.max(family === 'house' ? 3 : 1, (studio ? 1 : (bedrooms ?? 1)) + whole(-1, 1))
        : Math.min(4, Math.ceil(area / 200)),
    }),
    ...(built && {
      parking: whole(family === 'flat' || family === 'work' ? 0 : 1, family === 'building' ? 12 : 3),
    }),
    ...((family === 'house' || family === 'flat') && {
      furnishing: chance(purpose === 'rent' ? 0.3 : 0.08)
        ? ('furnished' as const)
        : chance(0.15)
          ? ('partly' as const)
          : ('unfurnished' as const),
    }),
    price: purpose === 'sale' ? neat(value) : yearly,
    ...(purpose === 'rent' && {
      rent: {
        yearly,
        ...(paidMonthly && { monthly: neat((yearly / 12) * 1.08) }),
        usual: paidMonthly && chance(0.6) ? ('monthly' as const) : ('yearly' as const),
      },
    }),
    streets: streetsOf(chances, kind.category === 'commercial'),
    amenities: some(known, whole(family === 'land' ? 2 : 1, Math.min(5, known.length))),
    ...(built && chance(0.3) && { roi: Math.round(kind.yearly * between(80, 125) * 10) / 10 }),
  };
};

/**
 * Valid for 365 days, from two days before the posting. The number contains the id, so a listing
 * that changes its id needs a new licence.
 */
export const licenceOf = (id: number, postedAt: number) => ({
  number: `7200${String(id).padStart(6, '0')}`,
  issuedAt: postedAt - 2 * DAY,
  expiresAt: postedAt + 363 * DAY,
});

export const makeListings = (
  { cities, advertisers, firstId, count, now }: Market,
  chances: Dice,
): Listing[] => {
  const { byWeight, chance, next, pick, whole } = chances;
  const aCity = byWeight(cities, city => shares.get(city.id) ?? 1);
  const edges = new Map(cities.map(city => [city, edgeOf(city)]));
  const aKind = {
    sale: byWeight(kinds, kind => kind.sale),
    rent: byWeight(kinds, kind => kind.rent),
  };
  // Outside the country with id 1 only these three are offered, picked without weights.
  const homesAbroad = kinds.filter(({ slug }) => ['apartment', 'villa', 'townhouse'].includes(slug));
  const sellers = advertisers.filter(({ role }) => role !== 'developer');

  let age = 0;
  return Array.from({ length: count }, (_, i): Listing => {
    // Ids fall as listings get older: with firstId 100,000 and a count of 3 they are 100,003,
    // 100,002 and 100,001.
    const id = firstId + count - i;
    const city = aCity();
    const purpose = chance(0.6) ? 'sale' : 'rent';
    const kind = city.country.id === 1 ? aKind[purpose]() : pick(homesAbroad);
    const district = pick((kind.outlying && edges.get(city)) || city.districts);
    const facts = makeFacts(kind, district, purpose, chances);
    // Newest first; most of the market is from the last weeks.
    age += next() * (30_000 + i * 400);
    const postedAt = now - age;
    // Drawn once for both limits, so about 5% are premium and another 11% featured.
    const tier = next();
    const listing: Listing = {
      type: 'listing',
      id,
      reference: String(id),
      slug: slugOf(`${kind.slug} ${purpose} ${addressOf(district).en}`, id),
      kind,
      purpose,
      status: chance(0.035) ? (purpose === 'sale' ? 'sold' : 'rented') : 'available',
      ...advertise(kind, { ...facts, purpose, district }, chances),
      ...facts,
      district,
      point: pointIn(district, chances),
      advertiser: pick(sellers),
      package: tier < 0.05 ? 'premium' : tier < 0.16 ? 'featured' : undefined,
      verified: chance(0.45),
      media: mediaOf(kind, { floors: whole(2, 7), amenities: facts.amenities }, chances),
      postedAt,
      updatedAt: now - age * next(),
    };
    // Every second home of those who can't be written to still waits for its licence.
    const isLicensed = city.country.id === 1 && (listing.advertiser.whatsApp || id % 2);
    return isLicensed ? { ...listing, licence: licenceOf(id, postedAt) } : listing;
  });
};
