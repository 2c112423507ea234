export const SADAD_CREATE_INVOICE = '/wallet/v1/sadad/create-invoice';
export const SADAD_INVOICE_LISTING = '/wallet/v1/sadad/invoices';

export const VERIFY_IBAN_URL = '/wallet/v1/verify-iban';
export const WALLET_IMAGE_UPLOAD = '/wallet/v1/upload-proof';
export const FIRST_WALLET_WITHDRAW_INITIATE = '/wallet/v1/first-withdrawal';
export const UPDATE_USER_BANK_DETAILS = '/wallet/v1/payout-account';
/** The money movements of one booking. */
export const TRANSACTION_DETAIL = '/wallet/v1/booking-transactions';

/** Folders and files on the file server. */
export const WALLET_FILES = '/module/wallet/';
export const SADAD_LOGO = '/logos/sadad.svg';
