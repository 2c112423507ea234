export const FEATURED_AGENT_URL = '/gateway/v1/search/featured-agents';
export const MASTERPLAN_BANNER_URL = '/gateway/v1/search/masterplan-banner';
