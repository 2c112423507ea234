import { act, renderHook } from '@testing-library/react-native';
import { CURRENT_PAYMENT_STATUS, NEW_PAYMENT_STATUS_URL } from '#/services/endpoints/payments';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { usePendingPayment } from './usePendingPayment';

afterEach(() => jest.useRealTimers());

test('a payment is asked about although its figures did not come', async () => {
  jest.useFakeTimers();
  const { calls, navigation, onPage } = start();
  renderHook(() => usePendingPayment('c1', { propertyId: 5 }), { wrapper: onPage });
  await act(() => jest.advanceTimersByTimeAsync(0));
  await calls.find(({ path }) => CURRENT_PAYMENT_STATUS.endsWith(path))?.fail();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await calls
    .find(({ path }) => NEW_PAYMENT_STATUS_URL.endsWith(path))
    ?.answer({ isTransactionSuccess: true });
  expect(navigation.getCurrentRoute()?.name).toBe(routes.SUCCESS_SCREEN);
});
