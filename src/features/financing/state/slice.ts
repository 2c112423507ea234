import type { Id } from '#/domain/listing/listingRecord';
import type { Lender } from '#/domain/money/mortgage';
import type { Body } from '#/features/listings/state/detail/actions';
import type { PropertyDetailState } from '#/features/listings/state/detail/slices';
import { outcome, slice } from '#/state/slice';
import type { Tenant } from './actions';
import type { Applicant } from './leads';

declare module '#/features/listings/state/detail/slices' {
  interface PropertyDetailState {
    isCalculatorFetching?: boolean;
    calculatorSuccess?: boolean;
    calculatorFailed?: boolean;
    calculatorErrorData?: unknown;
    /** The calculator uses the first entry. It stays while a new request runs, and when that fails. */
    calculatorData?: readonly Lender[];
    monthly_Income?: number;
    monthly_installment?: number;
    monthlyEMI?: number;
    /** The listing that `monthlyEMI` was calculated for. */
    monthlyEMIListing?: Id;
    isCalculatorSubmitLead?: boolean;
    calcualtorSubmitLeadSuccess?: boolean;
    calcualtorSubmitLeadFailed?: boolean;
    calcualtorSubmitLeadErrorData?: unknown;

    mortgageStepOneData?: Applicant;
    /** 1 once the opening lead has been sent, 2 once the completed one has been accepted. */
    mortgageStepSubmitted?: number;
    isMortgageZavivoBankRequest?: boolean;
    isMortgageZavivoBankSuccess?: boolean;
    isMortgageZavivoBankFailed?: boolean;
    isMortgageZavivoBankErrorData?: unknown;
    leadId?: Id;

    zozoOneData?: Tenant;
    /** The rent-finance lead is being posted. */
    isFatching?: boolean;
    zozoFormSubmitSuccess?: boolean;
    zozoFormSubmitFail?: boolean;
    zozoFormSubmitError?: unknown;
    zozoFormSubmitInfo?: Body<unknown>;
    /** The `status` in the body of the last rent-finance response. */
    isCheckFlag?: boolean;
  }
}

const terms = outcome(
  {
    request: 'MORTGAGE_CALCULATOR_REQUEST',
    success: 'MORTGAGE_CALCULATOR_SUCESS',
    error: 'MORTGAGE_CALCULATOR_ERROR',
  },
  {
    busy: 'isCalculatorFetching',
    ok: 'calculatorSuccess',
    fail: 'calculatorFailed',
    error: 'calculatorErrorData',
  },
);
const loan = outcome('MORTGAGE_ZAVIVO_BANK', {
  busy: 'isMortgageZavivoBankRequest',
  ok: 'isMortgageZavivoBankSuccess',
  fail: 'isMortgageZavivoBankFailed',
  error: 'isMortgageZavivoBankErrorData',
});
const rent = outcome('ZOZO_FORM_SUBMIT', {
  busy: 'isFatching',
  ok: 'zozoFormSubmitSuccess',
  fail: 'zozoFormSubmitFail',
  error: 'zozoFormSubmitError',
});

export const financingReducer = slice(
  { mortgageStepSubmitted: 0 } as PropertyDetailState,
  {
    ...terms,
    MORTGAGE_CALCULATOR_SUCESS: payload => ({
      ...terms.MORTGAGE_CALCULATOR_SUCESS(payload),
      calculatorData: payload.calculatorData.data,
    }),
    SET_MONTHLY_INCOME: ({ data }) => ({ monthly_Income: data }),
    SET_MONTHLY_INSTALLMENT: ({ data }) => ({ monthly_installment: data }),
    SET_MONTHLY_EMI: ({ data, listingId }) => ({ monthlyEMI: data, monthlyEMIListing: listingId }),
    ...outcome('CALCULATOR_SUBMIT_LEAD', {
      busy: 'isCalculatorSubmitLead',
      ok: 'calcualtorSubmitLeadSuccess',
      fail: 'calcualtorSubmitLeadFailed',
      error: 'calcualtorSubmitLeadErrorData',
    }),
    RESET_CALCULATOR_SUBMIT_LEAD_SUCCESS: () => ({ calcualtorSubmitLeadSuccess: false }),

    ...loan,
    MORTGAGE_ZAVIVO_BANK_SUCCESS: payload => ({
      ...loan.MORTGAGE_ZAVIVO_BANK_SUCCESS(payload),
      leadId: payload.mortgageData?.lead_id,
    }),
    MORTGAGE_ZAVIVO_BANK_STEP_ONE: ({ data }) => ({ mortgageStepOneData: data }),
    SET_STEP_MORTGAGE_ZAVIVO_BANK: ({ data = 0 }) => ({ mortgageStepSubmitted: data }),
    RESET_MORTGAGE_ZAVIVO_BANK: () => ({
      mortgageStepOneData: {},
      mortgageStepSubmitted: 0,
      leadId: '',
      isMortgageZavivoBankRequest: false,
      isMortgageZavivoBankSuccess: false,
      isMortgageZavivoBankFailed: false,
      isMortgageZavivoBankErrorData: null,
    }),

    MORTGAGE_ZOZO_STEP_ONE: ({ data }) => ({ zozoOneData: data }),
    ZOZO_FORM_SUBMIT_REQUEST: payload => ({ ...rent.ZOZO_FORM_SUBMIT_REQUEST(payload), isCheckFlag: false }),
    ZOZO_FORM_SUBMIT_SUCCESS: payload => ({
      ...rent.ZOZO_FORM_SUBMIT_SUCCESS(payload),
      zozoFormSubmitInfo: payload.zozoSubmitInfo,
      isCheckFlag: payload.zozoSubmitInfo.status,
    }),
    ZOZO_FORM_SUBMIT_ERROR: payload => ({ ...rent.ZOZO_FORM_SUBMIT_ERROR(payload), isCheckFlag: false }),
  },
  {
    personal: [
      'monthly_Income',
      'monthly_installment',
      'isCalculatorSubmitLead',
      'mortgageStepOneData',
      'mortgageStepSubmitted',
      'isMortgageZavivoBankRequest',
      'isMortgageZavivoBankSuccess',
      'leadId',
      'zozoOneData',
      'isFatching',
      'zozoFormSubmitInfo',
    ],
  },
);
