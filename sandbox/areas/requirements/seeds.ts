import type { Purpose, World } from '../../world/records';
import type { Account } from '../session/accounts';
import type { Draft } from './drafts';
import { ACTIVE, assign, type Requirement, upgrade, type Wish } from './store';

const DAY = 86_400_000;
const [BROKER, RESIDENT] = [4, 5];

type Look = [Purpose, kinds: string, districts: number[], bedrooms: string, min: number, max: number];
type Seed = [
  id: number,
  daysAgo: number,
  slug: Requirement['slug'],
  brokers: number,
  plan: 'offer' | 'none' | 'bought',
  ...Look,
];

/** The resident's requirements, oldest first. */
const SEEDS: Seed[] = [
  [
    9101,
    210,
    'req-inactive',
    3,
    'bought',
    'sale',
    'residential-land',
    [27305, 27306],
    '',
    500_000,
    1_000_000,
  ],
  [9102, 150, 'req-inactive', 0, 'none', 'rent', 'office-space', [27311], '', 50_000, 100_000],
  [9103, 120, 'req-closed', 0, 'none', 'rent', 'chalet,rest-house', [27413], '2,3', 30_000, 60_000],
  [9104, 75, 'req-closed', 3, 'none', 'rent', 'apartment', [27303, 27307], '0,1', 20_000, 50_000],
  [9105, 40, ACTIVE, 3, 'none', 'sale', 'floor', [27308, 27309], '3', 500_000, 1_500_000],
  [9106, 21, ACTIVE, 1, 'offer', 'rent', 'villa', [27401, 27402], '5,6', 100_000, 200_000],
  [9107, 14, ACTIVE, 0, 'none', 'sale', 'farm', [27514], '', 1_000_000, 2_000_000],
  [9108, 9, ACTIVE, 0, 'offer', 'sale', 'palace', [27302, 27301], '7,8,9,10', 10_000_000, 30_000_000],
  [9109, 5, ACTIVE, 3, 'none', 'rent', 'apartment,floor', [27310, 27314], '2,3', 40_000, 80_000],
  [9110, 3, ACTIVE, 3, 'bought', 'sale', 'townhouse,duplex', [27304, 27305], '3,4', 1_000_000, 2_000_000],
  [9111, 1, ACTIVE, 3, 'offer', 'sale', 'apartment', [27408, 27409], '3', 500_000, 1_000_000],
  [9112, 0, ACTIVE, 3, 'offer', 'sale', 'villa', [27301, 27303], '4,5', 2_000_000, 5_000_000],
];
const OF_BROKER: Seed = [9001, 2, ACTIVE, 3, 'offer', 'sale', 'villa', [27301], '4,5', 1_500_000, 2_500_000];

function grow(world: World, account: Account['id'], [id, daysAgo, slug, brokers, plan, ...look]: Seed) {
  const [purpose, kinds, districts, bedrooms, min, max] = look;
  const createdAt = new Date(Date.now() - daysAgo * DAY).toISOString();
  const wish: Wish = {
    purpose,
    min,
    max,
    iam: 'property-seeker',
    payment: purpose === 'sale' ? 'cash' : undefined,
    kinds: world.kinds.filter(kind => kinds.split(',').includes(kind.slug)),
    districts: world.districts.filter(district => districts.includes(district.id)) as Wish['districts'],
    bedrooms: bedrooms ? bedrooms.split(',') : [],
  };
  const requirement: Requirement = {
    id,
    account,
    slug,
    createdAt,
    wish,
    assignments: [],
    canGrow: plan !== 'none',
  };
  assign(world, requirement, brokers);
  if (plan === 'bought')
    upgrade(world, requirement, {
      transactionId: `73${id}0`,
      transactionDate: createdAt,
      totalAmount: 150.4,
    });
  return requirement;
}

/** Somebody left the form half-way, and got a reminder. */
const UNFINISHED: Draft = {
  id: 'unfinished',
  phoneNumber: '500000002',
  answers: {
    city: 273,
    districtIds: [27301, 27302],
    purpose: 'rent',
    lookingFor: 'residential',
    propertyType: 'apartment',
    bedrooms: '2,3',
    min: 40_000,
    max: 90_000,
  },
};

export function startRequirements(world: World) {
  const ofBroker = grow(world, BROKER, OF_BROKER);
  return {
    /** Oldest first. */
    requirements: [ofBroker, ...SEEDS.map(seed => grow(world, RESIDENT, seed))],
    /** By account: the news that a broker was found for a requirement. The app gets it once. */
    matches: new Map([
      [BROKER, { requirementId: ofBroker.id, brokerId: ofBroker.assignments[0]?.broker.id }],
    ]),
    /** The latest first. */
    requirementDrafts: [{ ...UNFINISHED }],
  };
}
declare module '../../server/route' {
  interface State extends ReturnType<typeof startRequirements> {}
}
