import { GET_PRE_APPROVED_LOAN_URL } from '#/services/endpoints/financing';
import { plainAction, useApp } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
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
  }
}

declare module './propertyBanners' {
  interface MatchMakerState {
    /** The partner banks; empty while they are requested and after a failure. */
    preApprovedLoanData?: Banks;
  }
}

export const banksReducer = slice({ preApprovedLoanData: {} } as MatchMakerState, {
  GET_PRE_APPROVED_LOAN_REQUEST: () => ({ preApprovedLoanData: {} }),
  GET_PRE_APPROVED_LOAN_SUCCESS: ({ preApprovedLoanData }) => ({
    preApprovedLoanData: preApprovedLoanData.data,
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
    }),
  },
});

/** The partner bank with this slug. The banks are requested unless the store has them. */
export function useBank(slug: string) {
  const all = useApp(state => state.matchMakerReducer.preApprovedLoanData?.req_banks);
  useAsk(!all && getPreApprovedLoanDataAction());
  return all?.find(bank => bank.slug === slug);
}
