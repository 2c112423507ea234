import { act, renderHook } from '@testing-library/react-native';
import { ask } from '#/platform/phone';
import { routes } from '#/services/names/routes';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { depositOrder, type PaymentStatusInfo, verdictOf } from './state/checkout';
import { usePayment } from './usePayment';

let mockReturn = () => {};
const mockNavigation = {
  navigate: jest.fn(),
  isFocused: () => true,
  getState: (): { routes: object[] } => ({ routes: [] }),
  dispatch: jest.fn(),
  addListener: (_: string, then: () => void) => {
    mockReturn = then;
    return () => {};
  },
  setOptions: jest.fn(),
};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));
jest.mock('#/platform/phone', () => ({ ...jest.requireActual('#/platform/phone'), ask: jest.fn() }));
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const signIn = (id: number) =>
  ({
    type: 'UPDATE_USER_LOGIN',
    payload: { data: { data: { id, token: 't', refreshToken: 'r' } } },
  }) as const;

/** Like most orders, but unlike a real deposit, it counts as paid only if the response says so. */
const ORDER = {
  ...depositOrder,
  status: {
    ...depositOrder.status,
    verdict: ({ data }: { data?: PaymentStatusInfo }) => verdictOf(data),
  },
};

/** Pays with a double tap, up to the open card page. */
async function openCardPage() {
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const { calls, inStore, store } = start();
  store.dispatch(signIn(1));
  const outcomes = {
    answered: jest.fn(),
    refused: jest.fn(),
    unconfirmed: jest.fn(),
    stopped: jest.fn(),
    timesUp: jest.fn(),
  };
  const visit = () =>
    renderHook(
      () =>
        usePayment({
          order: ORDER,
          item: 7,
          amount: 40,
          page: ({ data }) => ({ route: routes.PAYMENT_WEBVIEW_PAGE_ROUTE, url: data?.id ?? '' }),
          outcomes,
        }),
      { wrapper: inStore },
    );
  let { result, unmount } = visit();
  const pay = (entityName = 'MADA') =>
    result.current.pay({ data: { bodyData: { productType: 'auction', entityName } } });
  await act(async () => {
    pay();
    pay();
  });
  // A sign-in sets off requests of its own.
  const payments = () => calls.filter(({ path }) => /\/(checkout|status)$/.test(path));
  const call = (index: number) => payments()[index];
  await call(0)?.answer({ id: 'c1' });
  const dispatch = (action: AppAction) => act(async () => store.dispatch(action));
  return {
    call,
    outcomes,
    sent: () => payments().map(({ path }) => path.split('/').at(-1)),
    pages: () => mockNavigation.navigate.mock.calls.map(([, { url }]) => url),
    step: () => result.current.step,
    signOut: () => dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }),
    signInAs: (id: number) => dispatch(signIn(id)),
    /** Another page tells how the order ended. */
    settle: () => dispatch({ type: 'SETTLED', payload: { key: '1 deposit 7' } }),
    payAgain: (entityName?: string) => act(async () => pay(entityName)),
    report: (...told: unknown[]) =>
      act(async () => mockNavigation.navigate.mock.lastCall?.[1].callBackFunction(...told)),
    /** The hosted page is closed without a result. */
    leave: () => act(async () => mockReturn()),
    /** Answers the question whether to pay anew (1) or to go on with the earlier order (2). */
    decide: (index: number) => act(async () => jest.mocked(ask).mock.lastCall?.[2][index]?.onPress?.()),
    /** The app starts anew on the same page. */
    async comeBack() {
      unmount();
      ({ result, unmount } = visit());
      await act(async () => {});
    },
  };
}
const PAID = { isTransactionSuccess: true };
const REFUSED = { isTransactionSuccess: false };

