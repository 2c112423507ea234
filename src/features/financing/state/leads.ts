import type { Id } from '#/domain/listing/listingRecord';
import type { CalculatedNumber, MortgageValue } from '#/domain/money/mortgage';
import { getDbrValue } from '#/domain/money/mortgage';
import { consts } from '#/services/names/consts';
import { partners } from '#/services/names/partners';

export type CalculatorLead = {
  entity_id: Id;
  mobile: string;
  code: string;
  user_name: string;
  client_id?: Id;
  total?: number;
  lead_interval: number;
  lead_percent: number;
  annuity?: number | string;
  calc_type: string;
  eligible_amount?: number;
  affordability_status?: number;
};

export type RentFinanceLead = {
  fullName: string;
  phoneNumber: string;
  monthlyIncome: string;
  employmentMode?: string;
  /** The yearly rent. */
  propertyPrice: Id;
  sourceModule: string;
  monthlyPayment: Id;
  entityId?: Id | null;
};

/** What the calculator passes to the loan form. */
export type LoanParams = {
  data?: {
    id?: Id;
    propertyInfo?: { cityId?: Id; propertySubTypeSlug?: string; city?: string; conversionPrice?: Id };
  };
  calculatedNumber?: CalculatedNumber;
  mortgageValue?: Partial<MortgageValue>;
  previousScreen?: string;
};

/** The loan form's first step: texts as the user typed them, or numbers once the opening lead has replaced them. */
export type Applicant = { fullName?: string; phoneNumber?: Id; isREDF?: Id };

const qualifies = (...burden: Parameters<typeof getDbrValue>) => (getDbrValue(...burden) ? 1 : 0);

/** The lead that goes out when the second step shows. An absent figure is NaN, which JSON sends as null. */
export const openingLead = (
  { data, calculatedNumber, mortgageValue, previousScreen = consts.PDP }: LoanParams,
  { fullName, phoneNumber, isREDF }: Applicant,
  monthlyIncome = 0,
) => ({
  leadId: null as Id | null,
  propertyType: [data?.propertyInfo?.propertySubTypeSlug],
  downPayment: Number(mortgageValue?.downPaymentAmount),
  propertyPrice: Number(calculatedNumber?.propertyPrice),
  phoneNumber: Number(phoneNumber),
  fullName,
  isREDF: Number(isREDF),
  entityType: consts.PROPERTY,
  entityId: Number(data?.id ?? ''),
  cityId: Number(data?.propertyInfo?.cityId ?? ''),
  qualified: qualifies(monthlyIncome, calculatedNumber?.montlyEMI),
  sourceModule: previousScreen,
  monthlyPayment: Number(calculatedNumber?.montlyEMI),
  tenure: Number(mortgageValue?.tenure),
  monthlyIncome: Number(monthlyIncome) as Id,
  bankName: partners.ORVANE,
  status: 0,
});
export type LoanLead = ReturnType<typeof openingLead>;

type Work = { employmentMode?: string; age: number; monthlyIncome: string };

/**
 * The opening lead with the second step's answers. Whether the applicant qualifies depends on the income in
 * these answers. No field asks for obligations, but the lender expects the key.
 */
export const completedLead = (opening: LoanLead, leadId: Id | null, work: Work) => ({
  ...opening,
  ...work,
  qualified: qualifies(work.monthlyIncome, opening.monthlyPayment),
  leadId,
  monthlyObligation: null,
  status: 1,
});
