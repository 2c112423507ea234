import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { internationalReducer } from '#/features/search/state/deeplink';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { session } from '../session/feature';
import { updateUserRecord } from '../session/state/user';
import { dashboardOf } from './entries';
import { visibleMenu } from './menu';
import { Person } from './widgets/Person';
import { VersionLine } from './widgets/VersionLine';

function signedInStore() {
  const store = makeStore(
    { slices: { ...session.slices, internationalReducer }, watchers: [] },
    testServices,
  );
  store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 7, fullName: 'Sara' } } } });
  return store;
}

test.each([
  [false, { properties: 4, requirements: 0, auctions: 0 }],
  [true, { properties: 5, requirements: 0, auctions: 4, listings: 2 }],
])('signed in: %s, the menu shows its cards with so many entries', (isSignedIn, expected) => {
  const shown = visibleMenu(isSignedIn).map(({ id, entries }) => [id, entries.length]);
  expect(Object.fromEntries(shown)).toEqual(expected);
});

const VERIFIED = { absher_id: '1', isVerified: true };
test.each([
  [
    'a verified person',
    VERIFIED,
    true,
    ['register', 'interest', 'saved', 'activity', 'myProperties', 'addSubUser'],
  ],
  [
    'a verified sub-user',
    { ...VERIFIED, superUserDetails: {} },
    true,
    ['register', 'interest', 'saved', 'activity', 'myProperties'],
  ],
  ['somebody whose identity is not known', {}, true, ['saved', 'activity', 'myProperties']],
  [
    'a verified person while nothing can be posted',
    VERIFIED,
    false,
    ['register', 'interest', 'saved', 'activity'],
  ],
])('the dashboard of %s', (_, user, canPost, expected) => {
  expect(dashboardOf(user, canPost).map(({ title }) => title.split('.')[1])).toEqual(expected);
});

const navigate = jest.fn();
const navigation = { navigate, isFocused: () => true, addListener: () => () => undefined };
type Store = ReturnType<typeof signedInStore>;
const show = (store: Store, page: ReactElement) =>
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{page}</NavigationContext>
    </Provider>,
  );

test.each([
  ['', 'Salem'],
  ['Sara', 'Sara'],
])('a person whose account says "%s" and whose requirement says Salem is called %s', (fullName, name) => {
  const store = signedInStore();
  store.dispatch(updateUserRecord({ fullName, previewFullName: 'Salem' }));
  show(store, <Person />);
  expect(screen.getByText(name)).toBeVisible();
});

test('seven presses on the version show the push token for five seconds', () => {
  jest.useFakeTimers();
  const store = signedInStore();
  store.dispatch({ type: 'FIREBASE_TOKEN_SUCESS', payload: 'push-token' });
  show(store, <VersionLine />);
  const version = screen.getByText(/1\.0\.0/);
  for (let presses = 0; presses < 7; presses++) {
    expect(screen.queryByText('push-token')).toBeNull();
    fireEvent.press(version);
  }
  expect(screen.getByText('push-token')).toBeVisible();
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('push-token')).toBeNull();

  // An eighth press hides it at once, and the count still starts anew.
  for (let presses = 0; presses < 8; presses++) fireEvent.press(version);
  expect(screen.queryByText('push-token')).toBeNull();
  act(() => jest.advanceTimersByTime(5000));
  for (let presses = 0; presses < 7; presses++) fireEvent.press(version);
  expect(screen.getByText('push-token')).toBeVisible();
});
