export const MUHAKATAT_MAP_PLOTS_KML_URL = '/gateway/v1/plot-outlines';
