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
  REQUIREMENT_MANAGER_API: '/gateway/v1/requirement/status',
  GET_REQUIREMENT_LITE: '/gateway/v1/requirement/mine',
  /** The requirement's id follows and, for guests, `SOURCE_API` with where they come from. */
  GET_SPECIFIC_REQUIREMENT: '/gateway/v1/requirement/details/',
  SOURCE_API: '?source=',
  DEACTIVATE_REQ_API: '/gateway/v1/requirement/deactivate',
  RESOLVE_DEEPLINK_URL: '/gateway/v1/deeplink/resolve?url=',
  FEATURED_PROPERTY_CITIES: '/gateway/v1/deals/cities',
  POST_POPULAR_SEARCH: '/gateway/v1/search/popular',
  PROPERTIES_FILTER_URL: '/gateway/v4/search/listings',
  /** Also the listings before and after one, and how many a choice of filters would find. */
  PROPERTIES_FILTER_URL_V5: '/gateway/v5/search/listings',
  PROPERTIES_FILTER_URL_V6: '/gateway/v6/search/listings',
  PROPERTIES_NEARBY_FILTER_URL: '/gateway/v1/search/nearby',
  SIMILER_PROPERTY_URL: '/gateway/v1/search/similar',
  NEAR_BY_PROPERTY_URL: '/gateway/v1/search/near-listing',
  FEATURED_AGENT_URL: '/gateway/v1/search/featured-agents',
  MASTERPLAN_BANNER_URL: '/gateway/v1/search/masterplan-banner',
  NEIGHOURHOODS_URL: '/gateway/v1/search/neighbourhoods',
  INTERNATIONAL_PROPERTIES_URL: '/gateway/v1/search/international',
  INSPIRING_QUOTE_URL: '/gateway/v1/search/inspiring-quotes',
  GET_RECENT_SEARCH: '/gateway/v1/search/recent',
  CREATE_RECENT_SEARCH: '/gateway/v1/search/recent',
  REGION_LIST_URL: '/gateway/v1/places/regions',
  CITY_ZONE_URL: '/gateway/v1/places/city-zones',
  SEARCH_CITY_LIST_URL: '/gateway/v1/places/cities',
  SEARCH_AUTO_SUGGEST: '/gateway/v1/places/suggest',
  FIND_CURR_LOCATION_DISTRICT: '/gateway/v1/places/current-district',
  AUCTION_REGIONS_LOCATION: '/auction/v1/regions',
  MAPBOX_PROPERTIES_FILTER_URL: '/gateway/v1/map/pins',
  MAPBOX_PROPERTY_COUNT: '/gateway/v1/map/counts',
  MAPBOX_ZOOM_LEVEL_CONFIG: '/gateway/v1/map/zoom-levels',
  /** `/true/polygon/` and region, city, zone, kind, view and a flag follow. */
  MAP_KML_URL: '/gateway/v1/map/outlines',
  HOME_PAGE_BANNER: '/gateway/v1/home/banners',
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
  /** The auctions that the person registered for. */
  AUCTION_LIST_URL: '/auction/v1/registered',
} as const;

/** Collections of the content service. */
export const contentPages = {
  WALLET_WORKING_STRAPI_URL: 'wallet_working',
  MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL: 'property_banners',
  STRAPI_BANNER_API: 'more_banners',
  /** One group of banners, by its slug. */
  DYNAMIC_BANNER_STRAPI_URL: 'banners',
  MATCHMAKER_STRAPI_URL: 'matchmaker_banners',
} as const;

/** Outside services with addresses of their own; in development the local back end answers for them. */
const outside = process.env.EXPO_PUBLIC_IP_SERVICE || `${hosts().api}/outside/ip`;
export const GET_IP_ADDRESS_API = outside;
export const getClientDataFromIP = (ipString: string) => address(outside, '/client', { ip: ipString });
export const JSON_FONT_URL = `${hosts().file}/glyphs.json`;
/** Outlines of the map as files: a city's id and "_feb28_2023.json" follow the first. */
export const SINGLE_CITY_KML_CDN = `${hosts().file}/outlines/`;
export const COUNTRY_CITY_KML_CDN = `${hosts().file}/outlines/cities.json`;
/** Takes one event per request. */
export const JOURNIFY_BASE_URL = process.env.EXPO_PUBLIC_EVENT_SERVICE || `${hosts().api}/outside/v1/t`;
