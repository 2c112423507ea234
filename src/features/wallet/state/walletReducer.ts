import { isRTL } from '#/platform/direction';
import type { AppActions } from '#/state/actions';
import { pagedCases } from '#/state/pages';
import { outcome, slice } from '#/state/slice';
import type { WalletBody, WalletDetails } from './actions';
import type { WalletState } from './walletState';

const initial: WalletState = {
  isFetching: false,
  isPageFinished: false,
  isPaginating: false,
  page: 0,
};

/** Only an exact `false` in the details means that there is no wallet. */
export const holdsWallet = (body?: WalletBody<WalletDetails>) =>
  body?.status !== false && body?.data?.isWallet !== false;

const noWallet = { isFetching: false, isWalletFetchingError: true, isFetchingForIntroWallet: false };
const noCode = { verifyData: null, isVerified: null, verifyError: null };
const created = (exists?: boolean) => ({ isWalletCreated: exists, isRaduzWalletCreated: exists });

const history = pagedCases(
  'E_WALLET_TRANSACTION_HISTORY',
  {
    rows: 'eWalletHistoryData',
    busy: 'istransactionsFetching',
    fail: 'historyFail',
    more: 'isPaginating',
    moreFail: 'nextPageFail',
    error: 'historyErrorData',
    ended: 'isPageFinished',
    page: 'page',
  },
  ({ data, page }: AppActions['E_WALLET_TRANSACTION_HISTORY_SUCCESS']) => ({
    rows: data.data?.walletTransactionHistory ?? [],
    page,
  }),
  { asked: ({ data }: AppActions['E_WALLET_TRANSACTION_HISTORY_REQUEST']) => data.requestParam.page },
);

