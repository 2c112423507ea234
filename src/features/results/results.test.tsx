import { act, render, renderHook } from '@testing-library/react-native';
import { makePlace } from '#/domain/places/places';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import { updateLastView } from '#/features/search/state/view';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { fetchPropertyListData, ownListingChanged } from './state/results';
import { FeaturedAgentsSearch, useFeaturedAgents } from './useFeaturedAgents';
import { useCurrentResults, useResults } from './useResults';
import { FirstSearch } from './widgets/FirstSearch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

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
        isVerified: true,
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
        isVerified: true,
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
      isPaginating: false,
      isPageFinished: true,
      propertyListData: homes(1, 2),
      propertyListDataNearby: homes(3, 4, 5),
    });
  });

  test('homes nearby are looked for around the city, also before its centre is known', async () => {
    const { store, calls } = start();
    store.dispatch(ask(280));
    await calls[0]!.answer({ count: 1, properties: homes(1) });
    await calls[1]!.answer({ allCities: [{ cityId: 280, center: { lat: '21.28', lon: '40.43' } }] });
    expect(calls[2]).toMatchObject({
      path: '/gateway/v1/search/nearby',
      body: { cityId: 280, nearbySearch: { location: [40.43, 21.28] } },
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
      propertyListData: homes(1, 2),
      propertyCount: 20,
      propertyListSuccess: true,
      isPaginating: false,
      isPaginationError: true,
      propertyListFail: false,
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

  test('a screen asks anew when the search changes, and goes on nearby where few match', async () => {
    const { store, calls, inStore } = start();
    const { result } = renderHook(() => useResults(), { wrapper: inStore });
    await calls[0]!.answer({ count: 20, properties: homes(1, 2) });
    act(() => result.current.more());
    expect(calls[1]!.body).toMatchObject({ page: 1, pageSize: 16 });
    act(() => store.dispatch({ type: 'SRP_UPDATE_PURCHASE_OPTION', payload: { data: 'rent' } }));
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
    const { store, calls, onPage } = start();
    const choose = (districtId: number) =>
      store.dispatch(
        srpOnSetSelectionLocation([makePlace('district', { cityId: 1, districtId, name: 'X' })]),
      );
    choose(1);
    const { result } = renderHook(() => useFeaturedAgents(), {
      wrapper: ({ children }) => onPage({ children: [<FeaturedAgentsSearch key={0} />, children] }),
    });
    await calls[0]!.answer({ agent: homes(7) });
    expect(result.current).toEqual({ agent: homes(7) });
    act(() => choose(2));
    expect(result.current).toBeUndefined();
    expect(calls).toHaveLength(2);
  });

  test('whoever has changed own listings finds as many homes anew as were shown, and the next page follows them', async () => {
    const { store, calls, navigation, onPage } = start();
    const { result } = renderHook(() => useCurrentResults(), { wrapper: onPage });
    const sixteen = (from: number) => homes(...Array.from({ length: 16 }, (_, at) => from + at));
    await calls[0]!.answer({ count: 60, properties: sixteen(0) });
    act(() => result.current.more());
    await calls[1]!.answer({ count: 60, properties: sixteen(16) });
    await act(async () => navigation.navigate('AUCTION_FAQ_PAGE_ROUTE'));
    for (const _ of [1, 2]) act(() => store.dispatch(ownListingChanged()));
    expect(calls).toHaveLength(2);
    await act(async () => navigation.goBack());
    await calls[2]!.answer({}, 500);
    await act(async () => navigation.navigate('AUCTION_FAQ_PAGE_ROUTE'));
    await act(async () => navigation.goBack());
    expect(calls[3]?.body).toMatchObject({ page: 0, pageSize: 32 });
    expect(result.current.rows).toHaveLength(32);
    await calls[3]!.answer({ count: 59, properties: [...sixteen(1), ...sixteen(17)] });
    expect(result.current.rows[31]).toEqual({ id: 32 });
    act(() => result.current.more());
    expect(calls[4]?.body).toMatchObject({ page: 2, pageSize: 16 });
    expect(calls).toHaveLength(5);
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

  test('the start asks before there are pages, and the list waits for the same answer', async () => {
    const { store, calls, inStore } = start();
    const onAsked = jest.fn();
    const ask = () => render(<FirstSearch onAsked={onAsked} />, { wrapper: inStore }).unmount();
    store.dispatch(updateLastView({ lastView: consts.MAP_VIEW_MOBILE }));
    ask();
    expect(calls).toHaveLength(0);
    store.dispatch(updateLastView({ lastView: consts.LIST_VIEW_MOBILE }));
    ask();
    expect(onAsked).toHaveBeenCalledTimes(2);
    const { result } = renderHook(() => useResults(), { wrapper: inStore });
    await calls[0]!.answer({ count: 20, properties: homes(1) });
    expect(result.current.rows).toHaveLength(1);
    expect(calls).toHaveLength(1);
  });
});
