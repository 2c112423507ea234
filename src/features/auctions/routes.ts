import type {
  AuctionItem,
  AuctionNumber,
  AuctionRecord,
  BiddingId,
  GroupNumber,
} from '#/domain/auction/records';
import type { OwnAuctionsParams } from '#/domain/content/doors';
import type { GallerySection } from '#/domain/listing/detailRecord';
import type { MediaEntry } from '#/domain/listing/media';
import type { routes } from '#/services/names/routes';

/** What the page of one auction is opened with. A link brings the number alone. */
export type AuctionPageParams = {
  auctionId?: AuctionNumber;
  mongoAuctionId?: BiddingId;
  groupAuctionId?: GroupNumber;
  /** The card's media and what it knew, shown until the responses arrive. */
  media?: MediaEntry[];
  card?: AuctionRecord;
  brochureState?: GallerySection;
  attachmentsState?: readonly GallerySection[];
  /** Opened from the page of its group. */
  isZaruvaFromGDP?: boolean;
  deeplink?: boolean;
};

export type GroupPageParams = { auctionId?: GroupNumber; mongoAuctionId?: BiddingId; deeplink?: boolean };

/** What a registration by wallet is about. */
export type RegistrationParams = {
  /** The deposit. */
  amount?: number;
  auctionId?: AuctionNumber;
  auctionGroupId?: GroupNumber;
  group_auction_id?: GroupNumber | null;
  seller_type?: string;
  status?: AuctionItem['status'];
};

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.AUCTION_DETAILS_PAGE_ROUTE]:
      | {
          params?: AuctionPageParams;
          /** The step of the registration to go on with (`BACK_AT`). */
          auctionBidStep?: number;
        }
      | undefined;
    [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE]:
      | {
          auctionId?: AuctionNumber;
          auctionBidStep?: number;
          /** The person has signed in on the way to a bid, which goes on. */
          confirmPayment?: boolean;
        }
      | undefined;
    [routes.GROUP_AUCTION_PAGE_ROUTE]: { params?: GroupPageParams } | undefined;
    [routes.AUCTION_PARTICIPATE]: { auctionId?: AuctionNumber } | undefined;
    [routes.CONFIRM_PAYMENT]: RegistrationParams | undefined;
    [routes.REGISTERED_AUCTIONS_PAGE_ROUTE]: OwnAuctionsParams | undefined;
    [routes.SHOWN_INTEREST_PAGE_ROUTE]: undefined;
    /** The questions about auctions instead of those about the wallet. */
    [routes.AUCTION_FAQ_PAGE_ROUTE]: { isAuctionSearchBar?: boolean } | undefined;
    /** How to top up the wallet instead of how auctions work. */
    [routes.AUCTION_OUR_PAGE_ROUTE]:
      | { fromAuctionWorks?: boolean; fromHowToRechargeYourEwallet?: boolean }
      | undefined;
    /** The terms of the requirement form, or those of auctions. */
    [routes.AUCTION_TNC_PAGE_ROUTE]: { isSYR?: boolean; isAuction?: boolean } | undefined;
    [routes.ZARUVA_CONTACT_PAGE_ROUTE]: undefined;
    /** `isEWalletHelpItems`: opened from the wallet's help. */
    [routes.WALLET_CONTACT_PAGE_ROUTE]: { isEWalletHelpItems?: boolean } | undefined;
    [routes.RENTAL_CONTRACT_PAGE]: { auctionId: AuctionNumber };
  }
}
