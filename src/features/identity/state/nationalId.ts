import type { NidRequest } from '#/domain/people/identity';
import {
  NATIONAL_ID_REQUEST_URL,
  RECENT_NATIONAL_ID_REQUEST_URL,
  VERIFICATION_STATUS_URL,
} from '#/services/endpoints/identity';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';

/** The ID of the person's most recent request. */
type RecentResponse = { data: { nationalId?: string } };
type CreatedResponse = { data: NidRequest };
type StatusResponse = { data?: NidRequest };

declare module '#/state/actions' {
  interface AppActions {
    GET_RECENT_NATIONAL_ID: undefined;
    CHECK_NATIONAL_ID_REQUEST: { apiInput: { nationalId: string } };
    CHECK_VERIFICATION_STATUS: { requestId: string };
  }
  interface AppAnswers {
    GET_RECENT_NATIONAL_ID: RecentResponse;
    CHECK_NATIONAL_ID_REQUEST: CreatedResponse;
    CHECK_VERIFICATION_STATUS: StatusResponse;
  }
}

export const getRecentNationalId = plainAction('GET_RECENT_NATIONAL_ID');
export const checkNationalIDRequest = plainAction('CHECK_NATIONAL_ID_REQUEST');
export const checkVerificationStatus = plainAction('CHECK_VERIFICATION_STATUS');

/** The kind under which a check is kept that waits for the person. */
export const IDENTITY_CHECK = 'identity';

const own = { headers: 'identity', personal: true } as const;

export const iamVerificationWatchers = watch({
  every: {
    GET_RECENT_NATIONAL_ID: request({
      ...own,
      on: 'GET_RECENT_NATIONAL_ID',
      send: api => api.get<RecentResponse>(RECENT_NATIONAL_ID_REQUEST_URL),
      accept: 'data',
    }),
    CHECK_NATIONAL_ID_REQUEST: request({
      ...own,
      on: 'CHECK_NATIONAL_ID_REQUEST',
      send: (api, { payload }) => api.post<CreatedResponse>(NATIONAL_ID_REQUEST_URL, payload.apiInput),
      accept: 'data',
    }),
    CHECK_VERIFICATION_STATUS: request({
      ...own,
      on: 'CHECK_VERIFICATION_STATUS',
      send: (api, { payload }) =>
        api.get<StatusResponse>(VERIFICATION_STATUS_URL + encodeURIComponent(payload.requestId)),
    }),
  },
});
