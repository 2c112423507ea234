export const MUHAKATAT_LIST_URL = '/gateway/v1/search/plans';
export const MUHAKATAT_MAP_PLOTS_KML_URL = '/gateway/v1/plot-outlines';
