import type { IbanCheck } from '#/domain/money/payout';
import type { Problem } from '#/features/listings/state/lists';
import {
  FIRST_WALLET_WITHDRAW_INITIATE,
  UPDATE_USER_BANK_DETAILS,
  VERIFY_IBAN_URL,
  WALLET_IMAGE_UPLOAD,
} from '#/services/endpoints/payouts';
import { type FileUpload, sendFile, type UploadResponse } from '#/services/files';
import { PATIENT } from '#/services/network';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import { fetchWalletBalance, type PaymentSource, type WalletBody, type Withdrawal } from './actions';
import type { WalletAuctionState } from './content';

export type BankDetails = { walletDoc: string; iban: string; bankName: string; isConcede: boolean };
/** A document that proves an IBAN. */
export type Proof = {
  name: string;
  isPdf: boolean;
  /** The server's name for it; absent until the upload has succeeded. */
  reference?: string;
  /** Only a file picked on this form has these. */
  uri?: string;
  size?: number;
  /** How much of it has been sent, from 0 to 1. */
  share?: number;
};
/** What somebody has entered for their first withdrawal. */
type PayoutDraft = { amount?: string; iban?: string; proof?: Proof };
type FirstWithdrawal = BankDetails & PaymentSource & { amount: string };
type Withdrawn = WalletBody<Withdrawal>;

const initial = {
  imageUploadSuccess: false,
  walletImages: undefined as string[] | undefined,
  /** A first withdrawal or a change of the payout account is in flight. */
  isPayoutSending: false,
  ibanVerifyData: undefined as IbanCheck | undefined,
  /** Outlasts its form until the withdrawal is made. */
  payoutDraft: {} as PayoutDraft,
};
type PayoutAccountState = typeof initial;

declare module './content' {
  interface WalletAuctionState extends Partial<PayoutAccountState> {}
}

declare module '#/state/actions' {
  interface AppActions {
    WALLET_UPLOAD_IMAGE_REQUEST: { data: FileUpload };
    WALLET_UPLOAD_IMAGE_SUCCESS: { resData: UploadResponse };
    WALLET_DELETE_IMAGE_REQUEST: undefined;
    KEEP_PAYOUT_DRAFT: PayoutDraft;
    WALLET_WITHDRAW_INITIATE_REQUEST: { data: { param: FirstWithdrawal } };
    WALLET_WITHDRAW_INITIATE_SUCCESS: undefined;
    WALLET_WITHDRAW_INITIATE_FAILURE: Problem;
    UPDATE_USER_BANK_DETAILS_REQUEST: { data: { param: BankDetails } };
    UPDATE_USER_BANK_DETAILS_SUCCESS: undefined;
    UPDATE_USER_BANK_DETAILS_FAILURE: Problem;
    VERIFY_IBAN: { params: { iban: string } };
    VERIFY_IBAN_SUCCESS: IbanCheck;
    /** Its `error` is the refused check. */
    VERIFY_IBAN_ERROR: Problem;
    VERIFY_PROMPT: IbanCheck | undefined;
  }
  interface AppAnswers {
    WALLET_UPLOAD_IMAGE_REQUEST: UploadResponse;
    WALLET_WITHDRAW_INITIATE_REQUEST: Withdrawn;
  }
}

const sending = () => ({ isPayoutSending: true });
const settled = () => ({ isPayoutSending: false });

export const payoutAccountReducer = slice(
  initial as WalletAuctionState,
  {
    WALLET_UPLOAD_IMAGE_REQUEST: () => ({ imageUploadSuccess: false }),
    WALLET_UPLOAD_IMAGE_SUCCESS: ({ resData }) => ({ imageUploadSuccess: true, walletImages: resData.data }),
    WALLET_DELETE_IMAGE_REQUEST: () => ({ imageUploadSuccess: false }),
    KEEP_PAYOUT_DRAFT: payoutDraft => ({ payoutDraft }),
    WALLET_WITHDRAW_INITIATE_REQUEST: sending,
    WALLET_WITHDRAW_INITIATE_SUCCESS: () => ({ isPayoutSending: false, payoutDraft: {} }),
    WALLET_WITHDRAW_INITIATE_FAILURE: settled,
    UPDATE_USER_BANK_DETAILS_REQUEST: sending,
    UPDATE_USER_BANK_DETAILS_SUCCESS: settled,
    UPDATE_USER_BANK_DETAILS_FAILURE: settled,
    VERIFY_IBAN: () => ({ ibanVerifyData: { loading: true } }),
    VERIFY_IBAN_SUCCESS: check => ({ ibanVerifyData: { ...check, loading: false } }),
    VERIFY_IBAN_ERROR: payload => ({
      ibanVerifyData: { ...(payload?.error as IbanCheck | undefined), status: false, loading: false },
    }),
    VERIFY_PROMPT: ibanVerifyData => ({ ibanVerifyData }),
  },
  { personal: Object.keys(initial) as (keyof PayoutAccountState)[], perSubject: ['ibanVerifyData'] },
);

