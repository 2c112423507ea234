export const GET_NOTIFY_LEAD = '/gateway/v1/requirement/notify-lead';
export const REQUIREMENT_MANAGER_API = '/gateway/v1/requirement/status';
export const GET_REQUIREMENT_LITE = '/gateway/v1/requirement/mine';
/** The requirement's id follows and, for guests, `SOURCE_API` with where they come from. */
export const GET_SPECIFIC_REQUIREMENT = '/gateway/v1/requirement/details/';
export const SOURCE_API = '?source=';
export const DEACTIVATE_REQ_API = '/gateway/v1/requirement/deactivate';
