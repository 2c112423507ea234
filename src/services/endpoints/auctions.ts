export const AUCTION_DETAILS_URL = '/auction/v1/auction-details?auctionId=';
export const AUCTION_BIDDING_PANEL_URL = '/auction/v1/bidding-panel?auctionId=';
export const AUCTION_SPECIFIC_PROPERTIES = '/auction/v1/properties/';
/** One auction as a single record. */
export const AUCTION_SPECIFIC_DATA_URL = '/auction/v1/specific-data/';
export const AUCTION_HISTORY_URL = '/auction/v1/bid-history';
export const PLACE_BID_URL = '/auction/v1/bids';
export const NOTIFY_AUCTION__URL = '/auction/v1/notify-me';
export const AUCTION_WITHDRAWAL_URL = '/auction/v1/withdrawal';
export const RENTAL_CONTRACT_API = '/auction/v1/rental-contracts';

export const GROUP_AUCTION_PROPERTIES_URL = '/auction/v1/groups/assets';

export const AUCTION_TAB_URL = '/auction/v1/tabs?cityId=';
/** Ends where the query begins. */
export const AUCTION_FILTER_LIST_URL = '/auction/v1/auctions?';
/** The auctions that the user registered for. */
export const AUCTION_LIST_URL = '/auction/v1/registered';
export const AUCTION_SHOW_INTEREST_URL = '/auction/v1/shown-interest';
export const FOLLOWED_AUCTIONS = '/auction/v1/followed';
export const AUCTION_TRANS_DETAIL_URL = '/auction/v1/deposits/';

export const AUCTION_TIME = '/auction/v1/time';
export const AUCTION_COUNT = '/auction/v1/count';
export const SOCKET_LOGGING = '/auction/v1/socket-log?type=TYPEDATA&device=UIDDATA&data=SDATA';
/** Where people who wait for the first auctions leave their number. */
export const AUCTION_URL = '/auction/v1/interest';
export const AUCTION_ZARUVA_CONTACT_US_URL = '/auction/v1/centre-contacts';

// Collections of the content service.
export const AUCTION_BANNER_STRAPI_URL = 'auction-banner';
export const AUCTION_FAQ_STRAPI_URL = 'auction-questions';
