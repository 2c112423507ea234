import { incrementOf, nextBid } from '#/domain/auction/bids';
import {
  type AuctionNumber,
  type AuctionStatus,
  type BiddingId,
  type GroupNumber,
  isAuctionTypeZaruva,
  isRejected,
  type Slab,
} from '#/domain/auction/records';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { Listing, Text } from '../../world/records';
import type { Account } from '../session/accounts';
import { book, type Entry } from '../wallet/ledger';

const MINUTE = 60_000;

/** Somebody who bids; strangers have no account here. */
export interface Bidder {
  accountId?: Account['id'];
  phoneNumber: string;
  firstName: string;
}

export interface PlacedBid {
  id: number;
  amount: number;
  at: number;
  bidder: Bidder;
}

/** What a person paid to take part. A card's deposit is no part of the wallet's ledger. */
export interface Deposit {
  accountId: Account['id'];
  source: 'wallet' | 'card';
  status: 'on_hold' | 'captured' | 'refunded';
  paidAt: number;
  endedAt?: number;
}

/** A group auction. Its status and times follow from those of its assets. */
export interface Group {
  number: GroupNumber;
  bidding: BiddingId;
  kind: 'online' | 'hybrid' | 'private-group-online';
  seller: string;
  name: Text;
  /** When it was to start; its assets' times count once it has any. */
  startsAt: number;
  createdAt: number;
  isEditing?: boolean;
  /** How the review of the seller's changes ended, if not well. */
  rejection?: AuctionStatus;
}

/** One auction, alone or as an asset of a group. Times are milliseconds since the epoch. */
export interface Auction {
  number: AuctionNumber;
  bidding: BiddingId;
  group?: Group;
  seller: string;
  home: Listing;
  status: AuctionStatus;
  /** How it ended. */
  subStatus?: string;
  isEditing?: boolean;
  createdAt: number;
  registrationFrom: number;
  startsAt: number;
  endsAt: number;
  cancelledAt?: number;
  openingPrice: number;
  slabs: Slab[];
  /** How far a bid rises above the last slab. */
  step: number;
  landArea: number;
  deposit: number;
  /** Per cent of the bid, and per cent of that. */
  commission: number;
  vat: number;
  /** Oldest first. */
  bids: PlacedBid[];
  deposits: Deposit[];
  /** Followers without an account here. */
  followers: number;
}

/** What has happened; each room is told in its own words. */
export type Change =
  | { type: 'bid'; auction: Auction; bid: PlacedBid; isExtended: boolean; newStep?: number }
  | { type: 'started' | 'extended' | 'closed'; auction: Auction }
  | { type: 'edited' | 'unapproved'; auction: Auction }
  | { type: 'edited' | 'unapproved'; group: Group };

export interface House {
  auctions: Auction[];
  groups: Group[];
  now: () => number;
  /** By how much the clock that the app is told is ahead. */
  ahead: number;
  tell: (change: Change) => void;
}

/** Where auctions take place: the house, and the books that hold the deposits. */
export type Floor = { house: House; ledger: Entry[] };

export type Refusal = 'closed' | 'early' | 'editing' | 'unregistered' | 'registered' | 'low';

const KNOWN: string[] = [consts.LIVE, consts.UPCOMING, consts.PAST, consts.CANCEL, consts.AWAITING_REJECTED];
/** One that the review has taken out of the market is known to nobody any more. */
export const isPublic = ({ status, group }: Auction) =>
  KNOWN.includes(status) && (!group?.rejection || KNOWN.includes(group.rejection));

/** By its number or its bidding id. */
export const findAuction = ({ auctions }: House, id: unknown) =>
  auctions.find(({ number, bidding }) => same(number, id as string) || bidding === id);
export const findGroup = ({ groups }: House, id: unknown) =>
  groups.find(({ number, bidding }) => same(number, id as string) || bidding === id);

export const assetsOf = ({ auctions }: House, group: Group) =>
  auctions.filter(auction => auction.group === group);
export const highestOf = ({ bids }: Auction) => bids.at(-1);
export const isOfCentre = ({ seller }: Pick<Auction, 'seller'>) => isAuctionTypeZaruva(seller);
/** Being changed by its seller, or refused by the review: nobody can take part. */
export const isHeldUp = ({ isEditing, status, group }: Auction) =>
  Boolean(isEditing || group?.isEditing || isRejected(status) || group?.rejection);

/** The fields from which the next bid follows. */
export const pricesOf = (auction: Auction) => ({
  isZaruvaAuction: isOfCentre(auction),
  bidStartingPrice: auction.openingPrice,
  highestBid: highestOf(auction)?.amount,
  AuctionSlabs: auction.slabs,
  maximumBidIncrement: auction.step,
});
export const leastBid = (auction: Auction) => nextBid(pricesOf(auction));

/** The deposit that lets a person bid. */
export const heldBy = ({ deposits }: Auction, accountId?: Account['id']) =>
  deposits.find(deposit => deposit.accountId === accountId && deposit.status === 'on_hold');

export const isRegistrationOpen = ({ now }: House, { status, registrationFrom }: Auction) =>
  status === consts.LIVE || (status === consts.UPCOMING && registrationFrom <= now());

/** After a bid in the last minutes, the others have this long to answer. */
export const answerTime = (auction: Auction) => (isOfCentre(auction) ? 2 : 5) * MINUTE;

function move(
  { ledger }: Floor,
  { number, deposit }: Auction,
  { accountId, source }: Deposit,
  status: string,
) {
  if (source === 'wallet')
    book({ ledger }, { id: accountId }, { status, amount: deposit, productId: number });
}

