import {
  type AnyObjectSchema,
  type AnySchema,
  boolean,
  mixed,
  object,
  string,
  type TestContext,
  ValidationError,
} from 'yup';
import { numberFault } from '#/domain/typing/typed';
import type { TextKey } from '#/services/texts';
import type { IdType } from './lister';
import {
  ageRegex,
  monthlyIncomeRegex,
  monthlyZozoIncomeRegex,
  numberRegex,
  phoneNumberRegex,
  titleRegex,
  userNameRegex,
} from './patterns';

/** What is wrong with a field: the key of a text, or "" where it only shows that something is missing. */
export type Problem = TextKey | '';

/** The first rule that each field breaks. */
export function problemsOf(schema: AnyObjectSchema, values: unknown): Record<string, Problem> {
  try {
    schema.validateSync(values, { abortEarly: false });
    return {};
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error;
    return Object.fromEntries([...error.inner].reverse().map(({ path, message }) => [path, message]));
  }
}

type Form = Record<string, unknown>;
export type Rule = [holds: RegExp | ((value: string, form: Form) => boolean), problem: Problem];

/** A field's rules in the order in which they speak; an absent value counts as "". */
const withRules = (schema: AnySchema, rules: Rule[]) =>
  rules.reduce(
    (next, [holds, message]) =>
      next.test({
        message,
        test: (value: string | null | undefined, { parent }: TestContext) =>
          holds instanceof RegExp ? holds.test(value ?? '') : holds(value ?? '', parent),
      }),
    schema.nullable(),
  );
/** A text as it was typed. */
export const text = (...rules: Rule[]) => withRules(string(), rules);
const trimmed = (...rules: Rule[]) => withRules(string().trim(), rules);
/** A choice, a number or a list. */
export const choice = (...rules: Rule[]) => withRules(mixed(), rules);

/** A whole number as its field holds it. */
export const wholeNumber = (): Rule => [value => !numberFault(value), 'validation.validNumber'];
/** A pasted number may be longer than its field takes. */
export const upTo = (digits: number): Rule => [
  value => numberFault(value, { digits }) !== 'long',
  'validation.longNumber',
];

const isThere = (value: unknown) => (Array.isArray(value) ? value.length > 0 : value !== '');
export const present = (problem: Problem): Rule => [isThere, problem];
const atLeast =
  (length: number) =>
  ({ length: typed }: string) =>
    typed >= length;

const phoneNumber = text([phoneNumberRegex, 'login.phoneError']);
const userName = trimmed([atLeast(3), 'validation.validName'], [userNameRegex, 'validation.validName']);
const wrongEmail = 'scheduleProperty.validEmail' satisfies Problem;
const email = string()
  .trim()
  .nullable()
  .email(wrongEmail)
  // Many forget the end of "sara@mail.com", and the rest is an address within a network.
  .matches(/^$|\.[^.@]+$/, wrongEmail);
const crNumberVal = text([/^\d{10}$/, 'validation.validCr']);
const age = text(present('orvaneBank.ageRequired'), [ageRegex, 'orvaneBank.ageRangeErrorMsg']);
const employmentMode = choice(present('postAuctionLite.genericRequired'));
const incomeDigits = upTo(7);
const income = (pattern: RegExp) =>
  text(incomeDigits, [pattern, 'mortgageZavivoBank.monthlyIncomeErrorMessage'], wholeNumber());

export const loginValidationSchema = object({ phoneNumber });
/** Whoever leaves a name and a number: for a chat, for an auction, or as a sub-user. */
export const namePhoneValidationSchema = object({ userName, phoneNumber });
export const viewingValidationSchema = object({ userName, email, phoneNumber, offerCheck: boolean() });
export const reportValidationSchema = object({
  userName,
  phoneNumber,
  email,
  reportReason: choice(present('propertyDetail.selectReason')),
  comment: string(),
});
export const crNumberValidation = object({ crNumberVal });
/** A broker's licence number. */
export const zoziNumberValidationSchema = object({
  phoneNumber: text([/^\d{10}$/, 'validation.validLicence']),
});

export const nationalIdValidation = object({
  nationalId: text(present('requiredField'), [/^\d{10}$/, 'nationalIdError']),
});

/** The lister's type. A broker also chooses a sub-type, and a company gives its commercial registration. */
export const userVerificationValidation = ({ needsSubType = false, needsCr = false }) =>
  object({
    userVerificationId: choice(present('postProperty.vallidation.general')),
    ...(needsSubType && { userVerificationSubTypeId: choice(present('postProperty.vallidation.general')) }),
    ...(needsCr && {
      number: text(
        present('postProperty.vallidation.crNumber'),
        [/^.{10}$/, 'postProperty.vallidation.idNumMInMaxError'],
        [numberRegex, 'validation.validNumber'],
      ),
    }),
  });
