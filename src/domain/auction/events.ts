import { consts } from '#/services/names/consts';
import { type EventParams, params } from '#/services/names/params';
import { type AuctionItem, type AuctionRecord, recordIds } from './records';

/** What every event about an auction tells of it; `place` is the page, or the place in a list. */
export const getADPCommentParams = (
  auction: AuctionItem | AuctionRecord = {},
  place: string | number = consts.ADP_PAGE,
  screen_type?: string,
): EventParams => ({
  City: auction.property?.propertyInfo?.city,
  auction_status: auction.status,
  auction_id: auction.auctionId,
  reg_win_status: auction.auctionRegistrationDetails?.isRegistrationOpen,
  property_id: auction.propertyId,
  property_type: auction.property?.propertyInfo?.propertySubType,
  district_name: auction.property?.propertyInfo?.zone,
  starting_bid_price: auction.bidStartingPrice,
  screen_type,
  [params.CARD_POSITION]: place,
  [params.VERIFICATION_STATUS]: auction.property?.isVerified,
});

/** Who sells an auction, and in which group, as the events of bids, deposits and registrations name it. */
export const sellerParams = (auction: AuctionRecord = {}) => ({
  group_auction_id: (auction.isZaruvaAuction && recordIds(auction).group) || null,
  seller_type: auction.isZaruvaAuction ? consts.ZARUVA_STRING : consts.SELVAR,
});
