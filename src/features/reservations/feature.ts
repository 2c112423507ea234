import { joinReducers } from '#/state/slice';
import { bookingsReducer, bookingsSaga } from './state/bookings';
import { holdReducer, holdSaga } from './state/hold';

export const reservations = {
  slices: { muhakatatDetailReducer: joinReducers(bookingsReducer, holdReducer) },
  watchers: [bookingsSaga, holdSaga],
};
