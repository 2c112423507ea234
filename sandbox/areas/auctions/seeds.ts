import type { AuctionNumber, AuctionStatus, BiddingId, GroupNumber } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import type { Listing, World } from '../../world/records';
import type { Auction, Bidder, Deposit, Group, House, PlacedBid } from './engine';

const { LIVE, UPCOMING, PAST, CANCEL, AWAITING_REJECTED } = consts;

/** The auctions of tests and demonstrations: nothing moves them but the clock and the steering. */
export const AUCTIONS = {
  /** Live; 500000001 holds the highest bid, with 5,000 from the wallet. */
  own: 1,
  /** Live; highest bid 440, next 480; 500000001, 500000004 and 500000008 can bid. */
  live: 2,
  /** Live, opening at 400; the same three can bid. */
  liveWithoutBids: 3,
  /** To come; registration is open, for a deposit of 500. */
  upcoming: 4,
  /** To come; registration is not open yet. */
  upcomingClosed: 5,
  /** Live, but its seller is editing it. */
  edited: 6,
  /** Ended; 500000001 took part in each. */
  lost: 11,
  won: 12,
  cancelled: 13,

  // Assets of the centre's group.
  /** Live, with 45 bids; the three can bid. */
  asset: 601,
  /** Live, opening at 400; the three can bid. */
  assetWithoutBids: 602,
  assetUpcoming: 609,
  assetPast: 615,
  assetCancelled: 620,
  assetEdited: 622,
  assetRejected: 623,
} as const satisfies Record<string, AuctionNumber>;

export const GROUPS = {
  /** The government centre's, with 23 assets in every status. */
  centre: 501,
  /** Without assets. */
  empty: 502,
  /** The marketplace's own. */
  own: 503,
  /** The centre's, to come. */
  upcoming: 504,
  past: 505,
} as const satisfies Record<string, GroupNumber>;

/** Live auctions that 500000004 has registered for, all with cards. */
export const BROKERS_AUCTIONS: readonly AuctionNumber[] = Array.from(
  { length: 25 },
  (_, index) => 101 + index,
);

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const PHONES = '50000000';
const NAMES = ['Noura', 'Khalid', '', 'Faisal', 'Maryam', 'Sultan', 'Reem', 'Turki'];
const [OWNER, BROKER, OTHER_BROKER] = [1, 4, 8];
const member = (accountId: number): Bidder => ({
  accountId,
  phoneNumber: PHONES + accountId,
  firstName: NAMES[accountId - 1] ?? '',
});
/** People who bid without an account here. */
export const STRANGERS: readonly Bidder[] = ['Saud', 'Hessa', 'Majed', 'Lama', 'Bandar', 'Abeer', 'Omar'].map(
  (firstName, index) => ({ firstName, phoneNumber: String(551_000_001 + index) }),
);

/** The text by which the bidding engine knows an auction or a group. */
export const biddingIdOf = (number: AuctionNumber | GroupNumber): BiddingId =>
  `b1d${String(number).padStart(21, '0')}`;

const CITIES = ['Riyadh', 'Jeddah', 'Dammam', 'Makkah', 'Madinah', 'Abha'];

/** Hands out homes of the marketplace with enough pictures, one city after the other. */
export function homesOf({ listings }: World, first = 0) {
  const shelves = CITIES.map(city =>
    listings.filter(
      ({ purpose, status, media, district, id, advertiser }) =>
        purpose === 'sale' &&
        advertiser.phone &&
        advertiser.whatsApp &&
        status === 'available' &&
        media.images.length > 3 &&
        district.city.name.en === city &&
        id > 100_100,
    ),
  ).filter(shelf => shelf.length);
  let next = first;
  return (city?: string): Listing => {
    const named = city && shelves.find(([home]) => home?.district.city.name.en === city);
    const shelf = named || shelves[next++ % shelves.length];
    const home = shelf?.shift();
    if (!home) throw new Error('The marketplace has too few homes for its auctions.');
    shelf?.push(home);
    return home;
  };
}

/** Bids that led from the opening price to the highest, the last of them `minutes` ago. */
function historyOf(
  number: number,
  from: number,
  step: number,
  bidders: readonly Bidder[],
  count: number,
  now: number,
) {
  return Array.from({ length: count }, (_, index): PlacedBid => {
    const left = count - index;
    return {
      id: number * 10_000 + index + 1,
      amount: from + step * (index + 1),
      at: now - left * left * 90_000,
      bidder: bidders[(left - 1) % bidders.length] as Bidder,
    };
  });
}

