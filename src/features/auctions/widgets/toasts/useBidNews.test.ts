import { renderHook } from '@testing-library/react-native';
import { auctionOpened, fetchAuctionHistory, getAuctionSpecificData } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { useBidNews } from './useBidNews';

const mockTold = jest.fn();
jest.mock('./notificationToast', () => ({ notificationToast: (kind: string) => mockTold(kind) }));
jest.mock('#/platform/sound', () => ({ remoteSound: () => () => {} }));
beforeEach(() => mockTold.mockClear());

const OUTBID = ['newBid', 'outBid'];
test.each([
  ['who was outbid while away is told so when the price comes before the bids', [0, 1], 1, undefined, OUTBID],
  ['who was outbid while away is told so when the bids come before the price', [1, 0], 1, undefined, OUTBID],
  ['a raised bid is no news to its bidder, who has no answer yet', [0, 1], 7, 520, []],
  ['who was outbid with the very amount that they bid too is told so', [0, 1], 1, 520, OUTBID],
])('%s', async (_, order, userId, own, news) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, auctionId: 'b5', status: consts.LIVE, highestBid: 480, maximumBidIncrement: 40 };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  const askForBids = () =>
    store.dispatch(fetchAuctionHistory({ paramsData: { auctionId: 'b5', page: 1, limit: 10 } }));
  askForBids();
  const mine = { id: 1, amount: 480, userId: 7 };
  await calls.at(-1)?.answer({ bids: [mine] });
  renderHook(() => useBidNews('bidScreen', () => (own ? { amount: own } : undefined)), { wrapper: onPage });

  store.dispatch(getAuctionSpecificData({ auctionId: 5 }));
  askForBids();
  const answers = [{ ...record, highestBid: 520 }, { bids: [{ id: 2, amount: 520, userId }, mine] }];
  const asked = calls.slice(-2);
  for (const index of order) await asked[index]?.answer(answers[index]);
  expect(mockTold.mock.calls.flat()).toEqual(news);
});
