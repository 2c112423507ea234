import { licenceOf, slugOf } from './listings';
import type { Listing } from './records';
import { addressOf, amenities } from './words';

/** The ids of listings with fixed facts, for demonstrations and tests. They are the market's oldest. */
export const EXAMPLES = {
  /** A broker's villa with a halted deed, three streets, no parking, 11 features and a description of 121 letters. */
  detailed: 100_001,
  /** The same facts abroad, where there is no licence. */
  abroad: 100_002,
  /** For sale at 1,240,000. */
  deal: 100_003,
  /** For sale at 900,000. */
  bargain: 100_004,
  /** For sale at 1,000,000. */
  mortgage: 100_005,
  /** For sale, with three pictures and a floor plan. */
  media: 100_006,
  /** For rent, by the year or by the month. */
  rental: 100_007,
  sold: 100_008,
  /** The marketplace itself manages it. */
  managed: 100_009,
} as const;

const DETAILED: Partial<Listing> = {
  title: { en: 'Bright villa on three streets', ar: 'فيلا مضيئة على ثلاثة شوارع' },
  deed: ['halted'],
  parking: 0,
  streets: [
    { width: 20, facing: 'north' },
    { width: 15, facing: 'east' },
    { width: 12, facing: 'west' },
  ],
  amenities: Object.keys(amenities).slice(0, 11),
  description: {
    en: 'A bright family villa on three streets, close to schools and a park, with a private pool, a lift and a large annex nearby',
    ar: 'فيلا عائلية مضيئة على ثلاثة شوارع، قريبة من المدارس والحديقة، فيها مسبح خاص ومصعد وملحق خارجي واسع، وتشطيبها حديث وجاهزة.',
  },
};

const isReachable = ({ advertiser, status, media }: Listing) =>
  advertiser.role === 'broker' &&
  Boolean(advertiser.phone && advertiser.whatsApp) &&
  status === 'available' &&
  media.images.length > 3;
const inCapital = (slug: string, purpose: Listing['purpose']) => (listing: Listing) =>
  listing.kind.slug === slug && listing.purpose === purpose && listing.district.city.name.en === 'Riyadh';

/** A home in the place of another: under its id, and posted when that was. */
const inPlaceOf = ({ id, reference, postedAt, updatedAt }: Listing, home: Listing): Listing => ({
  ...home,
  id,
  reference,
  postedAt,
  updatedAt,
  slug: slugOf(`${home.kind.slug} ${home.purpose} ${addressOf(home.district).en}`, id),
  licence: home.licence && licenceOf(id, postedAt),
});

/**
 * Makes the listings with their ids the examples: a generated listing changes places with each, and has some of its
 * facts replaced. So no home is in the market twice.
 */
export function withExamples(listings: Listing[]): Listing[] {
  const [villa, flat] = [inCapital('villa', 'sale'), inCapital('apartment', 'sale')];
  const rows: Record<number, [like: (listing: Listing) => boolean, facts: Partial<Listing>]> = {
    [EXAMPLES.detailed]: [villa, DETAILED],
    [EXAMPLES.abroad]: [
      ({ licence, purpose, kind }) => !licence && purpose === 'sale' && kind.slug === 'villa',
      DETAILED,
    ],
    [EXAMPLES.deal]: [flat, { price: 1_240_000 }],
    [EXAMPLES.bargain]: [flat, { price: 900_000 }],
    [EXAMPLES.mortgage]: [flat, { price: 1_000_000 }],
    [EXAMPLES.media]: [
      villa,
      {
        media: {
          images: ['villa-2-dusk.jpg', 'living-1-day.jpg', 'kitchen-2-noon.jpg'],
          floorPlans: ['plan-2-day.jpg'],
        },
      },
    ],
    [EXAMPLES.rental]: [
      inCapital('apartment', 'rent'),
      { price: 60_000, rent: { yearly: 60_000, monthly: 5400, usual: 'yearly' } },
    ],
    [EXAMPLES.sold]: [villa, { status: 'sold' }],
    [EXAMPLES.managed]: [villa, { isOurs: true }],
  };
  const market = new Map(listings.map(listing => [listing.id, listing]));
  for (const [key, [like, facts]] of Object.entries(rows)) {
    const place = market.get(Number(key));
    const alike = [...market.values()].filter(home => !rows[home.id] && isReachable(home) && like(home));
    // A price of its own belongs to a home that is worth as much; otherwise one of the oldest is moved.
    const { price } = facts;
    const distance = (home: Listing) => (price ? Math.abs(home.price - price) : home.id);
    const model = alike.sort((a, b) => distance(a) - distance(b))[0];
    if (!place || !model) continue;
    market.set(place.id, { ...inPlaceOf(place, model), package: undefined, ...facts });
    market.set(model.id, inPlaceOf(model, place));
  }
  return [...market.values()];
}
