import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  chooseOnly,
  countSet,
  entryOf,
  FILTERS,
  getPriceBuyRent,
  rangeOf,
  updateFilter,
} from '#/domain/search/filters';
import { propertyTypeData } from '#/domain/search/filterTables';
import type { UnitFilter } from '#/domain/search/unitFilters';
import { readCopy } from '#/features/search/state/copies';
import { recorder } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { setI18nConfig } from '#/services/texts';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { nothingChosen, projectsMode, resultsMode, unitFilterOf, unitMode } from './modes';
import { FiltersPage } from './screens/FiltersPage';
import { FILTER_SECTIONS } from './sections';

beforeAll(() => setI18nConfig('en'));
beforeEach(() => {
  jest.useFakeTimers();
  recorder.length = 0;
});
afterEach(() => jest.restoreAllMocks());

const press = (name: string | RegExp, role: 'button' | 'checkbox' | 'radio' | 'switch' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));
const sent = async () => {
  await act(async () => {});
  return recorder.map(({ name }) => name);
};

function open(mode = resultsMode) {
  const back = start();
  const close = jest.fn();
  const page = <FiltersPage mode={mode} onClose={close} />;
  const search = (copy: 'projects' | 'results' = 'results') => readCopy(back.store.getState(), copy);
  return { ...back, close, search, show: () => render(page, { wrapper: back.inStore }) };
}
const villas = [{ name: consts.PROPPERTY_TYPE, data: chooseOnly(propertyTypeData, ['villa-townhouse']) }];

test('nothing is written before it is applied, and the button says how much that shows', async () => {
  const { store, calls, close, search, show } = open();
  show();
  const before = store.getState().userInfoReducer;
  press('Rent', 'radio');
  press('Commercial properties only', 'switch');
  press('Commercial properties only', 'switch');
  press('Villa / townhouse', 'checkbox');
  act(() => jest.advanceTimersByTime(300));
  expect(calls.at(-1)?.body).toMatchObject({ propertyFor: 'rent', propertyTypeData: ['villa-townhouse'] });
  await calls.at(-1)?.answer({ count: 212 });
  expect(store.getState().userInfoReducer).toBe(before);
  press('Close');
  expect(close).toHaveBeenCalledTimes(1);

  press('Show 212 homes');
  expect(close).toHaveBeenCalledTimes(2);
  expect(search('projects')).toMatchObject({ purpose: 'sale', selection: [] });
  const { purpose, selection } = search();
  expect([purpose, countSet(selection ?? [], { purpose })]).toEqual(['rent', 1]);
  expect(await sent()).toEqual([
    events.VIEW_COMMERCIAL_PROP,
    events.VIEW_COMMERCIAL_PROP,
    events.QUICK_FILTER_APPLIED,
    events.PROPERTY_TYPE_SELECTED,
  ]);
});

test('a type that is chosen and taken back is no change', async () => {
  const { show } = open();
  show();
  press('Villa / townhouse', 'checkbox');
  press('Villa / townhouse', 'checkbox');
  press('Apply');
  expect(await sent()).toEqual([events.QUICK_FILTER_APPLIED]);
});

test('clearing the results takes back the filters at once, and whoever rents goes on renting', () => {
  const { store, search, show } = open();
  for (const action of resultsMode.apply({
    purpose: 'rent',
    category: consts.RESIDENTIAL,
    selection: villas,
    isVerified: true,
  }))
    store.dispatch(action);
  show();
  expect(screen.getByRole('checkbox', { name: 'Villa / townhouse' })).toBeChecked();
  press('Clear');
  expect(search()).toMatchObject({ purpose: 'rent', selection: [] });
  expect(store.getState().userInfoReducer.srpPropertyPricePreLoadData).toEqual(getPriceBuyRent('rent'));
  expect(store.getState().filterReducer.isVerifiedSRP).toBeNull();
  expect(screen.getByRole('checkbox', { name: 'Villa / townhouse' })).not.toBeChecked();
  expect(screen.getByRole('radio', { name: 'Rent' })).toBeChecked();
  expect(screen.getByRole('button', { name: 'Clear' })).toBeDisabled();
});

