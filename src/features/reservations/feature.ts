import { bookingsReducer, bookingsSaga } from './state/bookings';
import { holdSaga } from './state/hold';

export const reservations = {
  slices: { muhakatatDetailReducer: bookingsReducer },
  watchers: [bookingsSaga, holdSaga],
};
