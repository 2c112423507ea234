import { strings } from '#/services/texts';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { refusalOf } from './orders';
import { acceptedVerdict, depositOrder } from './state/checkout';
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

const reason = { message: 'Declined' };
test.each([
  [200, { status: false, ...reason }, 'Declined'],
  [200, { status: false }, strings('payment.notCompleted')],
  [200, reason, undefined],
  [400, { status: false, data: reason }, 'Declined'],
  // Perhaps the request was wrong, and the card is charged.
  [400, { status: false, ...reason }, undefined],
  [429, { status: false, data: reason }, undefined],
  [500, { status: false, data: reason }, undefined],
])('status %s with %j gives the reason %s', (code, body, text) => {
  expect(refusalOf(body, code)).toBe(text);
});

test.each([
  [{ transactionId: 1 }, 'paid'],
  [{ paymentStatus: 'failed' }, 'failed'],
  [{ paymentStatus: 'cancelled' }, undefined],
])('an accepted answer with %j says %s', (data, verdict) => {
  expect(acceptedVerdict({ data })).toBe(verdict);
});