test('a payment without a verdict is asked about again, once unasked, and never charged again', async () => {
  const { call, outcomes, sent, step, payAgain, report } = await openCardPage();
  await report({ id: 'c1' });
  await report({ id: 'c1' });
  await report();
  await call(1)?.fail();
  expect([step(), outcomes.unconfirmed.mock.calls.length]).toEqual(['status', 0]);
  await call(2)?.answer(undefined, 503);
  expect([step(), outcomes.unconfirmed.mock.calls.length]).toEqual(['unconfirmed', 1]);
  await payAgain();
  expect(outcomes.answered).not.toHaveBeenCalled();
  await call(3)?.answer(PAID);

  expect(sent()).toEqual(['checkout', 'status', 'status', 'status']);
  expect(call(3)?.body).toMatchObject({ checkoutId: 'c1' });
  expect(outcomes.answered.mock.calls).toEqual([[{ status: true, data: PAID }, expect.anything()]]);
  expect(outcomes.refused).not.toHaveBeenCalled();
});

test.each([
  ['too many requests', { message: 'Slow down' }, 429],
  ['a refusal without a reason', undefined, 404],
  ['a success without a record', undefined, 200],
])('%s is no verdict', async (_, data, code) => {
  const { call, step, report } = await openCardPage();
  await report({ id: 'c1' });
  await call(1)?.answer(data, code);
  await call(2)?.answer(data, code);
  expect(step()).toBe('unconfirmed');
});

test('after an ended session, only its person is told how the payment ended', async () => {
  const { call, outcomes, sent, step, report, signOut, signInAs } = await openCardPage();
  await report({ id: 'c1' });
  await signOut();
  await call(1)?.answer(PAID);
  expect([step(), outcomes.stopped.mock.calls.length]).toEqual(['idle', 1]);
  await signInAs(2);
  expect(sent()).toEqual(['checkout', 'status']);
  await signOut();
  await signInAs(1);
  await call(2)?.answer(PAID);
  expect(outcomes.answered).toHaveBeenCalledTimes(1);
});

test.each([
  ['the next press', 'payAgain'],
  ['the next visit', 'comeBack'],
] as const)('of a card page that was closed after paying, %s learns the outcome', async (_, next) => {
  const { call, outcomes, sent, leave, ...person } = await openCardPage();
  await leave();
  expect(sent()).toEqual(['checkout']);
  await person[next]();
  expect(call(1)?.body).toMatchObject({ checkoutId: 'c1', entityName: 'MADA' });
  await call(1)?.answer(PAID);
  expect([sent(), outcomes.answered.mock.calls.length]).toEqual([['checkout', 'status'], 1]);
});

test('a card page that returns after another page has told the outcome counts as left', async () => {
  const { sent, step, settle, report, leave } = await openCardPage();
  await settle();
  await report({ id: 'c1' });
  await leave();
  expect([step(), sent()]).toEqual(['idle', ['checkout']]);
});

test('a card page that was closed early opens again, unless its person pays anew', async () => {
  const { call, sent, pages, step, leave, payAgain, comeBack, decide } = await openCardPage();
  await leave();
  await payAgain();
  await call(1)?.answer({});
  expect([sent(), pages()]).toEqual([
    ['checkout', 'status'],
    ['c1', 'c1'],
  ]);

  await leave();
  await comeBack();
  await call(2)?.answer({});
  expect([step(), pages().length]).toEqual(['idle', 2]);

  // The bank may be at work on the first card.
  await payAgain('VISA');
  await call(3)?.answer({});
  expect([sent().length, pages().length]).toEqual([4, 2]);
  expect(jest.mocked(ask).mock.lastCall?.[1]).toMatch(/40\.?\d* /);
  await decide(2);
  await leave();
  await payAgain('VISA');
  await call(4)?.answer({});
  await decide(1);
  await call(5)?.answer({});
  await call(6)?.answer({ id: 'c2' });
  await leave();
  await payAgain('VISA');
  // "Not paid" may mean "not yet", in either form.
  await call(7)?.answer(REFUSED);
  await leave();
  await payAgain('VISA');
  await call(8)?.answer({ message: 'Not paid' }, 400);
  // The bank's page may not work a second time.
  await decide(1);
  await call(9)?.answer({ message: 'Not paid' }, 400);
  await call(10)?.answer({ id: 'c3' });
  expect(pages()).toEqual(['c1', 'c1', 'c1', 'c2', 'c2', 'c3']);
});

