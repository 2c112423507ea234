import { act, renderHook } from '@testing-library/react-native';
import { type City, makePlace } from '#/domain/places/places';
import { projectCitySections } from '#/domain/places/projectCities';
import { choose, chooseOnly, entryOf } from '#/domain/search/filters';
import { projectPriceDataForRent, propertyTypeData } from '#/domain/search/filterTables';
import { searchActions } from '#/features/search/state/copyTable';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import {
  fetchTrendingProjectsHomeAction,
  resetTrendingProjectPropertyReducer,
  selectTrendingProjects,
} from './state/trending';
import { useProjects } from './useProjects';
import { usePlanPills, useProjectPills } from './widgets/quick/pills';
import { applyChanges, QUICK_FILTERS } from './widgets/quick/quickFilters';

beforeEach(() => setI18nConfig('en'));
afterEach(() => jest.restoreAllMocks());

const projects = (from: number, count: number) => Array.from({ length: count }, (_, i) => ({ id: from + i }));

test('a failed later page keeps the list and its count, and is requested again; what it repeats stands once', async () => {
  const { calls, inStore } = start();
  const { result } = renderHook(useProjects, { wrapper: inStore });
  await calls[0]!.answer({ count: 12, properties: projects(1, 10) });
  act(() => result.current.more());
  await calls[1]!.answer({}, 500);
  expect(result.current).toMatchObject({ count: 12, failed: false, failedMore: true });
  act(() => result.current.more());
  await calls[2]!.answer({ count: 12, properties: projects(10, 3) });
  act(() => result.current.more());
  expect(calls.map(({ body }) => body.page)).toEqual([0, 1, 1]);
  expect(result.current.rows).toEqual(projects(1, 12));
});

test('going back to a city while another one loads shows the first city’s projects', async () => {
  const { store, calls, inStore } = start();
  const pick = (cityId: number) =>
    act(() => searchActions('projects', { places: [makePlace('city', { cityId })] }).forEach(store.dispatch));
  pick(1);
  const { result } = renderHook(useProjects, { wrapper: inStore });
  await calls[0]!.answer({ count: 1, properties: projects(1, 1) });
  pick(2);
  pick(1);
  await calls[2]!.answer({ count: 1, properties: projects(1, 1) });
  await calls[1]!.answer({ count: 1, properties: projects(2, 1) });
  expect(result.current.rows).toEqual(projects(1, 1));
});

test('a type that the sheet does not offer keeps its mark, and counts on the pills', () => {
  const { store, inStore } = start();
  const selection = [{ name: consts.PROPPERTY_TYPE, data: chooseOnly(propertyTypeData, ['farm-house']) }];
  searchActions('projects', { selection }).forEach(store.dispatch);
  const filter = QUICK_FILTERS[consts.PROPPERTY_TYPE];
  const data = choose(filter.start(store.getState()), 'villa-townhouse', 'many');
  applyChanges(filter, data, store.getState()).forEach(store.dispatch);

  const stored = entryOf(store.getState().userInfoReducer.selectedFilter ?? [], consts.PROPPERTY_TYPE);
  expect(stored?.data.filter(({ selected }) => selected).map(({ id }) => id)).toEqual([
    'villa-townhouse',
    'farm-house',
  ]);
  const pills = renderHook(useProjectPills, { wrapper: inStore }).result.current;
  expect(pills.filter(({ isMarked }) => isMarked)).toMatchObject([{ id: 1, count: 1 }, { id: 3 }]);
});

test('projects to rent have a budget of rents, which is no filter while it is whole', () => {
  const { store, inStore } = start();
  searchActions('projects', { purpose: consts.PROPERTY_RENT }).forEach(store.dispatch);
  const budget = QUICK_FILTERS[consts.PROPERTY_PRICE];
  expect(budget.steps?.(store.getState())).toEqual(projectPriceDataForRent);
  applyChanges(budget, budget.start(store.getState()), store.getState()).forEach(store.dispatch);
  const pills = renderHook(useProjectPills, { wrapper: inStore }).result.current;
  expect(pills.filter(({ isMarked }) => isMarked)).toEqual([]);
});

test('the quick filters of the plans write the plans’ search alone', () => {
  const { store, inStore } = start();
  const purpose = QUICK_FILTERS[consts.PURPOSE];
  const residential = choose(purpose.start(store.getState()), consts.RESIDENTIAL, 'many');
  applyChanges(purpose, residential, store.getState()).forEach(store.dispatch);
  const budget = QUICK_FILTERS[consts.PROPERTY_PRICE_MASTERPLAN];
  applyChanges(budget, [{ min: 0, max: 500_000 }], store.getState()).forEach(store.dispatch);

  expect(store.getState().muhakatatInfoReducer.selectedFilter?.map(({ name }) => name)).toEqual([
    consts.PROPPERTY_TYPE,
    consts.PROPERTY_PRICE,
  ]);
  const { result } = renderHook(() => [...useProjectPills(), ...usePlanPills()], { wrapper: inStore });
  expect(result.current.filter(({ isMarked }) => isMarked).map(({ id }) => id)).toEqual([7, 8]);
});

const cities: City[] = [
  { cityId: 1, title: 'Abha', compoundCount: 2 },
  { cityId: 2, title: 'Riyadh', popular: true, compoundCount: 9, commercialCompoundCount: 3 },
  { cityId: 3, title: 'Arar', compoundCount: 0, commercialCompoundCount: 1 },
];
const COUNTRY = 'country';
test.each([
  [consts.RESIDENTIAL, '', [COUNTRY, 'Riyadh (9)', 'Abha (2)']],
  [consts.COMMERCIAL, '', [COUNTRY, 'Riyadh (3)', 'Arar (1)']],
  [consts.COMMERCIAL, 'ar', ['Arar (1)']],
])('the city picker offers %s projects for the text "%s"', (category, text, expected) => {
  const sections = projectCitySections(cities, category, text);
  expect(sections.flatMap(({ rows }) => rows.map(row => (row.city ? row.text : COUNTRY)))).toEqual(expected);
});

test('trending projects wait for their pop-up, which a failure does not bring back', async () => {
  const { store, calls } = start();
  const held = () => selectTrendingProjects(store.getState());
  const load = (data: object) => {
    const body = { page: 0, propertyFor: consts.PROPERTY_BUY };
    store.dispatch(fetchTrendingProjectsHomeAction({ body }));
    return calls.at(-1)!.answer(data);
  };
  await load({ count: 3, projects: projects(1, 3) });
  expect(calls[0]!.body).toEqual({ page: 0, propertyFor: consts.PROPERTY_BUY, pageSize: 10 });
  await load({ count: 0, projects: [] });
  expect(held()).toEqual({ trendingProjectListData: projects(1, 3) });

  store.dispatch(resetTrendingProjectPropertyReducer());
  await load({ count: 3 });
  expect(held()).toEqual({ isModalAlreadyShownTP: true });
});
