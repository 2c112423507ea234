export const INTERNATIONAL_PROPERTIES_URL = '/gateway/v1/search/international';
export const INSPIRING_QUOTE_URL = '/gateway/v1/search/inspiring-quotes';
