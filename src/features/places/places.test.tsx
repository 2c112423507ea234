import { act, renderHook } from '@testing-library/react-native';
import { makePlace } from '#/domain/places/places';
import { fetchFilterProperties, setVerifiedFilterAction } from '#/features/filters/state/count';
import { fetchOtherLangAllCityList, fetchSearchCityList } from '#/features/search/state/cityLists';
import { srpUpdateFilterSelection } from '#/features/search/state/context';
import { findDistrictCurrentLocation } from '#/features/search/state/placeSearch';
import { setSerachedData } from '#/features/session/state/login';
import { updateUserInfo } from '#/features/session/state/user';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { useFoundPlaces, useTopLocations } from './placeLists';
import { useRecentPlaces, useSearchSync } from './state/recent';
import { resetSearchedData, saidSearch, searchedTextRequest } from './state/text';

let mockRight = false;
jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  isRTL: () => mockRight,
}));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

describe('the place search', () => {
  test('only the newest text finds places, and the pickers’ lists stay as they were', async () => {
    const { store, calls, inStore } = start();
    const { locationFilterReducer: pickers } = store.getState();
    const { result, rerender } = renderHook((text: string) => useFoundPlaces({ text, propertyFor: 'sale' }), {
      wrapper: inStore,
      initialProps: 'r',
    });
    rerender('ri');
    await calls[1]!.answer([{ title: 'Riyadh' }]);
    await calls[0]!.answer([{ title: 'Rabigh' }]);
    expect(result.current).toMatchObject({ find: 'ri', found: [{ title: 'Riyadh' }] });
    expect(store.getState().searchRevamapReducer.isListFetching).toBe(false);
    store.dispatch(fetchSearchCityList({ suggest: true }));
    await calls[2]!.answer({}, 500);
    expect(store.getState().searchRevamapReducer.searchCityFail).toBe(true);
    expect(store.getState().locationFilterReducer).toBe(pickers);
  });

  test('one list of cities serves the search and the pickers, in the language that was asked for', async () => {
    const { store, calls } = start();
    store.dispatch(fetchSearchCityList({ searchData: { propertyFor: 'sale' } }));
    expect(calls).toHaveLength(1);
    const allCities = [{ cityId: 1, title: 'Riyadh' }];
    await calls[0]!.answer({ allCities });
    const { searchRevamapReducer, locationFilterReducer } = store.getState();
    for (const lists of [searchRevamapReducer, locationFilterReducer])
      expect(lists).toMatchObject({ searchCityAllList: allCities, allCitiesEnglishList: allCities });
  });

  test('a refusal for the other language reaches who asked, once, and nobody else', async () => {
    const { store, calls } = start();
    const asked = { locale: 'ar', onSuccess: jest.fn(), onFail: jest.fn() };
    const before = store.getState().searchRevamapReducer;
    store.dispatch(fetchOtherLangAllCityList(asked));
    await calls[0]!.answer({}, 500);
    expect(asked.onFail).toHaveBeenCalledTimes(1);
    expect(store.getState().searchRevamapReducer).toBe(before);
    store.dispatch(fetchOtherLangAllCityList(asked));
    await calls[1]!.answer({ allCities: [{ title: 'الرياض' }] });
    expect(asked.onSuccess).toHaveBeenCalledTimes(1);
    expect(store.getState().searchRevamapReducer.allCitiesArabicList).toEqual([{ title: 'الرياض' }]);
  });

  test('the district around the phone is found for whoever asked, and chosen in no list', async () => {
    const { store, calls } = start();
    const here = findDistrictCurrentLocation({ bodyData: {} });
    store.dispatch(here);
    await calls[0]!.answer(makePlace('district', { districtId: 5, name: 'Olaya', city: 'Riyadh' }));
    const { isFetching, selectedLocationList, srpSelectedLocationList } =
      store.getState().searchRevamapReducer;
    expect([isFetching, selectedLocationList, srpSelectedLocationList]).toEqual([false, [], undefined]);
  });

  test('each language remembers its own cities, each of them once', () => {
    const { inStore } = start();
    const { result, rerender } = renderHook(() => useRecentPlaces(), { wrapper: inStore });
    const remember = (name: string) =>
      act(() => result.current.remember(makePlace('city', { cityId: 1, name })));
    const turn = (isRight: boolean) => {
      mockRight = isRight;
      rerender({});
    };
    remember('Riyadh');
    remember('Riyadh');
    turn(true);
    expect(result.current.cities).toEqual([]);
    remember('الرياض');
    turn(false);
    expect(result.current.cities.map(({ title }) => title)).toEqual(['Riyadh']);
  });
});

test('what a guest searched goes to the account before the account’s searches come back', async () => {
  const { store, calls, inStore } = start();
  const mine = { cityId: [1], propertyForSlug: 'sale', searchTimestamp: 5 };
  const theirs = { cityId: [2], propertyForSlug: 'sale', searchTimestamp: 9 };
  store.dispatch({ type: 'RECENT_SEARCH_ITEM', payload: { data: mine } });
  renderHook(() => useSearchSync(), { wrapper: inStore });
  expect(calls).toHaveLength(0);
  act(() => store.dispatch(updateUserInfo({ data: { id: 7, token: 't', refreshToken: 'r' } })));
  expect(calls.map(({ body }) => body)).toEqual([{ userSearch: [mine] }]);
  await calls[0]!.answer({});
  // The account’s list may stand in a record.
  await calls[1]!.answer({ userSearch: [theirs] });
  expect(store.getState().userInfoReducer.previousRecentSearchItems).toEqual([theirs, mine]);
});