export const userIDVerificationValidation = (idType: IdType) =>
  object({
    idNumber: text(present(idType.required)),
    zoziAuthNumber: text(present('postProperty.vallidation.zoziValidationMsg')),
  });
/** The name is sent as it was typed, so the schema does not trim it. */
export const userCompanyNameValidation = object({
  companyName: text(
    [/\S/, 'postProperty.userVerification.companyNameRequired'],
    [titleRegex, 'postProperty.userVerification.validCompanyName'],
  ),
});

/** `crNumber` is asked of company brokers. */
export const editAccountValidationSchema = ({ crNumber = true } = {}) =>
  object({
    fullName: userName,
    email,
    ...(crNumber && { crNumberVal }),
    termsCheck: choice([value => Boolean(value), 'login.termsChecked']),
  });

/** An IBAN as the wallet's field shows it: 22 characters after the country, with their blanks. */
export const bankDetailsValidSchema = ({ amount = true } = {}) =>
  object({
    IbanNumber: text(
      present('EWallet.ibanNumberRequired'),
      [/^[A-Za-z\d\s]*$/, 'EWallet.ibanNumberValid'],
      [value => value.length === 27, 'EWallet.ibanNumberLength3'],
    ),
    AccountHolderName: text(
      [atLeast(3), 'EWallet.accountHolderNameLength'],
      [/\S/, 'EWallet.accountHolderNameValid'],
    ),
    ...(amount && { TransferAmount: choice(present('EWallet.pleaseEnterAmount')) }),
  });

/** The mortgage partner's form, step by step, and the form of the rent partner. */
export const stepOneValidationSchema = object({
  name: userName,
  phoneNumber,
  beneficiary: choice(present('lite.vallidation.general')),
});
export const stepTwoValidationSchema = object({
  employmentMode,
  age,
  monthlyIncome: income(monthlyIncomeRegex),
});
export const stepZozoValidationSchema = object({
  name: userName,
  phoneNumber,
  monthlyIncome: income(monthlyZozoIncomeRegex),
  employmentMode,
});

type Asked = {
  bedrooms?: boolean;
  buyType?: boolean;
  propertyType?: boolean;
  /** The districts chosen so far. */
  districts: readonly unknown[];
  /** Banks that take part, and the offers that the person ticked. */
  banks?: { mortgageEnabled?: boolean; isRentBankEnabled?: boolean };
  mortgage?: boolean;
  rentFinance?: boolean;
};

/** The requirement form; only what it asks is required. */
export function postRequirementsValidations({
  bedrooms,
  buyType,
  propertyType,
  districts,
  banks: { mortgageEnabled, isRentBankEnabled } = {},
  mortgage,
  rentFinance,
}: Asked) {
  const isFinanced = (mortgageEnabled || isRentBankEnabled) && (mortgage || rentFinance);
  return object({
    ...(propertyType && { propertyTypeId: choice(present('postAuctionLite.propertyTypeRequired')) }),
    propertyCategoryId: choice(present('postAuctionLite.propertyCategoryRequired')),
    listingTypeId: choice(present('postAuctionLite.genericRequired')),
    ...(buyType && { buyTypeId: choice(present('postAuctionLite.howWillYouBuyError')) }),
    cityId: choice(present('postAuctionLite.cityRequired')),
    districtId: choice(present('postAuctionLite.districtRequired'), [
      () => districts.length > 0,
      'postAuctionLite.districtRequired',
    ]),
    ...(bedrooms && { bedRoom: choice(present('postAuctionLite.bedroomRequired')) }),
    budgetSarMinMaxPrice: choice(present('postAuctionLite.budgetRequired')),
    fullName: trimmed(
      [atLeast(3), 'validation.fullNameLength'],
      [userNameRegex, 'postAuctionLite.validName'],
    ),
    ...(mortgageEnabled && mortgage && { age }),
    ...(isFinanced && {
      emp_Mode: choice(present('')),
      monthly_income: text(
        present('mortgageZavivoBank.monthlyIncomeErrorMessage'),
        incomeDigits,
        wholeNumber(),
        [
          (value, form) => form.isPreApproved !== true || Number(value) >= 4000,
          'mortgageZavivoBank.monthlyIncomeAmountErrorMsg',
        ],
        [
          (value, form) => form.isPreApproved === true || monthlyIncomeRegex.test(value),
          'mortgageZavivoBank.monthlyIncomeErrorMessageMin',
        ],
      ),
    }),
  });
}
