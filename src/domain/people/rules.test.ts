import { grouped } from '#/domain/money/iban';
import {
  ageRegex,
  containsSpecialCharaters,
  monthlyZozoIncomeRegex,
  phoneNumberRegex,
  titleRegex,
  userNameRegex,
} from './patterns';
import {
  bankDetailsValidSchema,
  editAccountValidationSchema,
  postRequirementsValidations,
  problemsOf,
  stepTwoValidationSchema,
} from './rules';

test.each([
  ['an age', ageRegex, ['21', '39', '65'], ['20', '66', '021', '']],
  ['a monthly income', monthlyZozoIncomeRegex, ['0001', '9999999'], ['0000000', '12345678', '']],
  ['a mobile number', phoneNumberRegex, ['501234567'], ['0501234567', '401234567', '50123456']],
  [
    'a person’s name',
    userNameRegex,
    ["Ra'ed Al-Otaibi", 'Ra’ed', 'Ra`ed', 'José M. Peña', 'سارة Ali', 'م/ محمّد', 'A&B'],
    ['', 'Sara1', 'Sara!'],
  ],
  [
    'a company’s name',
    titleRegex,
    ['360 Properties', 'Dar Al-Arkan', 'شركة أ.م العقارية'],
    ['', '  ', '360', '(!)'],
  ],
])('%s', (_, pattern, good, bad) => {
  expect([...good, ...bad].filter(text => pattern.test(text))).toEqual(good);
});

test('signs, among them the apostrophe', () => {
  const texts = ['Ali1', 'Ali!', "O'Neil", 'Ali Omar', 'سارة', 'Ali 5'];
  expect(texts.filter(containsSpecialCharaters)).toEqual(['Ali!', "O'Neil"]);
});

test('an IBAN stands in groups of four', () => {
  expect(['12345678901', '1234 5678 901', ''].map(grouped)).toEqual(['1234 5678 901', '1234 5678 901', '']);
});

const account = { fullName: 'Sara', email: '', crNumberVal: '1234567890', termsCheck: true };
const bank = { IbanNumber: '03 8000 0000 6080 1016 7519', AccountHolderName: 'Sara', TransferAmount: '5' };
const requirement = {
  propertyCategoryId: '1',
  listingTypeId: '419',
  cityId: 1,
  districtId: [3],
  budgetSarMinMaxPrice: 2,
  fullName: ' Sara Ali ',
};
const asked = postRequirementsValidations({ districts: [3] });
const financed = postRequirementsValidations({
  districts: [3],
  banks: { mortgageEnabled: true },
  mortgage: true,
});
const applicant = { ...requirement, age: '30', emp_Mode: 1 };

test.each([
  ['an account', editAccountValidationSchema(), account, {}],
  [
    'a wrong account',
    editAccountValidationSchema(),
    { fullName: 'S1', email: 'sara@mail', crNumberVal: '12' },
    {
      fullName: 'validation.validName',
      email: 'scheduleProperty.validEmail',
      crNumberVal: 'validation.validCr',
      termsCheck: 'login.termsChecked',
    },
  ],
  [
    'an account whose name is blanks alone',
    editAccountValidationSchema(),
    { ...account, fullName: '    ' },
    { fullName: 'validation.validName' },
  ],
  [
    'an account without a company',
    editAccountValidationSchema({ crNumber: false }),
    { ...account, crNumberVal: '' },
    {},
  ],
  ['a bank account', bankDetailsValidSchema(), bank, {}],
  [
    'a short IBAN',
    bankDetailsValidSchema(),
    { ...bank, IbanNumber: bank.IbanNumber.slice(1) },
    { IbanNumber: 'EWallet.ibanNumberLength3' },
  ],
  [
    'an IBAN with a hyphen',
    bankDetailsValidSchema({ amount: false }),
    { IbanNumber: '03-8000', AccountHolderName: '   ' },
    { IbanNumber: 'EWallet.ibanNumberValid', AccountHolderName: 'EWallet.accountHolderNameValid' },
  ],
  ['a requirement', asked, requirement, {}],
  [
    'a requirement without a name',
    asked,
    { ...requirement, fullName: '' },
    { fullName: 'validation.fullNameLength' },
  ],
  [
    'a name with a digit',
    asked,
    { ...requirement, fullName: 'Sara1' },
    { fullName: 'postAuctionLite.validName' },
  ],
  ['a name with a hyphen', asked, { ...requirement, fullName: 'Sara Al-Ali' }, {}],
  [
    'no district left',
    postRequirementsValidations({ districts: [], bedrooms: true }),
    { ...requirement, bedRoom: [] },
    { districtId: 'postAuctionLite.districtRequired', bedRoom: 'postAuctionLite.bedroomRequired' },
  ],
  [
    'a small income for an approval',
    financed,
    { ...applicant, isPreApproved: true, monthly_income: '3999' },
    { monthly_income: 'mortgageZavivoBank.monthlyIncomeAmountErrorMsg' },
  ],
  [
    'a pasted income that is too long for an approval',
    financed,
    { ...applicant, isPreApproved: true, monthly_income: '12345678' },
    { monthly_income: 'validation.longNumber' },
  ],
  [
    'a pasted income that is too long for a loan',
    stepTwoValidationSchema,
    { employmentMode: 1, age: '30', monthlyIncome: '12345678' },
    { monthlyIncome: 'validation.longNumber' },
  ],
  ['enough income', financed, { ...applicant, isPreApproved: true, monthly_income: '4000' }, {}],
  [
    'an income that begins with 0',
    financed,
    { ...applicant, emp_Mode: '', monthly_income: '0400' },
    { emp_Mode: '', monthly_income: 'mortgageZavivoBank.monthlyIncomeErrorMessageMin' },
  ],
])('%s', (_, schema, values, problems) => {
  expect(problemsOf(schema as never, values)).toEqual(problems);
});
