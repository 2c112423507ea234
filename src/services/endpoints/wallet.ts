export const WALLET_CREATE_URL = '/wallet/v1/create';
export const RADUZ_WALLET_CREATE_URL = '/wallet/v1/raduz/create';
export const WALLET_BALANCE_URL = '/wallet/v1/balance';
export const WALLET_DETAILS_URL = '/wallet/v1/details';
export const WALLET_TRANSACTION_HISTORY = '/wallet/v1/transaction-history';
export const WAllet_AUCTION_TRANSACTION_HISTORY_URL = '/wallet/v1/auction-transactions';
export const DEV_AUCTION_REGISTRATION_WALLET = '/wallet/v1/auction-registration';
export const GET_BANK_NAME = '/wallet/v1/bank-name';
export const WALLET_WITHDRAW_REQUEST_URL = '/wallet/v1/withdraw-request';
export const WALLET_WITHDRAW_STATUS_URL = '/wallet/v1/withdraw-status';
export const WALLET_OTP_VERIFIACTION_URL = '/wallet/v1/otp/verify';
/** A collection of the content service. */
export const WALLET_WORKING_STRAPI_URL = 'wallet_working';
