import { PP_USER_VERIFY_COMPANY_NAME_URL, PP_USER_VERIFY_IDENTITY_URL } from '#/services/endpoints/identity';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type Body = { status?: boolean; message?: unknown; data?: unknown };
type Problem = { error: unknown } | undefined;

declare module '#/state/actions' {
  interface AppActions {
    VERIFY_USER_IDENTITY_REQUEST: { data: { verifyData: object } };
    VERIFY_USER_IDENTITY_SUCCESS: { userVerifiedData: Body };
    VERIFY_USER_IDENTITY_ERROR: Problem;
    VERIFY_USER_IDENTITY_RESET: undefined;
    SAVE_COMPANY_NAME_REQUEST: { data: { bodyData: { companyName: string } } };
    SAVE_COMPANY_NAME_SUCCESS: { resData: Body };
    SAVE_COMPANY_NAME_ERROR: Problem;
    RESET_GIVEN_KEY: { data: ListerState };
    /** A citizen may post for the rest of this session; the posting feature keeps that as `ppSession`. */
    LISTER_ADMITTED: undefined;
  }
  interface AppState {
    pPuserVerificationTypeReducer: ListerState;
  }
}

type ListerState = {
  isUseVerifyIdFetching?: boolean;
  useVerifyIdFetchSuccess?: boolean;
  useVerifyIdFetchFail?: boolean;
  useVerifyIdFetchErrorData?: unknown;
  useVerifyIdFetchSuccessData?: Body | null;
  isUserVerifiedId?: boolean;
  isCompanyNameSaving?: boolean;
  companyNameSaveSuccess?: boolean;
  companyNameSaveFail?: boolean;
  companyNameSaveErrorData?: unknown;
  companyNameSaveSuccessData?: Body | null;
};

const verify = outcome('VERIFY_USER_IDENTITY', {
  busy: 'isUseVerifyIdFetching',
  ok: 'useVerifyIdFetchSuccess',
  fail: 'useVerifyIdFetchFail',
  error: 'useVerifyIdFetchErrorData',
  data: 'useVerifyIdFetchSuccessData',
  from: 'userVerifiedData',
});

const NOT_VERIFIED = { useVerifyIdFetchSuccessData: null, isUserVerifiedId: false };
const initial: ListerState = {};

export const pPuserVerificationTypeReducer = slice(initial, {
  VERIFY_USER_IDENTITY_REQUEST: payload => ({
    ...verify.VERIFY_USER_IDENTITY_REQUEST(payload),
    ...NOT_VERIFIED,
  }),
  VERIFY_USER_IDENTITY_SUCCESS: payload => ({
    ...verify.VERIFY_USER_IDENTITY_SUCCESS(payload),
    isUserVerifiedId: true,
  }),
  VERIFY_USER_IDENTITY_ERROR: payload => ({ ...verify.VERIFY_USER_IDENTITY_ERROR(payload), ...NOT_VERIFIED }),
  VERIFY_USER_IDENTITY_RESET: () => ({
    isUseVerifyIdFetching: false,
    useVerifyIdFetchSuccess: false,
    useVerifyIdFetchFail: false,
    useVerifyIdFetchErrorData: null,
    ...NOT_VERIFIED,
  }),
  ...outcome('SAVE_COMPANY_NAME', {
    busy: 'isCompanyNameSaving',
    ok: 'companyNameSaveSuccess',
    fail: 'companyNameSaveFail',
    error: 'companyNameSaveErrorData',
    data: 'companyNameSaveSuccessData',
    from: 'resData',
  }),
  RESET_GIVEN_KEY: ({ data }) => data,
  RESET_USER_DATA: () => initial,
});

export const verifyUserIdentity = dataAction('VERIFY_USER_IDENTITY_REQUEST');
export const resetVerifyUserIdentity = plainAction('VERIFY_USER_IDENTITY_RESET');
export const actionSaveCompanyName = dataAction('SAVE_COMPANY_NAME_REQUEST');
export const actionResetGivenKey = dataAction('RESET_GIVEN_KEY');
export const admitLister = plainAction('LISTER_ADMITTED');

const own = { headers: 'listing', personal: true } as const;

export const ppUserVerificatoionSaga = watch({
  every: {
    VERIFY_USER_IDENTITY_REQUEST: request({
      ...own,
      on: 'VERIFY_USER_IDENTITY_REQUEST',
      send: (api, { payload }) => api.post<Body>(PP_USER_VERIFY_IDENTITY_URL, payload.data.verifyData),
      accept: 'both',
      success: userVerifiedData => ({ type: 'VERIFY_USER_IDENTITY_SUCCESS', payload: { userVerifiedData } }),
      error: 'VERIFY_USER_IDENTITY_ERROR',
      errorText: 'always',
    }),
    SAVE_COMPANY_NAME_REQUEST: request({
      ...own,
      on: 'SAVE_COMPANY_NAME_REQUEST',
      send: (api, { payload }) => api.post<Body>(PP_USER_VERIFY_COMPANY_NAME_URL, payload.data.bodyData),
      accept: 'both',
      success: resData => ({ type: 'SAVE_COMPANY_NAME_SUCCESS', payload: { resData } }),
      error: 'SAVE_COMPANY_NAME_ERROR',
    }),
  },
});
