export const PROPERTIES_FILTER_URL = '/gateway/v4/search/listings';
/** Also the listings before and after one, and how many a choice of filters would find. */
export const PROPERTIES_FILTER_URL_V5 = '/gateway/v5/search/listings';
export const PROPERTIES_FILTER_URL_V6 = '/gateway/v6/search/listings';
export const PROPERTIES_NEARBY_FILTER_URL = '/gateway/v1/search/nearby';
export const SIMILER_PROPERTY_URL = '/gateway/v1/search/similar';
export const NEAR_BY_PROPERTY_URL = '/gateway/v1/search/near-listing';
/** One listing as its card shows it; the id follows directly. */
export const SINGLE_PROPERTY_URL = '/gateway/v2/listings/card/';
export const COMPOUND_DETAIL_URL = '/gateway/v2/projects/detail';
