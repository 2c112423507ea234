import { isRejected } from '#/domain/auction/records';
import {
  AUCTION_COUNT,
  AUCTION_FILTER_LIST_URL,
  AUCTION_LIST_URL,
  AUCTION_SHOW_INTEREST_URL,
  AUCTION_TAB_URL,
  AUCTION_TIME,
  FOLLOWED_AUCTIONS,
} from '#/services/endpoints/auctions';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { ok, route, type State } from '../../server/route';
import { masterList } from '../posting/masters';
import { marksOf } from '../saved/marks';
import { type Account, sessionOf } from '../session/accounts';
import { type Auction, assetsOf, type Group, isPublic } from './engine';
import { groupItemOf } from './groups';
import { stamp, stateOf, turnOf } from './times';
import { type Asker, itemOf, statusIdOf } from './views';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const ENDED: string[] = [PAST, CANCEL];
const ORDER: string[] = [LIVE, UPCOMING, PAST, CANCEL];

/** A list's entry: an auction of its own, or a whole group. */
type Entry = {
  status: string;
  seller: string;
  cities: number[];
  turn: number;
  show: (ask: Asker) => object;
};

const shownStatus = (status: string) => (isRejected(status) ? UPCOMING : status);
const entryOf = (auction: Auction): Entry => ({
  status: shownStatus(auction.status),
  seller: auction.seller,
  turn: turnOf(auction),
  cities: [auction.home.district.city.id],
  show: ask => itemOf(ask, auction),
});
function groupEntry({ house }: State, group: Group): Entry {
  const state = stateOf(house, group);
  return {
    status: shownStatus(state.status),
    seller: group.seller,
    turn: turnOf(state),
    cities: assetsOf(house, group).map(({ home }) => home.district.city.id),
    show: ask => groupItemOf(ask, group),
  };
}

/** The soonest first; of those that have ended, the latest. */
const inOrder = (one: Entry, other: Entry) =>
  ORDER.indexOf(one.status) - ORDER.indexOf(other.status) ||
  (ENDED.includes(one.status) ? other.turn - one.turn : one.turn - other.turn);

function marketOf(state: State): Entry[] {
  const { auctions, groups } = state.house;
  return [
    ...auctions.filter(auction => !auction.group && isPublic(auction)).map(entryOf),
    ...groups
      .filter(({ rejection }) => !rejection || rejection === consts.AWAITING_REJECTED)
      .map(group => groupEntry(state, group)),
  ].sort(inOrder);
}

const isIn =
  (cityId?: string) =>
  ({ cities }: Entry) =>
    !cityId || cities.includes(Number(cityId));

const cut = <T>(rows: T[], page: number, pageSize: number) =>
  rows.slice(page * pageSize, (page + 1) * pageSize);

/** How many auctions each city has, for the choice of a city. */
export function countByCity({ house }: State) {
  const counts = new Map<number, number>();
  for (const { home } of house.auctions.filter(isPublic))
    counts.set(home.district.city.id, (counts.get(home.district.city.id) ?? 0) + 1);
  return counts;
}

type OwnQuery = {
  type?: number | string;
  subType?: string;
  onlyCount?: boolean;
  page: number;
  pageSize: number;
};

/** A page of somebody's own auctions. These lists count their pages from 1, and take 0 for the first. */
function own(
  ask: Asker,
  { page = 0, pageSize = 10 }: Partial<OwnQuery>,
  isWanted: (auction: Auction) => boolean,
) {
  const found = ask.state.house.auctions
    .filter(auction => isPublic(auction) && isWanted(auction))
    .map(entryOf)
    .sort(inOrder);
  const rows = cut(found, Math.max(page - 1, 0), pageSize).map(({ show }) => show(ask));
  return { rows, total: found.length };
}

const isMarked = (state: State, account: Account | undefined, type: string) => {
  const marks = account ? marksOf(state, account, type) : [];
  return ({ bidding, number }: Auction) => marks.some(({ id }) => same(id, bidding) || same(id, number));
};

export const auctionLists = [
  // The statuses that the auctions of a city have.
  route('GET', AUCTION_TAB_URL, ask => {
    const held = marketOf(ask.state).filter(isIn(ask.query.cityId));
    const statuses = masterList('auction_status', ask).filter(
      ({ slug }) => slug === 'all' || held.some(({ status }) => status === slug),
    );
    // Only their ids are known to everybody.
    return ok(statuses.map(tab => ({ ...tab, slug: `${tab.slug}-auctions` })));
  }),

  route('GET', AUCTION_FILTER_LIST_URL, ask => {
    const { seller = 'all', type = '', cityId, page = '0', pageSize = '10' } = ask.query;
    const statuses = type.split(',').filter(status => status && status !== 'all');
    const found = marketOf(ask.state).filter(
      entry =>
        (!seller || seller === 'all' || entry.seller === seller) &&
        (!statuses.length || statuses.includes(entry.status)) &&
        isIn(cityId)(entry),
    );
    const rows = cut(found, Number(page), Number(pageSize));
    return ok({ auctions: rows.map(({ show }) => show(ask)), count: found.length });
  }),

  // By the id of a status, or all that one has registered for. Without a type it is asked for two things: for those
  // that one waits for, and for how many one has registered for.
  route<OwnQuery>('POST', AUCTION_LIST_URL, ask => {
    const account = sessionOf(ask)?.account;
    const { onlyCount, type = onlyCount && consts.REGISTER_ID } = ask.body;
    const isAwaited = isMarked(ask.state, account, consts.SAVE_TYPE_AUCTION_NOTIFY);
    const { rows, total } = own(ask, ask.body, auction => {
      if (!type) return isAwaited(auction);
      const isRegistered = auction.deposits.some(({ accountId }) => accountId === account?.id);
      return (
        isRegistered &&
        (same(type, consts.REGISTER_ID) || same(type, statusIdOf(shownStatus(auction.status))))
      );
    });
    return ok({ auctions: rows, count: total, auctionsCount: total, icon: 'auction-registered' });
  }),

  route<OwnQuery>('POST', AUCTION_SHOW_INTEREST_URL, ask => {
    const isAwaited = isMarked(ask.state, sessionOf(ask)?.account, consts.SAVE_TYPE_AUCTION_NOTIFY);
    const { rows, total } = own(ask, ask.body, isAwaited);
    return ok({ auctions: rows, count: total });
  }),

  route<OwnQuery>('POST', FOLLOWED_AUCTIONS, ask => {
    const { subType } = ask.body;
    const isFollowed = isMarked(ask.state, sessionOf(ask)?.account, consts.FOLLOWED_AUCTION);
    const { rows } = own(
      ask,
      ask.body,
      auction => isFollowed(auction) && (!subType || shownStatus(auction.status) === subType),
    );
    return ok({ auctionResponse: rows });
  }),

  route('GET', AUCTION_COUNT, ({ state }) => {
    const count = (status: string) => marketOf(state).filter(entry => entry.status === status).length;
    return ok({ liveCount: count(LIVE), upcomingCount: count(UPCOMING) });
  }),

  route('GET', AUCTION_TIME, ({ state: { house } }) => ({ ...ok(), serverTime: stamp(house, house.now()) })),
];
