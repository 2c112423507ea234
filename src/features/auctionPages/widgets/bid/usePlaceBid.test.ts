import { act, renderHook } from '@testing-library/react-native';
import { auctionOpened } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { AUCTION_HISTORY_URL, PLACE_BID_URL } from '#/services/endpoints/auctions';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { usePlaceBid } from './usePlaceBid';

const mockTold = jest.fn();
jest.mock('#/components/notices/Banner', () => ({
  showBanner: ({ text }: { text: string }) => mockTold(text),
  hideBanner() {},
}));

test('a bid that was missing at first is confirmed once the room tells of it, and holds up no other', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const { result } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  const last = (url: string) => calls.findLast(({ path }) => path === url);
  act(() => result.current.send({ amount: 480, auctionId: 'b5' } as never));
  await last(PLACE_BID_URL)?.fail();
  await last(AUCTION_HISTORY_URL)?.answer({ bids: [{ amount: 440, userId: 1 }] });
  expect(mockTold).toHaveBeenLastCalledWith(strings('notificationToast.unconfirmedMissing'));
  expect(result.current.check()).toBe(false);

  const bid = { amount: 480, userId: 7 };
  const news = { type: 'ADD_ITEM_TO_AUCTION_HISTORY_DETAIL', payload: { data: { bid, noOfPlacedBids: 2 } } };
  await act(async () => void store.dispatch(news as never));
  expect(mockTold.mock.lastCall[0]).toContain('480');
});
