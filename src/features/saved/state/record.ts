import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { MarkLists } from '#/domain/listing/marks';
import type { Entity } from './actions';

/** What the back end says of the person's marks. */
export type ServerLists = {
  /** The ids of the auctions that the person follows. */
  auctionFollowItems?: Id[];
  allShownInterestCount?: number;
  allSavedItemsCount?: number;
  allRegisteredItemsCount?: number;

  /** The newest saved listings of one purpose. */
  favouriteHomeList?: ListingRecord[];
  isHomeFavFetching?: boolean;
};

/** Auctions that were contacted or seen; older versions of the app have kept them to be sent later. */
export type Queue = { type: string; entityIds: readonly Entity[] };

export type PersonalizeState = ServerLists &
  MarkLists & {
    contactedOffline?: Queue;
    seenOffline?: Queue;
  };

declare module '#/state/actions' {
  interface AppState {
    personalizeDataReducer: PersonalizeState;
  }
}
