import type { Collection } from '#/domain/search/collections';
import type { Problem } from '#/features/listings/state/lists';
import { CURATED_COLLECTION_URL } from '#/services/endpoints/home';
import { type AppState, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type CollectionsState = { isFetching: boolean; curatedList?: readonly Collection[] };

declare module '#/state/actions' {
  interface AppActions {
    CURATED_REQUEST: undefined;
    CURATED_SUCCESS: { curatedList?: readonly Collection[] };
    CURATED_ERROR: Problem;
  }
  interface AppState {
    curatedCollectionReducer: CollectionsState;
  }
}

export const curatedCollectionReducer = slice(
  { isFetching: false } as CollectionsState,
  // A failed request keeps the list that shows.
  outcome('CURATED', { busy: 'isFetching', data: 'curatedList', keep: true }),
);

export const fetchCuratedCollectionData = plainAction('CURATED_REQUEST');
export const selectCollections = (state: AppState) => state.curatedCollectionReducer;

export const curatedSaga = watch({
  every: {
    CURATED_REQUEST: request({
      on: 'CURATED_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data?: readonly Collection[] }>(CURATED_COLLECTION_URL),
      list: 'data',
      success: ({ data }) => ({ type: 'CURATED_SUCCESS', payload: { curatedList: data } }),
      error: 'CURATED_ERROR',
    }),
  },
});
