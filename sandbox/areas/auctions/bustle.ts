import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import { type Auction, answerTime, leastBid, placeBid } from './engine';
import { auctionFrom, homesOf, STRANGERS } from './seeds';

/** So many auctions follow each other without end, each in its own rhythm. */
const ROWS = 8;
const FIRST = 1001;
const MINUTE = 60_000;
/** How long one stays in the lists after its end. */
const STAYS = 15 * MINUTE;

const isOfBustle = ({ number }: Auction) => number >= FIRST;
const isOver = ({ status, endsAt }: Auction, now: number) =>
  (status === consts.PAST || status === consts.CANCEL) && endsAt + STAYS < now;

/** Opens another auction in the place of each that ended a while ago. */
function renew({ house, world }: State) {
  const now = house.now();
  const before = house.auctions.filter(isOfBustle);
  const standing = before.filter(auction => !isOver(auction, now));
  if (standing.length === ROWS) return;
  const next = Math.max(FIRST - 1, ...before.map(({ number }) => number)) + 1;
  const take = homesOf(world, next);
  const isFirst = !before.length;
  const opened = Array.from({ length: ROWS - standing.length }, (_, index) => {
    const minutes = isFirst ? 6 + index * 5 : 10;
    const status = isFirst && index < ROWS / 2 ? consts.LIVE : consts.UPCOMING;
    const seed = { number: next + index, status, home: take(), hours: minutes / 60 };
    const auction = auctionFrom({ ...seed, bids: status === consts.LIVE ? 2 + index : 0 }, now);
    if (status === consts.UPCOMING) auction.endsAt = auction.startsAt + 30 * MINUTE;
    return auction;
  });
  house.auctions = [...house.auctions.filter(auction => !isOfBustle(auction)), ...standing, ...opened];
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
