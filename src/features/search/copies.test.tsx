import { act, render, renderHook, screen } from '@testing-library/react-native';
import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { Kept } from '#/components/pages/Kept';
import { makePlace } from '#/domain/places/places';
import { chooseOnly, getPriceBuyRent, type Options } from '#/domain/search/filters';
import {
  bedroomsData,
  commercialPropertyTypeData,
  parkingData,
  propertyTypeData,
} from '#/domain/search/filterTables';
import { type Search, searchOf } from '#/domain/search/search';
import { selectSearchFacts } from '#/features/banners/searchFacts';
import { forgetPerson } from '#/features/session/session';
import { consts } from '#/services/names/consts';
import { type AppAction, type AppState, useApp } from '#/state/actions';
import { start } from '#/testing/store';
import {
  addRecentSearch,
  srpUpdateFilterSelection,
  updateFilterSelection,
  updateProjectStatus,
} from './state/context';
import { readCopy, startOver, useSearchCopy } from './state/copies';
import { COPIES, type CopyName, searchActions } from './state/copyTable';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

describe('the copies of the search', () => {
  const selection = [{ name: 'Bedrooms', data: chooseOnly(bedroomsData, [3]) }];
  const places = [makePlace('city', { cityId: 9, name: 'Abha' })];
  const actions: [CopyName, AppAction][] = [
    ['projects', { type: 'USER_FILTER_CHANGE', payload: { data: selection } }],
    ['projects', { type: 'USER_FILTER_RESET' }],
    ['projects', { type: 'USER_PROPERTY_TYPE_CHANGE', payload: { data: { propertyStatus: 'rent' } } }],
    ['projects', { type: 'UPDATE_PURCHASE_OPTION', payload: { data: 'rent' } }],
    ['projects', { type: 'UPDATE_PROPERTY_CATEGORY', payload: { data: 'commercial' } }],
    ['projects', { type: 'SET_SELECTION_LOCATION', payload: { data: places } }],
    ['results', { type: 'SRP_USER_FILTER_CHANGE', payload: { data: selection } }],
    ['results', { type: 'SRP_USER_FILTER_RESET' }],
    ['results', { type: 'SRP_UPDATE_PURCHASE_OPTION', payload: { data: 'rent' } }],
    ['results', { type: 'SRP_UPDATE_PROPERTY_CATEGORY', payload: { data: 'commercial' } }],
    ['results', { type: 'SRP_SET_SELECTION_LOCATION', payload: { data: places } }],
    ['abroad', { type: 'INTERNATIONAL_FILTER_CHANGE', payload: { data: selection } }],
    ['abroad', { type: 'INTERNATIONAL_FILTER_RESET' }],
    ['plans', { type: 'USER_FILTER_CHANGE_MUHAKATAT', payload: { data: selection } }],
    ['plans', { type: 'USER_FILTER_RESET_MUHAKATAT', payload: {} }],
  ];
  /** All fields of a copy as the store holds them. */
  const held = (state: AppState, copy: CopyName) => {
    const { slice, lists, set, clear, places: field, ...own } = { places: '', ...COPIES[copy] };
    const fields = state[slice] as unknown as Record<string, unknown>;
    return [
      (state.searchRevamapReducer as unknown as Record<string, unknown>)[field],
      ...[...Object.values(own), ...Object.values(lists)].map(name => fields[name as string]),
    ];
  };

  test.each(actions)('only the copy %s is changed by %p', (copy, action) => {
    const { store } = start();
    const before = store.getState();
    store.dispatch(action);
    const now = store.getState();
    for (const name of Object.keys(COPIES) as CopyName[]) {
      const isSame = held(now, name).every((value, i) => value === held(before, name)[i]);
      expect([name, isSame]).toEqual([name, name !== copy]);
    }
  });

  test('after a rent search was cleared, homes for sale have no upper price', () => {
    const { store } = start();
    const villas = [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa-townhouse']) }];
    const [min, max] = getPriceBuyRent('rent');
    const turn = (data: string) => store.dispatch({ type: 'SRP_UPDATE_PURCHASE_OPTION', payload: { data } });
    turn('rent');
    store.dispatch(srpUpdateFilterSelection([...villas, { name: 'PropertyPrice', data: [{ min, max }] }]));
    turn('sale');
    const { srpPropertyPricePreLoadData, srpSelectedFilter } = store.getState().userInfoReducer;
    const [from, to] = getPriceBuyRent('sale');
    expect(srpPropertyPricePreLoadData).toEqual([from, to]);
    expect(srpSelectedFilter).toEqual([...villas, { name: 'PropertyPrice', data: [{ min: from, max: to }] }]);
    store.dispatch(srpUpdateFilterSelection([{ name: 'PropertyPrice', data: [{ min: 5, max: 10 }] }]));
    turn('rent');
    expect(store.getState().userInfoReducer.srpPropertyPricePreLoadData).toEqual([5, 10]);
  });

  test('another category takes back what only the old one offers', () => {
    const { store } = start();
    const chosen = (name: string, data: Options, id: number | string) => ({
      name,
      data: chooseOnly(data, [id]),
    });
    const size = { name: 'PropertySize', data: [{ min: 50, max: 500 }] };
    const turn = (data: string) => store.dispatch({ type: 'UPDATE_PROPERTY_CATEGORY', payload: { data } });
    const { summary } = COPIES.projects;
    const offices = chosen('propertyType', commercialPropertyTypeData, 'office-space');
    turn('commercial');
    store.dispatch(updateFilterSelection([offices, chosen('PARKING_COUNT', parkingData, 2), size]));
    turn('commercial');
    expect(store.getState().userInfoReducer[summary]?.propertyType).toEqual(['office-space']);
    turn('residential');
    expect(readCopy(store.getState(), 'projects').selection).toEqual([
      { name: 'propertyType', data: chooseOnly(propertyTypeData) },
      size,
    ]);
    store.dispatch(updateFilterSelection([chosen('Bedrooms', bedroomsData, 3), size]));
    turn('commercial');
    expect(readCopy(store.getState(), 'projects').selection).toEqual([size]);
  });

  test('a screen reads and writes one copy', () => {
    const { inStore, store } = start();
    const { result } = renderHook(() => useSearchCopy('results'), { wrapper: inStore });
    expect(result.current).toMatchObject({ purpose: 'sale', places: [{ key: 'AllSaudi' }], selection: [] });
    act(() => result.current.apply({ purpose: 'rent', places, selection }));
    expect(result.current).toMatchObject({ purpose: 'rent', places, selection });
    expect(result.current.choice.propertyPrice).toEqual(getPriceBuyRent('rent'));
    expect(readCopy(store.getState(), 'projects').purpose).toBe('sale');
    act(() => result.current.clear());
    expect(result.current).toMatchObject({ purpose: 'rent', places, selection: [] });
  });
});

test('verified homes alone are wanted until another search begins', () => {
  const { store } = start();
  const { purpose, selection, ...rest } = searchOf({ propertyFor: 'rent', propertyTypeData: ['villa'] });
  const write = (search: Search) => {
    for (const action of searchActions('results', search)) store.dispatch(action);
    return store.getState().filterReducer.isVerifiedSRP;
  };
  store.dispatch({ type: 'VERIFIED_PROPERTY_FLAG', payload: { isVerifiedSRP: true } });
  expect(write({ purpose, selection })).toBe(true);
  expect(write({ purpose, selection, ...rest })).toBeNull();
  expect(readCopy(store.getState(), 'results').selection).toEqual(selection);
});

test('after a change of the language every list begins anew', () => {
  const { store } = start();
  const copies = Object.keys(COPIES) as CopyName[];
  const lists = () => copies.map(copy => readCopy(store.getState(), copy));
  const first = lists();
  const places = [makePlace('city', { cityId: 9, name: 'Abha' })];
  const selection = [{ name: 'PropertySize', data: [{ min: 50, max: 500 }] }];
  const search = { purpose: 'rent', category: 'commercial', places, selection };
  for (const copy of copies) searchActions(copy, search).forEach(store.dispatch);
  startOver().forEach(store.dispatch);
  expect(lists()).toEqual(first);
});

const cityOf = (state: AppState) => readCopy(state, 'results').places[0]?.title;
const City = ({ list }: { list: string }) => <Text>{`${list} in ${useApp(cityOf)}`}</Text>;

/** As a list does that asks for its homes: the store changes before React has looked at it again. */
function Asking() {
  const { apply } = useSearchCopy('results');
  const ask = useEffectEvent(() => apply({ places: [makePlace('city', { name: 'Taif' })] }));
  useLayoutEffect(() => ask(), []);
  return null;
}

test('what comes back into sight shows the search that was chosen meanwhile', () => {
  const { store, inStore } = start();
  const choose = (name: string) =>
    act(() => searchActions('results', { places: [makePlace('city', { name })] }).forEach(store.dispatch));
  const page = (isShown: boolean, list: ReactNode) => (
    <Kept isShown={isShown}>
      <Kept isShown>{list}</Kept>
    </Kept>
  );
  const { rerender } = render(page(true, <City list="Some" />), { wrapper: inStore });
  choose('Abha');
  // Drawn for another reason than a change of the store, after which React looks there less.
  const homes = <City list="Homes" />;
  rerender(page(true, homes));
  rerender(page(false, homes));
  choose('Hail');
  rerender(page(true, homes));
  expect(screen.getByText('Homes in Hail')).toBeTruthy();

  const asking = (
    <>
      {homes}
      <Asking />
    </>
  );
  rerender(page(true, asking));
  choose('Hail');
  rerender(page(false, asking));
  rerender(page(true, asking));
  expect(screen.getByText('Homes in Taif')).toBeTruthy();
});

test.each([
  ['begins a search of their own after an expired session', true, [], false],
  ['keeps what they have searched as a guest since then', true, [{ id: 1 }], true],
  ['keeps the search that stands there after a sign-out', false, [], true],
])('somebody else who signs in %s', (_, isExpired, searched, isKept) => {
  const { store } = start();
  const places = [makePlace('city', { cityId: 9, name: 'Abha' })];
  searchActions('results', { places }).forEach(store.dispatch);
  forgetPerson(store, '', isExpired);
  for (const data of searched) store.dispatch(addRecentSearch({ data } as never));
  store.dispatch({ type: 'FORGET_UNFINISHED' });
  expect(readCopy(store.getState(), 'results').places === places).toBe(isKept);
});

test('a search is written purpose first, and what it leaves open is not written', () => {
  const types = (...asked: Parameters<typeof searchActions>) =>
    searchActions(...asked).map(({ type }) => type);
  expect(types('results', { selection: null, places: [], purpose: 'sale' })).toEqual([
    'SRP_UPDATE_PURCHASE_OPTION',
    'SRP_SET_SELECTION_LOCATION',
    'SRP_USER_FILTER_RESET',
  ]);
  expect(types('projects', { purpose: 'sale', category: 'x' }, ['category'])).toEqual([
    'UPDATE_PROPERTY_CATEGORY',
  ]);
  expect(types('plans', { selection: null })).toEqual(['USER_FILTER_RESET_MUHAKATAT']);
});

test.each([
  ['projects', consts.PROJECT_STATUS, 9],
  ['results', false, 7],
])(
  'among the %s, their own search counts for the requirement form, events and leads',
  (_, status, cityId) => {
    const { store } = start();
    const choose = (copy: CopyName, id: number) => {
      const places = [makePlace('city', { cityId: id, name: 'X' })];
      for (const action of searchActions(copy, { places })) store.dispatch(action);
    };
    choose('projects', 9);
    choose('results', 7);
    store.dispatch(updateProjectStatus({ projectStatus: status }));
    expect(selectSearchFacts(store.getState()).places).toMatchObject([{ cityId }]);
    store.dispatch({ type: 'RESULTS_REQUIREMENT_BANNER_PRESSED' });
    expect(store.getState().matchMakerReducer.autoFillData?.cityId).toBe(cityId);
  },
);
