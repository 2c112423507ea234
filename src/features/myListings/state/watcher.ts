import { ownListingChanged } from '#/features/results/state/results';
import {
  GET_EXPIRED_COUNT,
  MARK_PROPERTY_AS_OCCUPIED,
  MY_POSTED_PROPERTIES_LIST,
  MY_POSTED_PROPERTIES_LIST_COUNT,
  POST_PROPERTY_ACTIVATE_DEACTIVATE,
  POST_PROPERTY_ASSIGN_SUBUSER,
  POST_PROPERTY_SUBUSER_LIST,
  STATUS_LISTING_PROPERTY,
} from '#/services/endpoints/myListings';
import { withAllShown } from '#/state/pages';
import { OK, request, watch } from '#/state/request';
import type { Body, Counts, Expiring, ListingPage, Refreshed, SubUserPage } from './actions';

/** The edit window of a listing under review runs on the device's clock from the moment its page arrives. */
function stamped(body: ListingPage): ListingPage {
  const localTimeWhenAPIhit = Date.now();
  const properties = body.data?.properties?.map(listing => ({ ...listing, localTimeWhenAPIhit }));
  return { ...body, data: { ...body.data, properties } };
}

export const myPostedPropertiesListSaga = watch({
  latest: {
    MY_PP_LIST_REQUEST: request({
      on: 'MY_PP_LIST_REQUEST',
      send: (api, { payload }) => api.ask<ListingPage>(MY_POSTED_PROPERTIES_LIST, payload.data.param),
      list: 'properties',
      success: (body, { payload }) => ({
        type: 'MY_PP_LIST_SUCCESS',
        payload: { myPostedData: stamped(body), page: payload.data.param.page },
      }),
      error: 'MY_PP_LIST_ERROR',
      perSubject: true,
      personal: true,
    }),
    PROPERTY_LIST_COUNT_REQUEST: request({
      on: 'PROPERTY_LIST_COUNT_REQUEST',
      send: (api, { payload }) => api.ask<Counts>(MY_POSTED_PROPERTIES_LIST_COUNT, payload.data.param),
      accept: 'both',
      list: 'data',
      success: payload => ({ type: 'PROPERTY_LIST_COUNT_SUCCESS', payload }),
      error: 'PROPERTY_LIST_COUNT_ERROR',
      perSubject: true,
      personal: true,
    }),
  },
  every: {
    PP_SUBUSER_LIST_REQUEST: request({
      on: 'PP_SUBUSER_LIST_REQUEST',
      send: (api, { payload }, { myPostedPropertyDataReducer: { subUserList } }) =>
        api.ask<SubUserPage>(POST_PROPERTY_SUBUSER_LIST, withAllShown(payload.data.param, subUserList)),
      list: 'rows',
      success: (subUserList, { payload }) => ({
        type: 'PP_SUBUSER_LIST_SUCCESS',
        payload: { subUserList, page: payload.data.param.page },
      }),
      error: 'PP_SUBUSER_LIST_ERROR',
      perSubject: true,
      // A reload drops the later page that it overtook.
      about: ({ payload }) => payload.data.param.page,
      personal: true,
    }),
    PP_ASSIGN_SUBUSER_LIST_REQUEST: request({
      on: 'PP_ASSIGN_SUBUSER_LIST_REQUEST',
      send: (api, { payload }) => api.post<Body>(POST_PROPERTY_ASSIGN_SUBUSER, payload.data.param),
      accept: 'unrefused',
      personal: true,
    }),
    PP_ACTIVE_DEACTIVE_PROPERTY_REQUEST: request({
      on: 'PP_ACTIVE_DEACTIVE_PROPERTY_REQUEST',
      send: (api, { payload }) => api.post<Body>(POST_PROPERTY_ACTIVATE_DEACTIVATE, payload.data.param),
      accept: 'unrefused',
      // Also after a failure: a request without a response may have gone through.
      after: () => ownListingChanged(),
      personal: true,
    }),
    PP_MARK_PROPERTY_SOLD_RENTED_REQUEST: request({
      on: 'PP_MARK_PROPERTY_SOLD_RENTED_REQUEST',
      send: (api, { payload }) => api.post<Body>(MARK_PROPERTY_AS_OCCUPIED, payload.data.param),
      accept: 'both',
      after: () => ownListingChanged(),
      personal: true,
    }),
    LISTING_STATUS_NOTIFICATION_REQUEST: request({
      on: 'LISTING_STATUS_NOTIFICATION_REQUEST',
      send: api => api.ask<Expiring>(GET_EXPIRED_COUNT),
      success: payload => ({ type: 'LISTING_STATUS_NOTIFICATION_SUCCESS', payload }),
      error: 'LISTING_STATUS_NOTIFICATION_ERROR',
      personal: true,
    }),
    LISTING_REFRESH_PROPERTY_REQUEST: request({
      on: 'LISTING_REFRESH_PROPERTY_REQUEST',
      send: (api, { payload }) =>
        api.put<Refreshed>(
          `${STATUS_LISTING_PROPERTY}${encodeURIComponent(payload.data.param.postPropertyId)}/refresh`,
        ),
      // A listing that is too old to refresh has a result screen of its own.
      accept: ({ status, data }) =>
        status === OK && (data?.status !== false || data.data?.isExpired === true),
      personal: true,
    }),
  },
});
