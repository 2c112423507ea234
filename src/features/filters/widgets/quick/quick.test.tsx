import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { chooseOnly } from '#/domain/search/filters';
import { bedroomsData, propertyTypeData } from '#/domain/search/filterTables';
import { readCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { PropertyCategoriesRevamp } from '../../kit/PropertyCategoriesRevamp';
import { SortingList } from '../SortingList';
import { bedroomWord, bedroomWordAbroad, chosenBedrooms, typesText } from './labels';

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
  expect(chosenBedrooms(chooseOnly(bedroomsData, ids), bedroomWord)).toBe(text);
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
  [['villa-townhouse', 'floor', 'farm-house'], 'Villa / townhouse, Floor,...'],
])('the types %j read "%s"', (ids, text) => {
  expect(typesText(chooseOnly(propertyTypeData, ids))).toBe(text);
});

test('the quick filters count while one chooses, and change the search only when confirmed', async () => {
  const { store, inStore, calls } = start();
  const search = () => readCopy(store.getState(), 'projects');
  const openFilters = jest.fn();
  render(<PropertyCategoriesRevamp filterHandler={openFilters} noOfFilterSelected={2} />, {
    wrapper: inStore,
  });
  press('Property type');
  press('Villa / townhouse', 'checkbox');
  wait(300);
  expect(calls).toMatchObject([
    { body: { propertyTypeData: ['villa-townhouse'], includeProperties: false } },
  ]);
  await calls[0]!.answer({ count: 12 });
  expect(screen.getByText('12 results')).toBeOnTheScreen();
  expect(search().selection).toEqual([]);
  press('Apply');
  expect(panel()).toBeUndefined();
  expect(screen.getByRole('button', { name: 'Villa / townhouse' })).toBeOnTheScreen();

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

test('whoever has never sorted the results sees the usual order, and can choose any', () => {
  const { store, inStore } = start();
  const sheet = createRef<SheetHandle>();
  render(<SortingList ref={sheet} />, { wrapper: inStore });
  act(() => sheet.current?.open());
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Most relevant');
  press('Most relevant', 'radio');
  expect(store.getState().userInfoReducer.sortBy).toMatchObject({ title: 'filter.relevance' });
});
