export const COMPOUND_UNIT_LIST_FILTER_URL = '/gateway/v1/search/units';
export const MUHAKATAT_UNITS = '/gateway/v1/search/plots';
