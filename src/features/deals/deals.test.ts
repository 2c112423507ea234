import { act } from '@testing-library/react-native';
import {
  type MarkedListing,
  saveContactedProperty,
  saveLastSeenProperty,
  toggleFavorite,
} from '#/features/saved/state/actions';
import { actionSetPreservedSearchData } from '#/features/search/state/handOver';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { actionMatchedListRequest } from './state/deals';

afterEach(() => jest.restoreAllMocks());

test('a record without an id makes no card, and an answer without listings ends the list', async () => {
  const { store, calls } = start();
  const ask = (page: number) =>
    act(async () => store.dispatch(actionMatchedListRequest({ cityId: 4, page, pageSize: 10 })));
  await ask(0);
  await calls[0]?.answer({ properties: [{ id: 1 }, {}, { id: 2 }] });
  expect(store.getState().dealsReducer).toMatchObject({ isPageFinished: false });
  await ask(1);
  await calls[1]?.answer({});
  expect(store.getState().dealsReducer).toMatchObject({
    dealsMatchedData: [{ id: 1 }, { id: 2 }],
    isPageFinished: true,
  });
});

const home = { propertyId: 5, propertyFor: 'sale', propIdentityTypeId: consts.PROPERTY_TYPE_ID };
const plan = { ...home, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID };
const project = { ...home, propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID };
test.each<[string, (data: MarkedListing) => { type: string }, MarkedListing, string | undefined]>([
  ['a home that was seen', saveLastSeenProperty, home, '/gateway/v2/listings/detail/5'],
  ['a project that was contacted', saveContactedProperty, project, '/gateway/v2/projects/detail'],
  ['a saved unit', toggleFavorite, { ...home, mainId: 7, isSaved: true }, '/gateway/v1/units/7/unit/5'],
  ['a home that was removed', toggleFavorite, { ...home, isSaved: false }, undefined],
  ['a plan', saveLastSeenProperty, plan, undefined],
  ['an auction', toggleFavorite, { ...home, propertyFor: consts.PROPERTY_AUCTION, isSaved: true }, undefined],
])('%s: what the next deals are like', async (_, mark, data, path) => {
  const { store, calls } = start();
  store.dispatch(mark(data) as never);
  const { recentListing } = store.getState().dealsReducer;
  if (recentListing)
    await act(async () =>
      store.dispatch({ type: 'DEALS_RECENT_DATA_REQUEST', payload: { data: recentListing } }),
    );
  expect(calls.map(call => call.path)).toEqual(path ? [path] : []);
  await calls[0]?.answer({ ...project, id: 5, projectInfo: { cityId: 4, propertyFor: 'rent' } });
  expect(store.getState().dealsReducer.preservedSearchData.cityId).toBe(path && 4);
});

test('what somebody showed interest in is forgotten when they sign out', () => {
  const { store } = start();
  store.dispatch(actionSetPreservedSearchData({ cityId: 4 }));
  store.dispatch(saveLastSeenProperty(home) as never);
  store.dispatch({ type: 'RESET_USER_DATA' });
  expect(store.getState().dealsReducer).toMatchObject({ preservedSearchData: {}, recentListing: undefined });
});
