import { fireEvent, render, screen } from '@testing-library/react-native';
import { updateLocation } from '#/features/search/state/context';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { SortingWidget } from './SortingWidget';

jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  isRTL: () => false,
}));
beforeAll(() => setI18nConfig('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

const press = (name: string | RegExp, role: 'button' | 'checkbox' | 'radio' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));

test('the line above the results tells how many there are and where, and changes their order', () => {
  const { store, inStore } = start();
  store.dispatch(updateLocation({ cityName: 'Abha' }));
  render(<SortingWidget />, { wrapper: inStore });
  expect(screen.getByText('Homes in Abha | 0 results')).toBeOnTheScreen();
  press('Sort by: Most relevant');
  press('Newest', 'radio');
  expect(store.getState().userInfoReducer.sortBy).toMatchObject({ id: 'newest' });
  expect(screen.getByRole('button', { name: 'Sort by: Newest' })).toBeOnTheScreen();
});