export const selectIbanCheck = (state: AppState) => state.WalletAuctionReducer.ibanVerifyData;
export const selectPayoutDraft = (state: AppState) => state.WalletAuctionReducer.payoutDraft ?? {};
/** The reference of the last upload, unless that proof was removed. */
export const selectProof = ({ WalletAuctionReducer: { imageUploadSuccess, walletImages } }: AppState) =>
  imageUploadSuccess ? walletImages : undefined;
export const selectIsPayoutSending = (state: AppState) =>
  Boolean(state.WalletAuctionReducer.isPayoutSending || state.eWalletCreationReducer.isWithdrawRequesting);

export const uploadProof = dataAction('WALLET_UPLOAD_IMAGE_REQUEST');
export const removeProof = plainAction('WALLET_DELETE_IMAGE_REQUEST');
export const keepPayoutDraft = plainAction('KEEP_PAYOUT_DRAFT');
export const walletWithdrawInitiate = dataAction('WALLET_WITHDRAW_INITIATE_REQUEST');
export const updateBankDetails = dataAction('UPDATE_USER_BANK_DETAILS_REQUEST');
export const verifyIban = plainAction('VERIFY_IBAN');
export const doVerifyPrompt = plainAction('VERIFY_PROMPT');

export const payoutAccountSaga = watch({
  every: {
    WALLET_UPLOAD_IMAGE_REQUEST: request({
      on: 'WALLET_UPLOAD_IMAGE_REQUEST',
      headers: 'upload',
      send: (api, { payload }) => sendFile(api, WALLET_IMAGE_UPLOAD, payload.data),
      list: ({ data }) => (data?.[0] ? data : false),
      about: ({ payload }) => payload.data.file.uri,
      success: resData => ({ type: 'WALLET_UPLOAD_IMAGE_SUCCESS', payload: { resData } }),
      personal: true,
    }),
    WALLET_WITHDRAW_INITIATE_REQUEST: request({
      on: 'WALLET_WITHDRAW_INITIATE_REQUEST',
      send: (api, { payload }) => api.post<Withdrawn>(FIRST_WALLET_WITHDRAW_INITIATE, payload.data.param),
      accept: 'both',
      success: () => ({ type: 'WALLET_WITHDRAW_INITIATE_SUCCESS' }),
      error: 'WALLET_WITHDRAW_INITIATE_FAILURE',
      // Also after a failure: a request without a response may have gone through.
      after: () => fetchWalletBalance(),
      personal: true,
    }),
    UPDATE_USER_BANK_DETAILS_REQUEST: request({
      on: 'UPDATE_USER_BANK_DETAILS_REQUEST',
      send: (api, { payload }) => api.put<WalletBody>(UPDATE_USER_BANK_DETAILS, payload.data.param),
      accept: 'both',
      success: () => ({ type: 'UPDATE_USER_BANK_DETAILS_SUCCESS' }),
      error: 'UPDATE_USER_BANK_DETAILS_FAILURE',
      personal: true,
    }),
    VERIFY_IBAN: request({
      on: 'VERIFY_IBAN',
      perSubject: true,
      // Every outcome names its IBAN, so that the form can tell whether it is about the typed one.
      async send(api, { payload: { params } }) {
        const response = await api.ask<IbanCheck>(VERIFY_IBAN_URL, params, PATIENT).catch(() => undefined);
        return { status: response?.status ?? 0, data: { ...response?.data, iban: params.iban } };
      },
      accept: 'both',
      about: ({ payload }) => payload.params.iban,
      success: check => ({ type: 'VERIFY_IBAN_SUCCESS', payload: check }),
      error: 'VERIFY_IBAN_ERROR',
      errorText: 'payload',
      personal: true,
    }),
  },
});
