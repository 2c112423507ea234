import { act, render } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import * as storage from '#/platform/storage';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { start } from '#/testing/store';
import { LeftHold } from './left';

test('what a page has held is left to another tab that pays by the time its order ends', async () => {
  jest.spyOn(storage, 'isElsewhere').mockResolvedValue(true);
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  const order = { key: '7 reservation 5' };
  store.dispatch({ type: 'SENT_UNSETTLED', payload: { ...order, record: { sentAt: Date.now() } } });
  for (const type of ['TELLER_CAME', 'TELLER_LEFT'] as const)
    store.dispatch({ type, payload: { key: '7 hold ' } });
  render(<LeftHold />, { wrapper: besidePages });
  await act(async () => void store.dispatch({ type: 'SETTLED', payload: order }));
  expect(calls.filter(({ path }) => path.endsWith(REMOVE_PRE_RESERVE_URL))).toEqual([]);
});

test.each([
  ['is left to a payment page that opens while other tabs are looked at', true, 0],
  ['is given back', false, 1],
])('what an earlier visit has held %s', async (_, opens, releases) => {
  let tell = (_isElsewhere: boolean) => {};
  const look = new Promise<boolean>(done => {
    tell = done;
  });
  jest.spyOn(storage, 'isElsewhere').mockReturnValue(look);
  const { store, calls, besidePages } = start();
  act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  render(<LeftHold />, { wrapper: besidePages });
  if (opens) act(() => void store.dispatch({ type: 'TELLER_CAME', payload: { key: '7 hold ' } }));
  await act(async () => tell(false));
  expect(calls.filter(({ path }) => path.endsWith(REMOVE_PRE_RESERVE_URL))).toHaveLength(releases);
});
