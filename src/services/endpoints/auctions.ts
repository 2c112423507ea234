export const AUCTION_DETAILS_URL = '/auction/v1/auction-details?auctionId=';
export const AUCTION_BIDDING_PANEL_URL = '/auction/v1/bidding-panel?auctionId=';
export const AUCTION_SPECIFIC_PROPERTIES = '/auction/v1/properties/';
export const AUCTION_WITHDRAWAL_URL = '/auction/v1/withdrawal';
/** The auctions that the user registered for. */
export const AUCTION_LIST_URL = '/auction/v1/registered';
