import { put } from 'redux-saga/effects';
import type { Id } from '#/domain/listing/listingRecord';
import type { UserInfoState } from '#/features/session/state/user';
import { URL_WHATSAPP_CONNECT } from '#/services/endpoints/leads';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import { dataAction, plainAction } from '#/state/actions';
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
type Clicks = { isWhatsAppClick?: boolean; isDialerClick?: boolean };

type ContactState = Clicks & {
  whatsAppConnectLoading?: boolean;
  whatsAppConnectSuccess?: boolean;
  whatsAppConnectError?: boolean;
  whatsAppConnectData?: unknown;
  whatsAppConnectErrorData?: string | null;
};

declare module '#/state/actions' {
  interface AppActions {
    WHATSAPP_CONNECT_REQUEST: { data: { bodyData: WhatsAppLeadBody } };
    WHATSAPP_CONNECT_SUCCESS: { resData: unknown };
    /** `error` is the body of the refusal. */
    WHATSAPP_CONNECT_ERROR: { error: unknown } | undefined;
    RESET_CONTACT_SPEC_DATA: undefined;
    CTA_CLICK_STATUS_REQUEST: { data: Clicks };
    CTA_CLICK_STATUS_SUCCEESS: Clicks;
    SAVE_USER_CONTACT_FILLED_DATA: { data: TypedContact };
  }
  interface AppState {
    userContactReducer: ContactState;
  }
}
declare module '#/features/session/state/user' {
  interface UserInfoState {
    /** What the user last typed into the WhatsApp sheet. */
    userWhatsAppContactedData?: TypedContact;
  }
}

/** The text for a refused lead. Its message may be empty or a record of field errors. */
export function refusalText(body: unknown) {
  const message = (body as { message?: unknown } | undefined)?.message;
  return (typeof message === 'string' && message) || DEFAULT_ERROR_STRING;
}

const status = (now: 'loading' | 'success' | 'error') => ({
  whatsAppConnectLoading: now === 'loading',
  whatsAppConnectSuccess: now === 'success',
  whatsAppConnectError: now === 'error',
});

export const userContactReducer = slice({} as ContactState, {
  WHATSAPP_CONNECT_REQUEST: () => status('loading'),
  WHATSAPP_CONNECT_SUCCESS: ({ resData }) => ({ ...status('success'), whatsAppConnectData: resData }),
  WHATSAPP_CONNECT_ERROR: payload => ({
    ...status('error'),
    whatsAppConnectErrorData: refusalText(payload?.error),
  }),
  RESET_CONTACT_SPEC_DATA: () => ({
    whatsAppConnectSuccess: false,
    whatsAppConnectData: null,
    whatsAppConnectError: false,
    whatsAppConnectErrorData: null,
  }),
  CTA_CLICK_STATUS_REQUEST: () => ({ isWhatsAppClick: false, isDialerClick: false }),
  CTA_CLICK_STATUS_SUCCEESS: () => ({ isWhatsAppClick: true, isDialerClick: true }),
});

export const typedContactReducer = slice(
  {} as UserInfoState,
  { SAVE_USER_CONTACT_FILLED_DATA: ({ data }) => ({ userWhatsAppContactedData: data }) },
  { personal: ['userWhatsAppContactedData'] },
);

export const actionWhatsAppConnect = dataAction('WHATSAPP_CONNECT_REQUEST');
export const actionResetSpecFeild = plainAction('RESET_CONTACT_SPEC_DATA');
export const actionClickCTAButton = dataAction('CTA_CLICK_STATUS_REQUEST');
export const actionSaveContactFilledData = dataAction('SAVE_USER_CONTACT_FILLED_DATA');

export const userContactSaga = watch({
  every: {
    WHATSAPP_CONNECT_REQUEST: request({
      on: 'WHATSAPP_CONNECT_REQUEST',
      send: (api, { payload }) => api.post(URL_WHATSAPP_CONNECT, payload.data.bodyData),
      accept: 'both',
      success: resData => ({ type: 'WHATSAPP_CONNECT_SUCCESS', payload: { resData } }),
      error: 'WHATSAPP_CONNECT_ERROR',
      errorText: 'payload',
    }),
    *CTA_CLICK_STATUS_REQUEST({ payload }) {
      yield put({ type: 'CTA_CLICK_STATUS_SUCCEESS', payload: payload.data });
    },
  },
});
