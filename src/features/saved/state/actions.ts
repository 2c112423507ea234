import type { EditMarks } from '#/domain/auction/auction';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { Item, Mark, StoredMark } from '#/domain/listing/marks';
import { consts } from '#/services/names/consts';
import { type ActionOf, dataAction, plainAction } from '#/state/actions';

/** The body of every request about marks; each call leaves out what does not concern it. */
export type PersonalizeRequest = {
  /** Which list it is about. */
  type?: string;
  /** What is marked or unmarked, or whose listings a guest wants to see. */
  entityIds?: readonly Mark[];
  userId?: Id;
  /** How the lists are called that a guest brings along to an account. */
  user_id?: Id;
  propertyFor?: string;
  // The auction that is followed, and its group.
  smallAuctionId?: Id;
  groupId?: Id | null;
  includeProperties?: boolean;
  page?: number;
  pageSize?: number;
  onlyCount?: boolean;
  onlyPropertyIds?: boolean;
  filters?: { propertyFor: string | null };
  /** The ids of the auctions that the person follows. */
  allUserActions?: boolean;
};

/** A listing search for the marks of a list. */
type SearchRequest = {
  includeProperties: boolean;
  view: string;
  page: number;
  pageSize: number;
  fav: readonly StoredMark[];
  project?: unknown;
};

/** Why an auction can't be followed any more: it is being edited, it was rejected, or it has come to an end. */
export type AuctionRefusal = EditMarks & { cancelDate?: string };

/** What the back end answers; each call has some of these. */
export type MarksBody = {
  status?: boolean;
  message?: string;
  data?: {
    properties?: ListingRecord[];
    followed_auction?: { entity_id: Id }[];
    count?: number;
    auctionsCount?: number;
    icon?: string;
  } & AuctionRefusal;
};

type Ask<Request = PersonalizeRequest> = { data: { requestParam: Request } };
export type Tell = {
  data: {
    requestParam: PersonalizeRequest;
    /** Runs once the back end has taken it; with the reason when it refuses, and with what it tells of an auction. */
    callbackFunc?: (message?: string, auction?: AuctionRefusal) => void;
    /** Runs when no verdict came: nobody knows whether it was taken. */
    unanswered?: () => void;
  };
};
export type Read = { personalizeData: MarksBody };
type Problem = { error: unknown } | undefined;
/** An auction as the queue of marks keeps it until it is sent. */
export type Entity = { id: Id };

export type MarkedListing = {
  propertyId?: Id | null;
  propertyFor?: string;
  propIdentityTypeId?: Id;
  mainId?: Id | null;
  unitId?: Id;
  /** The new state; without it a saved item is removed, any other one saved. */
  isSaved?: boolean;
};

declare module '#/state/actions' {
  interface AppActions {
    // Marks on the device.
    FAVORITE_TOGGLE: { data: MarkedListing };
    CONTACTED_SAVED: { data: MarkedListing };
    LAST_SEEN_SAVED: { data: MarkedListing };
    /** Units or plots. */
    UNFAV_UNITS_OF_COMPOUND: { data: readonly { id: Id }[] | undefined };
    UPGRADE_FAVORITE_TOGGLE: { data: { propertyListing: readonly StoredMark[]; propertyFor: string } };
    UPGRADE_SEEN_DATA: { data: { upgradedSeenList: readonly StoredMark[]; propertyFor: string } };
    UPGRADE_CONTACTED_DATA: { data: { upgradedContactedList: readonly StoredMark[]; propertyFor: string } };
    /** The device's marks belong to this account from now on. */
    MARKS_CLAIMED: { account: Id };
    /** Device and account are to be brought in step. */
    ACTION_SYNC_USER_DATA: undefined;

    // The same in the person's account.
    FAV_API_REQUEST: Tell;
    UNFAV_API_REQUEST: Tell;
    SAVE_CONTACTED_AND_SEEN_TO_SERVER_START: Ask;
    SAVE_PROPERTY_VISITED_REQUEST: { data: { leadData: object } };
    FAV_ITEMS_ID_LIST_REQUEST: { data: Ask['data'] & { itemType: string } };
    FAV_ITEMS_ID_LIST_SUCCESS: Read & { itemType: string };

