import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { TRANSACTION_DETAIL } from '#/services/endpoints/payouts';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { WalletAuctionState } from './content';

/** The payments and refunds of one booking. */
const initial = {
  isTransactionHistoryFetching: false,
  bookingTransactionSuccess: null as boolean | null,
  bookingTransactionFail: false,
  bookingTransactionData: null as unknown,
  bookingTransactionErrorData: null as unknown,
};
type BookingHistoryState = typeof initial;

declare module './content' {
  interface WalletAuctionState extends Partial<BookingHistoryState> {}
}

declare module '#/state/actions' {
  interface AppActions {
    MY_BOOKING_TRANSACTION_HISTORY_REQUEST: { data: { param: { bookingId: number | string } } };
    MY_BOOKING_TRANSACTION_HISTORY_SUCESS: Body<unknown>;
    MY_BOOKING_TRANSACTION_HISTORY_ERROR: Problem;
    RESET_MYBOOKING_TRANSACTION_DATA: undefined;
    RESET_TRANSACTION_HISTORY_DATA: undefined;
  }
}

export const bookingHistoryReducer = slice(
  initial as WalletAuctionState,
  {
    ...outcome(
      {
        request: 'MY_BOOKING_TRANSACTION_HISTORY_REQUEST',
        success: 'MY_BOOKING_TRANSACTION_HISTORY_SUCESS',
        error: 'MY_BOOKING_TRANSACTION_HISTORY_ERROR',
      },
      {
        busy: 'isTransactionHistoryFetching',
        ok: 'bookingTransactionSuccess',
        fail: 'bookingTransactionFail',
        error: 'bookingTransactionErrorData',
        data: 'bookingTransactionData',
        from: 'data',
        keep: true,
      },
    ),
    RESET_MYBOOKING_TRANSACTION_DATA: () => ({ bookingTransactionData: null }),
    RESET_TRANSACTION_HISTORY_DATA: () => ({
      bookingTransactionErrorData: null,
      bookingTransactionSuccess: null,
    }),
  },
  { personal: Object.keys(initial) as (keyof BookingHistoryState)[] },
);

export const myBookingTransactionHistory = dataAction('MY_BOOKING_TRANSACTION_HISTORY_REQUEST');
export const resetTransactionMyBookingData = plainAction('RESET_MYBOOKING_TRANSACTION_DATA');
export const resetTransactionHistoryData = plainAction('RESET_TRANSACTION_HISTORY_DATA');

export const bookingHistorySaga = watch({
  every: {
    MY_BOOKING_TRANSACTION_HISTORY_REQUEST: request({
      on: 'MY_BOOKING_TRANSACTION_HISTORY_REQUEST',
      send: (api, { payload }) => api.post<Body<unknown>>(TRANSACTION_DETAIL, payload.data.param),
      accept: 'both',
      about: ({ payload }) => payload.data.param.bookingId,
      success: payload => ({ type: 'MY_BOOKING_TRANSACTION_HISTORY_SUCESS', payload }),
      error: 'MY_BOOKING_TRANSACTION_HISTORY_ERROR',
      personal: true,
    }),
  },
});
