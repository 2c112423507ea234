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
  GET_NOTIFY_LEAD: '/gateway/v1/requirement/notify-lead',
  RESOLVE_DEEPLINK_URL: '/gateway/v1/deeplink/resolve?url=',
  FEATURED_PROPERTY_CITIES: '/gateway/v1/deals/cities',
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
} as const;

/** Collections of the content service. */
export const contentPages = {
  WALLET_WORKING_STRAPI_URL: 'wallet_working',
} as const;
