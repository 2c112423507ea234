export const ABSHER_USER_INFO_POST_URL = '/gateway/v1/user/identity';
export const RECENT_NATIONAL_ID_REQUEST_URL = '/gateway/v1/iam-verification/recent-request';
export const NATIONAL_ID_REQUEST_URL = '/gateway/v1/iam-verification/create-request';
export const VERIFICATION_STATUS_URL = '/gateway/v1/iam-verification/status/';
export const PP_USER_VERIFY_IDENTITY_URL = '/gateway/v1/post-property/lister/verify';
export const PP_USER_VERIFY_COMPANY_NAME_URL = '/gateway/v1/post-property/lister/company-name';