    // Lists to show.
    ALL_FAV_PROP_API_REQUEST: Ask;
    ALL_FAV_PROP_API_SUCCESS: Read & { requestParam: PersonalizeRequest };
    ALL_FOLLOW_AUCTION_API_REQUEST: Ask;
    ALL_FOLLOW_AUCTION_API_SUCCESS: Read;
    USER_ITEMS_COUNT_START: { data: { requestParams: PersonalizeRequest } };
    USER_ITEMS_COUNT_SUCCESS: MarksBody['data'];
    FAVORITE_HOME_REQUEST: Ask<SearchRequest>;
    FAVORITE_HOME_SUCCESS: Read;
    FAVORITE_HOME_ERROR: Problem;

    // The open auction learns why it cannot be followed.
    UPDATE_AUCTION_STATUS: {
      isAuctionEditModeOn?: boolean;
      isRejected?: boolean;
      isAuctionGroupEditModeOn?: boolean;
      isGroupRejected?: boolean;
      status?: string;
    };
    AUCTION_CLOSED_SOCKET: { data: { isAuctionCanceled?: boolean; cancelDate?: string } };
  }
  interface AppAnswers {
    ALL_FAV_PROP_API_REQUEST: MarksBody;
  }
}

type HomeFavorites = { favParam?: Partial<Omit<SearchRequest, 'view'>> };
/** The listings of the five newest marks, newest first. */
export const fetchHomeFavoriteProperties = ({
  favParam: { includeProperties = true, page = 0, pageSize = consts.MAX_PERSONALIZE_COUNT, fav = [] } = {},
}: HomeFavorites): ActionOf<'FAVORITE_HOME_REQUEST'> => {
  const newest = fav.slice(-consts.MIN_PERSONALIZE_COUNT).reverse();
  const requestParam = { includeProperties, view: consts.LIST_VIEW_MOBILE, page, pageSize, fav: newest };
  return { type: 'FAVORITE_HOME_REQUEST', payload: { data: { requestParam } } };
};

/** The item that an action is about. */
export const meant = ({ propertyId, propIdentityTypeId, propertyFor, mainId }: MarkedListing): Item => ({
  id: propertyId,
  propIdentityTypeId,
  propertyFor,
  mainId,
});
export const toggleFavorite = dataAction('FAVORITE_TOGGLE');
export const saveContactedProperty = dataAction('CONTACTED_SAVED');
export const saveLastSeenProperty = dataAction('LAST_SEEN_SAVED');
export const unFavUnitsOfCompound = dataAction('UNFAV_UNITS_OF_COMPOUND');
export const toggleUpgradeFavorite = dataAction('UPGRADE_FAVORITE_TOGGLE');
export const toggleUpgradeSeen = dataAction('UPGRADE_SEEN_DATA');
export const toggleUpgradeContacted = dataAction('UPGRADE_CONTACTED_DATA');

export const saveFavItemToServer = dataAction('FAV_API_REQUEST');
export const unSaveFavItemFromServer = dataAction('UNFAV_API_REQUEST');
export const saveContactedAndSeenToServerAction = dataAction('SAVE_CONTACTED_AND_SEEN_TO_SERVER_START');
export const saveSeenContactedToServer = saveContactedAndSeenToServerAction;
export const saveVisitedPropertyToServer = dataAction('SAVE_PROPERTY_VISITED_REQUEST');
export const fetchSavedItemsIdFromServer = dataAction('FAV_ITEMS_ID_LIST_REQUEST');

export const updateAuctionStatus = plainAction('UPDATE_AUCTION_STATUS');
export const auctionClosedSocket = dataAction('AUCTION_CLOSED_SOCKET');

export const fetchAllFavPropertiesFromServer = dataAction('ALL_FAV_PROP_API_REQUEST');
export const fetchAllFollowAuctionFromServer = dataAction('ALL_FOLLOW_AUCTION_API_REQUEST');
export const userItemsCount = dataAction('USER_ITEMS_COUNT_START');
