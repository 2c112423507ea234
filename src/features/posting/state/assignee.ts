import type { Id } from '#/domain/listing/listingRecord';
import { address } from '#/services/address';
import { PP_ASSIGNEE_URL } from '#/services/endpoints/posting';
import type { PostPropertyState } from '#/services/screenTrail';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { Body, Failure } from './bodies';

/** The person whom a listing's enquiries reach. */
export type Assignee = { fullName?: string; phoneNumber?: string };

declare module '#/state/actions' {
  interface AppActions {
    GET_ASSIGNEE_DETAIL_REQUEST: { data: { propertyId: Id } };
    GET_ASSIGNEE_DETAIL_SUCCESS: { assignData: Body<Assignee> };
    GET_ASSIGNEE_DETAIL_ERROR: Failure;
    UPDATE_ASSIGNEE_DETAIL_REQUEST: { data: { bodyData: Required<Assignee> & { propertyId: Id } } };
    UPDATE_ASSIGNEE_DETAIL_SUCCESS: { updateAssignData: Body<Assignee> };
    UPDATE_ASSIGNEE_DETAIL_ERROR: Failure;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    isFetching?: boolean;
    assignFetchSuccess?: boolean;
    assignFetchFail?: boolean;
    assignFetchErrorData?: unknown;
    assignFetchData?: Body<Assignee>;
    isUpdateFetching?: boolean;
    assignUpdateSuccess?: boolean;
    assignUpdateFail?: boolean;
    assignUpdateErrorData?: unknown;
    assignUpdatData?: Body<Assignee>;
  }
}

export const assigneeReducer = slice(
  {} as PostPropertyState,
  {
    ...outcome('GET_ASSIGNEE_DETAIL', {
      busy: 'isFetching',
      ok: 'assignFetchSuccess',
      fail: 'assignFetchFail',
      error: 'assignFetchErrorData',
      data: 'assignFetchData',
      from: 'assignData',
      keep: true,
    }),
    ...outcome('UPDATE_ASSIGNEE_DETAIL', {
      busy: 'isUpdateFetching',
      ok: 'assignUpdateSuccess',
      fail: 'assignUpdateFail',
      error: 'assignUpdateErrorData',
      data: 'assignUpdatData',
      from: 'updateAssignData',
      keep: true,
    }),
  },
  { personal: ['assignFetchData', 'assignUpdatData'] },
);

export const getAssigneeDetail = dataAction('GET_ASSIGNEE_DETAIL_REQUEST');
export const updateAssigneeDetail = dataAction('UPDATE_ASSIGNEE_DETAIL_REQUEST');

export const assigneeSaga = watch({
  every: {
    GET_ASSIGNEE_DETAIL_REQUEST: request({
      on: 'GET_ASSIGNEE_DETAIL_REQUEST',
      headers: 'listing',
      send: (api, { payload: { data } }) =>
        api.get<Body<Assignee>>(address('', PP_ASSIGNEE_URL, { id: data.propertyId })),
      success: assignData => ({ type: 'GET_ASSIGNEE_DETAIL_SUCCESS', payload: { assignData } }),
      error: 'GET_ASSIGNEE_DETAIL_ERROR',
      personal: true,
    }),
    UPDATE_ASSIGNEE_DETAIL_REQUEST: request({
      on: 'UPDATE_ASSIGNEE_DETAIL_REQUEST',
      headers: 'listing',
      send: (api, { payload: { data } }) => api.put<Body<Assignee>>(PP_ASSIGNEE_URL, data.bodyData),
      success: updateAssignData => ({
        type: 'UPDATE_ASSIGNEE_DETAIL_SUCCESS',
        payload: { updateAssignData },
      }),
      error: 'UPDATE_ASSIGNEE_DETAIL_ERROR',
      personal: true,
    }),
  },
});
