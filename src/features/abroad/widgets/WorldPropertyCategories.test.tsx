import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { entryOf, getPriceBuyRent, rangeOf } from '#/domain/search/filters';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { WorldPropertyCategories } from './WorldPropertyCategories';

beforeAll(() => setI18nConfig('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

const press = (name: string | RegExp, role: 'button' | 'checkbox' | 'radio' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const panel = () => screen.queryByRole('heading')?.props.children;

test('one panel is open at a time, and what is not confirmed does not count', () => {
  const { store, inStore } = start();
  const confirm = jest.fn();
  render(<WorldPropertyCategories confirmFilterSelection={confirm} />, { wrapper: inStore });
  press('Property type');
  expect(panel()).toBe('Property type');
  press('Villa / townhouse', 'checkbox');
  press('Bedrooms');
  expect(panel()).toBeUndefined();
  wait(150);
  expect(panel()).toBe('Bedrooms');
  press('3', 'checkbox');
  press('Apply');
  expect(panel()).toBeUndefined();

  // Types and budget are sent as they were.
  const [selection] = confirm.mock.lastCall;
  act(() => void store.dispatch({ type: 'INTERNATIONAL_FILTER_CHANGE', payload: { data: selection } }));
  expect(selection.map(({ name }: { name: string }) => name)).toHaveLength(7);
  expect(rangeOf(entryOf(selection, consts.PROPERTY_PRICE))).toEqual({ min: 0, max: getPriceBuyRent()[1] });
  expect(screen.getByRole('button', { name: 'Property type' })).toBeOnTheScreen();
  press('Bedrooms 3');
  expect(screen.getByRole('checkbox', { name: '3' })).toBeChecked();
  press('Clear');
  fireEvent.press(screen.getByTestId('panelShade'));
  expect(panel()).toBeUndefined();
  expect(confirm).toHaveBeenCalledTimes(1);
});
