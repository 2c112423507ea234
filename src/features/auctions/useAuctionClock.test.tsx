import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { isOnline } from '#/platform/life';
import { start } from '#/testing/store';
import { getAuctionTimeDifference } from './state/support';
import { useTimeLeft } from './useAuctionClock';

const HOUR = 3_600_000;
const SERVER = Date.parse('2027-03-10T12:00:00Z');
const live = { leftOverMs: SERVER, leftOverServerMs: 60_000 };

/** What a phone tells of an auction that has a minute left. */
function look(clock: object) {
  const store = createStore(() => ({ auctionReducer: clock }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const { result } = renderHook(() => useTimeLeft(live), { wrapper });
  return result.current;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  // The question took four seconds: the answer was two seconds old when it was there.
  ['is an hour fast', HOUR, { auctionTimeDifference: HOUR + 2000, apiTime: 4000 }],
  ['is right', 0, { auctionTimeDifference: 2000, apiTime: 4000 }],
  ['is an hour fast, without an answer to the question for the time', HOUR, {}],
  ['is an hour slow, without that answer', -HOUR, {}],
])('a countdown is right on a phone whose clock %s', (_, ahead, clock) => {
  jest.setSystemTime(SERVER + ahead);
  expect(look(clock)).toMatchObject({ hours: 0, minutes: 1, seconds: 0 });
});

test('a lost question for the time is not asked again, or its answer would seem to have taken that long', async () => {
  const { store, calls } = start();
  jest.mocked(isOnline).mockResolvedValue(true);
  store.dispatch(getAuctionTimeDifference());
  await calls[0]!.fail();
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls).toHaveLength(1);
});
