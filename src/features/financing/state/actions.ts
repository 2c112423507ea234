import type { Id } from '#/domain/listing/listingRecord';
import type { Lender } from '#/domain/money/mortgage';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { dataAction, plainAction } from '#/state/actions';
import type { Applicant, CalculatorLead, LoanLead, RentFinanceLead } from './leads';

export type LoanResponse = Body<{ lead_id?: Id }>;
export type Tenant = Pick<RentFinanceLead, 'fullName' | 'phoneNumber' | 'employmentMode'>;

declare module '#/state/actions' {
  interface AppActions {
    MORTGAGE_CALCULATOR_REQUEST: { data: { param?: { bank?: string } } };
    MORTGAGE_CALCULATOR_SUCESS: { calculatorData: Body<readonly Lender[]> };
    MORTGAGE_CALCULATOR_ERROR: Problem;
    SET_MONTHLY_INCOME: { data?: number };
    SET_MONTHLY_INSTALLMENT: { data?: number };
    SET_MONTHLY_EMI: { data?: number; listingId: Id };
    CALCULATOR_SUBMIT_LEAD_REQUEST: { data: { leadData: CalculatorLead } };
    CALCULATOR_SUBMIT_LEAD_SUCCESS: { calculatorData: Body<unknown> };
    CALCULATOR_SUBMIT_LEAD_ERROR: Problem;
    RESET_CALCULATOR_SUBMIT_LEAD_SUCCESS: undefined;
    MORTGAGE_ZAVIVO_BANK_STEP_ONE: { data: Applicant };
    MORTGAGE_ZAVIVO_BANK_REQUEST: { data: { bankData: LoanLead } };
    MORTGAGE_ZAVIVO_BANK_SUCCESS: { mortgageData: LoanResponse['data'] };
    MORTGAGE_ZAVIVO_BANK_ERROR: Problem;
    SET_STEP_MORTGAGE_ZAVIVO_BANK: { data: number | undefined };
    RESET_MORTGAGE_ZAVIVO_BANK: undefined;
    MORTGAGE_ZOZO_STEP_ONE: { data: Tenant };
    ZOZO_FORM_SUBMIT_REQUEST: { data: { param: RentFinanceLead } };
    ZOZO_FORM_SUBMIT_SUCCESS: { zozoSubmitInfo: Body<unknown> };
    ZOZO_FORM_SUBMIT_ERROR: Problem;
  }
}

export const fetchCalculatorData = dataAction('MORTGAGE_CALCULATOR_REQUEST');
export const setMonthlyIncome = plainAction('SET_MONTHLY_INCOME');
export const setMonthlyInstallment = plainAction('SET_MONTHLY_INSTALLMENT');
export const setMonthlyEMI = plainAction('SET_MONTHLY_EMI');
export const submitCalculatorLeadData = dataAction('CALCULATOR_SUBMIT_LEAD_REQUEST');
export const resetCalculatorLead = plainAction('RESET_CALCULATOR_SUBMIT_LEAD_SUCCESS');
export const mortgageZavivoBankStepOne = dataAction('MORTGAGE_ZAVIVO_BANK_STEP_ONE');
export const mortgageZavivoBankAction = dataAction('MORTGAGE_ZAVIVO_BANK_REQUEST');
export const mortgageZavivoBankSetStep = dataAction('SET_STEP_MORTGAGE_ZAVIVO_BANK');
export const resetMortgageZavivoBank = plainAction('RESET_MORTGAGE_ZAVIVO_BANK');
export const mortgageZozoStepOne = dataAction('MORTGAGE_ZOZO_STEP_ONE');
export const zozoFormSubmit = dataAction('ZOZO_FORM_SUBMIT_REQUEST');
