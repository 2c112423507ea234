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

const mockShown = new Map<number, string>();
let mockCount = 0;
jest.mock('#/components/notices/Banner', () => ({
  showBanner({ title }: { title: string }) {
    mockShown.set(++mockCount, title);
    return mockCount;
  },
  hideBanner: (id: number) => mockShown.delete(id),
}));
afterEach(() => mockShown.clear());

const KEY = '7 commission 700001';
const OPEN = strings('payment.commissionOpen');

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
    told: () => [...mockShown.values()],
    signOut: (isExpired: boolean) => act(async () => forgetPerson(store, '', isExpired)),
  };
}

test('that nobody has paid yet is told once, and taken back when the bank confirms after all', async () => {
  const { keep, visit, lastAsked, isKept, told } = leave();
  await keep();
  const first = visit();
  await lastAsked()?.answer({});
  expect(told()).toEqual([OPEN]);
  await keep({ returned: { id: 'c1' } });
  await lastAsked()?.answer({ isTransactionSuccess: true });
  expect([told(), isKept()]).toEqual([[strings('payment.commissionPaid')], false]);
  first.unmount();

  mockShown.clear();
  await keep();
  visit().unmount();
  await keep({ isToldOpen: true });
  visit();
  await lastAsked()?.answer({});
  expect(told()).toEqual([]);
});

test('what the bank has come back from is kept until the server knows how it ended', async () => {
  const { keep, visit, lastAsked, isKept, told } = leave();
  await keep({ returned: { id: 'c1' }, sentAt: 0 });
  visit();
  await lastAsked()?.answer(undefined, 404);
  expect([told(), isKept()]).toEqual([[], true]);
  await keep({ returned: { id: 'c1', again: 'yes' } });
  await lastAsked()?.answer({});
  expect([told(), isKept()]).toEqual([[strings('payment.unconfirmed')], true]);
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
