export const LOGIN_URL = '/gateway/v1/user/login';
export const OTP_VERIFY_URL = '/gateway/v1/user/verify-otp';
export const OTP_RESEND_URL = '/gateway/v1/user/resend-otp';
export const TOKEN_VERIFY_URL = '/gateway/v1/user/verify-token';
export const ACCESS_TOKEN_URL = '/gateway/v1/user/access-token';
/** The refresh token follows. */
export const LOGOUT_API_URL = '/gateway/v1/user/logout/';
export const POST_TOKEN_URL = '/gateway/v1/user/device-token';
export const CREATE_OR_EDIT_ACCOUNT_URL = '/gateway/v1/user/account';
