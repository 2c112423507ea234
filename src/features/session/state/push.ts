import { call, put } from 'redux-saga/effects';
import type { PushMessage } from '#/platform/messageFeed';
import { onMessage, pushToken } from '#/platform/messages';
import { POST_TOKEN_URL } from '#/services/endpoints/session';
import { API_RESPONSE_SUCCESS } from '#/services/network';
import { services } from '#/services/outside';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import type { OtpInfo } from './login';

declare module '#/state/actions' {
  interface AppActions {
    FIREBASE_TOKEN_REQUEST: undefined;
    FIREBASE_TOKEN_SUCESS: string;
    FIREBASE_TOKEN_ERROR: unknown;
    DEVICE_TOKEN_REQUEST: { data: { deviceToken: string } };
    DEVICE_TOKEN_SUCCESS: { token: string };
    DEVICE_TOKEN_ERROR: { error: unknown } | undefined;
    RESET_DEVICE_TOKEN: undefined;
  }
  interface AppState {
    firebaseReducer: PushState;
  }
}

export type PushState = {
  isFetching: boolean;
  /** The token under which push messages reach this phone. */
  token: string | null;
  /** The back end's answer once it knows the token. */
  deviceToken: { token: string } | null;
  error: unknown;
};

const initial: PushState = { isFetching: false, token: null, deviceToken: null, error: null };
const begun = { isFetching: true, error: null };
const ended = { isFetching: false, error: null };

export const firebaseReducer = slice(
  initial,
  {
    FIREBASE_TOKEN_REQUEST: () => ({ ...begun, token: null }),
    FIREBASE_TOKEN_SUCESS: token => ({ ...ended, token }),
    FIREBASE_TOKEN_ERROR: error => ({ isFetching: false, error, token: null }),
    DEVICE_TOKEN_REQUEST: () => ({ ...begun, deviceToken: null }),
    DEVICE_TOKEN_SUCCESS: deviceToken => ({ ...ended, deviceToken }),
    DEVICE_TOKEN_ERROR: error => ({ isFetching: false, error, deviceToken: null }),
    RESET_DEVICE_TOKEN: () => ({ ...ended, deviceToken: null }),
  },
  { transient: ['isFetching'] },
);

export const getFirebaseToken = plainAction('FIREBASE_TOKEN_REQUEST');
export const setDeviceToken = plainAction('DEVICE_TOKEN_REQUEST');
export const resetDeviceToken = plainAction('RESET_DEVICE_TOKEN');

/** Asks the person and the phone for the push token; when either has none, nothing follows. */
function* handleFirebaseToken(): Generator<unknown, void, string | null> {
  try {
    const token = yield call(pushToken);
    if (!token) return;
    services.marketing?.pushToken?.(token);
    services.attribution?.pushToken?.(token);
    yield put({ type: 'FIREBASE_TOKEN_SUCESS', payload: token });
  } catch (error) {
    yield put({ type: 'FIREBASE_TOKEN_ERROR', payload: error });
  }
}

export const firebaseSaga = watch({
  every: {
    FIREBASE_TOKEN_REQUEST: handleFirebaseToken,
    DEVICE_TOKEN_REQUEST: request({
      on: 'DEVICE_TOKEN_REQUEST',
      send: (api, { payload: { data } }) => api.post<{ token?: string }>(POST_TOKEN_URL, data),
      accept: ({ status, data }) =>
        status === API_RESPONSE_SUCCESS || (data as { status?: unknown })?.status === true,
      success: body => ({ type: 'DEVICE_TOKEN_SUCCESS', payload: { token: body.token ?? '' } }),
      error: 'DEVICE_TOKEN_ERROR',
      errorText: 'envelope',
      keepThrown: true,
    }),
  },
});

/** Hands over the link of every message and campaign that is tapped, until the returned function is called. */
export function fcmConfiguration(openLink: (link: string) => void) {
  const open = (link: unknown) => {
    if (typeof link === 'string' && link) openLink(link);
  };
  const pass = ({ data = {} }: PushMessage) => services.marketing?.pushData?.(data);
  return onMessage({
    opened(message) {
      pass(message);
      open(message.data?.deepLinkUrl);
    },
    foreground: pass,
    background: pass,
    pushClicked: ({ data }) => open(data?.payload?.app_extra?.moe_deeplink || data?.payload?.gcm_webUrl),
    inAppCampaignClicked: ({ action }) => open(action?.navigationUrl),
  });
}

/** Tells the marketing service who signed in. */
export function registerMoengageUser({ data }: OtpInfo) {
  const { fullName, englishName, email, phoneNumber } = data ?? {};
  services.marketing?.person?.(phoneNumber ?? null, {
    name: fullName,
    firstName: englishName,
    email,
    phoneNumber,
  });
}
export const moengageUserLogout = () => services.marketing?.person?.(null);
