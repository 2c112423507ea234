import type { Id } from '#/domain/listing/listingRecord';
import { type FormParams, formOf } from '#/domain/posting/entry';
import { same } from '#/services/formats';
import { type ParamsOf, type RouteName, routes } from '#/services/names/routes';

/** Where the parameters of a page name the record that it is about. */
type Records = { [R in RouteName]?: (params: NonNullable<ParamsOf<R>>) => Id | undefined | null };

const RECORDS: Records = {
  // These are the same, whatever they are opened for.
  [routes.SIGNIN_SIGNUP_ROUTE]: () => 'one',
  [routes.HOME_PAGE_ROUTE]: () => 'one',
  [routes.BOTTOMBAR_HOME_PAGE_ROUTE]: () => 'one',
  [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: () => 'one',
  [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE]: () => 'one',

  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: ({ params }) => params.id,
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: ({ params }) => params.id,
  [routes.COMPOUND_DETAIL_PAGE_ROUTE]: ({ params }) => params.id,
  [routes.UNIT_DETAIL_PAGE_ROUTE]: ({ params }) => params.id,
  [routes.MUHAKATAT_DETAIL_PAGE]: ({ param }) => param.id,
  [routes.PLOT_DETAIL_PAGE]: ({ params }) => params.id,
  [routes.ALL_UNITS_COMPOUND_SCREEN]: ({ compoundId }) => compoundId,
  [routes.MUHAKATAT_ALL_PLOTS]: ({ compoundId }) => compoundId,
  [routes.MAP_PLOTS]: ({ compoundId }) => compoundId,

  [routes.AUCTION_DETAILS_PAGE_ROUTE]: ({ params }) => params?.auctionId,
  [routes.GROUP_AUCTION_PAGE_ROUTE]: ({ params }) => params?.auctionId,
  [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]: ({ auctionId }) => auctionId,
  [routes.AUCTION_PARTICIPATE]: ({ auctionId }) => auctionId,
  [routes.CONFIRM_PAYMENT]: ({ auctionId }) => auctionId,

  [routes.POST_PROPERTY_PAGE_ROUTE]: ({ params }) => formOf(params as FormParams),
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: formOf,
  [routes.POST_SHARE_REQUIREMENT]: ({ draftId }) => draftId as Id | undefined,
  [routes.MY_REQUIREMENT_PAGE_DETAILS]: ({ data, matchmakerReqId }) => data?.requirementId ?? matchmakerReqId,
  [routes.REQUIREMENT_LANDING_SCREEN]: ({ data, requirementId }) => data?.requirementId ?? requirementId,
};

/**
 * Whether a page would show the same for these parameters as for its own. Functions don't count, nor does news for a page
 * without a record.
 */
export function isSameRecord(name: string, own: object | undefined, asked: object, isNews = false) {
  const recordOf = RECORDS[name as RouteName] as ((params: object) => Id | undefined) | undefined;
  if (!recordOf) return isNews || JSON.stringify(own) === JSON.stringify(asked);
  // Whoever leads back without naming a record means the open one.
  const id = recordOf(asked);
  // A reload in the browser has taken the page's own.
  return id == null || (own !== undefined && same(id, recordOf(own)));
}

type Opened = { name: string; params?: object };
const formIn = ({ params }: Opened) => formOf((params as { params?: FormParams } | undefined)?.params);
/**
 * Whether a page is the form on the stored listing that is asked for. It is open once: with a second form, what the older
 * still shows could be saved over the newer.
 */
export const isSameListing = (page: Opened, asked?: Opened) =>
  page.name === routes.POST_PROPERTY_PAGE_ROUTE &&
  page.name === asked?.name &&
  formIn(page) !== formOf() &&
  formIn(page) === formIn(asked);

/** Pages that are about one record or one form take further parameters for it; all others are opened for the new ones. */
export const takesMore = (name: string) => Object.hasOwn(RECORDS, name);

/** Each opens a record, a form or a list of its own. All other pages belong to that of the page which opened them. */
const BEGINNINGS: readonly string[] = [
  routes.PROPERTY_DETAIL_PAGE_ROUTE,
  routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE,
  routes.COMPOUND_DETAIL_PAGE_ROUTE,
  routes.UNIT_DETAIL_PAGE_ROUTE,
  routes.MUHAKATAT_DETAIL_PAGE,
  routes.PLOT_DETAIL_PAGE,
  routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS,
  routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS,
  routes.AUCTION_DETAILS_PAGE_ROUTE,
  routes.GROUP_AUCTION_PAGE_ROUTE,
  routes.REGISTERED_AUCTIONS_PAGE_ROUTE,
  routes.SHOWN_INTEREST_PAGE_ROUTE,
  routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE,
  routes.WALLET_WITHDRAW_REQUEST_PAGE,
  routes.POST_PROPERTY_PAGE_ROUTE,
  routes.POST_PROPERTY_FORM_PAGE_ROUTE,
  routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
  routes.POST_SHARE_REQUIREMENT,
  routes.MY_REQUIREMENT_PAGE_DETAILS,
  routes.REQUIREMENT_LANDING_SCREEN,
];
/** Each is about the person, whichever record's page leads there. */
const GENERAL: readonly string[] = [
  routes.BOTTOMBAR_HOME_PAGE_ROUTE,
  routes.HOME_PAGE_ROUTE,
  routes.WALLET_DESIGN,
  routes.MY_REQUIREMENTS_PAGE_ROUTE,
  routes.MUHAKATAT_MYBOOKINGS_PAGE,
  routes.SAVED_ITEMS_PAGE_ROUTE,
  routes.SUB_USER_ACTIVITY_PAGE_ROUTE,
  routes.ACCOUNT_HOME_PAGE_ROUTE,
  routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE,
];

/** On each of these people fill something in, maybe in a sheet over it. */
const FORMS: readonly string[] = [
  routes.SIGNIN_SIGNUP_ROUTE,
  routes.DELETE_ACCOUNT_PAGE_ROUTE,
  routes.SUB_USER_ACTIVITY_PAGE_ROUTE,
  routes.SUB_USER_DETAIL_PAGE_ROUTE,
  routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE,
  routes.PP_TYPE_SELECTION_PAGE_ROUTE,
  routes.INDIVIDUAL_VERIFICATION_PAGE_ROUTE,
  routes.NID_VERIFICATION,
  routes.EWALLET_I_AM_VERIFICATION_ROUTE,
  routes.POST_PROPERTY_PAGE_ROUTE,
  routes.POST_PROPERTY_FORM_PAGE_ROUTE,
  routes.POST_PROPERTY_IMAGE_PAGE_ROUTE,
  routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE,
  routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE,
  routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE,
  routes.ADD_AN_AUCTION,
  routes.POST_PROJECT_LITE,
  routes.POST_MUHAKATAT_LITE,
  routes.POST_SHARE_REQUIREMENT,
  routes.USER_DETAIL_ROUTE_PAGE,
  routes.MY_REQUIREMENT_PAGE_DETAILS,
  routes.CLOSE_REQUEST,
  routes.MORTGAGE_ZAVIVO_BANK_PAGE,
  routes.ZOZO_FORM,
  routes.WEBVIEW_ZAVIVO_PAGE,
  routes.WEBVIEW_ZOZO_PAGE,
  routes.WALLET_DESIGN,
  routes.CREATE_WALLET_PAGE_ROUTE,
  routes.WALLET_WITHDRAW_PAGE_ROUTE,
  routes.WALLET_WITHDRAW_REQUEST_PAGE,
  routes.COMMISSION_PAGE_ROUTE,
  routes.MUHAKATAT_RESERVATION_PAGE,
  routes.PAYMENT_WEBVIEW,
  routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
];
export const isForm = (name: string) => FORMS.includes(name);

/** The subject of a new page, whose opener had `inherited`. */
export function subjectFor({ name, key }: { name: string; key: string }, inherited?: string) {
  if (GENERAL.includes(name)) return undefined;
  return BEGINNINGS.includes(name) ? key : inherited;
}
