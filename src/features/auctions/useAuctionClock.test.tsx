import { act, renderHook } from '@testing-library/react-native';
import { isOnline } from '#/platform/life';
import { start } from '#/testing/store';
import { followedAuctions, getAuctionTimeDifference, selectClockAhead } from './state/support';
import { useServerTime, useTimeLeft } from './useAuctionClock';

const HOUR = 3_600_000;
const SERVER = Date.parse('2027-03-10T12:00:00Z');
const live = { leftOverMs: SERVER, leftOverServerMs: 60_000 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['right', 0],
  ['an hour fast', HOUR],
  ['an hour slow', -HOUR],
])(
  'on a phone whose clock is %s countdowns are right, also before the server has told its time',
  async (_, ahead) => {
    jest.setSystemTime(SERVER + ahead);
    const { store, calls, inStore } = start();
    const left = () => renderHook(() => useTimeLeft(live), { wrapper: inStore }).result.current;
    store.dispatch(followedAuctions({ requestParam: { page: 0, pageSize: 10 } }));
    await calls[0]!.answer({ auctionResponse: [{ auctionId: 1 }, { auctionId: 2, ...live }] });
    // Neither a later drawing nor a slow response changes the time that is left.
    jest.setSystemTime(SERVER + ahead + 10_000);
    store.dispatch(followedAuctions({ requestParam: { page: 0, pageSize: 10 } }));
    await calls[1]!.answer({ auctionResponse: [{ auctionId: 2, ...live }] });
    expect(left()).toMatchObject({ hours: 0, minutes: 0, seconds: 50 });

    // The request took four seconds, so the answer was two seconds old when it arrived.
    const payload = { auctionTimeDifference: ahead + 2000, apiTime: 4000 };
    store.dispatch({ type: 'AUCTION_TIME_DIFFERENCE_SUCCESS', payload });
    expect(left()).toMatchObject({ hours: 0, minutes: 0, seconds: 50 });
  },
);

test.each([
  ['counts', 4000, 2000],
  ['that waited for two hours in the background does not', 2 * HOUR, undefined],
  ['does not if the clock was set back meanwhile', -HOUR, undefined],
])('an answer with the time %s', async (_, took, ahead) => {
  jest.setSystemTime(SERVER);
  const { store } = start();
  jest.mocked(fetch).mockImplementationOnce(async () => {
    jest.setSystemTime(SERVER + took);
    return new Response(JSON.stringify({ serverTime: new Date(SERVER + 2000).toISOString() }));
  });
  store.dispatch(getAuctionTimeDifference());
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState().auctionReducer.auctionTimeDifference).toBe(ahead);
});

test.each([
  ['ten minutes ahead', 600_000],
  ['ten minutes back', -600_000],
])('a phone whose clock is set %s asks the server for its time, once', async (_, by) => {
  const { calls, onPage } = start();
  renderHook(() => useServerTime(), { wrapper: onPage });
  const askedIn = async (time: number) => {
    const before = calls.length;
    await act(async () => jest.advanceTimersByTime(time));
    return calls.length - before;
  };
  expect(await askedIn(60_000)).toBe(0);
  jest.setSystemTime(Date.now() + by);
  expect(await askedIn(1000)).toBe(1);
  expect(await askedIn(60_000)).toBe(0);
});

/** The server's answer about its time. `took` is the request's whole time, `back` the answer's part of it. */
const told = (took: number, back: number, ahead = 0) =>
  ({
    type: 'AUCTION_TIME_DIFFERENCE_SUCCESS',
    payload: { auctionTimeDifference: ahead + back, apiTime: took },
  }) as const;
test.each([
  ['a slow answer changes nothing', [told(200, 100), told(6000, 6000)], 0],
  ['nor does one that was slow to be asked for', [told(200, 200), told(6000, 0)], 100],
  ['a quicker one tells it better', [told(6000, 6000), told(200, 100)], 0],
  ['any answer counts once the clock has been changed', [told(200, 100), told(400, 200, HOUR)], HOUR],
])('of the server’s time: %s', (_, answers, ahead) => {
  const { store } = start();
  for (const answer of answers) store.dispatch(answer);
  expect(selectClockAhead(store.getState())).toBe(ahead);
});

test('a lost question for the time is not asked again, or its answer would seem to have taken that long', async () => {
  const { store, calls } = start();
  jest.mocked(isOnline).mockResolvedValue(true);
  store.dispatch(getAuctionTimeDifference());
  await calls[0]!.fail();
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls).toHaveLength(1);
});
