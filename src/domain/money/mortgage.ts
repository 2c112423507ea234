import { formatNumber } from '#/services/formats';

// The down payment is in per cent of the price, the tenure and the age in years, the rate in per cent a year.
export const DownPaymentSliderMin = 0;
export const DownPaymentSliderMax = 100;
export const DownPaymentSliderStep = 5;
export const DownPaymentSliderDefaultValue = 10;
export const TenureSliderMin = 5;
export const TenureSliderStep = 1;
export const AgeSliderMin = 18;
export const AgeSliderMax = 60;
export const AgeSliderStep = 1;
export const AgeSliderDefaultValue = 18;

type Amount = number | string;
type TenureRate = { tenure_interval?: Amount; Interest_rate?: Amount };
/** A lender's entry in the calculator response. */
export type Lender = { id?: Amount; loan_url?: string; tenure?: readonly TenureRate[] };

/** The terms of a lender whose table says nothing. */
const USUAL = { years: 30, rate: 8.75 };

const yearsOf = (entry: TenureRate) => Number(entry.tenure_interval ?? 0);
const rateOf = (entry?: TenureRate) => Number.parseFloat(String(entry?.Interest_rate));

/** A lender's longest tenure, and the rate by tenure. A tenure without a rate has that of the longest. */
export function termsOf({ tenure = [] }: Lender) {
  const years = Math.max(0, ...tenure.map(yearsOf).filter(Number.isFinite));
  const longestRate = years ? rateOf(tenure.find(entry => yearsOf(entry) === years)) : Number.NaN;
  const otherRate = Number.isNaN(longestRate) ? USUAL.rate : longestRate;
  return {
    TenureSliderMax: years || USUAL.years,
    getInterestRateFromTenure: (chosen: Amount) =>
      rateOf(tenure.filter(entry => yearsOf(entry) === Number(chosen)).at(-1)) || otherRate,
  };
}
type Terms = ReturnType<typeof termsOf>;

function flatRate(loan: number, rate: number, years: number) {
  const interestPay = Math.round((loan * rate * years) / 100);
  return { interestPay, instalment: (loan + interestPay) / (years * 12) };
}

/** The flat-rate instalment on the financed amount, and what the home costs with the interest. */
export function calculateEMI2(base: number, principalAmout: number, rate: number, years: number) {
  const { interestPay, instalment } = flatRate(principalAmout, rate, years);
  return { montlyEMI: Math.round(instalment), homeEstimate: base + interestPay, principalAmout, interestPay };
}

/** The flat-rate instalment on the price less the down payment; below one riyal it keeps three decimals. */
export function calculateEMI3(propertyPrice: number, downPayment: number, rate: number, years: number) {
  const loan = propertyPrice - downPayment;
  const { interestPay, instalment } = flatRate(loan, rate, years);
  const montlyEMI = instalment >= 1 ? Math.round(instalment) : formatNumber(instalment.toFixed(3));
  return { propertyPrice, montlyEMI, principalAmout: formatNumber(loan), interestPay };
}

export type MortgageValue = {
  paymentSeekValue: number;
  downPaymentAmount: number;
  tenureSeekValue: number;
  tenure: number;
  interestRate: number;
};

export const mortgageValueOf = (
  price: number,
  percent: number,
  tenure: number,
  { getInterestRateFromTenure }: Terms,
): MortgageValue => ({
  paymentSeekValue: percent,
  downPaymentAmount: (price * percent) / 100,
  tenureSeekValue: tenure,
  tenure,
  interestRate: getInterestRateFromTenure(tenure),
});

/** Both flat-rate results in one: the breakdown needs `homeEstimate`, the loan form `propertyPrice`. */
export const mortgageOf = (price: number, { downPaymentAmount, interestRate, tenure }: MortgageValue) => ({
  ...calculateEMI2(price, price - downPaymentAmount, interestRate, tenure),
  ...calculateEMI3(price, downPaymentAmount, interestRate, tenure),
});
export type CalculatedNumber = Partial<ReturnType<typeof mortgageOf>>;

/** The sum of all payments until the age of 60: each month 40 % of the income, less the obligations. */
export function eligibleLoanAmount(income: number, obligations: number, age: number) {
  const amount = (income * 0.4 - obligations) * Math.max(60 - age, 0) * 12;
  return amount > 0 ? Math.round(amount) : 0;
}

/** The loan that these payments repay with its interest, within the lender's longest tenure. */
export function loanRepaidBy(payments: number, age: number, terms: Terms) {
  if (!payments) return 0;
  const years = Math.min(60 - age, terms.TenureSliderMax);
  const interest = (terms.getInterestRateFromTenure(years) * years) / 100;
  return Math.round(((payments / (60 - age)) * years) / (1 + interest));
}

/** Whether the debt-burden ratio is below the limit for this income. */
export const getDbrValue = (income?: Amount, payment?: Amount) =>
  Number(payment) / Number(income) < (Number(income) > 15_000 ? 0.65 : 0.55);

export const isNumberZero = (value: unknown) => !value || value === '0';
