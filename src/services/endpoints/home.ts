export const FEATURED_PROPERTY_CITIES = '/gateway/v1/deals/cities';
export const POST_POPULAR_SEARCH = '/gateway/v1/search/popular';
