import { GET_PRE_APPROVED_LOAN_URL } from '#/services/endpoints/financing';
import { plainAction, useApp } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { useAsk } from '#/state/useAsk';
import type { MatchMakerState } from './propertyBanners';

export type Bank = {
  slug?: string;
  label?: string;
  logo?: string;
  arabicLogo?: string;
  employMentType?: readonly { id?: number | string; name?: string }[];
};
type Banks = { req_banks?: readonly Bank[]; mortgageEnabled?: boolean };

declare module '#/state/actions' {
  interface AppActions {
    GET_PRE_APPROVED_LOAN_REQUEST: undefined;
    GET_PRE_APPROVED_LOAN_SUCCESS: { preApprovedLoanData: { data?: Banks } };
    GET_PRE_APPROVED_LOAN_ERROR: { error: unknown } | undefined;
  }
}

declare module './propertyBanners' {
  interface MatchMakerState {
    /** The partner banks; empty while they are requested and after a failure. */
    preApprovedLoanData?: Banks;
    preApprovedLoanDataSuccess?: boolean;
    preApprovedLoanDataFail?: boolean;
    preApprovedLoanDataError?: unknown;
  }
}

const banks = outcome('GET_PRE_APPROVED_LOAN', {
  ok: 'preApprovedLoanDataSuccess',
  fail: 'preApprovedLoanDataFail',
  error: 'preApprovedLoanDataError',
});

export const banksReducer = slice({ preApprovedLoanData: {} } as MatchMakerState, {
  GET_PRE_APPROVED_LOAN_REQUEST: payload => ({
    ...banks.GET_PRE_APPROVED_LOAN_REQUEST(payload),
    preApprovedLoanData: {},
  }),
  GET_PRE_APPROVED_LOAN_SUCCESS: payload => ({
    ...banks.GET_PRE_APPROVED_LOAN_SUCCESS(payload),
    preApprovedLoanData: payload.preApprovedLoanData.data,
  }),
  GET_PRE_APPROVED_LOAN_ERROR: payload => ({
    ...banks.GET_PRE_APPROVED_LOAN_ERROR(payload),
    preApprovedLoanData: {},
  }),
});

const getPreApprovedLoanDataAction = plainAction('GET_PRE_APPROVED_LOAN_REQUEST');

export const banksSaga = watch({
  every: {
    GET_PRE_APPROVED_LOAN_REQUEST: request({
      on: 'GET_PRE_APPROVED_LOAN_REQUEST',
      headers: 'listing',
      send: api => api.get<{ data?: Banks }>(GET_PRE_APPROVED_LOAN_URL),
      success: preApprovedLoanData => ({
        type: 'GET_PRE_APPROVED_LOAN_SUCCESS',
        payload: { preApprovedLoanData },
      }),
      error: 'GET_PRE_APPROVED_LOAN_ERROR',
      errorText: 'always',
    }),
  },
});

/** The partner bank with this slug. The banks are requested unless the store has them. */
export function useBank(slug: string) {
  const all = useApp(state => state.matchMakerReducer.preApprovedLoanData?.req_banks);
  useAsk(!all && getPreApprovedLoanDataAction());
  return all?.find(bank => bank.slug === slug);
}
