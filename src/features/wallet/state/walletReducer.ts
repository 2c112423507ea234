import type { WalletTransaction } from '#/domain/money/movements';
import type { AppActions } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { outcome, slice } from '#/state/slice';
import type { WalletBody, WalletDetails } from './actions';
import type { WalletState } from './walletState';

const initial: WalletState = { isPageFinished: false, isPaginating: false, page: 0 };

/** Only an exact `false` in the details means that there is no wallet. */
export const holdsWallet = (body?: WalletBody<WalletDetails>) =>
  body?.status !== false && body?.data?.isWallet !== false;

const history = pagedCases(
  'E_WALLET_TRANSACTION_HISTORY',
  {
    rows: 'eWalletHistoryData',
    busy: 'istransactionsFetching',
    fail: 'historyFail',
    more: 'isPaginating',
    moreFail: 'nextPageFail',
    ended: 'isPageFinished',
    page: 'page',
  },
  ({ data, page }: AppActions['E_WALLET_TRANSACTION_HISTORY_SUCCESS']) => ({
    rows: data.data?.walletTransactionHistory,
    page,
  }),
  {
    asked: ({ data }: AppActions['E_WALLET_TRANSACTION_HISTORY_REQUEST']) => data.requestParam.page,
    unique: ({ id, createdAt }: WalletTransaction) => [id, createdAt],
  },
);

/** The signed-in user's wallet. It is not persisted, and all of it is forgotten at sign-out. */
export const eWalletCreationReducer = slice(
  initial,
  {
    RESET_USER_DATA: () => initial,
    UPDATE_USER_LOGIN: ({ data }) =>
      data?.data?.absher_id ? { isWalletCreated: data.data.isWallet } : undefined,

    E_WALLET_CREATE_REQUEST: () => ({ isWalletCreating: true }),
    E_WALLET_CREATE_SUCCESS: ({ data }) => ({
      isWalletCreating: false,
      ...(data.status && { eWalletData: data, showWalletCreatedInConfirmPayment: true }),
    }),
    E_WALLET_CREATE_ERROR: () => ({ isWalletCreating: false }),
    RADUZ_E_WALLET_CREATE_REQUEST: () => ({ isWalletCreating: true, isWalletCreated: false }),
    RADUZ_E_WALLET_CREATE_SUCCESS: ({ data, auctionId }) => ({
      isWalletCreating: false,
      isWalletCreated: Boolean(data.status),
      ...(data.status && { showWalletCreatedInConfirmPayment: Boolean(auctionId) }),
    }),
    RADUZ_E_WALLET_CREATE_ERROR: () => ({ isWalletCreating: false, isWalletCreated: false }),
    STOP_LOADER: () => ({ isWalletCreating: false }),
    DONT_SHOW_WALLET_CREATED_IN_CONFIRM_PAYMENT: () => ({ showWalletCreatedInConfirmPayment: false }),
    WALLET_DETAILS_REQUEST: () => ({ profileData: null }),
    WALLET_DETAILS_SUCCESS: ({ data }) =>
      holdsWallet(data) ? { profileData: data, isWalletCreated: true } : undefined,

    ...outcome('E_WALLET_BALANCE', { busy: 'isBalanceFetching' }),
    E_WALLET_BALANCE_SUCCESS: ({ data: { data } }) => ({
      isBalanceFetching: false,
      eWalletBalanceData: data?.availableAmount,
      blockedAmount: data?.amountBlocked,
      isWalletCreated: data?.isWallet,
      paymentSourceType: data?.paymentSourceType,
      paymentSourceTypeId: data?.paymentSourceTypeId,
    }),

    ...history,

    PAYMENT_WITHDRAW_REQUEST: () => ({ isWithdrawRequesting: true }),
    PAYMENT_WITHDRAW_REQUEST_SUCCESS: () => ({ isWithdrawRequesting: false }),
    PAYMENT_WITHDRAW_REQUEST_ERROR: () => ({ isWithdrawRequesting: false }),

    REGISTER_FOR_AUCTION_SUCCESS: () => ({ eWalletBalanceData: undefined, blockedAmount: undefined }),
    REGISTER_FOR_AUCTION_ERROR: failure => ({ isAuctionNotComplete: failure?.isAuctionNotComplete }),
    ...outcome('AUCTION_WALLET_TRANSACTION_HISTORY', { data: 'auctionTransactionHistoryData', from: 'data' }),
  },
  { perSubject: ['auctionTransactionHistoryData'] },
);
