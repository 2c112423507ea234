import type { AuctionNumber, AuctionStatus, GroupNumber } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import type { World } from '../../world/records';
import type { Deposit, Group, House } from './engine';
import { auctionFrom, biddingIdOf, DAY, homesOf, type Seed, STRANGERS, type Take } from './make';

export { biddingIdOf };

const { LIVE, UPCOMING, PAST, CANCEL, AWAITING_REJECTED } = consts;

/** The auctions of tests and demonstrations: nothing moves them but the clock and the steering. */
export const AUCTIONS = {
  /** Live; 500000001 holds the highest bid, with 5,000 from the wallet. */
  own: 1,
  /** Live, a building with 45 rental contracts; highest bid 440, next 480; 500000001, 500000004 and 500000008 can bid. */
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

const [OWNER, BROKER, OTHER_BROKER] = [1, 4, 8];
const THREE = [OWNER, BROKER, OTHER_BROKER].map(accountId => ({ accountId }));
const OWNER_BIDS = { accountId: OWNER, phoneNumber: '500000001', firstName: 'Noura' };
const OTHERS = STRANGERS.slice(0, 3);

/** Amounts that tests count with: bids rise by 40 up to 900, and by 60 above. */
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

type Row = [
  number: AuctionNumber,
  status: AuctionStatus,
  hours: number,
  city?: string,
  facts?: Partial<Seed>,
];
const rows = (count: number, row: (index: number) => Row) =>
  Array.from({ length: count }, (_, index) => row(index));

function alone(now: number, take: Take): Row[] {
  /** The owner's deposits as the ledger has them, by how many days ago they were paid and ended. */
  const fromWallet = (status: Deposit['status'], paid: number, ended?: number) => ({
    registered: [
      {
        accountId: OWNER,
        source: 'wallet' as const,
        status,
        paidAt: now - paid * DAY,
        endedAt: ended && now - ended * DAY,
      },
    ],
  });
  const led = { bidders: [OWNER_BIDS, ...OTHERS] };
  const building = take('Riyadh', 'residential-building');
  return [
    [AUCTIONS.own, LIVE, 30, 'Riyadh', { ...led, bids: 8, ...fromWallet('on_hold', 2) }],
    [AUCTIONS.live, LIVE, 20, 'Riyadh', { ...SMALL, home: building, bids: 1, registered: THREE }],
    [AUCTIONS.liveWithoutBids, LIVE, 22, 'Jeddah', { ...SMALL, registered: THREE }],
    [AUCTIONS.upcoming, UPCOMING, 26, 'Riyadh', SMALL],
    [AUCTIONS.upcomingClosed, UPCOMING, 100, 'Jeddah', { ...SMALL, registrationFrom: now + 2 * DAY }],
    [AUCTIONS.edited, LIVE, 40, 'Dammam', { bids: 3, isEditing: true }],
    [
      ...([AUCTIONS.lost, PAST, -110 * 24, 'Riyadh'] as const),
      { bidders: [...OTHERS, OWNER_BIDS], bids: 12, deposit: 10_000, ...fromWallet('refunded', 118, 110) },
    ],
    [
      ...([AUCTIONS.won, PAST, -70 * 24, 'Jeddah'] as const),
      { ...led, bids: 9, deposit: 7500, ...fromWallet('captured', 78, 70) },
    ],
    [
      ...([AUCTIONS.cancelled, CANCEL, -24 * 24, 'Riyadh'] as const),
      { deposit: 2500, ...fromWallet('refunded', 31, 24) },
    ],
    ...BROKERS_AUCTIONS.map((number, index): Row => {
      const facts = { bids: (index * 7) % 13, registered: [{ accountId: BROKER }] };
      return [number, LIVE, 24 + index * 5, undefined, facts];
    }),
    ...rows(12, index => [201 + index, UPCOMING, 12 + index * 9]),
    ...rows(9, index => [
      ...([301 + index, index % 4 === 3 ? CANCEL : PAST, -30 - index * 40, undefined] as const),
      { bids: index },
    ]),
  ];
}

type GroupRow = [kind: Group['kind'], en: string, ar: string, assets: Row[]];

const assetFacts: Record<number, Partial<Seed>> = {
  [AUCTIONS.asset]: {
    ...SMALL,
    bids: 45,
    registered: THREE,
    slabs: [{ startBid: 0, endBid: 9000, bidIncrement: 40 }],
  },
  [AUCTIONS.assetWithoutBids]: { ...SMALL, bids: 0, registered: THREE },
  [AUCTIONS.assetEdited]: { isEditing: true },
};

/** The assets of the centre's group in their order: so many of each status. */
const CENTRE: [count: number, status: AuctionStatus, hours: number, bids: number][] = [
  [8, LIVE, 28, 5],
  [6, UPCOMING, 50, 0],
  [5, PAST, -6, 4],
  [2, CANCEL, -4, 0],
  [1, LIVE, 28, 2],
  [1, AWAITING_REJECTED, 28, 0],
];
const centreAssets = CENTRE.flatMap(([count, ...row]) => Array.from({ length: count }, () => row)).map(
  ([status, hours, bids], index): Row => {
    const number = AUCTIONS.asset + index;
    return [number, status, hours, index % 3 ? 'Riyadh' : 'Jeddah', { bids, ...assetFacts[number] }];
  },
);

const GROUP_ROWS: Record<number, GroupRow> = {
  [GROUPS.centre]: ['online', 'Homes of Riyadh and Jeddah', 'منازل الرياض وجدة', centreAssets],
  [GROUPS.empty]: ['online', 'Homes of the north', 'منازل الشمال', []],
  [GROUPS.own]: [
    ...(['private-group-online', 'Selected homes in Riyadh', 'منازل مختارة في الرياض'] as const),
    rows(6, index => [641 + index, LIVE, 33, 'Riyadh', { bids: index }]),
  ],
  [GROUPS.upcoming]: [
    ...(['hybrid', 'Homes by the Gulf', 'منازل على الخليج'] as const),
    rows(4, index => [651 + index, UPCOMING, 44, 'Dammam']),
  ],
  [GROUPS.past]: [
    ...(['private-group-online', 'Selected homes in Jeddah', 'منازل مختارة في جدة'] as const),
    rows(3, index => [661 + index, PAST, -50, 'Jeddah', { bids: 5 }]),
  ],
};

/** What is left follows from the home, so that its price and area are believable. */
const withoutAmounts = ({ openingPrice, slabs, step, landArea, ...facts }: Partial<Seed> = {}) => facts;

/** `isBusy`: for people who look around; tests count with small amounts. */
export function startAuctions(world: World, isBusy = false) {
  const now = Date.now();
  const take = homesOf(world);
  const grow = (group?: Group) => (row: Row) => {
    const [number, status, hours, city, given] = row;
    const facts = isBusy ? withoutAmounts(given) : given;
    return auctionFrom({ number, status, hours, home: take(city), group, ...facts }, now);
  };
  const groups = Object.entries(GROUP_ROWS).map(([key, [kind, en, ar, assets]]) => {
    const number = Number(key);
    const group: Group = {
      number,
      kind,
      bidding: biddingIdOf(number),
      name: { en, ar },
      seller: kind === 'private-group-online' ? 'au-selvar-group' : 'au-zaruva',
      startsAt: now + 3 * DAY,
      createdAt: now - 9 * DAY,
    };
    return { group, assets: assets.map(grow(group)) };
  });
  const house: House = {
    auctions: [...alone(now, take).map(grow()), ...groups.flatMap(({ assets }) => assets)],
    groups: groups.map(({ group }) => group),
    now: Date.now,
    ahead: 0,
    tell: () => {},
  };
  return { house };
}
declare module '../../server/route' {
  interface State extends ReturnType<typeof startAuctions> {}
}
