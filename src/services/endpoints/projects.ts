export const MY_BOOKING_URL = '/gateway/v1/bookings/mine';
