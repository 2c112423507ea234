import { act, render } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { NEW_PAYMENT_STATUS_URL } from '#/services/endpoints/payments';
import { start } from '#/testing/store';
import { LeftInsights } from './leftOrders';

test('an order that its bank still works on is asked about as the page that waits for it does', async () => {
  jest.useFakeTimers();
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  const record = { sentAt: Date.now(), checkout: { data: { checkoutId: 'c1' } }, returned: { tap_id: 'b1' } };
  act(() => void store.dispatch({ type: 'SENT_UNSETTLED', payload: { key: '7 insights ', record } }));
  render(<LeftInsights />, { wrapper: besidePages });
  const asked = () => calls.filter(({ path }) => path.endsWith(NEW_PAYMENT_STATUS_URL));
  await asked()[0]?.answer({ paymentStatus: 'pending' });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(asked().map(({ body }) => body)).toMatchObject([
    { checkoutId: 'b1' },
    { checkoutId: 'c1', isPendingRetry: true },
  ]);
  jest.useRealTimers();
});
