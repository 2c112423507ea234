import type { Autofill } from '#/domain/search/autofill';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { RequirementBody } from './bodies';
import type { Fill } from './fill';
import { type Problems, wrongFields } from './problems';
import type { Answers, FormPlaces } from './values';

/** Where the form was opened from. */
export type Origin = {
  source?: string;
  screenType?: string;
  previousScreen?: string;
  entryPoint?: string;
  deeplink_url?: string;
  draftId?: string | number;
  /** The form starts with a summary of the smart-fill values. */
  showPreviewScreen?: boolean;
  /** The person has agreed already that this requirement replaces their active one. */
  hasConsented?: boolean;
};

/** The form as its analytics events and its submission see it. */
export type FormContext = Answers & { origin: Origin; clicked?: Fill };

export const eventSource = ({ showPreviewScreen, source = '' }: Origin) =>
  showPreviewScreen ? consts.SYR_REVIEW : source;

export const linkProps = ({ deeplink_url, draftId }: Origin) => ({
  ...(deeplink_url && { deeplink_url }),
  ...(draftId && { draft_Id: draftId }),
});

/** How many of the eight main questions are answered. */
export const getFieldCount = ({ values, city, districts }: FormPlaces & Pick<Fill, 'values'>) =>
  [
    values.listingTypeId,
    values.propertyCategoryId,
    values.propertyTypeId.length,
    values.bedRoom.length,
    values.budgetSarMinMaxPrice,
    values.iAmTypeId,
    city,
    districts.length,
  ].filter(Boolean).length;

/** How many smart-filled fields were changed; from the home page only the city and the category count. */
function overwriteCount({ values, city, clicked, origin }: FormContext) {
  if (!clicked) return 0;
  const others = ['bedRoom', 'budgetSarMinMaxPrice', 'iAmTypeId', 'propertyTypeId'] as const;
  const fields = ['propertyCategoryId' as const, ...(origin.previousScreen === consts.HOME ? [] : others)];
  const changed = fields.filter(
    field => JSON.stringify(values[field]) !== JSON.stringify(clicked.values[field]),
  );
  return changed.length + (same(city?.id ?? 0, clicked.city?.id ?? 0) ? 0 : 1);
}

function requirementProps({ origin }: FormContext, body: RequirementBody, isSignedIn: boolean) {
  return {
    property_type: body.mainType,
    property_subtype: String(body.purposeType),
    listing_type: body.listingType,
    login_status: isSignedIn,
    city: body.city,
    bedroom: String(body.bedrooms),
    budget: `${body.minPrice} - ${body.maxPrice}`,
    district: body.districtListData.map(({ name }) => name).join(','),
    buy_mode: body.purchaseType,
    i_am: body.iam,
    source: eventSource(origin),
    ...linkProps(origin),
  };
}

/** The properties of a press on the submit button; `postError` is that of the previous attempt. */
export function createParams(
  context: FormContext,
  body: RequirementBody,
  isSignedIn: boolean,
  postError?: string,
) {
  const { clicked, origin, values, districts } = context;
  const overwritten = overwriteCount(context);
  return {
    ...requirementProps(context, body, isSignedIn),
    choose_on_map: districts.some(({ mapSelection }) => mapSelection),
    screen_type: origin.screenType,
    specific_req: body.note,
    ...(isSignedIn && { Api_response: postError ? `${consts.NO}: ${postError}` : consts.YES }),
    auto_filled_clicked: Boolean(clicked),
    auto_filled_num: clicked ? getFieldCount(clicked) : 0,
    overwrite_num: overwritten,
    fields_overwrite: overwritten > 0,
    emp_mode: body.employmentMode,
    monthly_income: body.monthlySalary,
    age: body.age,
    zozo_Status: values.rentZozoEnable,
  };
}

/**
 * The events of a press on the form's or the review's button. Its click counts although something may be wrong, but not
 * a guest's in the form, nor one that leaves the income, the employment or the review's name wrong.
 */
export function pressEvents(problems: Problems, isReviewing: boolean, isSignedIn: boolean) {
  const hasErrors = !isReviewing && wrongFields(problems).length > 0;
  const { monthly_income, emp_Mode, fullName } = problems;
  const isUncounted = monthly_income || emp_Mode || (isReviewing && fullName) || (hasErrors && !isSignedIn);
  const [own, guests] = isReviewing
    ? [events.MM_REVIEWSUBMIT_CLICKED, events.MM_REVIEWCONTINUE_CLICKED]
    : [events.SYR_FORM_SUBMIT_CLICK, events.SYR_SAVEANDCONTINUE_CLICKED];
  return [hasErrors && events.SYR_FORM_ERROR, !isUncounted && (isSignedIn ? own : guests)].filter(
    event => event !== false,
  );
}

/** The properties of the hand-over to the code page. */
export const createOTPData = (context: FormContext, body: RequirementBody) => ({
  form_status: true,
  ...requirementProps(context, body, false),
  screen_type: context.origin.entryPoint,
});

/** What the review's events tell of the smart-fill record. */
export const reviewProps = (record?: Autofill) => ({
  screen_type: consts.SYR_REVIEW,
  budget: `${record?.min_price ?? ''} - ${record?.max_price ?? ''}`,
  city: record?.cityId,
  district: record?.distData.map(({ name }) => name).join(','),
});
