import { AUCTION_SPECIFIC_DATA_URL, PLACE_BID_URL } from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import {
  auctionDetailReducer,
  auctionOpened,
  fetchAuctionHistoryList,
  getAuctionSpecificData,
  placeBid,
  selectAuction,
} from './open';

type Action = { type: string; payload?: unknown };
const after = (actions: Action[], from = auctionDetailReducer()) =>
  actions.reduce(auctionDetailReducer, from);

const open = (auctionId: number): Action => ({
  type: 'AUCTION_OPENED',
  payload: { auctionId, record: { id: auctionId, highestBid: 440 } },
});
const bid = (bidId: number, amount: number) => ({ bidId, amount });
const ask = (auctionId: string): Action =>
  fetchAuctionHistoryList({ paramsData: { auctionId, page: 1, limit: 10, lastKey: null } });
const history: Action = {
  type: 'AUCTION_HISTORY_LIST_SUCCESS',
  payload: { auctionHistoryListData: { bids: [bid(1, 440)], noOfPlacedBids: 1, totalBidder: 1 }, page: 1 },
};
const news = (id: number, amount: number): Action => ({
  type: 'AUCTION_HISTORY_BID_SUCCESS',
  payload: { id: 57, bid: bid(id, amount), noOfPlacedBids: 2, totalBidder: 2 },
});

test('what one of two open auctions is answered changes nothing in the other', async () => {
  const { store, calls } = start();
  const openAuction = (auctionId: number) => {
    const own = store.of(`page ${auctionId}`);
    own.hold();
    own.dispatch(auctionOpened({ auctionId, record: { id: auctionId, highestBid: 440 } }));
    return own;
  };
  const [first, second] = [openAuction(1), openAuction(2)];
  const before = second.getState().auctionDetailReducer;

  first.dispatch(placeBid({ paramsData: { amount: 480, auctionId: 'b1', tempAuctionId: 1, groupId: null } }));
  first.dispatch(getAuctionSpecificData({ auctionId: 1 }));
  const answer = (path: string, data: object) => calls.find(call => call.path.startsWith(path))?.answer(data);
  await answer(AUCTION_SPECIFIC_DATA_URL, { isRegistered: true });
  await answer(PLACE_BID_URL, {});
  expect(selectAuction(first.getState())).toMatchObject({ highestBid: 480, isRegistered: true });
  expect(second.getState().auctionDetailReducer).toBe(before);
});

test('a placed bid counts at once, and a lower one told later does not lower the price', () => {
  const state = after([
    open(1),
    { type: 'AUNCTION_PLACE_BID_SUCCESS', payload: { resData: { placeBidAmount: 520 } } },
    { type: 'ADD_ITEM_TO_AUCTION_HISTORY_DETAIL', payload: { data: { bid: bid(2, 480) } } },
  ]);
  expect(state.auctionDetailData?.data).toMatchObject({ highestBid: 520, isActiveBidder: true });
});

test('an edit lasts until an answer from after its start ends it, and one that tells nothing of it does not', () => {
  const answer = (resData: object): Action => ({
    type: 'AUCTION_SPECIFIC_DATA_SUCCESS',
    payload: { resData },
  });
  const isEditing = (...actions: Action[]) => after([open(1), ...actions]).auctionDetailData?.data.isEditing;
  const edit: Action = { type: 'UPDATE_AUCTION_STATUS', payload: { isAuctionEditModeOn: true } };
  const ask = getAuctionSpecificData({ auctionId: 1 });
  expect(isEditing(ask, edit, answer({ isEditing: false }))).toBe(true);
  expect(isEditing(answer({ isEditing: true }), answer({ status: consts.LIVE }))).toBe(true);
  expect(isEditing(edit, ask, answer({ isEditing: false }))).toBe(false);
});

