import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { MarkLists } from '#/domain/listing/marks';
import type { Entity, MarksBody, SavedAuction } from './actions';

/** What the back end answered for the pages that show marks. */
export type ServerLists = {
  /** The listings of the last answer, plans apart; they are saved ones only where `serverListType` says so. */
  allServerFavPropList?: ListingRecord[];
  muhakatatServerFavPropList?: ListingRecord[];
  /** The plans again, as they were when the answer came. */
  savedItemTitleNumber?: ListingRecord[];
  serverListType?: string;
  contactDetails?: object;
  allPropCount?: number;
  rentServerFavCount?: number;
  buyServerFavCount?: number;
  contactedData?: ListingRecord[];
  muhakatatContactedData?: ListingRecord[];
  seenData?: ListingRecord[];
  muhakatatSeenData?: ListingRecord[];
  isAllServerFavPropFetching?: boolean;
  allServerFavPropSuccess?: boolean;
  allServerFavPropFail?: boolean;
  allServerFavPropErrorData?: unknown;

  allServerFavAuctionList?: SavedAuction[];
  allAuctionServerCount?: number;
  allAuctionCount?: number | null;
  noLoginAuctionCount?: number;
  isAllServerFavAuctionFetching?: boolean;
  allServerFavAuctionSuccess?: boolean;
  allServerFavAuctionFail?: boolean;
  allServerFavAuctionErrorData?: unknown;

  /** The ids of the auctions that the person follows. */
  auctionFollowItems?: Id[];
  allServerFollowedAuctionList?: SavedAuction[];
  allAuctionFollowCount?: number;
  isAllServerFollowedAuctionFetching?: boolean;
  allServerFollowedAuctionSuccess?: boolean;
  allServerFollowedAuctionFail?: boolean;
  allServerFollowedAuctionErrorData?: unknown;
  /** The same auctions page by page. */
  allFollowedData?: SavedAuction[];
  page?: number;
  isFollowedPaginating?: boolean;
  isFollowedPageFinished?: boolean;
  auctionsTypeCount?: number | false;

  totalFollowedCount?: number | null;
  shownInterestType?: number;
  allShownInterestCount?: number;
  allSavedItemsCount?: number;
  allRegisteredItemsCount?: number;
  /** Changes when the home screen has to ask anew. */
  favTimestamp?: unknown;
  allContactedAndSeenAuctionsLoader?: boolean;

  favouriteHomeList?: ListingRecord[];
  contactHomeDetails?: object;
  isHomeFavFetching?: boolean;
  contactedList?: MarksBody | null;
  isContactedFetching?: boolean;
  lastSeenList?: MarksBody | null;
  isLastSeenFetching?: boolean;
};

/** Auctions that were contacted or seen and are still to be sent. */
export type Queue = { type: string; entityIds: readonly Entity[] };

export type PersonalizeState = ServerLists &
  MarkLists & {
    userDataSyncTime?: number;
    contactedOffline?: Queue;
    seenOffline?: Queue;
    /** A save or a removal was confirmed, until a page has noticed. */
    favAPISuccess?: boolean;
    unFavAPISuccess?: boolean;
    /** A listing is being removed in the account. */
    isUnFavPosting?: boolean;
  };

declare module '#/state/actions' {
  interface AppState {
    personalizeDataReducer: PersonalizeState;
  }
}
