export const MUHAKATAT_LIST_URL = '/gateway/v1/search/plans';
