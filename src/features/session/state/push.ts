import { call, put } from 'redux-saga/effects';
import type { PushMessage } from '#/platform/messageFeed';
import { onMessage, pushToken } from '#/platform/messages';
import { POST_TOKEN_URL } from '#/services/endpoints/session';
import { services } from '#/services/outside';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import type { OtpInfo } from './login';

declare module '#/state/actions' {
  interface AppActions {
    FIREBASE_TOKEN_REQUEST: undefined;
    FIREBASE_TOKEN_SUCESS: string;
    DEVICE_TOKEN_REQUEST: { data: { deviceToken: string } };
  }
  interface AppState {
    firebaseReducer: PushState;
  }
}

/** The token under which push messages reach this phone. */
export type PushState = { token: string | null };

export const firebaseReducer = slice({ token: null } as PushState, {
  FIREBASE_TOKEN_REQUEST: () => ({ token: null }),
  FIREBASE_TOKEN_SUCESS: token => ({ token }),
});

export const getFirebaseToken = plainAction('FIREBASE_TOKEN_REQUEST');
export const setDeviceToken = plainAction('DEVICE_TOKEN_REQUEST');

/** The person may refuse, and a phone may lack the service; then no messages come, and all else works. */
const askToken = () => pushToken().catch(() => null);

function* handleFirebaseToken(): Generator<unknown, void, string | null> {
  const token = yield call(askToken);
  if (!token) return;
  services.marketing?.pushToken?.(token);
  services.attribution?.pushToken?.(token);
  yield put({ type: 'FIREBASE_TOKEN_SUCESS', payload: token });
}

export const firebaseSaga = watch({
  every: {
    FIREBASE_TOKEN_REQUEST: handleFirebaseToken,
    DEVICE_TOKEN_REQUEST: request({
      on: 'DEVICE_TOKEN_REQUEST',
      send: (api, { payload: { data } }) => api.post(POST_TOKEN_URL, data),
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
