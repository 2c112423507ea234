import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { depositOrder } from './state/checkout';
import { commissionOrder } from './state/listingPayment';
import { insightsOrder } from './state/purchase';

afterEach(() => jest.useRealTimers());

test.each([depositOrder, commissionOrder, insightsOrder])(
  'the bank may take twenty seconds to open an order, or nobody could pay: $kind',
  ({ checkout: type }) => {
    jest.useFakeTimers();
    jest.spyOn(console, 'debug').mockImplementation(() => {});
    const { store } = start();
    store.dispatch({ type, payload: { bodyData: {}, data: { bodyData: {} } } } as unknown as AppAction);
    const [, options] = jest.mocked(fetch).mock.lastCall ?? [];
    jest.advanceTimersByTime(20_000);
    expect(options?.signal?.aborted).toBe(false);
  },
);
