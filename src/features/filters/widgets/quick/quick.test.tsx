import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { chooseOnly, entryOf, getPriceBuyRent, rangeOf } from '#/domain/search/filters';
import { bedroomsData, propertyTypeData } from '#/domain/search/filterTables';
import { WorldPropertyCategories } from '#/features/abroad/widgets/WorldPropertyCategories';
import { updateInternationalFilterSelection, updateLocation } from '#/features/search/state/context';
import { readCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { bedroomsText, bedroomWord, bedroomWordAbroad, typesText } from './labels';
import { PropertyCategoriesRevamp } from './PropertyCategoriesRevamp';
import { SortingWidget } from './SortingWidget';

let mockRight = false;
jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  isRTL: () => mockRight,
}));
beforeAll(() => setI18nConfig('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

const press = (name: string | RegExp, role: 'button' | 'checkbox' | 'radio' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const panel = () => screen.queryByRole('heading')?.props.children;

test.each([
  [[], 'Bedrooms'],
  [[1], 'Bedroom 1'],
  [[2, 3], 'Bedrooms 2, 3'],
  [[2, 3, 4], 'Bedrooms 2, 3,...'],
  [[0, 1, 2], 'Studio, 1, 2'],
  [[0, 1, 2, 3], 'Studio, 1, 2,...'],
])('the bedrooms %j read "%s"', (ids, text) => {
  expect(bedroomsText(chooseOnly(bedroomsData, ids), bedroomWord)).toBe(text);
});
test('Arabic counts two bedrooms with the word for one, and ten with a word of their own', () => {
  const words = () => [1, 2, 3, 10].map(bedroomWordAbroad);
  const [one, few, many] = ['filter.bedroom1', 'filter.bedroom2', 'filter.bedroom3'];
  expect(words()).toEqual([one, few, few, few]);
  mockRight = true;
  expect(words()).toEqual([one, one, few, many]);
  mockRight = false;
});
test.each([
  [[], 'Property type'],
  [['floor'], 'Floor'],
  [['villa', 'floor', 'farm'], 'Villa, Floor,...'],
])('the types %j read "%s"', (ids, text) => {
  expect(typesText(chooseOnly(propertyTypeData, ids))).toBe(text);
});

test('one panel is open at a time, and what is not confirmed does not count', () => {
  const { store, inStore } = start();
  const confirm = jest.fn();
  render(<WorldPropertyCategories confirmFilterSelection={confirm} />, { wrapper: inStore });
  press('Property type');
  expect(panel()).toBe('Property type');
  press('Villa', 'checkbox');
  press('Bedrooms');
  expect(panel()).toBeUndefined();
  wait(150);
  expect(panel()).toBe('Bedrooms');
  press('3', 'checkbox');
  press('Apply');
  expect(panel()).toBeUndefined();

  // Types and budget are sent as they were.
  const [selection] = confirm.mock.lastCall;
  act(() => void store.dispatch(updateInternationalFilterSelection(selection)));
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

test('the quick filters count while one chooses, and change the general search only when confirmed', async () => {
  const { store, inStore, calls } = start();
  const search = () => readCopy(store.getState(), 'general');
  const isOpen = () => store.getState().searchRevamapReducer.isQuickFitlerOpen;
  const openFilters = jest.fn();
  render(<PropertyCategoriesRevamp filterHandler={openFilters} noOfFilterSelected={2} />, {
    wrapper: inStore,
  });
  press('Property type');
  expect(isOpen()).toBe(true);
  press('Villa', 'checkbox');
  wait(300);
  expect(calls).toMatchObject([{ body: { propertyTypeData: ['villa'], includeProperties: false } }]);
  await calls[0]!.answer({ count: 12 });
  expect(screen.getByText('12 results')).toBeOnTheScreen();
  expect(search().selection).toEqual([]);
  press('Apply');
  expect(isOpen()).toBe(false);
  expect(screen.getByRole('button', { name: 'Villa' })).toBeOnTheScreen();

  press('Buy');
  press('Buy', 'radio');
  expect(search().selection).not.toEqual([]);
  press('Rent', 'radio');
  expect(search()).toMatchObject({ purpose: consts.PROPERTY_RENT, selection: [] });
  expect(panel()).toBeUndefined();

  press('Budget');
  press(/Filters/);
  expect(openFilters).toHaveBeenCalled();
  expect(panel()).toBeUndefined();
});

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
