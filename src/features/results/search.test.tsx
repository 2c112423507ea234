import { act, renderHook } from '@testing-library/react-native';
import { makePlace } from '#/domain/places/places';
import { chooseOnly, getPriceBuyRent } from '#/domain/search/filters';
import { bedroomsData, propertyTypeData } from '#/domain/search/filterTables';
import { COPIES, type CopyName } from '#/domain/search/search';
import { srpUpdateFilterSelection, srpUpdatePurchaseOption } from '#/features/search/state/context';
import { readCopy, useSearchCopy } from '#/features/search/state/copies';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import type { AppAction, AppState } from '#/state/actions';
import { start } from '#/testing/store';
import { fetchPropertyListData } from './state/results';
import { useFeaturedAgents } from './useFeaturedAgents';
import { useResults } from './useResults';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

describe('the copies of the search', () => {
  const selection = [{ name: 'Bedrooms', data: chooseOnly(bedroomsData, [3]) }];
  const places = [makePlace('city', { cityId: 9, name: 'Abha' })];
  const actions: [CopyName, AppAction][] = [
    ['general', { type: 'USER_FILTER_CHANGE', payload: { data: selection } }],
    ['general', { type: 'USER_FILTER_RESET' }],
    ['general', { type: 'USER_PROPERTY_TYPE_CHANGE', payload: { data: { propertyStatus: 'rent' } } }],
    ['general', { type: 'UPDATE_PURCHASE_OPTION', payload: { data: 'rent' } }],
    ['general', { type: 'UPDATE_PROPERTY_CATEGORY', payload: { data: 'commercial' } }],
    ['general', { type: 'SET_SELECTION_LOCATION', payload: { data: places } }],
    ['results', { type: 'SRP_USER_FILTER_CHANGE', payload: { data: selection } }],
    ['results', { type: 'SRP_USER_FILTER_RESET' }],
    ['results', { type: 'SRP_USER_PROPERTY_TYPE_CHANGE', payload: { data: { propertyStatus: 'rent' } } }],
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
    const villas = [{ name: 'propertyType', data: chooseOnly(propertyTypeData, ['villa']) }];
    const [min, max] = getPriceBuyRent('rent');
    store.dispatch(srpUpdatePurchaseOption('rent'));
    store.dispatch(srpUpdateFilterSelection([...villas, { name: 'PropertyPrice', data: [{ min, max }] }]));
    store.dispatch(srpUpdatePurchaseOption('sale'));
    const { srpPropertyPricePreLoadData, srpSelectedFilter } = store.getState().userInfoReducer;
    const [from, to] = getPriceBuyRent('sale');
    expect(srpPropertyPricePreLoadData).toEqual([from, to]);
    expect(srpSelectedFilter).toEqual([...villas, { name: 'PropertyPrice', data: [{ min: from, max: to }] }]);
    store.dispatch(srpUpdateFilterSelection([{ name: 'PropertyPrice', data: [{ min: 5, max: 10 }] }]));
    store.dispatch(srpUpdatePurchaseOption('rent'));
    expect(store.getState().userInfoReducer.srpPropertyPricePreLoadData).toEqual([5, 10]);
  });

  test('a screen reads and writes one copy', () => {
    const { inStore, store } = start();
    const { result } = renderHook(() => useSearchCopy('results'), { wrapper: inStore });
    expect(result.current).toMatchObject({ purpose: 'sale', places: [{ key: 'AllSaudi' }], selection: [] });
    act(() => result.current.apply({ purpose: 'rent', places, selection }));
    expect(result.current).toMatchObject({ purpose: 'rent', places, selection });
    expect(result.current.choice.propertyPrice).toEqual(getPriceBuyRent('rent'));
    expect(readCopy(store.getState(), 'general').purpose).toBe('sale');
    act(() => result.current.clear());
    expect(result.current).toMatchObject({ purpose: 'rent', places, selection: [] });
  });
});

