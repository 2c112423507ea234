/** The partner banks: their slugs among the requested banks, their names in events, and the steps of their forms. */
export const partners = {
  ORVANE: 'orvane-bank',
  ORVANE_BANK: 'Orvane',
  ORVANE_SLUG: 'orvane',
  ZAVIVO_BANK: 'zavivo-bank',
  ZOZO_BANK: 'zozo-bank',
  ZOZO_BANNER_SLUG: 'zozo_banner',
  ZOZO_CALCULATOR: 'Zozo_calculator',
  ZOZO_FORM: 'ZOZO',
  Loan_offer_page: 'Loan_offer_page',
  Loan_offer_detail_page_1: 'Loan_offer_detail_page_1',
  Loan_offer_detail_page: 'Loan_offer_detail_page',
  form_1: 'form_1',
  form_2: 'form_2',
} as const;

/** The choices of employment in the mortgage partner's form. */
export const employment = {
  GOVERNMENT: 'Government',
  MILLITARY: 'Military',
  PRIVATE_SECTOR: 'Private Sector',
  RETIRED: 'Retired',
  EMPLOYE: 'Employee',
  SELF_EMPLOYED: 'Self Employed',
} as const;

const EMPLOYMENT_TYPE_MAP: Record<string, Record<string, string>> = {
  [partners.ORVANE]: {
    1: 'Government',
    2: 'Military',
    3: 'Private Sector',
    4: 'Retired',
    5: 'Employee',
    6: 'Self-Employed',
  },
  [partners.ZOZO_BANK]: { 1: 'Government', 2: 'Private Sector' },
};

/** What a bank calls each kind of employment, by id. */
export const employmentTypes = (bank: string) => EMPLOYMENT_TYPE_MAP[bank] ?? {};
