import type { NidRequest } from '#/domain/people/identity';
import {
  NATIONAL_ID_REQUEST_URL,
  RECENT_NATIONAL_ID_REQUEST_URL,
  VERIFICATION_STATUS_URL,
} from '#/services/endpoints/identity';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

export type RecentResponse = { data: { nationalId?: string } };
export type CreatedResponse = { data: NidRequest };
export type StatusResponse = { data?: { status?: string } } | undefined;
type Problem = { error: unknown } | undefined;

declare module '#/state/actions' {
  interface AppActions {
    GET_RECENT_NATIONAL_ID: undefined;
    GET_RECENT_NATIONAL_ID_SUCCESS: { nationalId?: string };
    GET_RECENT_NATIONAL_ID_ERROR: Problem;
    CHECK_NATIONAL_ID_REQUEST: { apiInput: { nationalId: string } };
    CHECK_NATIONAL_ID_REQUEST_SUCCESS: { nidData: NidRequest };
    CHECK_NATIONAL_ID_REQUEST_ERROR: Problem;
    CHECK_VERIFICATION_STATUS: { requestId: string };
    CHECK_VERIFICATION_STATUS_SUCCESS: { verificationStatusData?: { status?: string } };
    CHECK_VERIFICATION_STATUS_ERROR: Problem;
    CLEAR_VERIFICATION_REQUEST_DATA: undefined;
  }
  interface AppState {
    iamVerificationReducer: NationalIdState;
  }
}

type NationalIdState = {
  /** A verification request is being created. */
  isFetching: boolean;
  /** The ID of the user's most recent request. */
  nationalId?: string;
  nationalIdFetchError?: unknown;
  nidData?: NidRequest;
  verificationStatusData?: { status?: string };
  /** The message of the last failed create or status request. */
  error?: unknown;
};

const initial: NationalIdState = { isFetching: false };

export const iamVerificationReducer = slice(initial, {
  GET_RECENT_NATIONAL_ID_SUCCESS: ({ nationalId }) => ({ nationalId }),
  GET_RECENT_NATIONAL_ID_ERROR: problem => ({ nationalIdFetchError: problem?.error }),
  CHECK_NATIONAL_ID_REQUEST: () => ({ isFetching: true }),
  CHECK_NATIONAL_ID_REQUEST_SUCCESS: ({ nidData }) => ({ isFetching: false, nidData, error: undefined }),
  CHECK_NATIONAL_ID_REQUEST_ERROR: problem => ({
    isFetching: false,
    nidData: undefined,
    error: problem?.error,
  }),
  CHECK_VERIFICATION_STATUS_SUCCESS: ({ verificationStatusData }) => ({
    verificationStatusData,
    error: undefined,
  }),
  CHECK_VERIFICATION_STATUS_ERROR: problem => ({ verificationStatusData: undefined, error: problem?.error }),
  CLEAR_VERIFICATION_REQUEST_DATA: () => initial,
  RESET_USER_DATA: () => initial,
});

export const getRecentNationalId = plainAction('GET_RECENT_NATIONAL_ID');
export const checkNationalIDRequest = plainAction('CHECK_NATIONAL_ID_REQUEST');
export const checkVerificationStatus = plainAction('CHECK_VERIFICATION_STATUS');
export const clearVerificationRequestData = plainAction('CLEAR_VERIFICATION_REQUEST_DATA');

const own = { headers: 'auction', personal: true } as const;

export const iamVerificationWatchers = watch({
  every: {
    GET_RECENT_NATIONAL_ID: request({
      ...own,
      on: 'GET_RECENT_NATIONAL_ID',
      send: api => api.get<RecentResponse>(RECENT_NATIONAL_ID_REQUEST_URL),
      accept: 'data',
      success: ({ data }) => ({
        type: 'GET_RECENT_NATIONAL_ID_SUCCESS',
        payload: { nationalId: data.nationalId },
      }),
      error: 'GET_RECENT_NATIONAL_ID_ERROR',
    }),
    CHECK_NATIONAL_ID_REQUEST: request({
      ...own,
      on: 'CHECK_NATIONAL_ID_REQUEST',
      send: (api, { payload }) => api.post<CreatedResponse>(NATIONAL_ID_REQUEST_URL, payload.apiInput),
      accept: 'data',
      success: ({ data }) => ({ type: 'CHECK_NATIONAL_ID_REQUEST_SUCCESS', payload: { nidData: data } }),
      error: 'CHECK_NATIONAL_ID_REQUEST_ERROR',
    }),
    CHECK_VERIFICATION_STATUS: request({
      ...own,
      on: 'CHECK_VERIFICATION_STATUS',
      send: (api, { payload }) =>
        api.get<StatusResponse>(VERIFICATION_STATUS_URL + encodeURIComponent(payload.requestId)),
      success: body => ({
        type: 'CHECK_VERIFICATION_STATUS_SUCCESS',
        payload: { verificationStatusData: body?.data },
      }),
      error: 'CHECK_VERIFICATION_STATUS_ERROR',
    }),
  },
});
