import { hosts } from '../address';

export const GET_PRE_APPROVED_LOAN_URL = '/gateway/v1/financing/partners';
export const CALCULATOR_URL = '/gateway/v1/financing/calculator';
export const CALCULATOR_LEAD_SUBMIT_URL = '/gateway/v1/financing/calculator-leads';
export const CALCULATOR_ZAVIVO_BANK_SUBMIT_URL = '/gateway/v1/financing/mortgage-leads';
export const ZOZO_SUBMIT_URL = '/gateway/v1/financing/rent-leads';

const partnerPage = (name: string) => (isArabic: boolean) =>
  `${hosts().web}/${isArabic ? 'ar' : 'en'}/partners/${name}`;
/** The partners' own web pages, by language. */
export const ZAVIVO_BANK_URL = partnerPage('zavivo');
export const ZOZO_BANK_URL = partnerPage('zozo');
/** A partner's page has succeeded once its address contains this. */
export const ZAVIVO_LANDING_SUCCESS_PAGE = '/mortgage-success';
export const ZOZO_LANDING_SUCCESS_PAGE = '/rent-success';
/** The link that follows a success on the rent partner's page. */
export const ZOZO_NAVIGATION_URL = '/link/myrequirements';
