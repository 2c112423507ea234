export const WALLET_BALANCE_URL = '/wallet/v1/balance';
export const WALLET_WITHDRAW_STATUS_URL = '/wallet/v1/withdraw-status';
/** A collection of the content service. */
export const WALLET_WORKING_STRAPI_URL = 'wallet_working';
