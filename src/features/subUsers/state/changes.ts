import {
  ADD_UPDATE_SUBUSER_URL,
  CANCEL_INVITATION,
  DELETE_INVITATION,
  DELETE_SUB_USER_URL,
  INVITE_SUB_USER_URL,
  RESEND_INVITATION,
} from '#/services/endpoints/subUsers';
import type { Failure } from '#/state/actions';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import type { SubUser } from './list';

// No slice keeps these responses: the page that sends a request takes its result with `useAnswer`.

/** Status 200 may carry a refusal: the pages judge `status` and show `message`. */
export type Reply = { status?: boolean; message?: unknown; data?: unknown };
type Invitation = { data: { params: { invatationId: number | string } } };

declare module '#/state/actions' {
  interface AppActions {
    ADD_SUB_USER_REQUEST: {
      data: { userData: Pick<SubUser, 'id' | 'fullName' | 'phoneNumberCountryCode' | 'phoneNumber'> };
    };
    DELETE_SUB_USER_REQUEST: { data: { id: number } };
    DELETE_SUB_USER_SUCCESS: { data: { id: number } };
    INVITE_SUBUSER: {
      data: { params: { name: string; phoneNumberCountryCode: string; phoneNumber: string } };
    };
    INVITE_SUBUSER_SUCCESS: { inviteSubUser: Reply };
    INVITE_SUBUSER_ERROR: Failure;
    INVITE_SUBUSER_CANCEL_REQUEST: Invitation;
    INVITE_SUBUSER_DELETE_REQUEST: Invitation;
    INVITE_SUBUSER_RESEND_REQUEST: Invitation;
  }
  interface AppAnswers {
    ADD_SUB_USER_REQUEST: Reply;
    DELETE_SUB_USER_REQUEST: Reply;
    INVITE_SUBUSER: Reply;
    INVITE_SUBUSER_CANCEL_REQUEST: Reply;
    INVITE_SUBUSER_DELETE_REQUEST: Reply;
    INVITE_SUBUSER_RESEND_REQUEST: Reply;
  }
}

export const manageSubUser = dataAction('ADD_SUB_USER_REQUEST');
export const deleteSubUser = dataAction('DELETE_SUB_USER_REQUEST');
export const handleInviteSubUser = dataAction('INVITE_SUBUSER');
export const cancelInviteSubuser = dataAction('INVITE_SUBUSER_CANCEL_REQUEST');
export const deleteInviteSubuser = dataAction('INVITE_SUBUSER_DELETE_REQUEST');
export const resendInviteSubuser = dataAction('INVITE_SUBUSER_RESEND_REQUEST');

const invitationUrl = (path: string, { data }: Invitation) =>
  path + encodeURIComponent(data.params.invatationId);

export const changesSaga = watch({
  every: {
    ADD_SUB_USER_REQUEST: request({
      on: 'ADD_SUB_USER_REQUEST',
      send: (api, { payload }) => api.post<Reply>(ADD_UPDATE_SUBUSER_URL, payload.data.userData),
      personal: true,
    }),
    DELETE_SUB_USER_REQUEST: request({
      on: 'DELETE_SUB_USER_REQUEST',
      send: (api, { payload }) => api.post<Reply>(DELETE_SUB_USER_URL + encodeURIComponent(payload.data.id)),
      // The answer may be empty.
      success: (reply, { payload }) =>
        reply?.status ? { type: 'DELETE_SUB_USER_SUCCESS', payload } : undefined,
      personal: true,
    }),
    INVITE_SUBUSER: request({
      on: 'INVITE_SUBUSER',
      send: (api, { payload }) => api.post<Reply>(INVITE_SUB_USER_URL, payload.data.params),
      success: inviteSubUser => ({ type: 'INVITE_SUBUSER_SUCCESS', payload: { inviteSubUser } }),
      error: 'INVITE_SUBUSER_ERROR',
      personal: true,
    }),
    INVITE_SUBUSER_CANCEL_REQUEST: request({
      on: 'INVITE_SUBUSER_CANCEL_REQUEST',
      send: (api, { payload }) =>
        api.post<Reply>(invitationUrl(CANCEL_INVITATION, payload), payload.data.params),
      personal: true,
    }),
    INVITE_SUBUSER_DELETE_REQUEST: request({
      on: 'INVITE_SUBUSER_DELETE_REQUEST',
      send: (api, { payload }) => api.post<Reply>(invitationUrl(DELETE_INVITATION, payload)),
      personal: true,
    }),
    INVITE_SUBUSER_RESEND_REQUEST: request({
      on: 'INVITE_SUBUSER_RESEND_REQUEST',
      send: (api, { payload }) =>
        api.post<Reply>(invitationUrl(RESEND_INVITATION, payload), payload.data.params),
      personal: true,
    }),
  },
});
