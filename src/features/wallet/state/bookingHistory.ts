import type { BookingTransactionDetail } from '#/domain/reservation/booking';
import type { Body } from '#/features/listings/state/detail/actions';
import { TRANSACTION_DETAIL } from '#/services/endpoints/payouts';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

declare module '#/state/actions' {
  interface AppActions {
    /** The payments and refunds of one booking. */
    MY_BOOKING_TRANSACTION_HISTORY_REQUEST: { data: { param: { bookingId: number | string } } };
  }
  interface AppAnswers {
    MY_BOOKING_TRANSACTION_HISTORY_REQUEST: Body<BookingTransactionDetail>;
  }
}

export const myBookingTransactionHistory = dataAction('MY_BOOKING_TRANSACTION_HISTORY_REQUEST');

export const bookingHistorySaga = watch({
  every: {
    MY_BOOKING_TRANSACTION_HISTORY_REQUEST: request({
      on: 'MY_BOOKING_TRANSACTION_HISTORY_REQUEST',
      headers: 'listing',
      send: (api, { payload }) =>
        api.ask<Body<BookingTransactionDetail>>(TRANSACTION_DETAIL, payload.data.param),
      accept: 'both',
      about: ({ payload }) => payload.data.param.bookingId,
      personal: true,
    }),
  },
});
