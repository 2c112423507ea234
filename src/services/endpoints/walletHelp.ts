export const WALLET_CONTACT_US_URL = '/wallet/v1/content/contact-us';
export const WALLET_TNC_URL = '/wallet/v1/content/terms';
export const WALLET_HELP_SUPPORT_URL = '/wallet/v1/content/help-support';
/** A collection of the content service. */
export const WALLET_FAQ_STRAPI_URL = 'wallet_faq';
