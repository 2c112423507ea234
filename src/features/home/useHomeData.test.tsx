import { act, renderHook } from '@testing-library/react-native';
import type { StoredSearch } from '#/domain/search/recentSearches';
import { addRecentSearch, setRecentSearches } from '#/features/search/state/context';
import { POST_POPULAR_SEARCH } from '#/services/endpoints/home';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6 } from '#/services/endpoints/listings';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import type { HomeSearch } from './railSearch';
import { selectHome } from './state/home';
import { useHomeData } from './useHomeData';
import { railOf } from './widgets/rails/rails';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const search: StoredSearch = {
  cityId: [273],
  city: ['Riyadh'],
  propertyFor: 'Rent',
  propertyForSlug: consts.PROPERTY_RENT,
  searchTimestamp: 7,
};

const HOMES: HomeSearch = { category: consts.RESIDENTIAL };

test('the page asks once for each rail, and again only for something else', async () => {
  const { store, calls, inStore } = start();
  store.dispatch(addRecentSearch(search));
  const rails = () =>
    calls.filter(({ path }) =>
      [PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6].some(url => path.endsWith(url)),
    );
  const { rerender } = await renderHook(useHomeData, { wrapper: inStore, initialProps: HOMES });
  expect(rails().map(({ body }) => body.type)).toEqual([undefined, consts.RESIDENTIAL]);

  // The account's own list brings the same search again.
  act(() => {
    store.dispatch(setRecentSearches({ data: [{ ...search }] }));
  });
  expect(calls).toHaveLength(3);

  await rerender({ category: consts.COMMERCIAL });
  expect(rails()).toHaveLength(4);
  expect(calls).toHaveLength(5);
});

test('where nothing like the last search is offered, each category shows its own of the whole country', async () => {
  const { store, calls, inStore } = start();
  store.dispatch(addRecentSearch(search));
  const { rerender } = await renderHook(useHomeData, { wrapper: inStore, initialProps: HOMES });
  const answerProjects = async () => {
    const projects = calls.findLast(({ path }) => path.endsWith(PROPERTIES_FILTER_URL));
    await projects?.answer({ properties: [], count: 0 });
  };
  const lastHomes = () => calls.findLast(({ path }) => path.endsWith(PROPERTIES_FILTER_URL_V6))?.body;
  for (const [category, type] of [
    [consts.RESIDENTIAL, 'villa-townhouse'],
    [consts.COMMERCIAL, 'office-space'],
  ] as const) {
    await rerender({ category });
    expect(lastHomes()?.cityId).toBe('273');
    await answerProjects();
    expect(lastHomes()?.cityId).toBeUndefined();
    expect(lastHomes()?.propertyTypeData).toContain(type);
  }
});

test('a pull shows its spinner until the answer comes, and no later loading shows one', async () => {
  const { store, calls, inStore } = start();
  const { result } = await renderHook(() => useHomeData(HOMES), { wrapper: inStore });
  const answerSearches = () => calls.findLast(({ path }) => path.endsWith(POST_POPULAR_SEARCH))?.answer({});
  await answerSearches();
  act(() => result.current.refresh());
  expect(result.current.isRefreshing).toBe(true);
  await answerSearches();
  act(() => {
    store.dispatch(addRecentSearch(search));
  });
  expect(result.current.isRefreshing).toBe(false);
});

test('a rail that could not be loaded shows that it loads when it is tried again', async () => {
  const { store, calls, inStore } = start();
  store.dispatch(addRecentSearch(search));
  const { result } = await renderHook(() => useHomeData(HOMES), { wrapper: inStore });
  for (const { fail } of [...calls]) await fail();
  expect(result.current.hasFailed).toBe(true);
  act(() => result.current.retry());
  expect(railOf('homes')(store.getState()).isLoading).toBe(true);
});

test('an answer that comes after the sign-out leaves no rail behind', async () => {
  const { store, calls, inStore } = start();
  store.dispatch(addRecentSearch(search));
  const { unmount } = await renderHook(() => useHomeData(HOMES), { wrapper: inStore });
  unmount();
  const late = [...calls];
  store.dispatch({ type: 'RESET_USER_DATA' });
  for (const { answer } of late) await answer({ properties: [{ id: 1 }], count: 1 });
  const { returnPropData, returnProjData, returnPropShowLoader } = selectHome(store.getState());
  expect([returnPropData, returnProjData, returnPropShowLoader]).toEqual([undefined, undefined, undefined]);
});

test('a market in which nobody has searched yet is no failure', async () => {
  const { store, calls, inStore } = start();
  const { result } = await renderHook(() => useHomeData(HOMES), { wrapper: inStore });
  const searches = calls.find(({ path }) => path.endsWith(POST_POPULAR_SEARCH));
  await searches?.answer(null);
  expect(result.current.hasFailed).toBe(false);
  expect(selectHome(store.getState()).popularSearchData).toEqual({ recentSearches: [] });
});
