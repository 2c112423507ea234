import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { address } from '#/services/address';
import { COMPOUND_DETAIL_URL, SINGLE_PROPERTY_URL } from '#/services/endpoints/listings';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

export type Body<Data> = { data?: Data };

declare module '#/state/actions' {
  interface AppActions {
    SINGLE_PROP_REQUEST: { data: { id: Id } };
    SINGLE_PROP_SUCCESS: { result: Body<ListingRecord> };
    SINGLE_PROP_RESET: undefined;
    SINGLE_COMP_REQUEST: { data: { propertyId: Id } };
    SINGLE_COMP_SUCCESS: { result: Body<ListingRecord> };
    SINGLE_COMP_RESET: undefined;
  }
  interface AppAnswers {
    SINGLE_PROP_REQUEST: Body<ListingRecord>;
    SINGLE_COMP_REQUEST: Body<ListingRecord>;
  }
  interface AppState {
    mapReducer: MapState;
  }
}

/** A card's record stays until the next response or a reset: check its id before using it. */
type MapState = { singlePropData?: Partial<ListingRecord>; singleCompData?: Partial<ListingRecord> };

/** The listing or project of a map's card. */
export const mapReducer = slice(
  {} as MapState,
  {
    SINGLE_PROP_SUCCESS: ({ result }) => ({ singlePropData: result.data }),
    SINGLE_PROP_RESET: () => ({ singlePropData: {} }),
    SINGLE_COMP_SUCCESS: ({ result }) => ({ singleCompData: result.data }),
    SINGLE_COMP_RESET: () => ({ singleCompData: {} }),
  },
  { perSubject: true },
);

export const fetchSingleProperty = dataAction('SINGLE_PROP_REQUEST');
export const fetchSingleCompound = dataAction('SINGLE_COMP_REQUEST');
export const resetSingleProperty = plainAction('SINGLE_PROP_RESET');
export const resetSingleCompound = plainAction('SINGLE_COMP_RESET');

export const mapDataSaga = watch({
  every: {
    SINGLE_PROP_REQUEST: request({
      on: 'SINGLE_PROP_REQUEST',
      headers: 'plain',
      perSubject: true,
      about: ({ payload: { data } }) => data.id,
      send: (api, { payload: { data } }) =>
        api.get<Body<ListingRecord>>(SINGLE_PROPERTY_URL + encodeURIComponent(data.id)),
      success: result => ({ type: 'SINGLE_PROP_SUCCESS', payload: { result } }),
    }),
    SINGLE_COMP_REQUEST: request({
      on: 'SINGLE_COMP_REQUEST',
      headers: 'plain',
      perSubject: true,
      about: ({ payload: { data } }) => data.propertyId,
      send: (api, { payload: { data } }) =>
        api.get<Body<ListingRecord>>(
          address('', COMPOUND_DETAIL_URL, { projectId: data.propertyId, view: 'DETAIL_PAGE_MOBILE' }),
        ),
      success: result => ({ type: 'SINGLE_COMP_SUCCESS', payload: { result } }),
    }),
  },
});
