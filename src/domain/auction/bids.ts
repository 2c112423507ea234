import { costOf } from '#/domain/money/money';
import type { User } from '#/domain/people/people';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { AuctionRecord, Bid } from './records';

/** The highest bid, or the opening price while there is none. */
export const currentPrice = ({ highestBid, bidStartingPrice = 0 }: AuctionRecord) =>
  highestBid || bidStartingPrice;

/** How far the next bid rises, by the slab that covers the current price. */
export function incrementOf(auction: AuctionRecord) {
  const price = currentPrice(auction);
  const slab = auction.AuctionSlabs?.find(({ startBid, endBid }) => startBid <= price && price <= endBid);
  return slab?.bidIncrement ?? auction.maximumBidIncrement ?? 0;
}

/** The government centre's first bid is the opening price itself, which can't be stepped. */
export const isOpeningBid = ({ isZaruvaAuction, highestBid }: AuctionRecord) =>
  Boolean(isZaruvaAuction) && !highestBid;

/** The least that can be bid now. */
export const nextBid = (auction: AuctionRecord) =>
  currentPrice(auction) + (isOpeningBid(auction) ? 0 : incrementOf(auction));

/** What a bid costs its bidder: the commission, the tax on it, and all together. */
export const bidCost = ({ comissionBidder, vatBidder }: AuctionRecord, amount: number) =>
  costOf(amount, { commission: comissionBidder || consts.FIXED_AUCTION_COMISSION, vat: vatBidder });

/** Riyals a square metre; undefined where the area is not known. */
export const perSqm = (amount?: number | string | null, landArea?: number | string | null) =>
  Number(amount) > 0 && Number(landArea) > 0
    ? Math.round((Number(amount) * 100) / Number(landArea)) / 100
    : undefined;

/** Whether a bid is the person's own: by the phone, else by the id. An empty one is nobody's. */
export function isMine(bid?: Pick<Bid, 'phoneNumber' | 'userId'>, me?: User | null) {
  if (bid?.phoneNumber && me?.phoneNumber) return bid.phoneNumber === me.phoneNumber;
  return Boolean(bid?.userId && me?.id) && same(bid?.userId, me?.id);
}

/** A history with a new bid in it, the highest first. An amount that is there already keeps its bid. */
export const withBid = (bids: readonly Bid[], bid: Bid): Bid[] =>
  bids.some(({ amount }) => Number(amount) === Number(bid.amount))
    ? [...bids]
    : [...bids, bid].sort((one, other) => Number(other.amount) - Number(one.amount));
