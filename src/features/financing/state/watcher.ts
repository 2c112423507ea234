import type { Lender } from '#/domain/money/mortgage';
import type { Body } from '#/features/listings/state/detail/actions';
import { address } from '#/services/address';
import {
  CALCULATOR_LEAD_SUBMIT_URL,
  CALCULATOR_URL,
  CALCULATOR_ZAVIVO_BANK_SUBMIT_URL,
  ZOZO_SUBMIT_URL,
} from '#/services/endpoints/financing';
import { request, watch } from '#/state/request';
import type { LoanResponse } from './actions';

export const financingSaga = watch({
  every: {
    MORTGAGE_CALCULATOR_REQUEST: request({
      on: 'MORTGAGE_CALCULATOR_REQUEST',
      send: (api, { payload: { data } }) =>
        api.get<Body<readonly Lender[]>>(address('', CALCULATOR_URL, { bank: data.param?.bank ?? '' })),
      list: 'data',
      success: calculatorData => ({ type: 'MORTGAGE_CALCULATOR_SUCESS', payload: { calculatorData } }),
      error: 'MORTGAGE_CALCULATOR_ERROR',
    }),
    CALCULATOR_SUBMIT_LEAD_REQUEST: request({
      on: 'CALCULATOR_SUBMIT_LEAD_REQUEST',
      send: (api, { payload: { data } }) =>
        api.post<Body<unknown>>(CALCULATOR_LEAD_SUBMIT_URL, data.leadData),
      accept: 'both',
      personal: true,
    }),
    MORTGAGE_ZAVIVO_BANK_REQUEST: request({
      on: 'MORTGAGE_ZAVIVO_BANK_REQUEST',
      send: (api, { payload: { data } }) =>
        api.post<LoanResponse>(CALCULATOR_ZAVIVO_BANK_SUBMIT_URL, data.bankData),
      personal: true,
    }),
    ZOZO_FORM_SUBMIT_REQUEST: request({
      on: 'ZOZO_FORM_SUBMIT_REQUEST',
      headers: 'listing',
      send: (api, { payload: { data } }) => api.post<Body<unknown>>(ZOZO_SUBMIT_URL, data.param),
      personal: true,
    }),
  },
});
