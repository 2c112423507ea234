import type { Id } from '#/domain/listing/listingRecord';
import { type FormParams, formOf } from '#/domain/posting/entry';
import { same } from '#/services/formats';
import { type ParamsOf, type RouteName, routes } from '#/services/names/routes';

type Row<R extends RouteName> = {
  /**
   * Whose data in the store it shows and fills. `own`: it opens a record, a form or a list, and the pages opened from it
   * share that data. `opener`: that of the page which opened it. `person`: none of these, whichever page leads there.
   */
  data: 'own' | 'opener' | 'person';
  /**
   * Where its parameters name the record that it is about: `navigate` returns to it for the same one. `null`: there is only
   * one such page.
   */
  record?: (params: NonNullable<ParamsOf<R>>) => Id | undefined | null;
  /** People fill something in there, maybe in a sheet over it: no link closes it. */
  isForm?: true;
};

/**
 * What the router has to know of a page before its screen has loaded. One without a row only shows what the page that
 * opened it has loaded, or nothing from the back end.
 */
const PAGES: { [R in RouteName]?: Row<R> } = {
  [routes.BOTTOMBAR_HOME_PAGE_ROUTE]: { data: 'person', record: () => null },
  [routes.SIGNIN_SIGNUP_ROUTE]: { data: 'opener', record: () => null, isForm: true },

  [routes.NID_VERIFICATION]: { data: 'opener', isForm: true },
  [routes.EWALLET_I_AM_VERIFICATION_ROUTE]: { data: 'opener', isForm: true },
  [routes.PP_TYPE_SELECTION_PAGE_ROUTE]: { data: 'opener', isForm: true },
  [routes.INDIVIDUAL_VERIFICATION_PAGE_ROUTE]: { data: 'opener', isForm: true },

  [routes.MORTGAGE_ZAVIVO_BANK_PAGE]: { data: 'opener', isForm: true },
  [routes.ZOZO_FORM]: { data: 'opener', isForm: true },
  [routes.WEBVIEW_ZAVIVO_PAGE]: { data: 'opener', isForm: true },
  [routes.WEBVIEW_ZOZO_PAGE]: { data: 'opener', isForm: true },

  [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: { data: 'own' },

  [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK]: { data: 'opener' },
  [routes.NEAR_BY_EXPAND_LIST_VIEW]: { data: 'opener' },
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params.id },
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params.id },

  [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: { data: 'person', record: () => null, isForm: true },
  [routes.POST_PROPERTY_PAGE_ROUTE]: {
    data: 'own',
    record: ({ params }) => formOf(params as FormParams),
    isForm: true,
  },
  [routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE]: { data: 'opener', isForm: true },
  [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: { data: 'opener', isForm: true },
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: { data: 'own', record: formOf, isForm: true },
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: { data: 'opener', isForm: true },

  [routes.ADD_AN_AUCTION]: { data: 'opener', isForm: true },
  [routes.POST_PROJECT_LITE]: { data: 'opener', isForm: true },
  [routes.POST_MUHAKATAT_LITE]: { data: 'opener', isForm: true },

  [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE]: { data: 'own', record: () => null, isForm: true },

  [routes.SUB_USER_ACTIVITY_PAGE_ROUTE]: { data: 'person', isForm: true },
  [routes.SUB_USER_DETAIL_PAGE_ROUTE]: { data: 'opener', isForm: true },

  [routes.COMMISSION_PAGE_ROUTE]: { data: 'own', isForm: true },
  [routes.PAYMENT_SECTION_SCREEN]: { data: 'opener' },
  [routes.PAYMENT_WEBVIEW_PAGE_ROUTE]: { data: 'opener', isForm: true },
  [routes.PAYMENT_WEBVIEW]: { data: 'opener', isForm: true },

  [routes.WALLET_DESIGN]: { data: 'person', isForm: true },

  [routes.WALLET_WITHDRAW_PAGE_ROUTE]: { data: 'opener', isForm: true },
  [routes.WALLET_WITHDRAW_REQUEST_PAGE]: { data: 'own', isForm: true },
  [routes.CREATE_WALLET_PAGE_ROUTE]: { data: 'opener', isForm: true },

  [routes.ALL_UNITS_COMPOUND_SCREEN]: { data: 'opener', record: ({ compoundId }) => compoundId },
  [routes.UNIT_FILTER_PAGE_ROUTE]: { data: 'opener' },
  [routes.MUHAKATAT_ALL_PLOTS]: { data: 'opener', record: ({ compoundId }) => compoundId },

  [routes.MAP_PLOTS]: { data: 'opener', record: ({ compoundId }) => compoundId },

  [routes.COMPOUND_DETAIL_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params.id },
  [routes.UNIT_DETAIL_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params.id },
  [routes.MUHAKATAT_DETAIL_PAGE]: { data: 'own', record: ({ param }) => param.id },
  [routes.PLOT_DETAIL_PAGE]: { data: 'own', record: ({ params }) => params.id },

  [routes.MUHAKATAT_RESERVATION_PAGE]: { data: 'opener', isForm: true },
  [routes.PAYMENT_FAILED]: { data: 'opener' },
  [routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS]: { data: 'own' },
  [routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS]: { data: 'own' },
  [routes.MUHAKATAT_MYBOOKINGS_PAGE]: { data: 'person' },

  [routes.POST_SHARE_REQUIREMENT]: {
    data: 'own',
    record: ({ draftId }) => draftId as Id | undefined,
    isForm: true,
  },
  [routes.USER_DETAIL_ROUTE_PAGE]: { data: 'opener', isForm: true },
  [routes.SHARE_REQUIREMENT_MAP_VIEW]: { data: 'opener' },

  [routes.MY_REQUIREMENTS_PAGE_ROUTE]: { data: 'person' },
  [routes.MY_REQUIREMENT_PAGE_DETAILS]: {
    data: 'own',
    record: ({ data, matchmakerReqId }) => data?.requirementId ?? matchmakerReqId,
    isForm: true,
  },
  [routes.REQUIREMENT_LANDING_SCREEN]: {
    data: 'own',
    record: ({ data, requirementId }) => data?.requirementId ?? requirementId,
  },
  [routes.CLOSE_REQUEST]: { data: 'opener', isForm: true },

  [routes.MATCHMAKER_SUCCESS_REVAMP]: { data: 'opener' },
  [routes.MATCHMAKER_SUCCESS_SCREEN]: { data: 'opener' },

  [routes.RENTAL_CONTRACT_PAGE]: { data: 'opener' },

  [routes.AUCTION_PARTICIPATE]: { data: 'opener', record: ({ auctionId }) => auctionId },
  [routes.CONFIRM_PAYMENT]: { data: 'opener', record: ({ auctionId }) => auctionId },

  [routes.AUCTION_DETAILS_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params?.auctionId },
  [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]: { data: 'opener', record: ({ auctionId }) => auctionId },

  [routes.GROUP_AUCTION_PAGE_ROUTE]: { data: 'own', record: ({ params }) => params?.auctionId },

  [routes.REGISTERED_AUCTIONS_PAGE_ROUTE]: { data: 'own' },
  [routes.SHOWN_INTEREST_PAGE_ROUTE]: { data: 'own' },

  [routes.SAVED_ITEMS_PAGE_ROUTE]: { data: 'person' },

  [routes.HOME_PAGE_ROUTE]: { data: 'person', record: () => null },

  [routes.ACCOUNT_HOME_PAGE_ROUTE]: { data: 'person' },
  [routes.DELETE_ACCOUNT_PAGE_ROUTE]: { data: 'opener', isForm: true },
};

/** By any name, and without the types of all parameters, which take the compiler minutes to compare. */
const rows: { [name: string]: { data: Row<never>['data']; record?: unknown; isForm?: true } | undefined } =
  PAGES;

/**
 * Whether a page would show the same for these parameters as for its own. Functions don't count, nor does news for a page
 * without a record.
 */
export function isSameRecord(name: string, own: object | undefined, asked: object, isNews = false) {
  const recordOf = rows[name]?.record as ((params: object) => Id | undefined) | undefined;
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
export const takesMore = (name: string) => rows[name]?.record !== undefined;

export const isForm = (name: string) => rows[name]?.isForm === true;

/** The subject of a new page, whose opener had `inherited`. */
export function subjectFor({ name, key }: { name: string; key: string }, inherited?: string) {
  const { data = 'opener' } = rows[name] ?? {};
  return { own: key, opener: inherited, person: undefined }[data];
}

/** What to tell the developer of a page that loads something and has no row. */
export const missingRow = (name: string) =>
  rows[name]
    ? undefined
    : `${name} loads a record into the data of the page that opened it: give it a row in src/app/navigation/pages.ts`;
