import type { Id } from '#/domain/listing/listingRecord';
import type { Lender } from '#/domain/money/mortgage';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { dataAction, plainAction } from '#/state/actions';
import type { Applicant, CalculatorLead, LoanLead, RentFinanceLead } from './leads';

export type LoanResponse = Body<{ lead_id?: Id }>;

declare module '#/state/actions' {
  interface AppActions {
    MORTGAGE_CALCULATOR_REQUEST: { data: { param?: { bank?: string } } };
    MORTGAGE_CALCULATOR_SUCESS: { calculatorData: Body<readonly Lender[]> };
    MORTGAGE_CALCULATOR_ERROR: Problem;
    SET_MONTHLY_INCOME: { data?: number };
    SET_MONTHLY_EMI: { data?: number };
    CALCULATOR_SUBMIT_LEAD_REQUEST: { data: { leadData: CalculatorLead } };
    MORTGAGE_ZAVIVO_BANK_STEP_ONE: { data: Applicant };
    MORTGAGE_ZAVIVO_BANK_REQUEST: { data: { bankData: LoanLead } };
    SET_STEP_MORTGAGE_ZAVIVO_BANK: { data: number | undefined };
    RESET_MORTGAGE_ZAVIVO_BANK: undefined;
    ZOZO_FORM_SUBMIT_REQUEST: { data: { param: RentFinanceLead } };
  }
  interface AppAnswers {
    MORTGAGE_ZAVIVO_BANK_REQUEST: LoanResponse;
    ZOZO_FORM_SUBMIT_REQUEST: Body<unknown>;
  }
}

export const fetchCalculatorData = dataAction('MORTGAGE_CALCULATOR_REQUEST');
export const setMonthlyIncome = plainAction('SET_MONTHLY_INCOME');
export const setMonthlyEMI = plainAction('SET_MONTHLY_EMI');
export const submitCalculatorLeadData = dataAction('CALCULATOR_SUBMIT_LEAD_REQUEST');
export const mortgageZavivoBankStepOne = dataAction('MORTGAGE_ZAVIVO_BANK_STEP_ONE');
export const mortgageZavivoBankAction = dataAction('MORTGAGE_ZAVIVO_BANK_REQUEST');
export const mortgageZavivoBankSetStep = dataAction('SET_STEP_MORTGAGE_ZAVIVO_BANK');
export const resetMortgageZavivoBank = plainAction('RESET_MORTGAGE_ZAVIVO_BANK');
export const zozoFormSubmit = dataAction('ZOZO_FORM_SUBMIT_REQUEST');
