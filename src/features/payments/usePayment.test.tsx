import { act, renderHook } from '@testing-library/react-native';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { actionCheckOut, actionCheckPaymentStatus } from './state/checkout';
import { usePayment } from './usePayment';

const mockNavigation = {
  navigate: jest.fn(),
  isFocused: () => true,
  addListener: jest.fn(),
  setOptions: jest.fn(),
};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

/** Pays with a double tap, up to the open card page. */
async function openCardPage() {
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const { calls, inStore, store } = start();
  const outcomes = {
    answered: jest.fn(),
    refused: jest.fn(),
    unconfirmed: jest.fn(),
    stopped: jest.fn(),
    timesUp: jest.fn(),
  };
  const { result } = renderHook(
    () =>
      usePayment({
        checkout: actionCheckOut.type,
        page: ({ data }: { data: { id: string } }) => ({
          route: routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
          url: data.id,
        }),
        status: {
          type: actionCheckPaymentStatus.type,
          payload: ({ id }) => ({ data: { bodyData: { checkoutId: id, entityName: 'MADA' } } }),
          hasVerdict: ({ data }: { data?: object }) => data !== undefined,
        },
        outcomes,
      }),
    { wrapper: inStore },
  );
  const pay = () =>
    result.current.pay({ data: { bodyData: { productType: 'auction', entityName: 'MADA' } } });
  await act(async () => {
    pay();
    pay();
  });
  await calls[0]?.answer({ id: 'c1' });
  const { callBackFunction } = mockNavigation.navigate.mock.calls[0][1];
  return {
    calls,
    outcomes,
    sent: () => calls.map(({ path }) => path.split('/').at(-1)),
    step: () => result.current.step,
    signOut: () => act(async () => void store.dispatch({ type: 'RESET_USER_DATA' })),
    payAgain: () => act(async () => pay()),
    report: (...told: unknown[]) => act(async () => callBackFunction(...told)),
  };
}

test('a payment without a verdict is asked about again, once unasked, and never charged again', async () => {
  const { calls, outcomes, sent, step, payAgain, report } = await openCardPage();
  await report({ id: 'c1' });
  await report({ id: 'c1' });
  await report();
  await calls[1]?.fail();
  expect([step(), outcomes.unconfirmed.mock.calls.length]).toEqual(['status', 0]);
  await calls[2]?.answer(undefined, 503);
  expect([step(), outcomes.unconfirmed.mock.calls.length]).toEqual(['unconfirmed', 1]);
  await payAgain();
  expect(outcomes.answered).not.toHaveBeenCalled();
  await calls[3]?.answer({ transactionId: 7 });

  expect(sent()).toEqual(['checkout', 'status', 'status', 'status']);
  expect(calls[3]?.body).toMatchObject({ checkoutId: 'c1' });
  expect(outcomes.answered.mock.calls).toEqual([[{ status: true, data: { transactionId: 7 } }]]);
  expect(outcomes.refused).not.toHaveBeenCalled();
});

test.each([
  ['too many requests', { message: 'Slow down' }, 429],
  ['a refusal without a reason', undefined, 404],
  ['a success without a record', undefined, 200],
])('%s is no verdict', async (_, data, code) => {
  const { calls, step, report } = await openCardPage();
  await report({ id: 'c1' });
  await calls[1]?.answer(data, code);
  await calls[2]?.answer(data, code);
  expect(step()).toBe('unconfirmed');
});

test('a sign-out ends the wait for the verdict, and the order is not asked about again', async () => {
  const { calls, outcomes, sent, step, report, signOut, payAgain } = await openCardPage();
  await report({ id: 'c1' });
  await signOut();
  await calls[1]?.answer({ transactionId: 7 });
  expect([step(), outcomes.stopped.mock.calls.length]).toEqual(['idle', 1]);
  expect(outcomes.answered).not.toHaveBeenCalled();
  await payAgain();
  expect(sent()).toEqual(['checkout', 'status', 'checkout']);
});

test('after a refusal the next press opens a new order', async () => {
  const { calls, outcomes, sent, payAgain, report } = await openCardPage();
  await report({ id: 'c1' });
  await calls[1]?.answer({ message: 'Card expired' }, 400);
  expect(outcomes.refused.mock.calls).toEqual([['Card expired']]);
  await payAgain();
  expect(sent()).toEqual(['checkout', 'status', 'checkout']);
});

test('a card page whose time ran out asks for no status', async () => {
  const { outcomes, sent, step, report } = await openCardPage();
  await report('', true);
  expect([step(), sent(), outcomes.timesUp.mock.calls.length]).toEqual(['idle', ['checkout'], 1]);
});
