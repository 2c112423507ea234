import { address, hosts } from './address';

/** Every path of the back end, by the name that features call it. */
export const endpoints = {
  APP_CONFIG_URL: '/gateway/v1/app-config',
  LOGIN_URL: '/gateway/v1/user/login',
  OTP_VERIFY_URL: '/gateway/v1/user/verify-otp',
  OTP_RESEND_URL: '/gateway/v1/user/resend-otp',
  TOKEN_VERIFY_URL: '/gateway/v1/user/verify-token',
  ACCESS_TOKEN_URL: '/gateway/v1/user/access-token',
  /** The refresh token follows. */
  LOGOUT_API_URL: '/gateway/v1/user/logout/',
  POST_TOKEN_URL: '/gateway/v1/user/device-token',
  ABSHER_USER_INFO_POST_URL: '/gateway/v1/user/identity',
  CREATE_OR_EDIT_ACCOUNT_URL: '/gateway/v1/user/account',
  CREATE_USER_PROFILE_URL: '/gateway/v1/user/profile',
  CHANGE_BROKER_PERSONA_URL: '/gateway/v1/user/persona',
  /** Takes the reason; the same path as the change of persona, which takes a registration number. */
  DELETE_ACCOUNT_URL: '/gateway/v1/user/persona',
  /** The invitation's id follows. */
  CANCEL_INVITATION: '/gateway/v1/sub-user/cancel-invitation/',
  SAVE_FAV_URL: '/gateway/v1/user-activity/save',
  UN_SAVE_FAV_URL: '/gateway/v1/user-activity/remove',
  SAVE_ALL_SERVER_FAV_URL: '/gateway/v1/user-activity/list',
  SAVE_LEAD_CONTACTED: '/gateway/v1/user-activity/lead',
  GET_NOTIFY_LEAD: '/gateway/v1/requirement/notify-lead',
  GET_REQUIREMENT_LITE: '/gateway/v1/requirement/mine',
  /** The requirement's id follows and, for guests, `SOURCE_API` with where they come from. */
  GET_SPECIFIC_REQUIREMENT: '/gateway/v1/requirement/details/',
  SOURCE_API: '?source=',
  DEACTIVATE_REQ_API: '/gateway/v1/requirement/deactivate',
  RESOLVE_DEEPLINK_URL: '/gateway/v1/deeplink/resolve?url=',
  FEATURED_PROPERTY_CITIES: '/gateway/v1/deals/cities',
  POST_POPULAR_SEARCH: '/gateway/v1/search/popular',
  GET_PRE_APPROVED_LOAN_URL: '/gateway/v1/financing/partners',
  MY_BOOKING_URL: '/gateway/v1/bookings/mine',
  TYPE_MASTER_URL: '/gateway/v1/masters',
  PROPERTY_TYPES_URL: '/gateway/v1/masters/property-types?type=',
  WALLET_BALANCE_URL: '/wallet/v1/balance',
  WALLET_WITHDRAW_STATUS_URL: '/wallet/v1/withdraw-status',
  NEW_PAYMENT_STATUS_URL: '/gateway/v2/subscription-manager/payment-status',
  PENDING_PAYMENT_STATUS_URL: '/gateway/v1/paymentLink/get-order-pending-status',
  CURRENT_PAYMENT_STATUS: '/gateway/v1/subscription-manager/current-payment-status',
  RECENT_NATIONAL_ID_REQUEST_URL: '/gateway/v1/iam-verification/recent-request',
  NATIONAL_ID_REQUEST_URL: '/gateway/v1/iam-verification/create-request',
  VERIFICATION_STATUS_URL: '/gateway/v1/iam-verification/status/',
  SEARCH_TEXT_URL: '/misc/v1/search-text',
  AUCTION_DETAILS_URL: '/auction/v1/auction-details?auctionId=',
  AUCTION_BIDDING_PANEL_URL: '/auction/v1/bidding-panel?auctionId=',
  AUCTION_SPECIFIC_PROPERTIES: '/auction/v1/properties/',
  AUCTION_WITHDRAWAL_URL: '/auction/v1/withdrawal',
} as const;

/** Collections of the content service. */
export const contentPages = {
  WALLET_WORKING_STRAPI_URL: 'wallet_working',
  MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL: 'property_banners',
  STRAPI_BANNER_API: 'more_banners',
  /** One group of banners, by its slug. */
  DYNAMIC_BANNER_STRAPI_URL: 'banners',
} as const;

/** Outside services with addresses of their own; in development the local back end answers for them. */
const outside = process.env.EXPO_PUBLIC_IP_SERVICE || `${hosts().api}/outside/ip`;
export const GET_IP_ADDRESS_API = outside;
export const getClientDataFromIP = (ipString: string) => address(outside, '/client', { ip: ipString });
export const JSON_FONT_URL = `${hosts().file}/glyphs.json`;
/** Takes one event per request. */
export const JOURNIFY_BASE_URL = process.env.EXPO_PUBLIC_EVENT_SERVICE || `${hosts().api}/outside/v1/t`;