describe('the results', () => {
  const homes = (...ids: number[]) => ids.map(id => ({ id }));
  const ask = (cityId: number, pageNumber = 0, paginateNearby = false) =>
    fetchPropertyListData({
      pageNumber,
      paginateNearby,
      filters: {
        propertyFor: 'sale',
        newSrpPage: true,
        selectedLocationList: [makePlace('city', { cityId, name: 'X' })],
      },
    });

  test('few matches are filled up with homes nearby, page by page, none of them twice', async () => {
    const { store, calls, list } = start();
    store.dispatch(ask(274));
    expect(calls[0]).toMatchObject({
      path: '/gateway/v6/search/listings',
      body: { page: 0, type: 'residential' },
    });
    await calls[0]!.answer({ count: 2, properties: homes(1, 2) });
    expect(list()).toMatchObject({ propertyCount: 2, propertyListData: homes(1, 2), isFetching: true });
    expect(calls[1]).toMatchObject({
      path: '/gateway/v1/search/nearby',
      body: {
        excludePropertiesId: [1, 2],
        page: 0,
        nearbySearch: { location: [39.24339523538947, 21.62869289016167] },
      },
    });
    await calls[1]!.answer({ count: 3, properties: homes(3, 4) });
    expect(list()).toMatchObject({ isFetching: false, isPageFinished: false, propertyCountNearby: 3 });
    store.dispatch(ask(274, 1, true));
    expect(list()).toMatchObject({ isPaginating: true, isFetching: false });
    expect(calls).toHaveLength(3);
    await calls[2]!.answer({ count: 3, properties: homes(4, 5) });
    expect(list()).toMatchObject({
      ...{ isPaginating: false, isPageFinished: true },
      ...{ propertyListData: homes(1, 2), propertyListDataNearby: homes(3, 4, 5) },
    });
  });

  test('when nothing nearby answers, the matches stay and the loader ends', async () => {
    const { store, calls, list } = start();
    store.dispatch(ask(1));
    await calls[0]!.answer({ count: 1, properties: homes(1) });
    await calls[1]!.fail();
    expect(list()).toMatchObject({
      isFetching: false,
      propertyListSuccess: true,
      propertyListData: homes(1),
    });
    expect(list().propertyListFail).toBeFalsy();
  });

  test('a failed page leaves those before it, and can be asked for again', async () => {
    const { store, calls, list } = start();
    store.dispatch(ask(1));
    await calls[0]!.answer({ count: 20, properties: homes(1, 2) });
    store.dispatch(ask(1, 1));
    await calls[1]!.answer({}, 500);
    expect(list()).toMatchObject({
      ...{ propertyListData: homes(1, 2), propertyCount: 20, propertyListSuccess: true },
      ...{ isPaginating: false, isPaginationError: true, propertyListFail: false },
    });
    store.dispatch(ask(1, 1));
    await calls[2]!.answer({ count: 20, properties: homes(2, 3) });
    expect(list()).toMatchObject({ propertyListData: homes(1, 2, 3), isPaginationError: false });
  });

  test('a failed first page is told and leaves no old homes', async () => {
    const { store, calls, list } = start();
    store.dispatch(ask(1));
    await calls[0]!.answer({ count: 20, properties: homes(1) });
    store.dispatch(ask(2));
    await calls[1]!.fail();
    expect(list()).toMatchObject({ isFetching: false, propertyListFail: true, propertyListData: [] });
  });

  test('a late answer for another city changes nothing, nor do the homes near it', async () => {
    const { store, calls, list } = start();
    store.dispatch(ask(1));
    store.dispatch(ask(2));
    await calls[0]!.answer({ count: 20, properties: homes(1) });
    expect(list()).toMatchObject({ isFetching: true, propertyListData: [] });
    await calls[1]!.answer({ count: 1, properties: homes(2) });
    store.dispatch(ask(3));
    await calls[2]!.answer({ count: 9, properties: homes(8) });
    expect(list()).toMatchObject({ propertyListDataNearby: [], propertyListData: [] });
    await calls[3]!.answer({ count: 20, properties: homes(3) });
    expect(list()).toMatchObject({
      isFetching: false,
      propertyListData: homes(3),
      propertyListDataNearby: [],
    });
  });

  test('a search for a place is remembered, the whole country is not', async () => {
    const { store, calls } = start();
    const searches = () => store.getState().userInfoReducer.previousRecentSearchItems;
    store.dispatch(ask(1));
    await calls[0]!.answer({ count: 20, properties: homes(1) });
    expect(searches()).toBeUndefined();
    store.dispatch({
      type: 'SRP_SET_SELECTION_LOCATION',
      payload: { data: [makePlace('city', { cityId: 7, name: 'Abha' })] },
    });
    store.dispatch(ask(7));
    await calls[1]!.answer({ count: 20, properties: homes(1) });
    expect(searches()).toMatchObject([{ cityId: [7], city: ['Abha'], propertyForSlug: 'sale' }]);
    store.dispatch({ type: 'RESET_USER_DATA' });
    expect(searches()).toBeUndefined();
  });

  test('five whole searches are kept for each purpose, one for each place and row of types', () => {
    const { store } = start();
    const make = (cityId: number, time: number) =>
      store.dispatch({
        type: 'PREVIOUS_SEARCH',
        payload: { data: { propertyFor: 'sale', filterSelectionData: [], locationInfo: { cityId }, time } },
      });
    for (const cityId of [1, 2, 3, 4, 5, 3, 6]) make(cityId, cityId);
    const { previousBuySearches = [], buyCount, previousRentSearches } = store.getState().userInfoReducer;
    expect(previousBuySearches.map(({ time }) => time)).toEqual([6, 3, 5, 4, 2]);
    expect([buyCount, previousRentSearches]).toEqual([5, undefined]);
  });

  test('a screen asks anew when the search changes, and goes on nearby where few match', async () => {
    const { store, calls, inStore } = start();
    const { result } = renderHook(() => useResults(), { wrapper: inStore });
    await calls[0]!.answer({ count: 20, properties: homes(1, 2) });
    act(() => result.current.more());
    expect(calls[1]!.body).toMatchObject({ page: 1, pageSize: 16 });
    act(() => store.dispatch(srpUpdatePurchaseOption('rent')));
    expect(calls[2]!.body).toMatchObject({ page: 0, propertyFor: 'rent' });
    await calls[2]!.answer({ count: 1, properties: homes(3) });
    await calls[3]!.answer({ count: 30, properties: homes(...Array.from({ length: 10 }, (_, i) => 10 + i)) });
    expect(result.current).toMatchObject({ isThin: true, ended: false, nearbyCount: 30 });
    act(() => result.current.more());
    act(() => result.current.more());
    expect(calls).toHaveLength(5);
    expect(calls[4]).toMatchObject({ path: '/gateway/v1/search/nearby', body: { page: 1 } });
  });

  test('a failed top-up is asked for again by itself, without restarting the search', async () => {
    const { calls, inStore } = start();
    const { result } = renderHook(() => useResults(), { wrapper: inStore });
    await calls[0]!.answer({ count: 1, properties: homes(1) });
    await calls[1]!.fail();
    expect(result.current.failedMore).toBe(true);
    act(() => result.current.more());
    act(() => result.current.more());
    expect(calls.slice(2)).toMatchObject([{ path: '/gateway/v1/search/nearby', body: { page: 0 } }]);
    await calls[2]!.answer({ count: 1, properties: homes(2) });
    expect(result.current).toMatchObject({ rows: homes(1), nearbyRows: homes(2), failedMore: false });
  });

  test('the agents of one district go as soon as another is chosen', async () => {
    const { store, calls, inStore } = start();
    const choose = (districtId: number) =>
      store.dispatch(
        srpOnSetSelectionLocation([makePlace('district', { cityId: 1, districtId, name: 'X' })]),
      );
    choose(1);
    const { result } = renderHook(() => useFeaturedAgents(), { wrapper: inStore });
    await calls[0]!.answer({ agent: homes(7) });
    expect(result.current).toEqual({ agent: homes(7) });
    act(() => choose(2));
    expect(result.current).toBeUndefined();
  });

  test('the category goes with the search and with its top-up', async () => {
    const { store, calls, inStore } = start();
    store.dispatch({ type: 'SRP_UPDATE_PROPERTY_CATEGORY', payload: { data: 'commercial' } });
    renderHook(() => useResults(), { wrapper: inStore });
    await calls[0]!.answer({ count: 1, properties: homes(1) });
    expect(calls.map(({ body }) => body.type)).toEqual(['commercial', 'commercial']);
  });

  test('a page that is drawn anew keeps the list, unless it had failed', async () => {
    const { calls, inStore } = start();
    const open = () => renderHook(() => useResults(), { wrapper: inStore });
    const first = open();
    await calls[0]!.answer({}, 500);
    first.unmount();
    const second = open();
    expect(calls).toHaveLength(2);
    await calls[1]!.answer({ count: 20, properties: homes(1, 2) });
    second.unmount();
    const { result } = open();
    expect(result.current.rows).toHaveLength(2);
    expect(calls).toHaveLength(2);
    act(() => result.current.restart());
    expect(calls).toHaveLength(3);
  });
});
