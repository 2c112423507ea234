import type { Id } from '#/domain/listing/listingRecord';
import type { Problem } from '#/features/listings/state/lists';
import { CURATED_COLLECTION_URL } from '#/services/endpoints/home';
import { type AppState, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** A kind of home in a city, chosen by the editors. */
export type Collection = {
  id?: Id;
  /** What it is, and after "in" where. */
  title?: string;
  image?: string;
  cityId?: Id;
  /** A part of the city; none for all of it. */
  zoneId?: Id;
  /** The purpose that it searches for; to buy without one. */
  categ?: string;
  /** The id of one type of home. */
  propertyTypeData?: string;
};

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
      list: ({ data }) => data,
      success: ({ data }) => ({ type: 'CURATED_SUCCESS', payload: { curatedList: data } }),
      error: 'CURATED_ERROR',
    }),
  },
});
