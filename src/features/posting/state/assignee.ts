import type { Id } from '#/domain/listing/listingRecord';
import { address } from '#/services/address';
import { PP_ASSIGNEE_URL } from '#/services/endpoints/posting';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import type { Body } from './bodies';

/** The person whom a listing's enquiries reach. */
export type Assignee = { fullName?: string; phoneNumber?: string };

declare module '#/state/actions' {
  interface AppActions {
    GET_ASSIGNEE_DETAIL_REQUEST: { data: { propertyId: Id } };
    UPDATE_ASSIGNEE_DETAIL_REQUEST: { data: { bodyData: Required<Assignee> & { propertyId: Id } } };
  }
  interface AppAnswers {
    GET_ASSIGNEE_DETAIL_REQUEST: Body<Assignee>;
    UPDATE_ASSIGNEE_DETAIL_REQUEST: Body<Assignee>;
  }
}

export const getAssigneeDetail = dataAction('GET_ASSIGNEE_DETAIL_REQUEST');
export const updateAssigneeDetail = dataAction('UPDATE_ASSIGNEE_DETAIL_REQUEST');

export const assigneeSaga = watch({
  every: {
    GET_ASSIGNEE_DETAIL_REQUEST: request({
      on: 'GET_ASSIGNEE_DETAIL_REQUEST',
      send: (api, { payload: { data } }) =>
        api.get<Body<Assignee>>(address('', PP_ASSIGNEE_URL, { id: data.propertyId })),
      personal: true,
    }),
    UPDATE_ASSIGNEE_DETAIL_REQUEST: request({
      on: 'UPDATE_ASSIGNEE_DETAIL_REQUEST',
      send: (api, { payload: { data } }) => api.put<Body<Assignee>>(PP_ASSIGNEE_URL, data.bodyData),
      personal: true,
    }),
  },
});
