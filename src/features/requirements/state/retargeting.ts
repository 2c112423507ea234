import { put } from 'redux-saga/effects';
import { PAYMENT_DROPOUT_API } from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import {
  type Body,
  OWN,
  type RequirementQuery,
  type RequirementResponse,
  requirementAddress,
  type Sent,
} from './shared';

// WhatsApp reminders: the requirement that a reminder's link names, and the report of a payment that was left.

type RetargetingState = {
  isFetching: boolean;
  successReqData?: RequirementResponse | null;
};

declare module '#/state/actions' {
  interface AppActions {
    PAYMENT_DROPOUT_REQUEST: Sent<object>;
    PAYMENT_DROPOUT_SUCCESS: { paymentDropoutData: Body };
    PAYMENT_DROPOUT_ERROR: Failure;
    REQ_FOR_SCREEN_REQUEST: Sent<RequirementQuery>;
    REQ_FOR_SCREEN_SUCCESS: { successReqData: RequirementResponse };
    REQ_FOR_SCREEN_ERROR: Failure;
  }
  interface AppAnswers {
    REQ_FOR_SCREEN_REQUEST: RequirementResponse;
  }
  interface AppState {
    whatsAppRetargetingReducer: RetargetingState;
  }
}

export const whatsAppRetargetingReducer = slice(
  { isFetching: false } as RetargetingState,
  {
    ...outcome('PAYMENT_DROPOUT', { busy: 'isFetching' }),
    ...outcome('REQ_FOR_SCREEN', {
      busy: 'isFetching',
      data: 'successReqData',
    }),
  },
  { personal: ['successReqData', 'isFetching'], perSubject: true },
);

const paymentDropoutApi = dataAction('PAYMENT_DROPOUT_REQUEST');
export const getReqDataForSuccess = dataAction('REQ_FOR_SCREEN_REQUEST');

export const selectIsLinkLoading = (state: AppState) => state.whatsAppRetargetingReducer.isFetching;
export const selectLinkedRequirement = (state: AppState) =>
  state.whatsAppRetargetingReducer.successReqData?.data?.requirement?.[0];

export const whatsAppRetargetingSaga = watch({
  every: {
    *SUBSCRIPTION_PAYMENT_LEFT({ payload }) {
      yield put(paymentDropoutApi({ bodyData: payload }));
    },
    PAYMENT_DROPOUT_REQUEST: request({
      ...OWN,
      on: 'PAYMENT_DROPOUT_REQUEST',
      send: (api, { payload }) => api.post<Body>(PAYMENT_DROPOUT_API, payload.data.bodyData),
      success: paymentDropoutData => ({ type: 'PAYMENT_DROPOUT_SUCCESS', payload: { paymentDropoutData } }),
      error: 'PAYMENT_DROPOUT_ERROR',
      perSubject: true,
    }),
    REQ_FOR_SCREEN_REQUEST: request({
      ...OWN,
      on: 'REQ_FOR_SCREEN_REQUEST',
      send: (api, { payload }) => api.get<RequirementResponse>(requirementAddress(payload.data.bodyData)),
      list: 'requirement',
      success: successReqData => ({ type: 'REQ_FOR_SCREEN_SUCCESS', payload: { successReqData } }),
      error: 'REQ_FOR_SCREEN_ERROR',
      perSubject: true,
    }),
  },
});