test('an answer that is older than a bid does not take it back, and a newer one may', () => {
  const panel = (highestBid: number): Action => ({
    type: 'GET_AUCTION_BIDDING_PANEL_DATA_SUCCESS',
    payload: { biddingPanelData: { highestBid, bidDeposit: 500 } },
  });
  const top = (...bids: object[]): Action => ({
    type: 'AUCTION_HISTORY_SUCCESS',
    payload: { auctionHistoryData: { data: { bids, noOfPlacedBids: bids.length } } },
  });
  const askPanel: Action = { type: 'GET_AUCTION_BIDDING_PANEL_DATA', payload: { auctionId: 1 } };
  const told: Action = {
    type: 'ADD_ITEM_TO_AUCTION_HISTORY_DETAIL',
    payload: { data: { bid: bid(2, 480), noOfPlacedBids: 2 } },
  };
  const seen = ({ auctionDetailData, auctionHistoryData }: ReturnType<typeof after>) => [
    auctionDetailData?.data.highestBid,
    auctionHistoryData?.data.bids?.map(({ amount }) => amount),
    auctionHistoryData?.data.noOfPlacedBids,
  ];
  const late = after([open(1), top(bid(1, 440)), askPanel, told, panel(440), top(bid(1, 440))]);
  expect(seen(late)).toEqual([480, [480, 440], 2]);
  expect(late.auctionDetailData?.data.bidDeposit).toBe(500);
  expect(seen(after([panel(520), top(bid(3, 520), bid(2, 480), bid(1, 440))], late))).toEqual([
    520,
    [520, 480, 440],
    3,
  ]);
  // The seller's changes remove all bids.
  expect(seen(after([askPanel, panel(0), top()], late))).toEqual([0, [], 0]);
});

test('of two answers the older may come last, and does not lower the price', () => {
  const answer = (highestBid: number, leftOverMs: number): Action => ({
    type: 'AUCTION_SPECIFIC_DATA_SUCCESS',
    payload: { resData: { highestBid, leftOverMs, leftOverServerMs: 9 } },
  });
  const price = (...answers: Action[]) => after([open(1), ...answers]).auctionDetailData?.data.highestBid;
  expect(price(answer(520, 7), answer(480, 5))).toBe(520);
  // The seller's changes remove all bids.
  expect(price(answer(520, 5), answer(0, 7))).toBe(0);
});

test.each<[string, Action, string]>([
  ['start', { type: 'PRIVATE_AUCTION_START', payload: { data: { status: consts.LIVE } } }, consts.LIVE],
  ['start of a group’s asset', { type: 'ADP_AUCTION_START' }, consts.LIVE],
  ['end', { type: 'AUCTION_CLOSED_SOCKET', payload: { data: {} } }, consts.PAST],
])('an answer that is older than the %s does not undo it', (_, told, status) => {
  const answer: Action = {
    type: 'AUCTION_SPECIFIC_DATA_SUCCESS',
    payload: { resData: { status: consts.UPCOMING, leftOverMs: 5, leftOverServerMs: 9 } },
  };
  const { auctionDetailData } = after([open(1), getAuctionSpecificData({ auctionId: 1 }), told, answer]);
  expect(auctionDetailData?.data.status).toBe(status);
});

test('an auction that was rejected shows as one to come that is being changed, until its status says otherwise', () => {
  const answer = (status?: string): Action => ({
    type: 'AUCTION_SPECIFIC_DATA_SUCCESS',
    payload: { resData: { ...(status && { status }) } },
  });
  const held = after([open(1), answer(consts.AWAITING_REJECTED), answer()]);
  expect(held.auctionDetailData?.data).toMatchObject({ status: consts.UPCOMING, isRejected: true });
  const { auctionDetailData } = after([answer(consts.LIVE)], held);
  expect(auctionDetailData?.data).toMatchObject({ status: consts.LIVE, isRejected: false });
});

test('a pushed bid leads the history once, and the next asset’s history begins empty', () => {
  const state = after([ask('a'), history, news(2, 480), news(2, 480)]);
  expect(state.auctionHistoryListData.map(({ bidId }) => bidId)).toEqual([2, 1]);
  expect(state.historyCounts.noOfPlacedBids).toBe(2);

  // The answer to the second request may be older than the bid that the room has told.
  const renewed = after([ask('a'), news(3, 520), history], state);
  expect(renewed.auctionHistoryListData.map(({ bidId }) => bidId)).toEqual([3, 1]);

  const next = after([ask('b')], state);
  expect([next.auctionHistoryListData, next.historyCounts]).toEqual([[], {}]);
  // A second request for the same history keeps the rows until the new ones have come.
  expect(after([ask('a')], state).auctionHistoryListData).toHaveLength(2);
});
