export const FEATURED_PROPERTY_CITIES = '/gateway/v1/deals/cities';
export const MATCHED_DEALS_LIST = '/gateway/v1/deals/matched';
export const POST_POPULAR_SEARCH = '/gateway/v1/search/popular';
export const GET_INSIGHT_DATA = '/gateway/v1/home/articles';
export const CURATED_COLLECTION_URL = '/gateway/v1/home/collections';
