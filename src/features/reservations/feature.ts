import { bookingsReducer, bookingsSaga } from './state/bookings';
import { holdSaga } from './state/hold';

/**
 * The contact bar and the cards open the reserve sheet (`features/leads`); `useReservation`
 * (`features/reservations`) pays over `usePayment`. Its options request makes the back end hold the plot or unit,
 * and is sent again before every checkout, so an item that has gone is never charged. Only a verdict of the server
 * leaves the page; without one it offers to check again and opens no second order.
 */
export const reservations = {
  slices: { muhakatatDetailReducer: bookingsReducer },
  watchers: [bookingsSaga, holdSaga],
};
