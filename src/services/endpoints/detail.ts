export const REPORT_LIST_URL = '/gateway/v1/reports/choices';
export const REPORT_SUBMIT_URL = '/gateway/v1/reports/submit';
// A slash and the listing's id follow each of these.
export const PROPERTY_DETAIL_URL = '/gateway/v2/listings/detail';
export const PROPERTY_DETAIL_GALLERY_URL = '/gateway/v2/listings/gallery';
export const PROPERTY_ADDITIONAL_INFO_URL = '/gateway/v2/listings/additional-info';
export const PROPERTY_AMENITIES_URL = '/gateway/v2/listings/amenities';
export const PROPERTY_DETAIL_CHART_URL = '/gateway/v2/listings/price-forecast';
// The group's id follows these directly.
export const AUCTION_GROUP_DETAIL_URL = '/auction/v1/groups/detail/';
export const GROUP_AUCTIONS_GALLERY_URL = '/auction/v1/groups/gallery/';
