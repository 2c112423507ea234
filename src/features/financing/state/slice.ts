import type { Lender } from '#/domain/money/mortgage';
import type { PropertyDetailState } from '#/features/listings/state/detail/slices';
import { isOtherPhone } from '#/services/phone';
import { outcome, slice } from '#/state/slice';
import type { Applicant } from './leads';

declare module '#/features/listings/state/detail/slices' {
  interface PropertyDetailState {
    calculatorFailed?: boolean;
    /** The calculator uses the first lender. The list stays while a new request runs, and if that fails. */
    calculatorData?: readonly Lender[];
    monthly_Income?: number;
    /** The instalment for the page's listing. */
    monthlyEMI?: number;

    mortgageStepOneData?: Applicant;
    /** 1 once the opening lead has been sent, 2 once the completed one has been accepted. */
    mortgageStepSubmitted?: number;
  }
}

const TERMS = {
  request: 'MORTGAGE_CALCULATOR_REQUEST',
  success: 'MORTGAGE_CALCULATOR_SUCESS',
  error: 'MORTGAGE_CALCULATOR_ERROR',
} as const;

export const financingReducer = slice(
  { mortgageStepSubmitted: 0 } as PropertyDetailState,
  {
    ...outcome(TERMS, { fail: 'calculatorFailed' }),
    MORTGAGE_CALCULATOR_SUCESS: ({ calculatorData }) => ({
      calculatorFailed: false,
      calculatorData: calculatorData.data,
    }),
    SET_MONTHLY_INCOME: ({ data }) => ({ monthly_Income: data }),
    FORGET_GUEST: () => ({ monthly_Income: undefined }),
    SET_MONTHLY_EMI: ({ data }) => ({ monthlyEMI: data }),

    MORTGAGE_ZAVIVO_BANK_STEP_ONE: ({ data }) => ({ mortgageStepOneData: data }),
    SET_STEP_MORTGAGE_ZAVIVO_BANK: ({ data = 0 }) => ({ mortgageStepSubmitted: data }),
    // A guest typed these values. If the account has another number, somebody else has signed in.
    UPDATE_USER_LOGIN: ({ data }, { mortgageStepOneData: typed }) =>
      isOtherPhone(typed?.phoneNumber, data.data?.phoneNumber)
        ? { mortgageStepOneData: undefined, monthly_Income: undefined }
        : undefined,
    RESET_MORTGAGE_ZAVIVO_BANK: () => ({
      mortgageStepOneData: {},
      mortgageStepSubmitted: 0,
    }),
  },
  {
    personal: ['monthly_Income', 'mortgageStepOneData', 'mortgageStepSubmitted'],
    perSubject: ['monthlyEMI', 'mortgageStepSubmitted'],
  },
);
