import { act, renderHook } from '@testing-library/react-native';
import { auctionOpened } from '#/features/auctions/state/open';
import { AUCTION_SPECIFIC_DATA_URL } from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { useBidding } from './useBidding';
import { usePlaceBid } from './usePlaceBid';

afterEach(() => jest.useRealTimers());

test('whose countdown runs out on the screen for bids asks whether there is more time: its room may have gone silent', async () => {
  jest.useFakeTimers();
  const { store, calls, onPage } = start();
  const record = { id: 7, status: consts.LIVE, leftOverMs: Date.now(), leftOverServerMs: 500 };
  store.dispatch(auctionOpened({ auctionId: 7, record }));
  renderHook(() => useBidding(record, {} as never, false), { wrapper: onPage });
  const asked = () => calls.filter(({ path }) => path.startsWith(AUCTION_SPECIFIC_DATA_URL)).length;
  expect(asked()).toBe(0);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(asked()).toBe(1);
});

test('a bid of somebody else leaves the chosen amount as it is, until that is too low', () => {
  const { onPage } = start();
  const record = { id: 7, status: consts.LIVE, maximumBidIncrement: 40 };
  const { result, rerender } = renderHook(
    ({ highestBid }: { highestBid: number }) => useBidding({ ...record, highestBid }, usePlaceBid(), false),
    { wrapper: onPage, initialProps: { highestBid: 440 } },
  );
  act(() => result.current.step(80));
  const amounts = [440, 480, 560].map(highestBid => {
    rerender({ highestBid });
    return result.current.amount;
  });
  expect(amounts).toEqual([560, 560, 600]);
});

test.each([
  ['the highest bidder can’t bid', true, []],
  ['whoever has been outbid meanwhile can', false, [560]],
])('when the app can’t check who leads, %s', async (_, leads, amounts) => {
  const { calls, onPage } = start();
  const record = { id: 7, status: consts.LIVE, maximumBidIncrement: 40 };
  const send = jest.fn();
  const placing = { stepped: 0, check: () => false, send } as never;
  const { result, rerender } = renderHook(
    (leads: boolean) => useBidding({ ...record, highestBid: leads ? 480 : 520 }, placing, leads),
    { wrapper: onPage, initialProps: true },
  );
  act(() => result.current.ask());
  rerender(leads);
  act(() => result.current.ask());
  await calls.findLast(({ path }) => path.startsWith(AUCTION_SPECIFIC_DATA_URL))?.fail();
  act(() => result.current.confirm());
  expect(send.mock.calls.map(([{ amount }]) => amount)).toEqual(amounts);
});