/** The signed-in user's wallet. It is not persisted, and all of it is forgotten at sign-out. */
export const eWalletCreationReducer = slice(initial, {
  RESET_USER_DATA: () => initial,
  UPDATE_USER_LOGIN: ({ data }) =>
    data?.data?.absher_id ? { ...created(data.data.isWallet), ...noCode } : undefined,

  E_WALLET_CREATE_REQUEST: () => ({ isWalletCreating: true, eWalletErrorData: null }),
  E_WALLET_CREATE_SUCCESS: ({ data }) =>
    data.status
      ? { isWalletCreating: false, eWalletData: data, showWalletCreatedInConfirmPayment: true }
      : { isWalletCreating: false, eWalletError: data },
  E_WALLET_CREATE_ERROR: failure => ({ isWalletCreating: false, eWalletErrorData: failure?.error }),
  RADUZ_E_WALLET_CREATE_REQUEST: () => ({
    isWalletCreating: true,
    isWalletCreated: false,
    isWalletError: false,
    eWalletErrorData: null,
  }),
  RADUZ_E_WALLET_CREATE_SUCCESS: ({ data, auctionId }) => ({
    isWalletCreating: false,
    isWalletError: !data.status,
    ...created(Boolean(data.status)),
    ...(data.status ? { showWalletCreatedInConfirmPayment: Boolean(auctionId) } : { eWalletError: data }),
  }),
  RADUZ_E_WALLET_CREATE_ERROR: () => ({
    isWalletCreating: false,
    isWalletCreated: false,
    isWalletError: true,
    eWalletError: null,
  }),
  STOP_LOADER: () => ({ isWalletCreating: false }),
  CLEAR_ERROR: () => ({ eWalletError: null }),

  ...outcome('E_WALLET_BALANCE', { busy: 'isBalanceFetching', error: 'balanceErrorData' }),
  E_WALLET_BALANCE_SUCCESS: ({ data: { data } }) => ({
    isBalanceFetching: false,
    eWalletBalanceData: data?.availableAmount,
    blockedAmount: data?.amountBlocked,
    isWalletCreated: data?.isWallet,
    paymentSourceType: data?.paymentSourceType,
    paymentSourceTypeId: data?.paymentSourceTypeId,
  }),

  ...history,
  // A new first page drops the response to a later one, whose loader would otherwise never end.
  E_WALLET_TRANSACTION_HISTORY_REQUEST: (payload, state) => ({
    isPaginating: false,
    nextPageFail: false,
    ...history.E_WALLET_TRANSACTION_HISTORY_REQUEST(payload, state),
  }),

  GET_BANK_NAME_REQUEST: () => ({
    isBankFetching: true,
    bankData: null,
    BankErrorData: null,
    bankName: null,
  }),
  GET_BANK_NAME_SUCCESS: ({ data }) => ({
    isBankFetching: false,
    bankData: data,
    bankName: isRTL() ? data.data?.bankAr : data.data?.bankEn,
  }),
  GET_BANK_NAME_ERROR: failure => ({ isBankFetching: false, BankErrorData: failure?.error, bankName: null }),
  RESET_BANK_NAME: () => ({ bankName: null, bankData: null }),

  WALLET_DETAILS_REQUEST: () => ({
    isFetching: true,
    profileData: null,
    profileErrorData: null,
    isWalletFetchingError: false,
    isFetchingForIntroWallet: null,
  }),
  WALLET_DETAILS_SUCCESS: ({ data }) =>
    holdsWallet(data)
      ? {
          isFetching: false,
          profileData: data,
          isWallet: data.status,
          accName: data.data?.accountName,
          bank: data.data?.bankName,
          accNo: data.data?.bban,
          IBANNO: data.data?.viban,
          ...created(true),
          isWalletFetchingError: false,
          isFetchingForIntroWallet: true,
        }
      : { ...noWallet, profileErrorData: null },
  WALLET_DETAILS_ERROR: failure => ({ ...noWallet, profileErrorData: failure?.error }),

  PAYMENT_WITHDRAW_REQUEST: () => ({
    isWithdrawRequesting: true,
    withDrawRequestData: null,
    withDrawRequestError: null,
  }),
  PAYMENT_WITHDRAW_REQUEST_SUCCESS: ({ data }) => ({
    isWithdrawRequesting: false,
    withDrawRequestData: data.status ? data : null,
    withdrawRequestSuccess: data.status || null,
    withdrawReqAmount: data.data?.amount,
    withdrawReqId: data.data?.id,
    withDrawRequestError: data.status ? null : data.message,
  }),
  PAYMENT_WITHDRAW_REQUEST_ERROR: failure => ({
    isWithdrawRequesting: false,
    withDrawRequestData: null,
    withDrawRequestError: failure?.error,
  }),
  RESET_WITHDRAW_REQUEST: () => ({
    withDrawRequestData: null,
    withdrawRequestSuccess: null,
    withdrawReqAmount: null,
    withdrawReqId: null,
    withDrawRequestError: null,
  }),

  PAYMENT_WITHDRAW_STATUS_REQUEST: () => ({
    isRequesting: true,
    withDrawStatusData: null,
    withDrawStatusError: null,
  }),
  PAYMENT_WITHDRAW_STATUS_SUCCESS: ({ data, forStatus }) => {
    const account = data.data ?? {};
    if (forStatus)
      return {
        isWithdrawInitiatedDuplicate: account.isWithdrawInitiated,
        userIbanDuplicate: account.userIban,
        IBANNO: account.iban,
      };
    return {
      isRequesting: false,
      withDrawStatusData: data,
      withDrawStatusError: null,
      isWithdrawInitiated: account.isWithdrawInitiated,
      userIban: account.userIban,
      userBankName: account.bankName,
      withdrawRequestAmount: account.amount,
      withdrawRequestTime: account.createdAt,
      withdrawRequestId: account.requestId,
      accNo: account.acNo,
      IBANNO: account.iban,
      isIbanVerified: account.isIbanVerified,
      isManuallyVerified: account.isManuallyVerified,
      walletDoc: account.walletDoc,
      walletDocFile: account.walletDocFile,
      isConcede: account.isConcede,
      addressLine1: account.addressLine1,
      addressLine2: account.addressLine2,
    };
  },
  PAYMENT_WITHDRAW_STATUS_ERROR: failure => ({
    isRequesting: false,
    withDrawStatusData: null,
    withDrawStatusError: failure?.error,
  }),
  VERIFY_IBAN_UPDATE: ({ iban }) => ({ isIbanVerified: true, IBANNO: iban }),

  VERIFY_OTP_REQUEST: () => ({ ...noCode, isVerifying: true }),
  VERIFY_OTP_SUCCESS: ({ data }) => ({
    isVerifying: false,
    verifyData: data,
    isVerified: true,
    verifyError: null,
  }),
  VERIFY_OTP_ERROR: failure => ({ ...noCode, isVerifying: false, verifyError: failure?.error }),
  CLEAR_VERIFY_DATA: () => noCode,

  REGISTER_FOR_AUCTION_REQUEST: () => ({ auctionRegisterLoading: true }),
  REGISTER_FOR_AUCTION_SUCCESS: ({ data }) => ({
    auctionRegisterLoading: false,
    auctionRegisterSuccessData: data,
  }),
  REGISTER_FOR_AUCTION_ERROR: failure => ({
    auctionRegisterLoading: false,
    auctionRegisterErrorData: failure?.error,
    isAuctionNotComplete: failure?.isAuctionNotComplete,
  }),
  ...outcome('AUCTION_WALLET_TRANSACTION_HISTORY', {
    busy: 'isAuctionTransactionHistoryFetching',
    error: 'auctionTransactionHistoryError',
    data: 'auctionTransactionHistoryData',
    from: 'data',
  }),

  DONT_SHOW_WALLET_CREATED_IN_CONFIRM_PAYMENT: () => ({ showWalletCreatedInConfirmPayment: false }),
});
