import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import {
  PAYMENT_INTENT_URL,
  PROPERTY_COMMISSION_URL,
  UPDATE_PROPERTY_COMMISSION_URL,
} from '#/services/endpoints/payments';
import { fieldOf } from '#/services/names/fields';
import type { PostPropertyState } from '#/services/screenTrail';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** The choices of the commission page. */
type Intents = { id: Id; name: string }[];
type Figures = object;
/** The names under which the fees may stand. */
const FEES = ['standardFees', 'standardFee', 'commissionAmount', 'amount'];
type Update = { postPropertyId: string; paymentIntentId: string; amount?: number };

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    paymentIntentData?: Intents | null;
    isFetchPropCommissionFetching?: boolean;
    fetchPropCommissionData?: Figures | null;
    /** The body of the refusal. */
    updatePropCommissionFetchErrorData?: { status?: unknown; message?: string } | null;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    TYPE_MASTER_PP_REQUEST: undefined;
    TYPE_MASTER_PP_SUCCESS: Body<Intents>;
    FETCH_PROPERTY_COMMISSION_REQUEST: { data: { postPropertyId: string } };
    FETCH_PROPERTY_COMMISSION_SUCCESS: Body<Figures>;
    FETCH_PROPERTY_COMMISSION_ERROR: Problem;
    UPADTE_PROPERTY_COMMISSION_REQUEST: { data: { bodyData: Update } };
    UPADTE_PROPERTY_COMMISSION_SUCCESS: Body<unknown>;
    UPADTE_PROPERTY_COMMISSION_ERROR: Problem;
    UPADTE_PROPERTY_COMMISSION_RESET: undefined;
  }
  interface AppAnswers {
    UPADTE_PROPERTY_COMMISSION_REQUEST: Body<unknown>;
  }
}

export const fetchPaymentIntents = plainAction('TYPE_MASTER_PP_REQUEST');
export const fetchPropertyCommission = dataAction('FETCH_PROPERTY_COMMISSION_REQUEST');
export const updatePropertyCommission = dataAction('UPADTE_PROPERTY_COMMISSION_REQUEST');
export const resetCommissionUpdate = plainAction('UPADTE_PROPERTY_COMMISSION_RESET');

/** About the listing that has been sold or rented. */
const OWN = [
  'isFetchPropCommissionFetching',
  'fetchPropCommissionData',
  'updatePropCommissionFetchErrorData',
] as const;

export const commissionReducer = slice(
  {} as PostPropertyState,
  {
    TYPE_MASTER_PP_SUCCESS: ({ data }) => ({ paymentIntentData: data }),
    ...outcome('FETCH_PROPERTY_COMMISSION', {
      busy: 'isFetchPropCommissionFetching',
      data: 'fetchPropCommissionData',
      from: 'data',
      keep: true,
    }),
    ...outcome('UPADTE_PROPERTY_COMMISSION', { error: 'updatePropCommissionFetchErrorData' }),
    UPADTE_PROPERTY_COMMISSION_RESET: () => ({ updatePropCommissionFetchErrorData: null }),
  },
  {
    personal: OWN,
    perSubject: OWN,
  },
);

export const selectStandardFees = (state: AppState) =>
  fieldOf(state.postPropertyReducer.fetchPropCommissionData, FEES, 'commission');

export const commissionSaga = watch({
  every: {
    TYPE_MASTER_PP_REQUEST: request({
      on: 'TYPE_MASTER_PP_REQUEST',
      send: api => api.get<Body<Intents>>(PAYMENT_INTENT_URL),
      accept: 'both',
      list: 'data',
      success: payload => ({ type: 'TYPE_MASTER_PP_SUCCESS', payload }),
      errorText: 'general',
    }),
    FETCH_PROPERTY_COMMISSION_REQUEST: request({
      on: 'FETCH_PROPERTY_COMMISSION_REQUEST',
      personal: true,
      perSubject: true,
      about: ({ payload }) => payload.data.postPropertyId,
      send: (api, { payload }) => api.get<Body<Figures>>(address('', PROPERTY_COMMISSION_URL, payload.data)),
      accept: 'both',
      success: payload => ({ type: 'FETCH_PROPERTY_COMMISSION_SUCCESS', payload }),
      error: 'FETCH_PROPERTY_COMMISSION_ERROR',
    }),
    UPADTE_PROPERTY_COMMISSION_REQUEST: request({
      on: 'UPADTE_PROPERTY_COMMISSION_REQUEST',
      personal: true,
      perSubject: true,
      send: (api, { payload }) =>
        api.post<Body<unknown>>(UPDATE_PROPERTY_COMMISSION_URL, payload.data.bodyData),
      success: (payload = {}) => ({ type: 'UPADTE_PROPERTY_COMMISSION_SUCCESS', payload }),
      error: 'UPADTE_PROPERTY_COMMISSION_ERROR',
      errorText: 'payload',
    }),
  },
});