type Seed = Partial<Omit<Auction, 'number' | 'bids' | 'deposits'>> & {
  number: number;
  status: AuctionStatus;
  home: Listing;
  /** Hours from now until it ends or, if it is to come, until it starts. */
  hours: number;
  bids?: number;
  bidders?: readonly Bidder[];
  registered?: readonly (Pick<Deposit, 'accountId'> & Partial<Deposit>)[];
};

export function auctionFrom(seed: Seed, now: number): Auction {
  const { number, status, home, hours, bids = 0, bidders = STRANGERS, registered = [], ...rest } = seed;
  const at = now + hours * HOUR;
  const isToCome = status === UPCOMING;
  const openingPrice = rest.openingPrice ?? Math.round((home.price * 0.7) / 5000) * 5000;
  const step = rest.step ?? Math.max(1000, Math.round(openingPrice / 100_000) * 1000);
  return {
    ...{ number, status, home, seller: rest.group?.seller ?? consts.AU_SELVAR },
    bidding: biddingIdOf(number),
    createdAt: now - 9 * DAY,
    registrationFrom: now - 5 * DAY,
    startsAt: isToCome ? at : Math.min(at, now) - DAY,
    endsAt: isToCome ? at + 2 * DAY : at,
    cancelledAt: status === CANCEL ? at : undefined,
    subStatus:
      status === PAST
        ? bids
          ? consts.SUB_AUCTION_CLOSED_SOLD
          : consts.SUB_AUCTION_CLOSED_UNSOLD
        : undefined,
    slabs: [{ startBid: 0, endBid: openingPrice * 2, bidIncrement: step }],
    landArea: home.area,
    ...{ deposit: 5000, commission: consts.FIXED_AUCTION_COMISSION, vat: 15, followers: number % 17 },
    ...rest,
    ...{ openingPrice, step },
    bids: historyOf(number, openingPrice, step, bidders, bids, Math.min(at, now)),
    deposits: registered.map(deposit => ({
      ...{ source: 'card', status: 'on_hold', paidAt: Math.min(at, now) - DAY },
      ...deposit,
    })),
  };
}

/** Bids rise by 40 up to 900, and by 60 above. */
const SMALL = {
  openingPrice: 400,
  slabs: [
    { startBid: 0, endBid: 900, bidIncrement: 40 },
    { startBid: 901, endBid: 2000, bidIncrement: 60 },
  ],
  step: 40,
  landArea: 50,
  deposit: 500,
};
const THREE = [OWNER, BROKER, OTHER_BROKER].map(accountId => ({ accountId }));

function alone(take: (city?: string) => Listing, now: number): Auction[] {
  const wallet = (status: Deposit['status'], paid: number, ended?: number) => [
    {
      ...({ accountId: OWNER, source: 'wallet', status, paidAt: now - paid * DAY } as const),
      endedAt: ended && now - ended * DAY,
    },
  ];
  const others = STRANGERS.slice(0, 3);
  const seeds: Seed[] = [
    {
      ...{ number: AUCTIONS.own, status: LIVE, home: take('Riyadh'), hours: 30, bids: 8 },
      ...{ bidders: [member(OWNER), ...others], registered: wallet('on_hold', 2) },
    },
    {
      number: AUCTIONS.live,
      status: LIVE,
      home: take('Riyadh'),
      hours: 20,
      ...SMALL,
      bids: 1,
      registered: THREE,
    },
    {
      number: AUCTIONS.liveWithoutBids,
      status: LIVE,
      home: take('Jeddah'),
      hours: 22,
      ...SMALL,
      registered: THREE,
    },
    { number: AUCTIONS.upcoming, status: UPCOMING, home: take('Riyadh'), hours: 26, ...SMALL },
    {
      ...{ number: AUCTIONS.upcomingClosed, status: UPCOMING, home: take('Jeddah'), hours: 100, ...SMALL },
      registrationFrom: now + 2 * DAY,
    },
    { number: AUCTIONS.edited, status: LIVE, home: take('Dammam'), hours: 40, bids: 3, isEditing: true },
    {
      ...{
        number: AUCTIONS.lost,
        status: PAST,
        home: take('Riyadh'),
        hours: -110 * 24,
        bids: 12,
        deposit: 10_000,
      },
      ...{ bidders: [...others, member(OWNER)], registered: wallet('refunded', 118, 110) },
    },
    {
      ...{
        number: AUCTIONS.won,
        status: PAST,
        home: take('Jeddah'),
        hours: -70 * 24,
        bids: 9,
        deposit: 7500,
      },
      ...{ bidders: [member(OWNER), ...others], registered: wallet('captured', 78, 70) },
    },
    {
      ...{ number: AUCTIONS.cancelled, status: CANCEL, home: take('Riyadh'), hours: -24 * 24, deposit: 2500 },
      registered: wallet('refunded', 31, 24),
    },
    ...BROKERS_AUCTIONS.map(
      (number, index): Seed => ({
        ...{ number, status: LIVE, home: take(), hours: 24 + index * 5, bids: (index * 7) % 13 },
        registered: [{ accountId: BROKER }],
      }),
    ),
    ...Array.from({ length: 12 }, (_, index): Seed => {
      const hours = 12 + index * 9;
      return { number: 201 + index, status: UPCOMING, home: take(), hours };
    }),
    ...Array.from({ length: 9 }, (_, index): Seed => {
      const hours = -30 - index * 40;
      return {
        number: 301 + index,
        status: index % 4 === 3 ? CANCEL : PAST,
        home: take(),
        hours,
        bids: index,
      };
    }),
  ];
  return seeds.map(seed => auctionFrom(seed, now));
}

