import { type AuctionItem, isGroup } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import {
  type AuctionNews,
  auctionListReducer,
  fetchAuctionList,
  filterQuery,
  nextPage,
  updateAuctionEditStatus,
  updateAuctionStatusForSrp,
  updateRemoveAuctionForSrp,
} from './list';

const { LIVE, UPCOMING, PAST } = consts;

test.each([
  ['the whole country, every seller and status', {}, 'seller=all&page=0&pageSize=10'],
  ['an empty city is none', { cityId: '', type: [] }, 'seller=all&page=0&pageSize=10'],
  [
    'a city and two statuses',
    { cityId: 7, seller: 'au-zaruva', type: [LIVE, UPCOMING] },
    'seller=au-zaruva&page=0&pageSize=10&cityId=7&type=live,upcoming',
  ],
  [
    'a value cannot add to the query',
    { cityId: '1&page=9', seller: 'a&b' },
    'seller=a%26b&page=0&pageSize=10&cityId=1%26page%3D9',
  ],
])('the query for %s', (_, query, expected) => {
  expect(filterQuery({ ...query, page: 0, pageSize: 10 })).toBe(expected);
});

const ask = (type: string[], page = 0, pageSize = 10) =>
  fetchAuctionList({ params: { type, page, pageSize }, onRegister: false });
const answer = (auctions: AuctionItem[], page = 0) => ({
  type: 'AUCTION_LIST_SUCCESS',
  payload: { auctionListData: { data: { auctions, count: 30 } }, page },
});
const LISTED: AuctionItem[] = [
  { id: 5, auctionId: 'b5', status: LIVE },
  { id: 5, status: LIVE, type: 'hybrid' },
  { id: 6, status: `auction_${consts.REJECT}`, type: 'online' },
];
const listed = (type: string[] = []) =>
  [ask(type), answer(LISTED)].reduce(auctionListReducer, auctionListReducer());

test('a rejected entry is listed as one to come that is being changed', () => {
  expect(listed().auctionListData[2]).toMatchObject({ status: UPCOMING, isEditing: true, isRejected: true });
});

test('among one’s own auctions even a group’s type stands for a single one', () => {
  const { type, payload } = answer(LISTED);
  const state = auctionListReducer(auctionListReducer(), {
    type,
    payload: { ...payload, onRegister: true },
  });
  expect(state.auctionListData.some(isGroup)).toBe(false);
});

const about = (changes: Partial<AuctionNews>): AuctionNews => ({ id: '5', isGroup: false, ...changes });
test.each([
  ['an end shows', [], updateAuctionStatusForSrp(about({ status: PAST })), [PAST, LIVE, UPCOMING]],
  [
    'told by the bidding id alone',
    [],
    updateAuctionStatusForSrp({ auctionId: 'b5', isGroup: false, status: PAST }),
    [PAST, LIVE, UPCOMING],
  ],
  [
    'of the group with the same number',
    [],
    updateAuctionStatusForSrp(about({ isGroup: true, status: PAST })),
    [LIVE, PAST, UPCOMING],
  ],
  [
    'an ended one leaves the live ones',
    [LIVE],
    updateAuctionStatusForSrp(about({ status: PAST })),
    [LIVE, UPCOMING],
  ],
  [
    'an extended one stays',
    [LIVE],
    updateAuctionStatusForSrp(about({ status: LIVE })),
    [LIVE, LIVE, UPCOMING],
  ],
  [
    'a refused one stays',
    [LIVE],
    updateAuctionEditStatus(about({ status: UPCOMING })),
    [UPCOMING, LIVE, UPCOMING],
  ],
  ['a withdrawn group goes', [], updateRemoveAuctionForSrp(about({ isGroup: true })), [LIVE, UPCOMING]],
  [
    'news of one that is not listed',
    [],
    updateAuctionStatusForSrp(about({ id: 42, status: PAST })),
    [LIVE, LIVE, UPCOMING],
  ],
])('news: %s', (_, type, action, statuses) => {
  const { auctionListData } = auctionListReducer(listed(type), action);
  expect(auctionListData.map(({ status }) => status)).toEqual(statuses);
});

test('the list stays while all that is shown of it is loaded anew, and goes for another query', () => {
  const more = [ask([], 1), answer([{ id: 7 }], 1)].reduce(auctionListReducer, listed());
  expect(auctionListReducer(more, ask([], 0, 20)).auctionListData).toHaveLength(4);
  expect(auctionListReducer(more, ask([PAST])).auctionListData).toHaveLength(0);
});

test('after one has left the list, the page that it moved up on is asked for again', () => {
  const page = (from: number) =>
    Array.from({ length: 10 }, (_, place) => ({ id: from + place, status: LIVE }));
  const full = [ask([LIVE]), answer(page(1))].reduce(auctionListReducer, auctionListReducer());
  expect(nextPage(full)).toBe(1);
  const shrunk = auctionListReducer(full, updateAuctionStatusForSrp(about({ id: 3, status: PAST })));
  expect(nextPage(shrunk)).toBe(0);
  const refilled = [ask([LIVE]), answer(page(2))].reduce(auctionListReducer, shrunk);
  expect(nextPage(refilled)).toBe(1);
});