test('a choice is counted without what it leaves open; clearing the filters wants all listings again', async () => {
  const { store, calls } = start();
  const count = (propertyFor: string) =>
    store.dispatch(fetchFilterProperties({ filters: { propertyFor, newSrpPage: true } }));
  count('sale');
  count('rent');
  await calls[1]!.answer({ count: 3 });
  await calls[0]!.answer({ count: 900 });
  expect(store.getState().filterReducer).toMatchObject({ propertiesCount: 3 });
  expect(calls[0]!.body).toEqual({
    propertyFor: 'sale',
    regionId: 1,
    view: 'LIST_VIEW_MOBILE',
    includeSelectedDistrictIdCount: true,
  });
  store.dispatch(setVerifiedFilterAction({ isVerifiedSRP: true }));
  store.dispatch(srpUpdateFilterSelection([]));
  expect(store.getState().filterReducer.isVerifiedSRP).toBe(true);
  store.dispatch(srpUpdateFilterSelection());
  expect(store.getState().filterReducer.isVerifiedSRP).toBeNull();
});

test('a failed place search leaves no matches of the earlier text', async () => {
  const { calls, inStore } = start();
  const { result, rerender } = renderHook((text: string) => useFoundPlaces({ text, propertyFor: 'sale' }), {
    wrapper: inStore,
    initialProps: 'Riy',
  });
  await calls[0]!.answer([{ title: 'Riyadh' }]);
  expect(result.current.found).toHaveLength(1);
  rerender('Jed');
  await calls[1]!.fail();
  expect(result.current).toMatchObject({ hasFailed: true, found: undefined });
});

test('the cities to choose from stay when asking for them again fails', async () => {
  const { calls, inStore } = start();
  const { result, rerender } = renderHook(useTopLocations, { wrapper: inStore, initialProps: 'sale' });
  await calls[0]!.fail();
  expect(result.current).toMatchObject({ hasFailed: true, found: undefined });
  act(() => result.current.retry());
  await calls[1]!.answer({ allCities: [{ cityId: 1, title: 'Riyadh', popular: true }] });
  rerender('rent');
  await calls[2]!.fail();
  expect(result.current).toMatchObject({ hasFailed: false, found: [{ key: 'AllSaudi' }, { cityId: 1 }] });
});

describe('a typed sentence', () => {
  const ask = searchedTextRequest({ params: { question: 'villa for sale' } });

  test('becomes a search at the usual prices of what it asks for', async () => {
    const { store, calls } = start();
    store.dispatch(ask);
    await calls[0]!.answer({
      filters: { propertyFor: 'sale', propertyTypeData: ['villa'], furnishingTypeId: '481' },
      location: { cityId: 1, cityName: 'Riyadh', districtId: [5], districtName: ['Olaya'] },
    });
    const said = saidSearch(store.getState().textSearchReducer, 'rent');
    expect(said).toMatchObject({ purpose: 'sale', places: [{ title: 'Olaya, Riyadh', districtId: 5 }] });
    expect(said.selection?.map(({ name }) => name)).toEqual(['propertyType', 'furnishings']);
  });

  test('leaves nothing to whoever comes after a sign-out', () => {
    const { store } = start();
    const box = () => store.getState().loginReducer;
    const { searchedText, showSearchedTextTab } = box();
    store.dispatch(setSerachedData({ searchedText: 'villa for sale', showSearchedTextTab: false }));
    store.dispatch({ type: 'RESET_USER_INFO' });
    expect([box().searchedText, box().showSearchedTextTab]).toEqual([searchedText, showSearchedTextTab]);
  });

  test('that names no place searches the whole country', async () => {
    const { store, calls } = start();
    store.dispatch(ask);
    await calls[0]!.answer({ filters: { propertyFor: 'rent' }, location: null });
    expect(saidSearch(store.getState().textSearchReducer)).toMatchObject({ purpose: 'rent', places: [] });
  });

  test.each([
    [500, '{}', true],
    [500, '{"status":false,"message":"Internal"}', true],
    [200, '{"status":tr', true],
    [200, '{"status":true,"data":null}', true],
    [401, '', false],
  ])('that is answered with %d %s shows a problem: %p', async (status, body, isShown) => {
    const { store } = start();
    jest.mocked(fetch).mockImplementation(async () => new Response(body, { status }));
    await act(async () => store.dispatch(ask));
    const { isLoading, errorMessage } = store.getState().textSearchReducer;
    expect([isLoading, Boolean(errorMessage)]).toEqual([false, isShown]);
  });

  test('that was given up changes nothing any more', async () => {
    const { store, calls } = start();
    store.dispatch(ask);
    store.dispatch(resetSearchedData());
    await calls[0]!.answer('Invalid query', 500);
    expect(store.getState().textSearchReducer.errorMessage).toBeNull();
  });

  test.each([
    ['Invalid query', 'Invalid query'],
    [{ odd: 1 }, 'Something went wrong'],
  ])('that is refused with %p says so', async (data, text) => {
    setI18nConfig('en');
    const { store, calls } = start();
    store.dispatch(ask);
    await calls[0]!.answer(data as object, 500);
    expect(store.getState().textSearchReducer).toMatchObject({
      isLoading: false,
      errorMessage: expect.stringContaining(text),
    });
  });
});