function endDeposit(floor: Floor, auction: Auction, deposit: Deposit, status: 'captured' | 'refunded') {
  Object.assign(deposit, { status, endedAt: floor.house.now() });
  move(floor, auction, deposit, status === 'captured' ? consts.DEBITED : consts.REVERSED);
}

function giveBack(floor: Floor, auction: Auction) {
  for (const deposit of auction.deposits)
    if (deposit.status === 'on_hold') endDeposit(floor, auction, deposit, 'refunded');
}

/** Holds a person's deposit. */
export function register(
  floor: Floor,
  auction: Auction,
  accountId: Account['id'],
  source: Deposit['source'],
): Refusal | undefined {
  const { house } = floor;
  if (isHeldUp(auction)) return 'editing';
  if (!isRegistrationOpen(house, auction)) return auction.status === consts.UPCOMING ? 'early' : 'closed';
  if (heldBy(auction, accountId)) return 'registered';
  const deposit: Deposit = { accountId, source, status: 'on_hold', paidAt: house.now() };
  auction.deposits.push(deposit);
  move(floor, auction, deposit, consts.BLOCKED);
}

/** Ends a registration. False for the highest bidder, who can't leave. */
export function withdraw(floor: Floor, auction: Auction, accountId: Account['id']) {
  if (auction.status === consts.LIVE && highestOf(auction)?.bidder.accountId === accountId) return false;
  const deposit = heldBy(auction, accountId);
  if (deposit) endDeposit(floor, auction, deposit, 'refunded');
  auction.deposits = auction.deposits.filter(each => each !== deposit);
  return true;
}

export function placeBid(
  { house }: Floor,
  auction: Auction,
  bidder: Bidder,
  amount: number,
): Refusal | undefined {
  const now = house.now();
  if (isHeldUp(auction)) return 'editing';
  if (auction.status !== consts.LIVE || auction.endsAt <= now) return 'closed';
  if (bidder.accountId && !heldBy(auction, bidder.accountId)) return 'unregistered';
  if (!(amount >= leastBid(auction))) return 'low';
  const step = incrementOf(pricesOf(auction));
  const bid = { id: auction.number * 10_000 + auction.bids.length + 1, amount, at: now, bidder };
  auction.bids.push(bid);
  const newStep = incrementOf(pricesOf(auction));
  const isExtended = auction.endsAt - now < answerTime(auction);
  if (isExtended) auction.endsAt = now + answerTime(auction);
  house.tell({ type: 'bid', auction, bid, isExtended, newStep: newStep === step ? undefined : newStep });
}

export function start({ house }: Floor, auction: Auction) {
  const now = house.now();
  const lasts = auction.endsAt - auction.startsAt;
  Object.assign(auction, { status: consts.LIVE, startsAt: now, endsAt: now + lasts });
  house.tell({ type: 'started', auction });
}

/** The highest bidder's deposit is taken; the others get theirs back. */
export function close(floor: Floor, auction: Auction) {
  const { house } = floor;
  const winner = highestOf(auction)?.bidder;
  const sold = isOfCentre(auction)
    ? consts.SUB_AUCTION_CLOSED_AWAITING_CHAIRMAN
    : consts.SUB_AUCTION_CLOSED_SOLD;
  Object.assign(auction, {
    status: consts.PAST,
    subStatus: winner ? sold : consts.SUB_AUCTION_CLOSED_UNSOLD,
    endsAt: Math.min(auction.endsAt, house.now()),
  });
  const won = winner?.accountId && heldBy(auction, winner.accountId);
  if (won) endDeposit(floor, auction, won, 'captured');
  giveBack(floor, auction);
  house.tell({ type: 'closed', auction });
}

export function cancel(floor: Floor, auction: Auction) {
  Object.assign(auction, { status: consts.CANCEL, cancelledAt: floor.house.now() });
  giveBack(floor, auction);
  floor.house.tell({ type: 'closed', auction });
}

/** Moves the end of a live auction, or the start of one to come, until this much time is left. */
export function leave({ house }: Floor, auction: Auction, milliseconds: number) {
  const until = house.now() + milliseconds;
  if (auction.status === consts.UPCOMING) {
    auction.endsAt += until - auction.startsAt;
    auction.startsAt = until;
  } else auction.endsAt = until;
  house.tell({ type: 'extended', auction });
}

export function edit({ house }: Floor, target: { auction: Auction } | { group: Group }, isEditing: boolean) {
  Object.assign('group' in target ? target.group : target.auction, { isEditing });
  house.tell({ type: 'edited', ...target });
}

/** The review has refused the seller's changes: registrations and bids are void. */
export function unapprove(
  floor: Floor,
  target: { auction: Auction } | { group: Group },
  status: AuctionStatus,
) {
  const isGroup = 'group' in target;
  for (const auction of isGroup ? assetsOf(floor.house, target.group) : [target.auction]) {
    giveBack(floor, auction);
    Object.assign(auction, { bids: [], deposits: [] });
  }
  if (isGroup) target.group.rejection = status;
  else target.auction.status = status;
  floor.house.tell({ type: 'unapproved', ...target });
}

/** Starts and ends what the clock says. */
export function keepTime(floor: Floor) {
  const now = floor.house.now();
  for (const auction of floor.house.auctions) {
    if (auction.status === consts.UPCOMING && auction.startsAt <= now && !isHeldUp(auction))
      start(floor, auction);
    if (auction.status === consts.LIVE && auction.endsAt <= now) close(floor, auction);
  }
}
