import type { AuctionNumber, AuctionStatus, BiddingId, GroupNumber } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import type { Listing, World } from '../../world/records';
import type { Auction, Bidder, Deposit, PlacedBid } from './engine';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** The text by which the bidding engine knows an auction or a group. */
export const biddingIdOf = (number: AuctionNumber | GroupNumber): BiddingId =>
  `b1d${String(number).padStart(21, '0')}`;

/** People who bid without an account here. */
export const STRANGERS: readonly Bidder[] = ['Saud', 'Hessa', 'Majed', 'Lama', 'Bandar', 'Abeer', 'Omar'].map(
  (firstName, index) => ({ firstName, phoneNumber: String(551_000_001 + index) }),
);

const CITIES = ['Riyadh', 'Jeddah', 'Dammam', 'Makkah', 'Madinah', 'Abha'];

export type Take = (city?: string, slug?: string) => Listing;

/** Hands out homes that are not auctioned yet: of one city, or of one city after the other, and of one kind if need be. */
export function homesOf({ listings }: World, auctions: readonly Auction[] = []): Take {
  const taken = new Set(auctions.map(({ home }) => home));
  const isFit = ({ purpose, status, media, advertiser }: Listing) =>
    purpose === 'sale' &&
    status === 'available' &&
    media.images.length > 3 &&
    Boolean(advertiser.phone && advertiser.whatsApp);
  const shelves = CITIES.map(city =>
    listings.filter(home => home.district.city.name.en === city && isFit(home) && !taken.has(home)),
  );
  let turn = auctions.length;
  return (city, slug) => {
    const shelf = shelves[city ? CITIES.indexOf(city) : turn++ % CITIES.length] ?? [];
    const home = shelf.find(({ kind }) => !slug || kind.slug === slug);
    if (!home) throw new Error('The marketplace has too few homes for its auctions.');
    shelf.splice(shelf.indexOf(home), 1);
    return home;
  };
}

export type Seed = Partial<Omit<Auction, 'bids' | 'deposits'>> & {
  number: AuctionNumber;
  status: AuctionStatus;
  home: Listing;
  /** From now until it ends or, if it is to come, until it starts. */
  hours: number;
  /** How many, by whom in turn; the first of them holds the highest. */
  bids?: number;
  bidders?: readonly Bidder[];
  registered?: readonly (Pick<Deposit, 'accountId'> & Partial<Deposit>)[];
};

/** Bids that led from the opening price to the highest, ever faster. */
const historyOf = (
  { number, openingPrice, step }: Auction,
  count: number,
  bidders: readonly Bidder[],
  end: number,
) =>
  Array.from({ length: count }, (_, index): PlacedBid => {
    const later = count - index - 1;
    return {
      id: number * 10_000 + index + 1,
      amount: openingPrice + step * (index + 1),
      at: end - 2 * 60_000 - (later / count) ** 2 * 20 * HOUR,
      bidder: bidders[later % bidders.length] as Bidder,
    };
  });

const endOf = (status: AuctionStatus, bids: number) => {
  if (status !== PAST) return undefined;
  return bids ? consts.SUB_AUCTION_CLOSED_SOLD : consts.SUB_AUCTION_CLOSED_UNSOLD;
};

/** An auction as it stands at a moment. What the seed leaves out follows from the home. */
export function auctionFrom(seed: Seed, now: number): Auction {
  const { hours, bids = 0, bidders = STRANGERS, registered = [], ...facts } = seed;
  const { number, status, home, group } = facts;
  const turn = now + hours * HOUR;
  const lastMoment = Math.min(turn, now);
  const openingPrice = Math.round((home.price * 0.7) / 5000) * 5000;
  const step = Math.max(1000, Math.round(openingPrice / 100_000) * 1000);
  const auction: Auction = {
    bidding: biddingIdOf(number),
    seller: group?.seller ?? consts.AU_SELVAR,
    subStatus: endOf(status, bids),
    createdAt: lastMoment - 9 * DAY,
    registrationFrom: lastMoment - 5 * DAY,
    startsAt: status === UPCOMING ? turn : lastMoment - DAY,
    endsAt: status === UPCOMING ? turn + 2 * DAY : turn,
    cancelledAt: status === CANCEL ? turn : undefined,
    openingPrice,
    step,
    slabs: [{ startBid: 0, endBid: openingPrice * 2, bidIncrement: step }],
    landArea: home.area,
    deposit: 5000,
    commission: consts.FIXED_AUCTION_COMISSION,
    vat: 15,
    followers: number % 17,
    bids: [],
    deposits: registered.map(deposit => ({
      source: 'card',
      status: 'on_hold',
      paidAt: lastMoment - DAY,
      ...deposit,
    })),
    ...facts,
  };
  return { ...auction, bids: historyOf(auction, bids, bidders, status === LIVE ? now : turn) };
}
