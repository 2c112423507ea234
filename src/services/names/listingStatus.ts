/** The status of one's own listing, which also names its tab. */
export const listingStatus = {
  TAB_TYPE_ALL: 0,
  TAB_TYPE_ACTIVE: 505,
  TAB_TYPE_UNDER_REVIEW: 59,
  TAB_TYPE_INACTIVE: 510,
  TAB_TYPE_REJECTED: 506,
  TAB_TYPE_INCOMPLETE: 511,
  TAB_TYPE_SOLD_RENTED: 512,
  TAB_TYPE_SOLDID: 513,
  TAB_TYPE_RENTEDID: 514,
  TAB_TYPE_EXPIRED: 515,
} as const;

/** The entries of a listing's menu. */
export const listingMenu = {
  MESSAGE_CLICK: 0,
  EDIT_PROPERTY_CLICK: 1,
  ACTIVATE_DEACTIVATE_CLICK: 2,
  ASSIGN_TO_SUBUSER: 3,
  ASSIGN_TO_ME: 4,
  MARK_AS_SOLD: 5,
  MARK_AS_RENTED: 6,
  REFRESH_CLICK: 7,
} as const;
