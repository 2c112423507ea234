import type { Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import type { WalletTransaction } from '#/domain/money/movements';
import type { Failure } from '#/state/actions';
import { dataAction, plainAction } from '#/state/actions';

/** The body of every wallet response. With HTTP status 200, `status` false is a refusal. */
export type WalletBody<Data = unknown> = { status?: boolean; message?: string; data?: Data };

/** Identifies the wallet in withdrawals and in requests for their status. */
export type PaymentSource = { paymentSourceType?: string; paymentSourceTypeId?: Id };

export type Balance = PaymentSource & {
  availableAmount?: Amount;
  amountBlocked?: Amount;
  isWallet?: boolean;
};
export type WalletDetails = {
  isWallet?: boolean;
  accountName?: string;
  bankName?: string;
  bban?: string;
  /** The wallet's own IBAN. */
  viban?: string;
};
export type History = { walletTransactionHistory?: WalletTransaction[] };
export type AuctionHistory = { transactionHistory?: WalletTransaction[] };
export type BankNames = { bankAr?: string; bankEn?: string };
export type Withdrawal = { id?: Id; amount?: Amount };

/** The payout account, and the withdrawal that is under way. */
export type WithdrawStatus = {
  isWithdrawInitiated?: boolean;
  userIban?: string;
  bankName?: string;
  amount?: Amount;
  createdAt?: string;
  requestId?: Id;
  acNo?: string;
  iban?: string;
  isIbanVerified?: boolean;
  isManuallyVerified?: boolean;
  walletDoc?: string;
  walletDocFile?: string;
  isConcede?: boolean;
  addressLine1?: string;
  addressLine2?: string;
};

export type HistoryQuery = { page: number; pageSize: number; status: readonly string[] };
type CodeModule = 'wallet-withdrawal' | 'auction-registration';

type Success<Data = unknown> = { data: WalletBody<Data> };

declare module '#/state/actions' {
  interface AppActions {
    E_WALLET_CREATE_REQUEST: { data: { reqParam: object } };
    E_WALLET_CREATE_SUCCESS: Success;
    E_WALLET_CREATE_ERROR: Failure;
    RADUZ_E_WALLET_CREATE_REQUEST: { data: { auctionId?: Id } };
    RADUZ_E_WALLET_CREATE_SUCCESS: Success & { auctionId?: Id };
    RADUZ_E_WALLET_CREATE_ERROR: Failure;
    E_WALLET_BALANCE_REQUEST: undefined;
    E_WALLET_BALANCE_SUCCESS: Success<Balance>;
    E_WALLET_BALANCE_ERROR: Failure;
    E_WALLET_TRANSACTION_HISTORY_REQUEST: { data: { requestParam: HistoryQuery } };
    E_WALLET_TRANSACTION_HISTORY_SUCCESS: Success<History> & { page: number };
    E_WALLET_TRANSACTION_HISTORY_ERROR: Failure;
    /** The newest movements of some kinds, whatever page and filter the history shows. Nothing is stored. */
    E_WALLET_MOVEMENTS_REQUEST: { status: readonly string[] };
    GET_BANK_NAME_REQUEST: { data: { param: { iban: string } } };
    WALLET_DETAILS_REQUEST: undefined;
    WALLET_DETAILS_SUCCESS: Success<WalletDetails>;
    REGISTER_FOR_AUCTION_REQUEST: { data: { auctionId: number; auctionGroupId?: Id } };
    /** The deposit has left the balance, which nobody knows until it is asked for again. */
    REGISTER_FOR_AUCTION_SUCCESS: undefined;
    REGISTER_FOR_AUCTION_ERROR: { error: unknown; isAuctionNotComplete?: boolean } | undefined;
    PAYMENT_WITHDRAW_REQUEST: { data: { body: PaymentSource & { walletDoc?: unknown; amount: Amount } } };
    PAYMENT_WITHDRAW_REQUEST_SUCCESS: undefined;
    PAYMENT_WITHDRAW_REQUEST_ERROR: Failure;
    PAYMENT_WITHDRAW_STATUS_REQUEST: { data: { body: PaymentSource } };
    AUCTION_WALLET_TRANSACTION_HISTORY_REQUEST: { data: { param: { auctionId: Id; id: Id } } };
    AUCTION_WALLET_TRANSACTION_HISTORY_SUCCESS: Success<AuctionHistory>;
    AUCTION_WALLET_TRANSACTION_HISTORY_ERROR: Failure;
    VERIFY_OTP_REQUEST: { data: { param: { module: CodeModule; code: string } } };

    DONT_SHOW_WALLET_CREATED_IN_CONFIRM_PAYMENT: undefined;
    STOP_LOADER: undefined;
  }
  interface AppAnswers {
    E_WALLET_CREATE_REQUEST: WalletBody;
    RADUZ_E_WALLET_CREATE_REQUEST: WalletBody;
    E_WALLET_BALANCE_REQUEST: WalletBody<Balance>;
    E_WALLET_MOVEMENTS_REQUEST: WalletBody<History>;
    GET_BANK_NAME_REQUEST: WalletBody<BankNames>;
    WALLET_DETAILS_REQUEST: WalletBody<WalletDetails>;
    PAYMENT_WITHDRAW_REQUEST: WalletBody<Withdrawal>;
    PAYMENT_WITHDRAW_STATUS_REQUEST: WalletBody<WithdrawStatus>;
    AUCTION_WALLET_TRANSACTION_HISTORY_REQUEST: WalletBody<AuctionHistory>;
  }
}

export const fetchEWalletCreationData = dataAction('E_WALLET_CREATE_REQUEST');
export const fetchWalletBalance = plainAction('E_WALLET_BALANCE_REQUEST');
export const fetchTransactionHistory = (requestParam: HistoryQuery) =>
  ({ type: 'E_WALLET_TRANSACTION_HISTORY_REQUEST', payload: { data: { requestParam } } }) as const;
export const getMovements = plainAction('E_WALLET_MOVEMENTS_REQUEST');
export const getBankName = dataAction('GET_BANK_NAME_REQUEST');
export const getWalletDetails = plainAction('WALLET_DETAILS_REQUEST');
export const registerForAuctionRequest = dataAction('REGISTER_FOR_AUCTION_REQUEST');
export const depositHeld = plainAction('REGISTER_FOR_AUCTION_SUCCESS');
/** A refusal with HTTP status 200 counts as answered: read the body's `status` before showing a success. */
export const paymentWithDrawRequest = dataAction('PAYMENT_WITHDRAW_REQUEST');
export const getWithDrawStatus = dataAction('PAYMENT_WITHDRAW_STATUS_REQUEST');
export const getAuctionWallletTransactionHistory = dataAction('AUCTION_WALLET_TRANSACTION_HISTORY_REQUEST');
export const validateOTP = dataAction('VERIFY_OTP_REQUEST');

export const dontShowWalletCreated = plainAction('DONT_SHOW_WALLET_CREATED_IN_CONFIRM_PAYMENT');
export const stopLoader = plainAction('STOP_LOADER');
