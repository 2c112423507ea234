import { named } from './named';

/** The name of every screen that can be navigated to. Some also serve as marks of where a sign-in returns to. */
export const routes = named(
  [
    'BOTTOMBAR_HOME_PAGE_ROUTE',
    'SIGNIN_SIGNUP_ROUTE',
    'POST_PROPERTY_PAGE_ROUTE',
    'WEBVIEW_PAGE',
    'WEBVIEW_PAGE_ROUTE',
    'NEW_HEADER_WEBVIEW',
    'PAYMENT_WEBVIEW_PAGE_ROUTE',
    'ZOZI_LICENSE_SCREEN',
    'LOGIN_PAGE_ROUTE',
    'SEARCH_PAGE_ROUTE',
    'SEARCH_REVAMP_ROUTE',
    'SEARCH_REVAMP_ROUTE_V2',
    'CITY_DISTRICT_SEARCH_SCREEN',
    'INTERNATIONAL_PROPERTIES_LIST_ROUTE',
    'SEARCH_MAPVIEW_ROUTE',
    'SURROUND_AREA_MAP',
    'PROPERTY_DETAIL_PAGE_BIG_MAP',
    'PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX',
    'MB_GEOCODING_DIRECTION_SCREEN',
    'MB_SEARCH_RETRIEVE_PINDROP',
    'PROPERTY_DETAIL_PAGE_ROUTE',
    'DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE',
    'EXPAND_LIST_VIEW',
    'EXPAND_LIST_VIEW_VIA_DEEPLINK',
    'NEAR_BY_EXPAND_LIST_VIEW',
    'PROPERTY_BIG_GALLERY_ROUTE',
    'PROPERTY_GRID_GALLERY_ROUTE',
    'AUCTION_DETAILS_PAGE_ROUTE',
    'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE',
    'AUCTION_CLOSED_PAGE_ROUTE',
    'AUCTION_PARTICIPATE',
    'CONFIRM_PAYMENT',
    'AUCTION_FAQ_PAGE_ROUTE',
    'AUCTION_OUR_PAGE_ROUTE',
    'AUCTION_TNC_PAGE_ROUTE',
    'AUCTION_DETAILS_FOLLOW_STATUS',
    'REGISTERED_AUCTIONS_PAGE_ROUTE',
    'FOLLOWED_AUCTIONS_PAGE_ROUTE',
    'SHOWN_INTEREST_PAGE_ROUTE',
    'ZARUVA_CONTACT_PAGE_ROUTE',
    'WALLET_CONTACT_PAGE_ROUTE',
    'GROUP_AUCTION_PAGE_ROUTE',
    'WALLET_TERMS_PAGE_ROUTE',
    'WALLET_WITHDRAW_PAGE_ROUTE',
    'WALLET_WITHDRAW_REQUEST_PAGE',
    'RADUZ_WITHDRAW_PAGE_ROUTE',
    'WALLET_PROOF_IMAGE_ROUTE',
    'CREATE_WALLET_PAGE_ROUTE',
    'SUCCESS_WALLET_PAGE_ROUTE',
    'SUCCESS_EWALLET_PAYMENT_PAGE_ROUTE',
    'FAILED_EWALLET_PAYMENT_PAGE_ROUTE',
    'SUCCESS_REGISTRATION',
    'EWALLET_I_AM_VERIFICATION_ROUTE',
    'COMMISSION_PAGE_ROUTE',
    'COMMISSION_THANKS_PAGE_ROUTE',
    'ABSHER_ERROR_PAGE_ROUTE',
    'INDIVIDUAL_VERIFICATION_PAGE_ROUTE',
    'PAYMENT_SECTION_SCREEN',
    'PAYMENT_RECEIPT_PAGE_ROUTE',
    'COMPOUND_DETAIL_PAGE_ROUTE',
    'UNIT_DETAIL_PAGE_ROUTE',
    'ALL_UNITS_COMPOUND_SCREEN',
    'UNIT_FILTER_PAGE_ROUTE',
    'PROJECT_DESCRIPTION_VIEW',
    'PROPERTY_DESCRIPTION_VIEW',
    'MUHAKATAT_PAGE_ROUTE',
    'MUHAKATAT_DETAIL_PAGE',
    'PLOT_DETAIL_PAGE',
    'MAP_PLOTS',
    'MUHAKATAT_ALL_PLOTS',
    'MUHAKATAT_RESERVATION_PAGE',
    'RESERVATION_MASTERPLAN_SHEET',
    'MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS',
    'COMPOUND_ALL_RESERVE_SUGGEST_UNITS',
    'MUHAKATAT_MYBOOKINGS_PAGE',
    'MUHAKATAT_TERMS_PAGE',
    'PAYMENT_FAILED',
    'FAILED_REGISTRATION',
    'POST_PROPERTY_FORM_PAGE_ROUTE',
    'POST_PROPERTY_IMAGE_PAGE_ROUTE',
    'POST_PROPERTY_SUCCESS_PAGE_ROUTE',
    'POST_PROPERTY_MY_LIST_PAGE_ROUTE',
    'POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE',
    'MATCHMAKER_SUCCESS_SCREEN',
    'LEAD_SUCCESS_SCREEN',
    'MONETIZATION_FAQS',
    'CITYSELECTION_VIEW',
    'MY_REQUIREMENTS_PAGE_ROUTE',
    'MY_REQUIREMENT_PAGE_DETAILS',
    'MY_REQUIREMENT_SUMMARY',
    'CLOSE_REQUEST',
    'CLOSED_REQUEST_SUCCESS_SCREEN',
    'MORTGAGE_ZAVIVO_BANK_PAGE',
    'ZOZO_FORM',
    'SAVED_ITEMS_PAGE_ROUTE',
    'USER_ACTIVITY_PAGE_ROUTE',
    'ACCOUNT_HOME_PAGE_ROUTE',
    'NEW_MORE_PROFILE',
    'ACCOUNT_SETTING_PAGE_ROUTE',
    'DELETE_ACCOUNT_PAGE_ROUTE',
    'HELP_SUPPORT_PAGE_ROUTE',
    'PRIVACY_PAGE_ROUTE',
    'SUB_USER_ACTIVITY_PAGE_ROUTE',
    'SUB_USER_DETAIL_PAGE_ROUTE',
    'SRP_PAGE_ROUTE',
    'PAYMENT_PENDING_VIEW',
    'SHARE_REQUIREMENT_MAP_VIEW',
  ],
  {
    AUCTION_LIST_PAGE_ROUTE: 'AuctionListPage',
    PROJECT_PAGE_ROUTE: 'ProjectPage',
    MORE_PAGE_SCREEN: 'MorePage',
    OTP_VERIFICATION_PAGE_ROUTE: 'OTPVerificationPage',
    EDIT_ACCOUNT_PAGE_ROUTE: 'CreateEditAccountPage',
    HOME_PAGE_ROUTE: 'HomePage',
    DEALS_PAGE_ROUTE: 'DealsPageRoute',
    PROPERTY_SEARCH_CRITERIA_ROUTE: 'propertySearchCriteria',
    MAIN_SEARCH_PAGE_ROUTE: 'MainSeachPage',
    PROJECT_SRP_ROUTE: 'ProjectSRPPage',
    WORLD_PAGE_ROUTE: 'WorldPage',
    REQUEST_CALLBACK_SUCCESS_SCREEN: 'requestCallbackSuccessScreen',
    TABS_GALLERY: 'TabsGallery',
    AUCTION_PAGE_ROUTE: 'AuctionPage',
    RENTAL_CONTRACT_PAGE: 'RentalContractPage',
    INTRO_EWALLET_PAGE_ROUTE: 'IntroeWalletPage',
    WALLET_DESIGN: 'WalletDesign',
    EWALLET_IAM_VERIFICATION: 'EwalletIamVerification',
    NID_VERIFICATION: 'NIDVerification',
    SADAD_INVOICES: 'SADADInvoices',
    RADUZ_INVOICE_GENERATED: 'RaduzInvoiceGenerated',
    PLAN_SCREEN: 'PlanScreen',
    INSIGHTS_PAYMENT_SCREEN: 'insightsPaymentScreen',
    PAYMENT_WEBVIEW: 'paymentWebView',
    SUCCESS_SCREEN: 'SuccessScreen',
    NEW_PAYMENT_FAILURE: 'NewPaymentFailure',
    MUHAKATAT_LIST_PAGE_ROUTE: 'MuhakatatListPage',
    POST_PROPERTY_ONBOARDING_PAGE_ROUTE: 'PostPropertyOnBoardingPage',
    POST_PROPERTY_USER_PAGE_ROUTE: 'PostPropertyUserPage',
    LITE_ONBOARDING_PAGE_ROUTE: 'LiteOnboardingPage',
    LITE_SUCCESS_PAGE_ROUTE: 'LiteSuccessPage',
    POST_PROJECT_LITE: 'PostProjectLite',
    POST_MUHAKATAT_LITE: 'PostMuhakatatLite',
    ADD_AN_AUCTION: 'AddAnAuction',
    SOFT_PROMPT_VIEW: 'SoftPromptView',
    PP_TYPE_SELECTION_PAGE_ROUTE: 'PPTypeSelectionPage',
    MATCHMAKER_SUCCESS_REVAMP: 'MatchmakerSuccessRevamp',
    MM_ONBOARDING_SCREEN: 'MMOnboardingScreen',
    REQUIREMENT_LANDING_SCREEN: 'RequirementLandingScreen',
    MM_MICROSITE_ROUTE: 'MMMicrosite',
    USER_DETAIL_ROUTE_PAGE: 'UserDetail',
    WEBVIEW_ZOZO_PAGE: 'WebViewZozoPage',
    WEBVIEW_ZAVIVO_PAGE: 'WebViewZavivoPage',
    FAVORITE_PAGE_ROUTE: 'FavoritePage',
    PROFILE_PAGE_ROUTE: 'ProfilePageStack',
    PROFILE_PAGE_SCREEN: 'ProfilePage',
    POST_SHARE_REQUIREMENT: 'PostShareRequirements',
    BOTTOM_PLUS_ICON: 'bottomPlusIcon',
  },
);

