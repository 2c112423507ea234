import { costOf } from '#/domain/money/money';
import type { User } from '#/domain/people/people';
import { withThousands } from '#/services/figures';
import { ago, same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { getLocale, isRTL, strings } from '#/services/texts';
import type { AuctionRecord, Bid, BidCounts } from './records';

/** The highest bid, or the opening price while there is none. */
export const currentPrice = ({ highestBid, bidStartingPrice = 0 }: AuctionRecord) =>
  highestBid || bidStartingPrice;

/** Whether the bidding's own data have come: until then a field that lacks says nothing. */
export const isBiddingKnown = (auction?: AuctionRecord): auction is AuctionRecord =>
  Boolean(auction?.AuctionSlabs || auction?.maximumBidIncrement);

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

/** Per cent of the bid that its bidder pays. */
export const commissionRate = ({ comissionBidder }: AuctionRecord) =>
  comissionBidder || consts.FIXED_AUCTION_COMISSION;

/** What a bid costs its bidder: the commission, the tax on it, and all together. */
export const bidCost = (auction: AuctionRecord, amount: number) =>
  costOf(amount, { commission: commissionRate(auction), vat: auction.vatBidder });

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

/** What the winner would pay for the highest bid, as its breakdown in the history tells it: in whole riyals. */
export function highestBidCost(amount: number | string, auction: AuctionRecord = {}) {
  const rate = commissionRate(auction);
  const { commission } = costOf(Number(amount), { commission: rate });
  return { rate, commission, total: Math.trunc(Number(amount)) + commission };
}

const JUST_NOW = 44_500;
/** How long ago a bid was placed; `now` is the server's time, as the device's clock may be wrong. */
export const formatBidTime = (createdAt = '', now = Date.now()) =>
  now - new Date(createdAt).getTime() < JUST_NOW
    ? strings('auction.justNow')
    : ago(createdAt, getLocale(), now);

/** In Arabic a number follows its word. */
const count = (number: number, word: string) =>
  isRTL() ? `${word} ${withThousands(number)}` : `${withThousands(number)} ${word}`;
const getBidderLabel = (number: number) =>
  strings(number === 1 ? 'auctionBid.bidderV1' : 'auctionBid.biddersV1');
const getBidLabel = (number: number) => strings(number === 1 ? 'auction.bid' : 'auction.bids');

/** How many take part, and how often they have bid. The active ones are told when some have left. */
export function bidTotals({ totalBidder = 0, activeBidder = totalBidder, noOfPlacedBids = 0 }: BidCounts) {
  const active =
    activeBidder === totalBidder ? '' : ` (${count(activeBidder, strings('auctionBid.active'))})`;
  return {
    bidders: count(totalBidder, getBidderLabel(totalBidder)) + active,
    bids: count(noOfPlacedBids, getBidLabel(noOfPlacedBids)),
  };
}
