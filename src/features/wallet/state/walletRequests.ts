import { type EditMarks, isAuctionNotComplete } from '#/domain/auction/auction';
import { changeWalletStatus } from '#/features/session/state/user';
import { address } from '#/services/address';
import {
  DEV_AUCTION_REGISTRATION_WALLET,
  GET_BANK_NAME,
  RADUZ_WALLET_CREATE_URL,
  WALLET_BALANCE_URL,
  WALLET_CREATE_URL,
  WALLET_DETAILS_URL,
  WALLET_OTP_VERIFIACTION_URL,
  WALLET_TRANSACTION_HISTORY,
  WALLET_WITHDRAW_REQUEST_URL,
  WALLET_WITHDRAW_STATUS_URL,
  WAllet_AUCTION_TRANSACTION_HISTORY_URL,
} from '#/services/endpoints/wallet';
import { PATIENT } from '#/services/network';
import type { ActionType, AnswerOf } from '#/state/actions';
import { withAllShown } from '#/state/pages';
import { OK, type RequestRow, request, watch } from '#/state/request';
import type {
  AuctionHistory,
  Balance,
  BankNames,
  History,
  WalletBody,
  WalletDetails,
  Withdrawal,
  WithdrawStatus,
} from './actions';
import { holdsWallet } from './walletReducer';

/** Every wallet request is personal: its response must never reach the next account. */
const personal = <T extends ActionType, Body extends AnswerOf<T>>(row: RequestRow<T, Body>) =>
  request({ ...row, personal: true });

/** Notes in the signed-in user's record that they have a wallet: the wallet's door looks there. */
const ownerIf = (hasWallet?: boolean) => (hasWallet ? [changeWalletStatus(true)] : []);

const MOST = 100;

