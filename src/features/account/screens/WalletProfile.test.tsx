import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { MY_BOOKING_URL } from '#/services/endpoints/projects';
import { start } from '#/testing/store';
import { WalletProfile } from './WalletProfile';

afterEach(() => jest.restoreAllMocks());

test('the bookings row counts plots and units together, until the user signs out', async () => {
  const { store, calls, inStore } = start();
  store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 7, fullName: 'Sara' } } } });
  const navigation = { isFocused: () => true, addListener: () => () => undefined };
  await render(
    <NavigationContext value={navigation as never}>
      <WalletProfile />
    </NavigationContext>,
    { wrapper: inStore },
  );
  const request = calls.find(({ path }) => path.endsWith(MY_BOOKING_URL));
  expect(request?.body).toEqual({ onlyCount: true });
  for (const call of calls)
    await call.answer(call === request ? { count: 15, plotcount: 12, unitcount: 3 } : {});
  expect(screen.getByText('15')).toBeTruthy();

  await act(async () => {
    store.dispatch({ type: 'RESET_USER_DATA' });
  });
  expect(screen.queryByText('15')).toBeNull();
});
