import type { IdentityResponse } from '#/domain/people/identity';
import type { User } from '#/domain/people/people';
import { ABSHER_USER_INFO_POST_URL } from '#/services/endpoints/identity';
import { LOGIN_URL, OTP_RESEND_URL, OTP_VERIFY_URL, TOKEN_VERIFY_URL } from '#/services/endpoints/session';
import { PATIENT } from '#/services/network';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** The body of a verified sign-in: who it is, and the tokens of the session. */
export type OtpInfo = { status: boolean; message?: string; data?: User & { refreshToken?: string } };
type Answer = { status?: boolean; message?: string; data?: unknown };
type Ask<Field extends string, Value = Record<string, unknown>> = {
  data: Record<Field, Value>;
};
type Problem = { error: unknown } | undefined;

declare module '#/state/actions' {
  interface AppActions {
    LOGIN_USER_REQUEST: Ask<'loginData'>;
    LOGIN_USER_SUCCESS: { loginInfo: Answer };
    LOGIN_USER_ERROR: Problem;
    OTP_VERIFY_REQUEST: Ask<'otpData', { phoneVerificationCode: string; phoneNumber: string }>;
    OTP_VERIFY_SUCCESS: { otpInfo: OtpInfo };
    OTP_VERIFY_ERROR: Problem;
    TOKEN_VERIFY_REQUEST: Ask<'param', { auth_token: string }>;
    OTP_RESEND_REQUEST: Ask<'otpResendData', { phoneNumber: string }>;
    OTP_RESEND_SUCCESS: { otpResendInfo: Answer };
    OTP_RESEND_ERROR: Problem;
    OTP_RESEND_RESET: undefined;
    SEND_USER_INFO_REQUEST: { data: { absherData: Record<string, unknown>; forListing?: boolean } };
    SEND_USER_INFO_SUCCESS: { userInfo: Answer };
    SEND_USER_INFO_ERROR: Problem;
    UPDATE_USER_INFO: NewTokens;
    SEARCHED_TEXT_INFO: { data: { searchedText: string; showSearchedTextTab: boolean } };
    RESET_USER_INFO: undefined;
  }
  interface AppAnswers {
    LOGIN_USER_REQUEST: Answer;
    OTP_VERIFY_REQUEST: OtpInfo;
    TOKEN_VERIFY_REQUEST: OtpInfo;
    SEND_USER_INFO_REQUEST: IdentityResponse;
  }
  interface AppState {
    loginReducer: LoginState;
  }
}

/** The answer to a renewal of the session. */
export type NewTokens = {
  status?: boolean;
  data: { accessToken: string; refreshToken: string; tokensAt?: number };
};

export type LoginState = {
  /** One of the five requests below is under way. */
  isFatching?: boolean;
  /** The verified sign-in; null while another one is checked. */
  otpInfo?: OtpInfo | null;
  resendAttempt: number;
  userInfoSendErrorData?: unknown;
  searchedText?: string;
  showSearchedTextTab?: boolean;
};

/**
 * A sign-out resets only the fields that are named here, because another feature keeps fields in the same slice. That
 * is why some are named although they have no value.
 */
const initial: LoginState = {
  resendAttempt: 0,
  otpInfo: undefined,
  searchedText: undefined,
  showSearchedTextTab: undefined,
};

const busy = 'isFatching';
const verify = outcome('OTP_VERIFY', { busy, data: 'otpInfo' });
const resend = outcome('OTP_RESEND', { busy });

export const loginReducer = slice(
  initial,
  {
    ...outcome('LOGIN_USER', { busy }),
    ...verify,
    TOKEN_VERIFY_REQUEST: () => verify.OTP_VERIFY_REQUEST({} as never),
    ...resend,
    OTP_RESEND_REQUEST: (payload, { resendAttempt }) => ({
      ...resend.OTP_RESEND_REQUEST(payload),
      resendAttempt: resendAttempt + 1,
    }),
    OTP_RESEND_RESET: () => ({ resendAttempt: 0 }),
    ...outcome('SEND_USER_INFO', { busy, error: 'userInfoSendErrorData' }),
    UPDATE_USER_INFO: ({ data: { accessToken, refreshToken } }, { otpInfo }) =>
      otpInfo
        ? { otpInfo: { ...otpInfo, data: { ...otpInfo.data, token: accessToken, refreshToken } } }
        : undefined,
    SEARCHED_TEXT_INFO: ({ data: { searchedText, showSearchedTextTab } }) => ({
      searchedText,
      showSearchedTextTab,
    }),
    RESET_USER_INFO: () => initial,
  },
  { transient: [busy], personal: [busy, 'userInfoSendErrorData'] },
);

export const verifyToken = dataAction('TOKEN_VERIFY_REQUEST');
export const sendUserInfoToServer = dataAction('SEND_USER_INFO_REQUEST');
export const setSerachedData = dataAction('SEARCHED_TEXT_INFO');
/** Takes a ready sign-in that came with a link. */
export const autoLogin = (otpInfo: OtpInfo) =>
  ({ type: 'OTP_VERIFY_SUCCESS', payload: { otpInfo } }) as const;

export const loginUserSaga = watch({
  every: {
    LOGIN_USER_REQUEST: request({
      on: 'LOGIN_USER_REQUEST',
      headers: 'plainListing',
      send: (api, { payload: { data } }) => api.ask<Answer>(LOGIN_URL, data.loginData, PATIENT),
      accept: 'both',
      success: loginInfo => ({ type: 'LOGIN_USER_SUCCESS', payload: { loginInfo } }),
      error: 'LOGIN_USER_ERROR',
    }),
    OTP_VERIFY_REQUEST: request({
      on: 'OTP_VERIFY_REQUEST',
      headers: 'plainListing',
      send: (api, { payload: { data } }) => api.ask<OtpInfo>(OTP_VERIFY_URL, data.otpData, PATIENT),
      accept: 'both',
      success: autoLogin,
      error: 'OTP_VERIFY_ERROR',
    }),
    TOKEN_VERIFY_REQUEST: request({
      on: 'TOKEN_VERIFY_REQUEST',
      send: (api, { payload: { data } }) => api.ask<OtpInfo>(TOKEN_VERIFY_URL, data.param, PATIENT),
      accept: 'both',
      success: autoLogin,
      error: 'OTP_VERIFY_ERROR',
      errorText: 'envelope',
    }),
    OTP_RESEND_REQUEST: request({
      on: 'OTP_RESEND_REQUEST',
      headers: 'plainListing',
      send: (api, { payload: { data } }) => api.post<Answer>(OTP_RESEND_URL, data.otpResendData),
      accept: 'both',
      success: otpResendInfo => ({ type: 'OTP_RESEND_SUCCESS', payload: { otpResendInfo } }),
      error: 'OTP_RESEND_ERROR',
    }),
    SEND_USER_INFO_REQUEST: request({
      on: 'SEND_USER_INFO_REQUEST',
      headers: ({ payload }) => (payload.data.forListing ? 'listing' : 'user'),
      personal: true,
      send: (api, { payload: { data } }) =>
        api.post<IdentityResponse>(ABSHER_USER_INFO_POST_URL, data.absherData),
      accept: 'both',
      success: userInfo => ({ type: 'SEND_USER_INFO_SUCCESS', payload: { userInfo } }),
      error: 'SEND_USER_INFO_ERROR',
    }),
  },
});
