export const REMOVE_PRE_RESERVE_URL = '/gateway/v1/bookings/release-hold';
/** A slash and the plot's id follow, and "/seen" to mark its notice as read. */
export const MUHAKATAT_PLOT_RESERVE_STATUS_URL = '/gateway/v1/bookings/notices';
