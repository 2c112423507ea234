import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import { type Auction, answerTime, leastBid, placeBid } from './engine';
import { auctionFrom, homesOf, STRANGERS } from './make';

/** So many auctions follow each other without end, each in its own rhythm. */
const ROWS = 10;
const FIRST = 1001;
const MINUTE = 60_000;
/** How long one stays in the lists after its end; those that people here took part in stay for good. */
const STAYS = 15 * MINUTE;

const isOfBustle = ({ number }: Auction) => number >= FIRST;
const isOver = ({ status, endsAt }: Auction, now: number) =>
  (status === consts.PAST || status === consts.CANCEL) && endsAt + STAYS < now;

/** Opens another auction in the place of each that ended a while ago. */
function renew({ house, world }: State) {
  const now = house.now();
  const before = house.auctions.filter(isOfBustle);
  const missing = ROWS - before.filter(auction => !isOver(auction, now)).length;
  if (!missing) return;
  const next = Math.max(FIRST - 1, ...before.map(({ number }) => number)) + 1;
  const take = homesOf(world, house.auctions);
  const isFirst = !before.length;
  const opened = Array.from({ length: missing }, (_, index) => {
    const number = next + index;
    // Waits and lengths differ, so that some are live at any hour.
    const wait = 4 + (number % 7) * 6;
    const isLive = isFirst && index < ROWS / 2;
    const seed = { number, status: isLive ? consts.LIVE : consts.UPCOMING, home: take(), hours: wait / 60 };
    const auction = auctionFrom({ ...seed, bids: isLive ? 2 + index : 0 }, now);
    if (!isLive) auction.endsAt = auction.startsAt + (20 + (number % 5) * 12) * MINUTE;
    return auction;
  });
  const isKept = (auction: Auction) =>
    !isOfBustle(auction) || !isOver(auction, now) || auction.deposits.length > 0;
  house.auctions = [...house.auctions.filter(isKept), ...opened];
}

/** Other people's part: in each auction one of them bids about twice a minute, and seldom once it is to end. */
export function bustle(state: State, passed: number) {
  renew(state);
  const { house } = state;
  for (const auction of house.auctions.filter(isOfBustle)) {
    if (auction.status !== consts.LIVE) continue;
    const isLate = auction.endsAt - house.now() < answerTime(auction);
    if (Math.random() > passed / (isLate ? 6 * MINUTE : MINUTE / 2)) continue;
    const last = auction.bids.at(-1)?.bidder;
    const others = STRANGERS.filter(stranger => stranger !== last);
    const bidder = others[Math.floor(Math.random() * others.length)];
    if (bidder) placeBid(state, auction, bidder, leastBid(auction));
  }
}
