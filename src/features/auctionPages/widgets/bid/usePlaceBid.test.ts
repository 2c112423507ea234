import { act, renderHook } from '@testing-library/react-native';
import type { BiddingId } from '#/domain/auction/records';
import { auctionOpened, fetchAuctionHistory } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { hasNews } from '#/features/unsettled/unsettled';
import { AUCTION_HISTORY_URL, PLACE_BID_URL } from '#/services/endpoints/auctions';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { PageBidNews, usePlaceBid } from './usePlaceBid';

const mockTold = jest.fn();
jest.mock('#/components/notices/Banner', () => ({
  showBanner: ({ text }: { text: string }) => mockTold(text),
  hideBanner() {},
  arrival() {},
}));
jest.mock('#/platform/sound', () => ({ remoteSound: () => () => {} }));

/** Toasts appear in a later task. */
const toasts = () => act(() => new Promise(done => setTimeout(done)));
/** What the auction's room tells of a bid. */
const told = (bid: object) =>
  ({ type: 'ADD_ITEM_TO_AUCTION_HISTORY_DETAIL', payload: { data: { bid, noOfPlacedBids: 2 } } }) as never;

test('a bid that was missing at first is confirmed once the room tells of it, and holds up no other', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const { result } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  const last = (url: string) => calls.findLast(({ path }) => path === url);
  act(() => result.current.send({ amount: 480, auctionId: 'b5' } as never));
  await last(PLACE_BID_URL)?.fail();
  await last(AUCTION_HISTORY_URL)?.answer({ bids: [{ amount: 440, userId: 1 }] });
  await toasts();
  expect(mockTold).toHaveBeenLastCalledWith(strings('notificationToast.unconfirmedMissing'));
  expect(result.current.check()).toBe(false);

  await act(async () => void store.dispatch(told({ amount: 480, userId: 7 })));
  await toasts();
  expect(mockTold.mock.lastCall[0]).toContain('480');
});

test.each([
  ['is told as in, though the room is silent', 7, '480'],
  ['is told as refused, if the other is somebody else’s', 1, strings('notificationToast.bidFailText')],
])('a bid that is refused because one like it came first %s', async (_, userId, text) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const { result } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  const last = (url: string) => calls.findLast(({ path }) => path === url);
  const send = () => act(() => result.current.send({ amount: 480, auctionId: 'b5' } as never));
  send();
  await last(PLACE_BID_URL)?.fail();
  await last(AUCTION_HISTORY_URL)?.answer({ bids: [{ amount: 440, userId: 1 }] });
  await toasts();
  mockTold.mockClear();
  send();
  await last(PLACE_BID_URL)?.answer(null, 400);
  await last(AUCTION_HISTORY_URL)?.answer({ bids: [{ amount: 480, userId }] });
  await toasts();
  expect(mockTold.mock.calls).toEqual([[expect.stringContaining(text)]]);
});

test.each([
  ['they can’t be', false],
  ['their bidder has gone on', true],
])('a bid without an answer is told as doubtful only if the bids are read and %s', async (_, hasLeft) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const { result, unmount } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  act(() => result.current.send({ amount: 480, auctionId: 'b5' } as never));
  await calls.findLast(({ path }) => path === PLACE_BID_URL)?.fail();
  expect(hasNews(store.getState())).toBe(false);
  if (hasLeft) unmount();
  await calls.findLast(({ path }) => path === AUCTION_HISTORY_URL)?.fail();
  expect(hasNews(store.getState())).toBe(true);
});

test('a bid that is refused once its page has closed says so', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const { result, unmount } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  act(() => result.current.send({ amount: 480, auctionId: 'b5' } as never));
  unmount();
  mockTold.mockClear();
  await calls.findLast(({ path }) => path === PLACE_BID_URL)?.answer(null, 400);
  await toasts();
  expect(mockTold).toHaveBeenCalledWith(strings('notificationToast.bidFailText'));
});

test('a bid that is refused late says nothing about the next one, which is told as usual', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440 } }));
  const bid = (amount: number) => {
    const { result, unmount } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
    act(() => result.current.send({ amount, auctionId: 'b5' } as never));
    return { unmount, call: calls.findLast(({ path }) => path === PLACE_BID_URL) };
  };
  const first = bid(480);
  first.unmount();
  await toasts();
  const next = bid(520);
  mockTold.mockClear();
  await first.call?.answer(null, 400);
  await next.call?.fail();
  await calls.findLast(({ path }) => path === AUCTION_HISTORY_URL)?.answer({ bids: [] });
  await toasts();
  expect(mockTold.mock.calls).toEqual([[strings('notificationToast.unconfirmedMissing')]]);
});

test('a bid of somebody else is told before the answer to a higher one that comes right after it', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, auctionId: 'b5', highestBid: 440, maximumBidIncrement: 40 };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  const { result } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  act(() => result.current.send({ amount: 520, auctionId: 'b5' } as never));
  mockTold.mockClear();
  await act(async () => {
    store.dispatch(told({ amount: 480, userId: 1 }));
    await calls.findLast(({ path }) => path === PLACE_BID_URL)?.answer({});
  });
  await toasts();
  expect(mockTold.mock.calls.flat().map(text => text.match(/\d+/)?.[0])).toEqual(['480', '520']);
});

test('a bid stays in doubt until its verdict, and whoever has closed that reads it again at the next press', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, highestBid: 440, isRegistered: true } }));
  const { result } = renderHook(() => usePlaceBid('b5'), { wrapper: onPage });
  const last = (url: string) => calls.findLast(({ path }) => path === url);
  const isDoubted = () => hasNews(store.getState());
  const bid = async (amount: number) => {
    act(() => result.current.send({ amount, auctionId: 'b5' } as never));
    await last(PLACE_BID_URL)?.fail();
    await last(AUCTION_HISTORY_URL)?.fail();
    expect(isDoubted()).toBe(true);
  };
  store.dispatch(fetchAuctionHistory({ paramsData: { auctionId: 'b5', page: 1, limit: 10 } }));
  await last(AUCTION_HISTORY_URL)?.answer({ bids: [{ amount: 440, userId: 1 }] });

  await bid(480);
  act(() => void store.dispatch({ type: 'NEWS_READ', payload: { key: '7 bid b5' } }));
  act(() => void result.current.check());
  await last(AUCTION_HISTORY_URL)?.fail();
  expect(isDoubted()).toBe(true);

  // The room tells of the bid while the app reads the bids. That reading then fails.
  act(() => void result.current.check());
  await act(async () => void store.dispatch(told({ amount: 480, userId: 7 })));
  await last(AUCTION_HISTORY_URL)?.fail();
  expect(isDoubted()).toBe(false);

  await bid(520);
  store.dispatch({
    type: 'NEWS_CAME',
    payload: { key: '7 deposit 5', news: { title: 'held', isGood: true } },
  });
  renderHook(() => PageBidNews({ auctionId: 'b5' as BiddingId, isOn: true, isOver: true }), {
    wrapper: onPage,
  });
  expect(isDoubted()).toBe(false);
});
