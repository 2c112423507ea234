export const MUHAKATAT_LIST_URL = '/gateway/v1/search/plans';
export const MUHAKATAT_SHOW_INTEREST_URL = '/gateway/v1/plan-interests';
/** The city's id follows. */
export const MUHAKATAT_TAB_URL = '/gateway/v1/plan-tabs/';
