/**
 * The back end's codes whose values nobody has confirmed yet, each with what it decides. `EXPO_PUBLIC_CODES` sets those
 * that turn out otherwise, a JSON record by name; the README says how to check them on the first day. Where the back end
 * also says it in words, the app goes by those, and the code is second.
 *
 * One that the app doesn't know is reported (`newCodes.ts`). Where that can't be, it says so here, and what shows instead.
 */
const assumed = {
  // The role of an account (`roleId`, `listingRoleId`, `postedAs`): which forms open, and who may post.
  DEFAULT_ROLE_ID: '10',
  PROPERTY_ADD_BY_OWNER: 11,
  PROPERTY_ADD_BY_BROKER: 12,
  PROPERTY_ADD_BY_DEVELOPER: 13,
  /**
   * The company whose brokers are our own: they have no chat. Not reported, as any other may be a broker's company: with a
   * wrong one, our own have a chat too.
   */
  AGENT_TYPE: 'Brevan Realty',

  // Who manages a listing (`managedById`): what its contact bar offers, and whose licence it shows.
  SELVAR_MANAGED_PROPERTY: 1,
  BROKER_MANAGED_PROPERTY: 2,

  // The kind of number that identifies a person or a company (`idType`): the fields of a title deed.
  NATION_ID: 1,
  IQAMA: 2,
  CR_NUMBER: 3,

  // How an invitation of a sub-user stands (`statusId`): what can be done with it.
  INVITATION_SENT: 1,
  INVITATION_APPROVED: 2,
  INVITATION_RESEND: 3,
  INVITATION_REJECTED: 4,

  // A unit or plot (`statusTypeId`): whether it can be reserved, and whether one that is tagged as reserved is paid.
  STATUS_AVAILABLE: 505,
  PRE_RESERVED: 520,
  RESERVED: 521,

  // A booking (`currentStatusId`): the colours of its chip.
  SOLD_RESEVED: 601,
  RESERVE_BOOKING: 602,
  RESERVE_BOOKING_TWO: 603,
  REJECT_RESERVED: 604,
  REJECT_RESERVED_TWO: 605,

  /**
   * The reason for a deactivation that asks for a text, if its slug doesn't say so. Not reported, as all other reasons have
   * codes too: with a wrong one, none asks for a text.
   */
  DEACTIVATE_OTHERS: 523,

  // Choices in the forms (the lists `property_main_type` and `requirement_purchase_type`): which fields follow.
  COMMERCIAL_ID: '1',
  RESIDENTIAL_ID: '2',
  CASH_ID: '421',
  MORTGAGE_ID: '422',

  // The same for sale or rent, possession and property types, which go by the slugs of their lists first. Not reported, as
  // there may be others: with a wrong one, a sale is asked for its yearly rent, a finished building isn't asked for its year,
  // and a type is asked for what any type has.
  PP_SALE_ID: '419',
  POS_COMPLETED_ID: '491',
  FARM_HOUSE_ID: '404',
  RESIDENTIAL_LAND_ID: '406',
  WAREHOUSE_ID: '412',
  COMMERCIAL_BUILDING_ID: '414',
  COMMERCIAL_LAND_ID: '416',
  TOWNHOUSE_ID: '418',

  // Whether somebody pays the commission on their deal (`paymentIntentId`): any other answer leads to no payment.
  STANDARD_FEES: '1',
  OTHER_AMT: '2',
  DONTWISH_PAY: '3',

  /**
   * What searches call a type of homes, a furnishing or the order of a list, by the id in the app's own tables
   * (`domain/search/filterTables`): `{"newest": "latest"}`. Only those that the servers call otherwise. Not
   * reported, as they are only sent: with a wrong one, a search finds nothing or everything.
   */
  SEARCH_WORDS: {} as Record<string, string | number | undefined>,

  // How a closed auction ended (`subStatusType`): what its bidders read about their deposit.
  SUB_AUCTION_CLOSED_SOLD: 'sub-auction-closed-sold',
  SUB_AUCTION_CLOSED_UNSOLD: 'sub-auction-closed-unsold',
  SUB_AUCTION_CLOSED_AWAITING_CHAIRMAN: 'sub-auction-closed-awaiting-chairman',

  // How money in the wallet moved (`status`): its title, what is still on hold, and what the history is asked for.
  BLOCKED: 'blocked',
  REVERSED: 'reversed',
  DEBITED: 'debited',
  CREDITED: 'credited',
  SMALL_CREDITED: 'small_credited',
  WITHDRAW_REQUEST: 'withdraw_request',
  WITHDRAW_INITIATE: 'withdraw_initiate',
  WITHDRAW_SUCCESSFUL: 'withdraw_successful',
  WITHDRAW_FAILED: 'withdraw_failed',
  RETURNED: 'returned',

  /** The tab of cancelled auctions. Not reported, as it is only sent: with a wrong one, the tab lacks its auctions. */
  CANCELLED_ID: 575,

  // The account's lists of marks (`type`). Not reported, as they are only sent: with a wrong one, what somebody has seen,
  // contacted or saved stays on that phone, and no auction can be followed.
  SAVE_TYPE_PROPERTY_SEEN: 'seen_property',
  SAVE_TYPE_PROPERTY_CONTACTED: 'contacted_property',
  SAVE_TYPE_AUCTION: 'saved_auction',
  SAVE_TYPE_SEEN_AUCTION: 'seen_auction',
  SAVE_TYPE_CONTACTED_AUCTION: 'contacted_auction',
  SAVE_TYPE_AUCTION_NOTIFY: 'notify_auction',
  FOLLOWED_AUCTION: 'followed_auction',

  /** That a broker was called (`actionType`). Not reported, as it is only sent: with a wrong one, their card doesn't say so. */
  BROKER_CONTACTED: 'contacted',

  /** The support line for bookings, among the help contacts. With a wrong one, the app's own support number stands there. */
  OTHER_ENQUIRES: 'other_enquires',
} as const;

/** A code keeps the type in which the app compares it, whichever it is set in. */
const own = Object.entries(JSON.parse(process.env.EXPO_PUBLIC_CODES || '{}')).map(([name, code]) => [
  name,
  typeof assumed[name as keyof typeof assumed] === 'string' ? String(code) : Number(code) || code,
]);
export const codes: typeof assumed = { ...assumed, ...Object.fromEntries(own) };
