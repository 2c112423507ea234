import { containsSpecialCharaters, userNameRegex } from '#/domain/people/patterns';
import { type Problem, postRequirementsValidations, problemsOf } from '#/domain/people/rules';
import type { TextKey } from '#/services/texts';
import { chosenBand } from './bands';
import { type Answers, askedOf, type FormValues } from './values';

export type Problems = { [Field in keyof FormValues | 'cityId' | 'districtId']?: Problem };

/** What keeps the form from being sent. A name that the account supplies has no field, so it is not checked. */
export function formProblems(answers: Answers, isNameKnown: boolean): Problems {
  const { values, city, districts, offers } = answers;
  const asked = askedOf(answers);
  const schema = postRequirementsValidations({
    bedrooms: asked.bedrooms,
    buyType: asked.payment,
    propertyType: asked.types,
    districts,
    banks: offers,
    mortgage: asked.mortgageDetails,
    rentFinance: asked.rentDetails,
  });
  const problems: Problems = problemsOf(isNameKnown ? schema.omit(['fullName']) : schema, {
    ...values,
    budgetSarMinMaxPrice: chosenBand(values)?.id ?? '',
    cityId: city?.id ?? '',
    districtId: districts,
  });
  const income = asked.mortgageDetails || asked.rentDetails ? values.monthly_income : '';
  if (income.startsWith('0') || containsSpecialCharaters(income))
    problems.monthly_income = 'lite.postRequirement.monthlySalMinErr';
  if ('emp_Mode' in problems) problems.emp_Mode = 'mortgageZavivoBank.optionErrorMessage';
  if (!isNameKnown && !values.fullName.trim()) problems.fullName = 'postAuctionLite.fullName';
  if (!values.isTermsTrue) problems.isTermsTrue = 'lite.postRequirement.pleaseConfirmError';
  return problems;
}

/** The fields that were answered wrongly or not at all. The terms are no field. */
export const wrongFields = ({ isTermsTrue: _, ...fields }: Problems) => Object.keys(fields);

/** The fields that the review shows; any other problem can only be mended in the form. */
const REVIEWED = ['fullName', 'isTermsTrue', 'age', 'emp_Mode', 'monthly_income'];
export const needsForm = (problems: Problems) =>
  Object.keys(problems).some(field => !REVIEWED.includes(field));

/** What the review's name field says while it is typed in: a short name gets a hint, not an error. */
export function nameNote(name: string): { hint?: TextKey; error?: TextKey } {
  if (!name) return {};
  if (name.length < 3) return { hint: 'validation.fullNameLength' };
  return userNameRegex.test(name) ? {} : { error: 'postAuctionLite.validName' };
}
