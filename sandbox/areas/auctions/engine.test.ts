import { consts } from '#/services/names/consts';
import { start } from '../../server/state';
import { createWorld } from '../../world/world';
import { balanceOf, book } from '../wallet/ledger';
import { bidderOf } from './bidding';
import {
  type Auction,
  type Change,
  cancel,
  edit,
  findAuction,
  keepTime,
  leastBid,
  leave,
  placeBid,
  register,
  withdraw,
} from './engine';
import { AUCTIONS } from './seeds';

const world = createWorld();
const MINUTE = 60_000;
const [OWNER, OTHER, BROKER] = [1, 2, 8];

function open(number: number) {
  const state = start(world);
  const auction = findAuction(state.house, number) as Auction;
  let now = Date.now();
  state.house.now = () => now;
  const told: Change['type'][] = [];
  state.house.tell = ({ type }) => told.push(type);
  const bid = (accountId: number, amount = leastBid(auction)) => {
    const account = state.accounts.find(({ id }) => id === accountId);
    return account && placeBid(state, auction, bidderOf(account), amount);
  };
  /** Lets the clock run until this many minutes are left. */
  const until = (minutes: number) => {
    now = auction.endsAt - minutes * MINUTE;
    keepTime(state);
  };
  return { state, auction, bid, until, told };
}

test.each([
  [AUCTIONS.live, OWNER, 480, 'accepted', 520],
  [AUCTIONS.live, OWNER, 900, 'accepted', 940],
  [AUCTIONS.live, OWNER, 920, 'accepted', 980],
  [AUCTIONS.live, OWNER, 479, 'low', 480],
  [AUCTIONS.live, OWNER, Number.NaN, 'low', 480],
  [AUCTIONS.live, OTHER, 480, 'unregistered', 480],
  [AUCTIONS.liveWithoutBids, OWNER, 400, 'low', 440],
  [AUCTIONS.assetWithoutBids, OWNER, 400, 'accepted', 440],
  [AUCTIONS.upcoming, OWNER, 1000, 'closed', 440],
  [AUCTIONS.won, OWNER, 9e9, 'closed', undefined],
  [AUCTIONS.edited, OWNER, 9e9, 'editing', undefined],
])('in auction %i, account %i bids %d: %s, and the next bid is %s', (number, who, amount, outcome, next) => {
  const { auction, bid, told } = open(number);
  expect(bid(who, amount) ?? 'accepted').toBe(outcome);
  expect(told).toEqual(outcome === 'accepted' ? ['bid'] : []);
  if (next) expect(leastBid(auction)).toBe(next);
});

test.each([
  [AUCTIONS.live, 6, 6],
  [AUCTIONS.live, 4, 5],
  [AUCTIONS.asset, 4, 4],
  [AUCTIONS.asset, 1, 2],
])('a bid in auction %i, %i minutes before its end, leaves %i', (number, before, after) => {
  const { state, auction, bid, until } = open(number);
  until(before);
  bid(OWNER);
  expect((auction.endsAt - state.house.now()) / MINUTE).toBe(after);
});

test('the clock closes an auction: the highest bidder’s deposit is taken, the others get theirs back', () => {
  const { state, auction, until, bid } = open(AUCTIONS.own);
  const broker = { id: BROKER };
  book(state, broker, { status: consts.CREDITED, amount: 6000 });
  expect(register(state, auction, BROKER, 'wallet')).toBeUndefined();
  expect(register(state, auction, BROKER, 'wallet')).toBe('registered');
  expect(balanceOf(state, broker)).toEqual({ available: 1000, blocked: 5000 });
  expect(withdraw(state, auction, OWNER)).toBe(false);

  until(1);
  expect(auction.status).toBe(consts.LIVE);
  until(0);
  expect(auction).toMatchObject({ status: consts.PAST, subStatus: consts.SUB_AUCTION_CLOSED_SOLD });
  expect(bid(OWNER)).toBe('closed');
  expect(balanceOf(state, broker)).toEqual({ available: 6000, blocked: 0 });
  expect(balanceOf(state, { id: OWNER })).toEqual({ available: 24_500, blocked: 0 });
});

test('an auction to come opens for registration and starts by the clock, but not while it is being edited', () => {
  const { state, auction, told } = open(AUCTIONS.upcomingClosed);
  expect(register(state, auction, OWNER, 'card')).toBe('early');
  leave(state, auction, MINUTE);
  const later = state.house.now() + 2 * MINUTE;
  state.house.now = () => later;
  edit(state, { auction }, true);
  keepTime(state);
  expect(auction.status).toBe(consts.UPCOMING);
  edit(state, { auction }, false);
  keepTime(state);
  expect(auction.status).toBe(consts.LIVE);
  expect(told).toEqual(['extended', 'edited', 'edited', 'started']);
});

test('a cancelled auction gives every deposit back', () => {
  const { state, auction } = open(AUCTIONS.own);
  cancel(state, auction);
  expect(balanceOf(state, { id: OWNER })).toEqual({ available: 29_500, blocked: 0 });
});