const group = (number: number, kind: Group['kind'], en: string, ar: string, now: number): Group => ({
  ...{ number, kind, bidding: biddingIdOf(number), name: { en, ar } },
  seller: kind === 'private-group-online' ? 'au-selvar-group' : 'au-zaruva',
  ...{ startsAt: now + 3 * DAY, createdAt: now - 9 * DAY },
});

/** The assets of the centre's group, in order: how many of each status. */
const CENTRE: [count: number, status: AuctionStatus, hours: number, bids: number][] = [
  [8, LIVE, 28, 5],
  [6, UPCOMING, 50, 0],
  [5, PAST, -6, 4],
  [2, CANCEL, -4, 0],
  [1, LIVE, 28, 2],
  [1, AWAITING_REJECTED, 28, 0],
];

function grouped(take: (city?: string) => Listing, now: number) {
  const centre = group(GROUPS.centre, 'online', 'Homes of Riyadh and Jeddah', 'منازل الرياض وجدة', now);
  const empty = group(GROUPS.empty, 'online', 'Land of the north', 'أراضي الشمال', now);
  const own = group(GROUPS.own, 'private-group-online', 'Family villas', 'فلل عائلية', now);
  const upcoming = group(GROUPS.upcoming, 'hybrid', 'Homes by the sea', 'منازل على البحر', now);
  const past = group(GROUPS.past, 'private-group-online', 'City apartments', 'شقق المدينة', now);
  const rows = CENTRE.flatMap(([count, ...row]) => Array.from({ length: count }, () => row));
  const facts: Record<number, Partial<Seed>> = {
    [AUCTIONS.asset]: {
      ...SMALL,
      bids: 45,
      slabs: [{ startBid: 0, endBid: 9000, bidIncrement: 40 }],
      registered: THREE,
    },
    [AUCTIONS.assetWithoutBids]: { ...SMALL, bids: 0, registered: THREE },
    [AUCTIONS.assetEdited]: { isEditing: true },
  };
  const seeds = [
    ...rows.map(([status, hours, bids], index): Seed => {
      const number = AUCTIONS.asset + index;
      const home = take(index % 3 ? 'Riyadh' : 'Jeddah');
      return { ...{ number, status, hours, bids, home, group: centre }, ...facts[number] };
    }),
    ...Array.from({ length: 6 }, (_, index): Seed => {
      return { number: 641 + index, status: LIVE, hours: 33, bids: index, home: take('Riyadh'), group: own };
    }),
    ...Array.from({ length: 4 }, (_, index): Seed => {
      return { number: 651 + index, status: UPCOMING, hours: 44, home: take('Dammam'), group: upcoming };
    }),
    ...Array.from({ length: 3 }, (_, index): Seed => {
      return { number: 661 + index, status: PAST, hours: -50, bids: 5, home: take('Jeddah'), group: past };
    }),
  ];
  return {
    groups: [centre, empty, own, upcoming, past],
    assets: seeds.map(seed => auctionFrom(seed, now)),
  };
}

export function startAuctions(world: World, now = Date.now) {
  const take = homesOf(world);
  const { groups, assets } = grouped(take, now());
  const house: House = {
    auctions: [...alone(take, now()), ...assets],
    groups,
    now,
    ahead: 0,
    tell: () => {},
  };
  return { house };
}
declare module '../../server/route' {
  interface State extends ReturnType<typeof startAuctions> {}
}
