import { act, render } from '@testing-library/react-native';
import { HOLD } from '#/features/reservations/state/hold';
import { useIsSignedIn } from '#/features/session/selectors';
import { forgetPerson } from '#/features/session/session';
import { useTeller } from '#/features/unsettled/unsettled';
import { PAYMENT_STATUS_API } from '#/services/endpoints/payments';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { LeftOpen } from './LeftOpen';

type Shown = { title: string; onClose: () => void };
const mockShown = new Map<number, Shown>();
let mockCount = 0;
jest.mock('#/components/notices/Banner', () => ({
  showBanner(banner: Shown) {
    mockShown.set(++mockCount, banner);
    return mockCount;
  },
  hideBanner: (id: number) => mockShown.delete(id),
}));
afterEach(() => {
  mockShown.clear();
  jest.restoreAllMocks();
});

const KEY = '7 commission 700001';
const OPEN = strings('payment.commissionOpen');
const UNPAID = [{ message: 'Not paid' }, 400] as const;

const signedIn = {
  type: 'UPDATE_USER_LOGIN',
  payload: { data: { data: { id: 7, token: 't', refreshToken: 'r' } } },
} as const;

/** Somebody has left the bank's page of a commission. */
function leave() {
  const { store, calls, besidePages } = start();
  store.dispatch(signedIn);
  const asked = { data: { bodyData: { postPropertyId: '700001', amount: '500' } } };
  const keep = (news: object = {}) =>
    act(async () => {
      const before = store.getState().unsettledReducer.sent[KEY];
      const record = { sentAt: Date.now(), asked, checkout: { data: { id: 'c1' } }, ...before, ...news };
      store.dispatch({ type: 'SENT_UNSETTLED', payload: { key: KEY, record } });
    });
  return {
    keep,
    visit: () => render(<LeftOpen />, { wrapper: besidePages }),
    lastAsked: () => calls.findLast(({ path }) => path.endsWith(PAYMENT_STATUS_API)),
    isKept: () => Boolean(store.getState().unsettledReducer.sent[KEY]),
    store,
    told: () => [...mockShown.values()].map(({ title }) => title),
    signOut: (isExpired: boolean) => act(async () => forgetPerson(store, '', isExpired)),
  };
}

test('that nobody has paid yet is told until its person closes it, and how it ended all the same', async () => {
  const { store, keep, visit, lastAsked, isKept, told } = leave();
  await keep();
  const first = visit();
  await lastAsked()?.answer(...UNPAID);
  expect(told()).toEqual([OPEN]);
  await act(async () => [...mockShown.values()].at(-1)?.onClose());
  first.unmount();
  visit();
  await lastAsked()?.answer(...UNPAID);
  expect(told()).toEqual([]);
  // The notice comes again after the user has looked at the payment page, as nothing else leads back there.
  for (const type of ['TELLER_CAME', 'TELLER_LEFT'] as const)
    await act(async () => void store.dispatch({ type, payload: { key: KEY } }));
  await lastAsked()?.answer(...UNPAID);
  expect(told()).toEqual([OPEN]);
  await keep({ returned: { id: 'c1' } });
  await lastAsked()?.answer({ isTransactionSuccess: true });
  expect([told(), isKept()]).toEqual([[strings('payment.commissionPaid')], false]);
});

test('who has closed that nobody has paid yet does not read it again when that is given up', async () => {
  const { keep, visit, lastAsked, isKept, told } = leave();
  await keep();
  const first = visit();
  await lastAsked()?.answer(...UNPAID);
  await act(async () => [...mockShown.values()].at(-1)?.onClose());
  first.unmount();
  const muchLater = Date.now() + 7_200_000;
  jest.spyOn(Date, 'now').mockReturnValue(muchLater);
  visit();
  await lastAsked()?.answer(...UNPAID);
  expect([told(), isKept()]).toEqual([[], false]);
});

const begun = { type: 'SENT_UNSETTLED', payload: { key: 'this', record: { sentAt: 1 } } } as const;
const came = { type: 'TELLER_CAME', payload: { key: 'this' } } as const;
test.each([
  ['that it failed goes when it is begun again', false, begun, ['other']],
  ['that it failed goes with a page that tells more', false, came, ['other']],
  ['that it is done goes when it is begun again', true, begun, ['other']],
  ['that it is done stays until it is read', true, came, ['this', 'other']],
])('%s', async (_, isGood, action, left) => {
  const { store, visit, told } = leave();
  visit();
  const tell = (key: string) =>
    store.dispatch({ type: 'NEWS_CAME', payload: { key, news: { title: key, isGood } } });
  await act(async () => ['this', 'other'].forEach(tell));
  await act(async () => store.dispatch(action));
  expect(told()).toEqual(left);
});

test('what the bank has come back from is kept until the server knows how it ended', async () => {
  const { keep, visit, lastAsked, isKept, told } = leave();
  await keep({ returned: { id: 'c1' }, sentAt: 0 });
  visit();
  await lastAsked()?.answer(undefined, 404);
  expect([told(), isKept()]).toEqual([[], true]);
  await keep({ returned: { id: 'c1', again: 'yes' } });
  await lastAsked()?.answer({ paymentStatus: 'pending' });
  expect([told(), isKept()]).toEqual([[strings('payment.unconfirmed')], true]);
});

test('a refusal is told once, and then only that it was paid all the same', async () => {
  const { keep, visit, lastAsked, isKept, told } = leave();
  await keep({ returned: { id: 'c1' } });
  const first = visit();
  await lastAsked()?.answer(...UNPAID);
  expect([told(), isKept()]).toEqual([[strings('payment.commissionFailed')], true]);
  await act(async () => [...mockShown.values()].at(-1)?.onClose());
  first.unmount();
  visit();
  await lastAsked()?.answer(...UNPAID);
  expect([told(), isKept()]).toEqual([[], true]);
  await keep({ returned: { id: 'c1', again: 'yes' } });
  await lastAsked()?.answer({ transactionId: 1 });
  expect([told(), isKept()]).toEqual([[strings('payment.commissionPaid')], false]);
});

test.each([
  ['goes with whoever signs out', false, []],
  ['stays for whoever is signed out', true, [strings('payment.commissionPaid')]],
])('news %s', async (_, isExpired, expected) => {
  const { keep, visit, lastAsked, told, signOut } = leave();
  await keep();
  visit();
  await lastAsked()?.answer({ isTransactionSuccess: true });
  await signOut(isExpired);
  expect(told()).toEqual(expected);
});

/** A page that is hidden while nobody is signed in. */
const Reserving = () => (useIsSignedIn() ? <Held /> : null);
function Held() {
  useTeller(HOLD);
  return null;
}

test.each([
  ['stays held for whoever signs in again on its page', true, 0],
  ['is given back once its page has gone', false, 1],
])('a plot %s', async (_, hasPage, releases) => {
  const { store, calls, besidePages } = start();
  store.dispatch({ type: 'SENT_UNSETTLED', payload: { key: `7 ${HOLD} `, record: { sentAt: Date.now() } } });
  render(
    <>
      {hasPage ? <Reserving /> : null}
      <LeftOpen />
    </>,
    { wrapper: besidePages },
  );
  await act(async () => void store.dispatch(signedIn));
  expect(calls.filter(({ path }) => path === REMOVE_PRE_RESERVE_URL)).toHaveLength(releases);
});