/** Whether a name from outside is that of a page of the app. */
export const isRoute = (name?: string): name is RouteName =>
  Object.values<string | undefined>(routes).includes(name);

export type RouteName = (typeof routes)[keyof typeof routes];

/**
 * The parameters of each route. A feature adds its rows with `declare module '#/services/names/routes'`; a row that
 * includes `undefined` can be opened without parameters. Every screen has a row.
 */
export interface RouteParams {
  BOTTOMBAR_HOME_PAGE_ROUTE: NestedParams<TabRoute>;
}

export type TabRoute = (typeof routes)[
  | 'SRP_PAGE_ROUTE'
  | 'AUCTION_LIST_PAGE_ROUTE'
  | 'BOTTOM_PLUS_ICON'
  | 'PROJECT_PAGE_ROUTE'
  | 'MORE_PAGE_SCREEN'];

/** The marks of a return and the middle tab, which opens no page, have no row. */
export type ParamList = {
  [R in RouteName]: R extends keyof RouteParams ? RouteParams[R] : undefined;
};
export type ParamsOf<R extends RouteName> = ParamList[R];

/** A route with its own parameters. */
export type Destination<R extends RouteName = RouteName> = {
  [K in R]: undefined extends ParamsOf<K>
    ? { route: K; params?: ParamsOf<K> }
    : { route: K; params: ParamsOf<K> };
}[R];

