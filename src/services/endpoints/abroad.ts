export const INTERNATIONAL_PROPERTIES_URL = '/gateway/v1/search/international';
