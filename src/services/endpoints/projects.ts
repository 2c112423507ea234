export const MY_BOOKING_URL = '/gateway/v1/bookings/mine';
// A slash, the id and "/gallery" or "/amenities" follow each of these.
export const COMPOUND_GALLERY_URL = '/gateway/v1/projects';
export const COMPOUND_UNIT_DETAIL_DATA_URL = '/gateway/v1/units';
export const MUHAKATAT_GALLERY_URL = '/gateway/v1/plans';
