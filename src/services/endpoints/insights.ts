export const INSIGHTS_VIEW_URL = '/gateway/v1/property-insights/views';
export const SAVE_INSIGHTS_URL = '/gateway/v1/property-insights/unlock';
export const GET_USER_FEEDBACK_API_URL = '/gateway/v1/user-feedback/list';
export const SET_USER_FEEDBACK_API_URL = '/gateway/v1/user-feedback/save';