export const eWalletActionSaga = watch({
  every: {
    E_WALLET_BALANCE_REQUEST: personal({
      on: 'E_WALLET_BALANCE_REQUEST',
      send: api => api.get<WalletBody<Balance>>(WALLET_BALANCE_URL),
      success: (data = {}) => [
        { type: 'E_WALLET_BALANCE_SUCCESS', payload: { data } },
        ...ownerIf(data.data?.isWallet),
      ],
      error: 'E_WALLET_BALANCE_ERROR',
    }),
    E_WALLET_TRANSACTION_HISTORY_REQUEST: personal({
      on: 'E_WALLET_TRANSACTION_HISTORY_REQUEST',
      // Includes the page number: a late third page must not follow a refreshed first one.
      about: ({ payload }) => payload.data.requestParam,
      send: (api, { payload }, { eWalletCreationReducer: { eWalletHistoryData } }) =>
        api.ask<WalletBody<History>>(
          WALLET_TRANSACTION_HISTORY,
          withAllShown(payload.data.requestParam, eWalletHistoryData),
        ),
      list: 'walletTransactionHistory',
      success: (data, { payload }) => ({
        type: 'E_WALLET_TRANSACTION_HISTORY_SUCCESS',
        payload: { data, page: payload.data.requestParam.page },
      }),
      error: 'E_WALLET_TRANSACTION_HISTORY_ERROR',
    }),
    E_WALLET_MOVEMENTS_REQUEST: personal({
      on: 'E_WALLET_MOVEMENTS_REQUEST',
      send: (api, { payload: { status } }) =>
        api.ask<WalletBody<History>>(WALLET_TRANSACTION_HISTORY, { page: 0, pageSize: MOST, status }),
      list: 'walletTransactionHistory',
    }),
    E_WALLET_CREATE_REQUEST: personal({
      on: 'E_WALLET_CREATE_REQUEST',
      send: (api, { payload }) => api.post<WalletBody>(WALLET_CREATE_URL, payload.data.reqParam),
      success: (data = {}) => [
        { type: 'E_WALLET_CREATE_SUCCESS', payload: { data } },
        ...ownerIf(data.status),
      ],
      error: 'E_WALLET_CREATE_ERROR',
    }),
    RADUZ_E_WALLET_CREATE_REQUEST: personal({
      on: 'RADUZ_E_WALLET_CREATE_REQUEST',
      send: api => api.get<WalletBody>(RADUZ_WALLET_CREATE_URL, { once: true }),
      success: (data = {}, { payload }) => [
        { type: 'RADUZ_E_WALLET_CREATE_SUCCESS', payload: { data, auctionId: payload.data.auctionId } },
        ...ownerIf(data.status),
      ],
      error: 'RADUZ_E_WALLET_CREATE_ERROR',
    }),
    GET_BANK_NAME_REQUEST: personal({
      on: 'GET_BANK_NAME_REQUEST',
      about: ({ payload }) => payload.data.param,
      send: (api, { payload }) => api.ask<WalletBody<BankNames>>(GET_BANK_NAME, payload.data.param, PATIENT),
    }),
    WALLET_DETAILS_REQUEST: personal({
      on: 'WALLET_DETAILS_REQUEST',
      send: api => api.get<WalletBody<WalletDetails>>(WALLET_DETAILS_URL),
      success: (data = {}) => [
        { type: 'WALLET_DETAILS_SUCCESS', payload: { data } },
        ...ownerIf(holdsWallet(data)),
      ],
    }),
    REGISTER_FOR_AUCTION_REQUEST: personal({
      on: 'REGISTER_FOR_AUCTION_REQUEST',
      send: (api, { payload: { data } }) =>
        api.post<WalletBody<EditMarks>>(DEV_AUCTION_REGISTRATION_WALLET, {
          auctionId: data.auctionId,
          auctionGroupId: data.auctionGroupId,
        }),
      accept: ({ status, data }) =>
        status === OK && data?.status === true && !isAuctionNotComplete(data.data),
      error: 'REGISTER_FOR_AUCTION_ERROR',
      errorFields: body => ({ isAuctionNotComplete: isAuctionNotComplete(body?.data) }),
    }),
    PAYMENT_WITHDRAW_REQUEST: personal({
      on: 'PAYMENT_WITHDRAW_REQUEST',
      send: (api, { payload }) =>
        api.post<WalletBody<Withdrawal>>(WALLET_WITHDRAW_REQUEST_URL, payload.data.body),
      success: () => ({ type: 'PAYMENT_WITHDRAW_REQUEST_SUCCESS' }),
      error: 'PAYMENT_WITHDRAW_REQUEST_ERROR',
      errorText: 'envelope',
      // Also after a failure: a request without a response may have gone through.
      after: () => ({ type: 'E_WALLET_BALANCE_REQUEST' }),
    }),
    PAYMENT_WITHDRAW_STATUS_REQUEST: personal({
      on: 'PAYMENT_WITHDRAW_STATUS_REQUEST',
      async send(api, { payload }) {
        const answer = await api.ask<WalletBody<WithdrawStatus>>(
          WALLET_WITHDRAW_STATUS_URL,
          payload.data.body,
        );
        const account = answer.data?.data;
        // Either field may have it. `userIban` stays as it came: without one, the first withdrawal is still to come.
        if (account) account.iban = account.userIban || account.iban;
        return answer;
      },
    }),
    AUCTION_WALLET_TRANSACTION_HISTORY_REQUEST: personal({
      on: 'AUCTION_WALLET_TRANSACTION_HISTORY_REQUEST',
      perSubject: true,
      about: ({ payload }) => payload.data.param,
      send: (api, { payload: { data } }) =>
        api.ask<WalletBody<AuctionHistory>>(
          address('', WAllet_AUCTION_TRANSACTION_HISTORY_URL, {
            auctionId: data.param.auctionId,
            id: data.param.id,
          }),
          data.param,
        ),
      success: (data = {}) => ({ type: 'AUCTION_WALLET_TRANSACTION_HISTORY_SUCCESS', payload: { data } }),
      error: 'AUCTION_WALLET_TRANSACTION_HISTORY_ERROR',
    }),
    VERIFY_OTP_REQUEST: personal({
      on: 'VERIFY_OTP_REQUEST',
      send: (api, { payload }) =>
        api.ask<WalletBody>(WALLET_OTP_VERIFIACTION_URL, payload.data.param, PATIENT),
      // Money moves once this succeeds, so a refused code is a failure even with HTTP status 200.
      accept: 'both',
    }),
  },
});
