export const HOME_PAGE_BANNER = '/gateway/v1/home/banners';
/** A collection of the content service. */
export const MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL = 'property_banners';
/** A collection of the content service. */
export const STRAPI_BANNER_API = 'more_banners';
/** One group of banners, by its slug. */
export const DYNAMIC_BANNER_STRAPI_URL = 'banners';
/** A collection of the content service. */
export const MATCHMAKER_STRAPI_URL = 'matchmaker_banners';
/** A collection of the content service: what the requirement form shows to somebody who is about to leave it. */
export const MATCHMAKER_BANNER_STRAPI_URL = 'matchmaker_prompt';
