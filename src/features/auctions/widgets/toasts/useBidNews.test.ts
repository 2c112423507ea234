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

test.each([
  ['the price comes before the bids', [0, 1]],
  ['the bids come before the price', [1, 0]],
])('who was outbid while away is told so when %s', async (_, order) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, auctionId: 'b5', status: consts.LIVE, highestBid: 480, maximumBidIncrement: 40 };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  const askForBids = () =>
    store.dispatch(fetchAuctionHistory({ paramsData: { auctionId: 'b5', page: 1, limit: 10 } }));
  askForBids();
  const mine = { id: 1, amount: 480, userId: 7 };
  await calls.at(-1)?.answer({ bids: [mine] });
  renderHook(() => useBidNews('bidScreen'), { wrapper: onPage });

  store.dispatch(getAuctionSpecificData({ auctionId: 5 }));
  askForBids();
  const answers = [{ ...record, highestBid: 520 }, { bids: [{ id: 2, amount: 520, userId: 1 }, mine] }];
  const asked = calls.slice(-2);
  for (const index of order) await asked[index]?.answer(answers[index]);
  expect(mockTold.mock.calls.flat()).toEqual(['newBid', 'outBid']);
});
