/*
 * Texts for working out a monthly instalment and for rejecting a monthly income, in both
 * languages.
 */
import { texts } from '../same';

/**
 * The Arabic `years` already says the number for 1 and 2, while 5 takes "سنوات" and 15 takes
 * "سنة", both without it. The minimum of 4,000 is plain text in each language, so it doesn't
 * follow a limit changed elsewhere.
 */
export const financing = texts({
  en: {
    calculator: {
      estMortgage: 'Monthly instalment',
      calculateEMI: 'Calculate',
      sarPerMonth: 'month',
      // A unit for `withCount`.
      years: { one: 'year', other: 'years' },
    },
    mortgageZavivoBank: {
      monthlyIncomeErrorMessage: 'Enter a valid monthly income',
      monthlyIncomeErrorMessageMin: 'Enter the income in digits, not starting with 0',
      monthlyIncomeAmountErrorMsg: 'The income must be at least 4,000 SAR',
    },
  },
  ar: {
    calculator: {
      estMortgage: 'القسط الشهري',
      calculateEMI: 'حساب القسط',
      sarPerMonth: 'شهريًا',
      years: { one: 'سنة واحدة', two: 'سنتان', few: 'سنوات', many: 'سنة', other: 'سنة' },
    },
    mortgageZavivoBank: {
      monthlyIncomeErrorMessage: 'يرجى إدخال دخل شهري صحيح',
      monthlyIncomeErrorMessageMin: 'يرجى إدخال الدخل بالأرقام دون البدء بـ 0',
      monthlyIncomeAmountErrorMsg: 'يجب ألا يقل الدخل عن 4,000 ر.س',
    },
  },
});