/** The routes that open without parameters. */
export type PlainRoute = { [R in RouteName]: undefined extends ParamsOf<R> ? R : never }[RouteName];

/** The parameters of a navigator's route: which of its screens opens, and with what. */
export type NestedParams<R extends RouteName> =
  { [K in R]: { screen: K; params?: ParamsOf<K> } }[R] | undefined;

/**
 * A destination that managed content names. Its parameters cannot be
 * checked, which is one reason why screens treat all of theirs as optional.
 */
export const destinationOf = (route: RouteName, params?: Record<string, unknown>) =>
  ({ route, params }) as Destination;

/** Screens that are drawn with a light status bar. */
export const lightHeader: readonly RouteName[] = [
  routes.HOME_PAGE_ROUTE,
  routes.WEBVIEW_ZOZO_PAGE,
  routes.USER_DETAIL_ROUTE_PAGE,
  routes.WEBVIEW_ZAVIVO_PAGE,
  routes.SOFT_PROMPT_VIEW,
  routes.POST_PROJECT_LITE,
  routes.POST_MUHAKATAT_LITE,
  routes.ADD_AN_AUCTION,
  routes.TABS_GALLERY,
  routes.PROPERTY_BIG_GALLERY_ROUTE,
  routes.INTRO_EWALLET_PAGE_ROUTE,
  routes.WALLET_DESIGN,
  routes.SUCCESS_WALLET_PAGE_ROUTE,
  routes.LITE_ONBOARDING_PAGE_ROUTE,
];