test('verified projects to rent are still wanted when the page opens again, and change no results', () => {
  const { store, search, show } = open(projectsMode);
  show();
  press('Rent', 'radio');
  press('Verified only', 'switch');
  press('Apply');
  expect([search('projects').purpose, search().purpose]).toEqual(['rent', 'sale']);
  expect(resultsMode.read(store.getState()).isVerified).toBe(false);
  screen.unmount();
  show();
  expect(screen.getByRole('radio', { name: 'Rent' })).toBeChecked();
  expect(screen.getByRole('switch', { name: 'Verified only' })).toBeChecked();
});

test('the units of a project have a filter of their own', async () => {
  const save = jest.fn(
    (_: UnitFilter): AppAction => ({ type: 'VERIFIED_PROPERTY_FLAG', payload: { isVerifiedSRP: null } }),
  );
  const held = { propertyFor: 'sale', bedroomsCount: [3], priceRange: [500_000, 1_000_000] };
  const { store, calls, show } = open(unitMode(held, save));
  const before = store.getState().userInfoReducer;
  show();
  expect(screen.queryByText('Age of the property')).toBeNull();
  press('Available units only', 'switch');
  press('Villa / townhouse', 'checkbox');
  press('Apply');
  expect(save.mock.calls).toEqual([
    [
      expect.objectContaining({
        ...held,
        propertyTypeData: ['villa-townhouse'],
        showAvailableOnly: true,
        page: 0,
      }),
    ],
  ]);
  expect([store.getState().userInfoReducer, calls, await sent()]).toEqual([before, [], []]);
  press('Clear');
  press('Apply');
  const [filter] = save.mock.lastCall ?? [];
  expect(filter).toMatchObject({ bedroomsCount: [], priceRange: getPriceBuyRent('sale') });
});

test('units that show for both purposes can be narrowed to one, and that be taken back', () => {
  const save = jest.fn(
    (_: UnitFilter): AppAction => ({ type: 'VERIFIED_PROPERTY_FLAG', payload: { isVerifiedSRP: null } }),
  );
  open(unitMode({ propertyFor: '' }, save)).show();
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  press('Rent', 'radio');
  press('Apply');
  expect(save).toHaveBeenLastCalledWith(
    expect.objectContaining({ propertyFor: 'rent', priceRange: getPriceBuyRent('rent') }),
  );
  press('Clear');
  press('Apply');
  expect(save).toHaveBeenLastCalledWith(expect.objectContaining({ propertyFor: '' }));
});

test('prices to buy are forgotten when one turns to renting', () => {
  const { search, show } = open();
  show();
  fireEvent(screen.getAllByRole('slider', { name: 'Maximum' })[0]!, 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  press('Rent', 'radio');
  press('Apply');
  const [min, max] = getPriceBuyRent('rent');
  expect(rangeOf(entryOf(search().selection ?? [], consts.PROPERTY_PRICE))).toEqual({ min, max });
});

const forUnits = FILTER_SECTIONS.filter(({ isForSearches }) => !isForSearches);
test.each(forUnits)('$name narrows the units of a project too, or is `isForSearches`', ({ name }) => {
  const filter = FILTERS[name];
  const category = 'category' in filter ? filter.category : consts.RESIDENTIAL;
  const open = { purpose: 'sale', category, selection: nothingChosen({ purpose: 'sale', category }) };
  const data =
    'steps' in filter ? [{ min: 1000, max: 2000 }] : chooseOnly(filter.options, [filter.options[0]?.id]);
  const narrowed = { ...open, selection: updateFilter(name, open.selection, data) };
  expect(unitFilterOf(narrowed)).not.toEqual(unitFilterOf(open));
});
