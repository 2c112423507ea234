import { act, renderHook } from '@testing-library/react-native';
import { auctionOpened, useAuction } from '#/features/auctions/state/open';
import { AUCTION_SPECIFIC_DATA_URL } from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { useTurn } from './useTurn';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a server that takes its time to end an auction is asked ever less often, and nobody can bid again meanwhile', async () => {
  const { store, calls, onPage } = start();
  const record = (leftOverServerMs: number) => ({
    id: 7,
    status: consts.LIVE,
    leftOverMs: Date.now(),
    leftOverServerMs,
  });
  store.dispatch(auctionOpened({ auctionId: 7, record: record(500) }));
  const turns: boolean[] = [];
  const look = () => {
    const hasEnded = useTurn(useAuction() ?? {});
    if (hasEnded !== turns.at(-1)) turns.push(hasEnded);
  };
  renderHook(look, { wrapper: onPage });
  const asked = () => calls.filter(({ path }) => path.startsWith(AUCTION_SPECIFIC_DATA_URL));
  for (let second = 0; second < 30; second++) {
    const before = asked().length;
    await act(async () => jest.advanceTimersByTime(1000));
    if (asked().length > before) await asked().at(-1)?.answer(record(0));
  }
  expect(turns).toEqual([false, true]);
  expect(asked()).toHaveLength(4);
});
