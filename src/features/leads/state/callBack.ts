import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { SIMILLAR_SUCCESS_PROPERTIES_API } from '#/services/endpoints/leads';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type SimilarBody = { property_id: Id; view: string; isProject: boolean; sourcePg: string };
type SimilarResponse = { data?: { properties?: readonly ListingRecord[] } };

type CallBackState = {
  /** The listing that was contacted last. */
  successScreenItem: Partial<ListingRecord>;
};

declare module '#/state/actions' {
  interface AppActions {
    UPDATE_SUCCESS_SCREEN_PROPERTY_ITEM: { data: ListingRecord };
    SIMILAR_PROPERTIES_RCB_REQUEST: { data: { bodyData: SimilarBody } };
  }
  interface AppAnswers {
    SIMILAR_PROPERTIES_RCB_REQUEST: SimilarResponse;
  }
  interface AppState {
    requestCallBackReducer: CallBackState;
  }
}

export const requestCallBackReducer = slice(
  {
    successScreenItem: {},
  } as CallBackState,
  {
    UPDATE_SUCCESS_SCREEN_PROPERTY_ITEM: ({ data }) => ({ successScreenItem: data }),
  },
  { personal: ['successScreenItem'] },
);

export const updateSuccessScreenPropertyItem = dataAction('UPDATE_SUCCESS_SCREEN_PROPERTY_ITEM');
export const getSimilarPropertiesReq = dataAction('SIMILAR_PROPERTIES_RCB_REQUEST');

export const requestCallbackSuccessSaga = watch({
  every: {
    SIMILAR_PROPERTIES_RCB_REQUEST: request({
      on: 'SIMILAR_PROPERTIES_RCB_REQUEST',
      headers: 'listing',
      send: (api, { payload }) =>
        api.ask<SimilarResponse>(SIMILLAR_SUCCESS_PROPERTIES_API, payload.data.bodyData),
      list: 'properties',
      lacking: 'empty',
    }),
  },
});
