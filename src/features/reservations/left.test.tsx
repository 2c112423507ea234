import { act, render } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import * as storage from '#/platform/storage';
import { MASTERPLAN_PAYMENT_STATUS_URL } from '#/services/endpoints/payments';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { start } from '#/testing/store';
import { LeftHold, LeftReservation } from './left';

const hold = { key: '7 hold ' };
const order = { key: '7 reservation 5' };
const sent = (subject: { key: string }, facts?: object) =>
  ({
    type: 'SENT_UNSETTLED',
    payload: { ...subject, record: { sentAt: Date.now(), propertyId: 5, ...facts } },
  }) as const;

test('what a page has held is left to another tab that pays by the time its order ends', async () => {
  jest.spyOn(storage, 'isElsewhere').mockResolvedValue(true);
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  for (const subject of [order, hold]) store.dispatch(sent(subject));
  for (const type of ['TELLER_CAME', 'TELLER_LEFT'] as const) store.dispatch({ type, payload: hold });
  render(<LeftHold />, { wrapper: besidePages });
  await act(async () => void store.dispatch({ type: 'SETTLED', payload: order }));
  expect(calls.filter(({ path }) => path.endsWith(REMOVE_PRE_RESERVE_URL))).toEqual([]);
});

test.each([
  ['is left to a payment page that opens while other tabs are looked at', 'TELLER_CAME', 0],
  ['is not given back again while other tabs are looked at', 'SETTLED', 0],
  ['is given back', undefined, 1],
] as const)('what an earlier visit has held for a refused order %s', async (_, meanwhile, releases) => {
  let tell = (_isElsewhere: boolean) => {};
  const look = new Promise<boolean>(done => {
    tell = done;
  });
  jest.spyOn(storage, 'isElsewhere').mockReturnValue(look);
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  store.dispatch(sent(hold));
  store.dispatch(sent(order, { isRefused: true }));
  render(<LeftHold />, { wrapper: besidePages });
  if (meanwhile) act(() => void store.dispatch({ type: meanwhile, payload: hold }));
  await act(async () => tell(false));
  expect(calls.filter(({ path }) => path.endsWith(REMOVE_PRE_RESERVE_URL))).toHaveLength(releases);
});

test('that a reservation was refused is told once, however often the app asks', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  const asked = { data: { bodyData: { id: 5, productType: 'masterplan' } } };
  const record = { sentAt: Date.now(), asked, checkout: {}, returned: {} };
  store.dispatch({ type: 'SENT_UNSETTLED', payload: { key: '7 reservation 5', record } });
  const told = [];
  for (let visit = 0; visit < 2; visit++) {
    const { unmount } = render(<LeftReservation item="5" />, { wrapper: besidePages });
    const status = calls.findLast(({ path }) => path.endsWith(MASTERPLAN_PAYMENT_STATUS_URL));
    await status?.answer({ message: 'Card expired' }, 400);
    const { news } = store.getState().unsettledReducer;
    told.push(Object.values(news).filter(Boolean).length);
    act(() => void store.dispatch({ type: 'NEWS_READ', payload: { key: '7 reservation ' } }));
    unmount();
  }
  expect(told).toEqual([1, 0]);
});
