export const GET_NOTIFY_LEAD = '/gateway/v1/requirement/notify-lead';
export const REQUIREMENT_MANAGER_API = '/gateway/v1/requirement/status';
export const GET_REQUIREMENT_LITE = '/gateway/v1/requirement/mine';
/** The requirement's id follows and, for guests, `SOURCE_API` with where they come from. */
export const GET_SPECIFIC_REQUIREMENT = '/gateway/v1/requirement/details/';
export const SOURCE_API = '?source=';
export const DEACTIVATE_REQ_API = '/gateway/v1/requirement/deactivate';
export const POST_REQUIREMENT_LITE = '/gateway/v1/requirement';
/** The requirement's id follows. */
export const GET_REQ_ELIGIBILITY = '/gateway/v1/requirement/eligibility/';
/** The draft's id follows and, for guests, `SOURCE_API` with where they come from. */
export const ABANDON_FORM_DATA_API = '/gateway/v1/requirement/draft/';
export const POST_ABANDON_FORM_DATA_API = '/gateway/v1/requirement/draft';
export const CLOSE_REQUIREMENTS = '/gateway/v1/requirement/close';

/** The requirement's id follows. */
export const GET_ASSIGNED_AGENTS = '/gateway/v1/requirement/agents?requirementId=';
export const REQUEST_MORE_AGENTS = '/gateway/v1/requirement/more-agents';
export const AGENT_CTA_URL = '/gateway/v1/requirement/agent-action';
export const SHARE_BROKER_RATING_URL = '/gateway/v1/rating/broker';
export const GET_PILLS_DATA_URL = '/gateway/v1/rating/attributes';

export const GET_SUBSCRIPTION_PACKAGE_URL = '/gateway/v1/requirement/package';
export const GET_PURCHASE_DETAILS_URL = '/gateway/v1/requirement/purchase';
export const PAYMENT_DROPOUT_API = '/gateway/v1/requirement/payment-dropout';
/** A collection of the content service. */
export const MATCHMAKER_ALL_FAQS_STRAPI_URL = 'matchmaker_faqs';
