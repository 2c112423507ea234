import type { Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import type { WalletTransaction } from '#/domain/money/movements';
import { type AppState, useApp } from '#/state/actions';
import type {
  AuctionHistory,
  BankNames,
  PaymentSource,
  WalletBody,
  WalletDetails,
  Withdrawal,
  WithdrawStatus,
} from './actions';

type Creation = {
  isWalletCreating?: boolean;
  /** The response that created a wallet from bank details. */
  eWalletData?: WalletBody;
  /** A refused creation, and the error text of a failed one. */
  eWalletError?: WalletBody | null;
  eWalletErrorData?: unknown;
  isWalletCreated?: boolean;
  isRaduzWalletCreated?: boolean;
  isWalletError?: boolean;
};

type Funds = PaymentSource & {
  isBalanceFetching?: boolean;
  /** The available amount. */
  eWalletBalanceData?: Amount;
  /** Held as auction deposits. */
  blockedAmount?: Amount;
  balanceErrorData?: unknown;
};

type HistoryPages = {
  eWalletHistoryData?: WalletTransaction[];
  /** The first page is loading; `isPaginating` is for the later ones. */
  istransactionsFetching?: boolean;
  isPaginating: boolean;
  isPageFinished: boolean;
  page: number;
  historyErrorData?: unknown;
  historyFail?: boolean;
  nextPageFail?: boolean;
};

type Details = {
  isFetching: boolean;
  profileData?: WalletBody<WalletDetails> | null;
  profileErrorData?: unknown;
  isWalletFetchingError?: boolean;
  /** Whether the details request found a wallet; null while it runs. */
  isFetchingForIntroWallet?: boolean | null;
  isWallet?: boolean;
  accName?: string;
  bank?: string;
  accNo?: string;
  /** The wallet's own IBAN or the payout IBAN, whichever came last. Payouts use `userIban`. */
  IBANNO?: string;
};

type Bank = {
  isBankFetching?: boolean;
  bankData?: WalletBody<BankNames> | null;
  bankName?: string | null;
  BankErrorData?: unknown;
};

type Payout = Omit<WithdrawStatus, 'bankName' | 'amount' | 'createdAt' | 'requestId' | 'acNo' | 'iban'> & {
  isRequesting?: boolean;
  withDrawStatusData?: WalletBody<WithdrawStatus> | null;
  withDrawStatusError?: unknown;
  userBankName?: string;
  withdrawRequestAmount?: Amount;
  withdrawRequestTime?: string;
  withdrawRequestId?: Id;
  /** Written by the status request that carries `forStatus`. */
  isWithdrawInitiatedDuplicate?: boolean;
  userIbanDuplicate?: string;

  isWithdrawRequesting?: boolean;
  withDrawRequestData?: WalletBody<Withdrawal> | null;
  withdrawRequestSuccess?: boolean | null;
  withdrawReqAmount?: Amount | null;
  withdrawReqId?: Id | null;
  withDrawRequestError?: unknown;
};

type Code = {
  isVerifying?: boolean;
  verifyData?: WalletBody | null;
  isVerified?: boolean | null;
  verifyError?: unknown;
};

type Auctions = {
  auctionRegisterLoading?: boolean;
  auctionRegisterSuccessData?: WalletBody | null;
  auctionRegisterErrorData?: unknown;
  /** The registration was refused because the auction is being edited or was rejected. */
  isAuctionNotComplete?: boolean;
  isAuctionTransactionHistoryFetching?: boolean;
  auctionTransactionHistoryData?: WalletBody<AuctionHistory> | null;
  auctionTransactionHistoryError?: unknown;

  // Left by the creation of a wallet for the registration that waited for it.
  showWalletCreatedInConfirmPayment?: boolean;
};

export type WalletState = Creation & Funds & HistoryPages & Details & Bank & Payout & Code & Auctions;

declare module '#/state/actions' {
  interface AppState {
    eWalletCreationReducer: WalletState;
  }
}

export const selectWallet = (state: AppState) => state.eWalletCreationReducer;

/** One field of the wallet's state. */
export const useWallet = <Field extends keyof WalletState>(field: Field) =>
  useApp(state => state.eWalletCreationReducer[field]);

/** The payment source of a balance; nothing until both of its fields are known. */
export const sourceOf = ({ paymentSourceType, paymentSourceTypeId }: PaymentSource = {}) =>
  paymentSourceType && paymentSourceTypeId ? { paymentSourceType, paymentSourceTypeId } : undefined;
