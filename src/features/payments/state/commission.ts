import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import {
  PAYMENT_INTENT_URL,
  PROPERTY_COMMISSION_URL,
  UPDATE_PROPERTY_COMMISSION_URL,
} from '#/services/endpoints/payments';
import type { PostPropertyState } from '#/services/screenTrail';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** The choices of the commission page. */
type Intents = { id: Id; name: string }[];
type Figures = { standardFees?: Id };
type Update = { postPropertyId: string; paymentIntentId: string; amount?: number };

const intents = {
  busy: 'isTypePPFetching',
  ok: 'typePPFetchSuccess',
  fail: 'typePPFetchFail',
  error: 'typePPFetchErrorData',
  data: 'paymentIntentData',
} as const;
const figures = {
  busy: 'isFetchPropCommissionFetching',
  ok: 'fetchPropCommissionFetchSuccess',
  fail: 'fetchPropCommissionFetchFail',
  error: 'fetchPropCommissionFetchErrorData',
  data: 'fetchPropCommissionData',
} as const;
const update = {
  busy: 'isupdatePropCommissionFetching',
  ok: 'updatePropCommissionFetchSuccess',
  fail: 'updatePropCommissionFetchFail',
  error: 'updatePropCommissionFetchErrorData',
  data: 'updatePropCommission',
} as const;

type Group = typeof intents | typeof figures | typeof update;
type Progress = Partial<Record<Group['busy' | 'ok' | 'fail'], boolean>>;

declare module '#/services/screenTrail' {
  interface PostPropertyState extends Progress {
    paymentIntentData?: Intents | null;
    typePPFetchErrorData?: string | null;
    isFetchPropCommissionFetching?: boolean;
    fetchPropCommissionData?: Figures | null;
    fetchPropCommissionFetchErrorData?: string | null;
    updatePropCommission?: unknown;
    /** The body of the refusal. */
    updatePropCommissionFetchErrorData?: { status?: unknown; message?: string } | null;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    TYPE_MASTER_PP_REQUEST: undefined;
    TYPE_MASTER_PP_SUCCESS: Body<Intents>;
    TYPE_MASTER_PP_ERROR: Problem;
    FETCH_PROPERTY_COMMISSION_REQUEST: { data: { postPropertyId: string } };
    FETCH_PROPERTY_COMMISSION_SUCCESS: Body<Figures>;
    FETCH_PROPERTY_COMMISSION_ERROR: Problem;
    FETCH_PROPERTY_COMMISSION_RESET: undefined;
    UPADTE_PROPERTY_COMMISSION_REQUEST: { data: { bodyData: Update } };
    UPADTE_PROPERTY_COMMISSION_SUCCESS: Body<unknown>;
    UPADTE_PROPERTY_COMMISSION_ERROR: Problem;
    UPADTE_PROPERTY_COMMISSION_RESET: undefined;
  }
}

export const fetchPaymentIntents = plainAction('TYPE_MASTER_PP_REQUEST');
export const fetchPropertyCommission = dataAction('FETCH_PROPERTY_COMMISSION_REQUEST');
export const resetPropertyCommission = plainAction('FETCH_PROPERTY_COMMISSION_RESET');
export const updatePropertyCommission = dataAction('UPADTE_PROPERTY_COMMISSION_REQUEST');
export const resetCommissionUpdate = plainAction('UPADTE_PROPERTY_COMMISSION_RESET');

export const commissionReducer = slice(
  {} as PostPropertyState,
  {
    ...outcome('TYPE_MASTER_PP', { ...intents, from: 'data', keep: true }),
    ...outcome('FETCH_PROPERTY_COMMISSION', { ...figures, from: 'data' }),
    ...outcome('UPADTE_PROPERTY_COMMISSION', { ...update, from: 'data' }),
    FETCH_PROPERTY_COMMISSION_RESET: () => ({
      isFetchPropCommissionFetching: false,
      fetchPropCommissionFetchSuccess: false,
      fetchPropCommissionFetchFail: true,
      fetchPropCommissionFetchErrorData: null,
    }),
    UPADTE_PROPERTY_COMMISSION_RESET: () => ({
      isupdatePropCommissionFetching: false,
      updatePropCommissionFetchSuccess: true,
      updatePropCommissionFetchFail: false,
      updatePropCommissionFetchErrorData: null,
      updatePropCommission: null,
    }),
  },
  { personal: [...Object.values(figures), ...Object.values(update)] },
);

export const commissionSaga = watch({
  every: {
    TYPE_MASTER_PP_REQUEST: request({
      on: 'TYPE_MASTER_PP_REQUEST',
      send: api => api.get<Body<Intents>>(PAYMENT_INTENT_URL),
      accept: 'both',
      list: body => body.data,
      success: payload => ({ type: 'TYPE_MASTER_PP_SUCCESS', payload }),
      error: 'TYPE_MASTER_PP_ERROR',
      errorText: 'general',
    }),
    FETCH_PROPERTY_COMMISSION_REQUEST: request({
      on: 'FETCH_PROPERTY_COMMISSION_REQUEST',
      personal: true,
      about: ({ payload }) => payload.data.postPropertyId,
      send: (api, { payload }) => api.get<Body<Figures>>(address('', PROPERTY_COMMISSION_URL, payload.data)),
      accept: 'both',
      success: payload => ({ type: 'FETCH_PROPERTY_COMMISSION_SUCCESS', payload }),
      error: 'FETCH_PROPERTY_COMMISSION_ERROR',
    }),
    UPADTE_PROPERTY_COMMISSION_REQUEST: request({
      on: 'UPADTE_PROPERTY_COMMISSION_REQUEST',
      personal: true,
      send: (api, { payload }) =>
        api.post<Body<unknown>>(UPDATE_PROPERTY_COMMISSION_URL, payload.data.bodyData),
      success: (payload = {}) => ({ type: 'UPADTE_PROPERTY_COMMISSION_SUCCESS', payload }),
      error: 'UPADTE_PROPERTY_COMMISSION_ERROR',
      errorText: 'payload',
    }),
  },
});
