export const MY_BOOKING_URL = '/gateway/v1/bookings/mine';
// A slash, the id and "/gallery" or "/amenities" follow each of these.
export const COMPOUND_GALLERY_URL = '/gateway/v1/projects';
export const COMPOUND_UNIT_DETAIL_DATA_URL = '/gateway/v1/units';
export const MUHAKATAT_GALLERY_URL = '/gateway/v1/plans';
/** The plan's id, "/unit/" and the plot's id follow. */
export const MUHAKATAT_PLOT_URL = '/gateway/v1/plots';
export const COMPOUND_REPORT_REASON_URL = '/gateway/v1/project-reports/reasons';
export const COMPOUND_REPORT_PROJECT_URL = '/gateway/v1/project-reports';
export const TRENDING_PROJECT_URL = '/gateway/v1/search/trending-projects';
