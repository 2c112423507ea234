/** The project's id follows directly. */
export const COMPOUND_UNIT_LIST_URL = '/gateway/v1/unit-lists/';
export const COMPOUND_UNIT_LIST_FILTER_URL = '/gateway/v1/search/units';
export const MUHAKATAT_UNITS = '/gateway/v1/search/plots';
