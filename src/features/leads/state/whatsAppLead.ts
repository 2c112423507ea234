import { put, select } from 'redux-saga/effects';
import { failureText, isSignOut } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import type { UserInfoState } from '#/features/session/state/user';
import { URL_WHATSAPP_CONNECT } from '#/services/endpoints/leads';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import { isOtherPhone } from '#/services/phone';
import { type AppState, dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

type WhatsAppLeadBody = {
  entity_id: Id;
  entity_type: string;
  code: string;
  mobile: string;
  name: string;
  track_type: string;
  lead_source: string;
};
export type TypedContact = { userName: string; phoneNumber: string };

declare module '#/state/actions' {
  interface AppActions {
    WHATSAPP_CONNECT_REQUEST: { data: { bodyData: WhatsAppLeadBody } };
    SAVE_USER_CONTACT_FILLED_DATA: { data: TypedContact };
    /** Somebody other than the guest who typed a number has signed in. Forgets what the guest typed. */
    FORGET_GUEST: undefined;
  }
}
declare module '#/features/session/state/user' {
  interface UserInfoState {
    /** What the user last typed into the WhatsApp sheet. */
    userWhatsAppContactedData?: TypedContact;
  }
}

/** The text for a refused lead. The server's message may be empty or a record of field errors. */
export function refusalText(body: unknown) {
  if (isSignOut(body) || typeof body === 'string') return failureText(body);
  const message = (body as { message?: unknown } | undefined)?.message;
  return (typeof message === 'string' && message) || DEFAULT_ERROR_STRING;
}

export const typedContactReducer = slice(
  {} as UserInfoState,
  {
    SAVE_USER_CONTACT_FILLED_DATA: ({ data }) => ({ userWhatsAppContactedData: data }),
    FORGET_GUEST: () => ({ userWhatsAppContactedData: undefined }),
  },
  { personal: ['userWhatsAppContactedData'] },
);

export const actionWhatsAppConnect = dataAction('WHATSAPP_CONNECT_REQUEST');
export const actionSaveContactFilledData = dataAction('SAVE_USER_CONTACT_FILLED_DATA');

export const selectTypedContact = (state: AppState) => state.userInfoReducer.userWhatsAppContactedData;

export const userContactSaga = watch({
  every: {
    // A guest typed these details: those of a signed-in user are deleted when their session ends.
    *UPDATE_USER_LOGIN({ payload }): Generator {
      const typed = (yield select(selectTypedContact)) as TypedContact | undefined;
      if (isOtherPhone(typed?.phoneNumber, payload.data.data?.phoneNumber))
        yield put({ type: 'FORGET_GUEST' });
    },
    WHATSAPP_CONNECT_REQUEST: request({
      on: 'WHATSAPP_CONNECT_REQUEST',
      send: (api, { payload }) => api.post(URL_WHATSAPP_CONNECT, payload.data.bodyData),
      accept: 'both',
      errorText: 'payload',
      personal: true,
    }),
  },
});