test('who decides on a new order hears that the first one was paid meanwhile', async () => {
  const { call, outcomes, sent, leave, payAgain, decide } = await openCardPage();
  await leave();
  await payAgain('VISA');
  await call(1)?.answer({});
  await decide(1);
  await call(2)?.answer(PAID);
  expect([sent(), outcomes.answered.mock.calls.length]).toEqual([['checkout', 'status', 'status'], 1]);
});

test('giving up one order says nothing about the next, however long its card page stays open', async () => {
  const { call, step, leave, payAgain, decide, report } = await openCardPage();
  await leave();
  await payAgain('VISA');
  await call(1)?.answer({});
  await decide(1);
  await call(2)?.answer({});
  await call(3)?.answer({ id: 'c2' });
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 4_000_000);
  await report({ id: 'c2' });
  await call(4)?.fail();
  await call(5)?.fail();
  expect(step()).toBe('unconfirmed');
});

test('who asks about an unconfirmed order gets its outcome, never a new order', async () => {
  const { call, outcomes, sent, step, leave, payAgain, comeBack } = await openCardPage();
  await leave();
  await comeBack();
  await call(1)?.fail();
  await call(2)?.fail();
  expect(step()).toBe('unconfirmed');
  await payAgain();
  await call(3)?.answer(PAID);
  expect([sent(), outcomes.answered.mock.calls.length]).toEqual([
    ['checkout', 'status', 'status', 'status'],
    1,
  ]);
});

test('an order of which the server never tells can be given up after a while', async () => {
  const { call, sent, step, report, payAgain, decide } = await openCardPage();
  await report({ id: 'c1' });
  await call(1)?.answer(undefined, 404);
  await call(2)?.answer(undefined, 404);
  await payAgain();
  await call(3)?.answer(undefined, 404);
  expect([step(), jest.mocked(ask).mock.calls]).toEqual(['unconfirmed', []]);

  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 4_000_000);
  await payAgain();
  await call(4)?.answer(undefined, 404);
  await decide(1);
  await call(5)?.answer(undefined, 404);
  await payAgain();
  expect([step(), sent().at(-1)]).toEqual(['checkout', 'checkout']);
});

test.each([
  ['opens a new order', { message: 'Card expired' }, 400, ['checkout']],
  ['opens one, too, where the server has forgotten the first', undefined, 404, ['checkout']],
  ['learns that it was paid after all', PAID, 200, []],
] as const)('after a refusal the next press %s', async (_, body, code, then) => {
  const { call, outcomes, sent, payAgain, report } = await openCardPage();
  await report({ id: 'c1' });
  await call(1)?.answer({ message: 'Card expired' }, 400);
  await payAgain();
  await call(2)?.answer(body, code);
  expect(outcomes.refused.mock.calls).toEqual([['Card expired']]);
  expect(sent()).toEqual(['checkout', 'status', 'status', ...then]);
});

test('a refusal closes the bank’s page of that order which lies beneath', async () => {
  const { call, report } = await openCardPage();
  const beneath = { key: 'first', name: routes.PAYMENT_WEBVIEW_PAGE_ROUTE, params: { url: 'c1' } };
  jest.spyOn(mockNavigation, 'getState').mockReturnValue({ routes: [beneath, {}] });
  await report({ id: 'c1' });
  await call(1)?.answer({ message: 'Card expired' }, 400);
  expect(mockNavigation.dispatch.mock.calls).toMatchObject([[{ type: 'POP', source: 'first' }]]);
});

test('a card page whose time ran out asks for no status, but the next press does', async () => {
  const { call, outcomes, sent, step, report, payAgain } = await openCardPage();
  await report('', true);
  expect([step(), sent(), outcomes.timesUp.mock.calls.length]).toEqual(['idle', ['checkout'], 1]);
  await payAgain();
  await call(1)?.answer({});
  await call(2)?.answer({ id: 'c2' });
  await report('', true);
  await payAgain();
  await call(3)?.answer(PAID);
  expect([sent().length, outcomes.answered.mock.calls.length]).toEqual([4, 1]);
});
