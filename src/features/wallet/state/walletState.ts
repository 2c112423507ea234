import type { Amount } from '#/domain/money/money';
import type { WalletTransaction } from '#/domain/money/movements';
import { type AppState, useApp } from '#/state/actions';
import type { AuctionHistory, PaymentSource, WalletBody, WalletDetails } from './actions';

type Creation = {
  isWalletCreating?: boolean;
  isWalletCreated?: boolean;
  /** The response that created a wallet from bank details. */
  eWalletData?: WalletBody;
  /** The user has just created a wallet: the payment page of an auction registration says so once. */
  showWalletCreatedInConfirmPayment?: boolean;
  profileData?: WalletBody<WalletDetails> | null;
};

type Funds = PaymentSource & {
  isBalanceFetching?: boolean;
  /** The available amount. */
  eWalletBalanceData?: Amount;
  /** Held as deposits for auctions and reservations. */
  blockedAmount?: Amount;
  isWithdrawRequesting?: boolean;
};

type HistoryPages = {
  eWalletHistoryData?: WalletTransaction[];
  /** The first page is loading; `isPaginating` is for the later ones. */
  istransactionsFetching?: boolean;
  isPaginating: boolean;
  isPageFinished: boolean;
  page: number;
  historyFail?: boolean;
  nextPageFail?: boolean;
};

type Auctions = {
  /** The registration was refused because the auction is being edited or was rejected. */
  isAuctionNotComplete?: boolean;
  auctionTransactionHistoryData?: WalletBody<AuctionHistory> | null;
};

export type WalletState = Creation & Funds & HistoryPages & Auctions;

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
