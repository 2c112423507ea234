import type { ListingRecord } from '#/domain/listing/listingRecord';
import { isMarked, isPropertyExist } from '#/domain/listing/marks';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { ActionOf, AppActions } from '#/state/actions';
import { outcome, slice } from '#/state/slice';
import { type MarksBody, meant, type SavedAuction } from './actions';
import type { PersonalizeState, ServerLists } from './record';

const noFollowed = {
  allFollowedData: [],
  page: -1,
  isFollowedPaginating: false,
  isFollowedPageFinished: false,
};
const initial: PersonalizeState = noFollowed;

const listings = outcome('ALL_FAV_PROP_API', {
  busy: 'isAllServerFavPropFetching',
  ok: 'allServerFavPropSuccess',
  fail: 'allServerFavPropFail',
  error: 'allServerFavPropErrorData',
});
const savedAuctions = outcome('ALL_FAV_AUCTION_API', {
  busy: 'isAllServerFavAuctionFetching',
  ok: 'allServerFavAuctionSuccess',
  fail: 'allServerFavAuctionFail',
  error: 'allServerFavAuctionErrorData',
});
const followedAuctions = outcome('ALL_FOLLOW_AUCTION_API', {
  busy: 'isAllServerFollowedAuctionFetching',
  ok: 'allServerFollowedAuctionSuccess',
  fail: 'allServerFollowedAuctionFail',
  error: 'allServerFollowedAuctionErrorData',
});

type Listed = AppActions['ALL_FAV_PROP_API_SUCCESS'];
const isPlan = ({ propIdentityTypeId }: ListingRecord) =>
  same(propIdentityTypeId, consts.PROPERTY_MUHAKATAT_TYPE_ID);

/** Saved, contacted and seen listings share the list on screen; the last two are kept as well. */
function takeListings({ personalizeData: { data = {} }, requestParam: { type } }: Listed): ServerLists {
  const { properties = [] } = data;
  const plans = properties.filter(isPlan);
  const others = properties.filter(each => !isPlan(each));
  const isNews = properties.length > 0;
  return {
    ...listings.ALL_FAV_PROP_API_SUCCESS({} as Listed),
    serverListType: type,
    allServerFavPropList: others,
    muhakatatServerFavPropList: plans,
    savedItemTitleNumber: plans,
    contactDetails: data.contactDetails,
    allPropCount: data.count,
    rentServerFavCount: data.propertiesForRentCount ?? 0,
    buyServerFavCount: data.propertiesForSaleCount,
    ...(isNews &&
      type === consts.SAVE_TYPE_PROPERTY_CONTACTED && {
        contactedData: others,
        muhakatatContactedData: plans,
      }),
    ...(isNews && type === consts.SAVE_TYPE_PROPERTY_SEEN && { seenData: others, muhakatatSeenData: plans }),
  };
}

const takeFollowed = (
  came: SavedAuction[],
  { requestParam: { page = 0 }, auctionsTypeCount }: Listed,
  { allFollowedData = [] }: ServerLists,
): ServerLists => ({
  allFollowedData: page > 0 ? [...allFollowedData, ...came] : came,
  isFollowedPageFinished: came.length === 0,
  isFollowedPaginating: false,
  isAllServerFavPropFetching: false,
  auctionsTypeCount,
});

/** Without a type both kinds are cleared. */
const isMeant = (kind: string, type = kind) => type === kind;

/** Which count of the profile hub an answer brings. */
const COUNTS: Record<string, keyof ServerLists> = {
  'shown-interest': 'allShownInterestCount',
  'saved-properties': 'allSavedItemsCount',
  'auction-registered': 'allRegisteredItemsCount',
};

export const listsReducer = slice(
  initial,
  {
    RESET_USER_DATA: () => ({ ...noFollowed }),

    ...listings,
    ALL_FAV_PROP_API_SUCCESS: (answer, state) => {
      const { shownInterestType, followedCount, totalFollowedCount, allFollowedData } = answer;
      if (shownInterestType) return { shownInterestType, isAllServerFavPropFetching: false };
      if (followedCount) return { totalFollowedCount, isAllServerFavPropFetching: false };
      return allFollowedData ? takeFollowed(allFollowedData, answer, state) : takeListings(answer);
    },
    CLEAR_SPECIFIC_DATA: () => ({ allServerFavPropErrorData: null }),
    ALL_FAV_PROP_LIST_CLEAR: ({ data: { clearType } = {} }) => ({
      ...(isMeant(consts.AUCTION, clearType) && { allServerFavAuctionList: [] }),
      ...(isMeant(consts.PROPERTY, clearType) && {
        allServerFavPropList: [],
        muhakatatServerFavPropList: [],
        savedItemTitleNumber: [],
      }),
    }),
    // The device's marks have changed already: what is no longer saved leaves the screen.
    FAVORITE_TOGGLE: ({ data = {} }, state) => {
      if (!data.propertyId || isMarked(state, 'saved', meant(data))) return undefined;
      const isOther = ({ id }: ListingRecord) => !same(id, data.propertyId);
      return {
        allServerFavPropList: state.allServerFavPropList?.filter(isOther),
        muhakatatServerFavPropList: state.muhakatatServerFavPropList?.filter(isOther),
      };
    },

    ...savedAuctions,
    ALL_FAV_AUCTION_API_SUCCESS: answer => {
      const { data: { actions: [action] = [], auctions, count } = {} } = answer.personalizeData;
      return {
        allAuctionCount: action?.count ?? null,
        noLoginAuctionCount: count,
        ...(!answer.forCount && {
          ...savedAuctions.ALL_FAV_AUCTION_API_SUCCESS(answer),
          allServerFavAuctionList: auctions,
          allAuctionServerCount: count,
        }),
      };
    },
    REMOVE_AUCTION_FROM_SAVED: (id, { allServerFavAuctionList: held = [], allAuctionServerCount = 0 }) => {
      const at = held.findIndex(({ auctionId }) => auctionId === id);
      return at < 0
        ? undefined
        : {
            allServerFavAuctionList: held.filter((_, index) => index !== at),
            allAuctionServerCount: allAuctionServerCount - 1,
          };
    },
    SET_FILTERED_SAVED_AUCTIONS: allServerFavAuctionList => ({ allServerFavAuctionList }),

    ...followedAuctions,
    ALL_FOLLOW_AUCTION_API_SUCCESS: answer => {
      const { data: { followed_auction = [], auctions, count } = {} } = answer.personalizeData;
      return {
        ...followedAuctions.ALL_FOLLOW_AUCTION_API_SUCCESS(answer),
        auctionFollowItems: [...new Set(followed_auction.map(({ entity_id }) => entity_id))],
        allServerFollowedAuctionList: auctions,
        allAuctionFollowCount: count,
      };
    },
    // The bell turns with the answer to its press; the list that is read again afterwards confirms it.
    ANSWERED: ({ on, asked, end, body }, { auctionFollowItems: held = [] }) => {
      if ((on !== 'FAV_API_REQUEST' && on !== 'UNFAV_API_REQUEST') || end !== 'ok') return undefined;
      const { type, entityIds = [] } = (asked as ActionOf<typeof on>).payload.data.requestParam;
      if (type !== consts.FOLLOWED_AUCTION || !(body as MarksBody | undefined)?.status) return undefined;
      const others = held.filter(id => !isPropertyExist(id, entityIds));
      return {
        auctionFollowItems: on === 'FAV_API_REQUEST' ? [...others, ...entityIds.map(({ id }) => id)] : others,
      };
    },
    SET_FILTERED_FOLLOWED_AUCTIONS: allFollowedData => ({ allFollowedData }),
    RESET_FOLLOWED_DATA: () => ({
      ...noFollowed,
      auctionFollowItems: undefined,
      allServerFollowedAuctionList: undefined,
      allAuctionFollowCount: undefined,
      auctionsTypeCount: undefined,
      totalFollowedCount: undefined,
    }),

    GET_ALL_CONTACTED_AND_SEEN_FROM_SERVER_START: () => ({ allContactedAndSeenAuctionsLoader: true }),
    GET_ALL_CONTACTED_AND_SEEN_FROM_SERVER_SUCCESS: () => ({ allContactedAndSeenAuctionsLoader: false }),
    GET_ALL_CONTACTED_AND_SEEN_FROM_SERVER_ERROR: () => ({ allContactedAndSeenAuctionsLoader: false }),
    USER_ITEMS_COUNT_SUCCESS: ({ icon = '', auctionsCount } = {}) => {
      const { [icon]: field } = COUNTS;
      return field && ({ [field]: auctionsCount } as ServerLists);
    },
    UPDATE_FAV_PROP_PROJ: favTimestamp => ({ favTimestamp }),

    ...outcome('CONTACTED', { busy: 'isContactedFetching', data: 'contactedList', from: 'personalizeData' }),
    ...outcome('LAST_SEEN', { busy: 'isLastSeenFetching', data: 'lastSeenList', from: 'personalizeData' }),
    ...outcome('FAVORITE_HOME', { busy: 'isHomeFavFetching' }),
    FAVORITE_HOME_SUCCESS: ({ personalizeData: { data = {} } }) => ({
      isHomeFavFetching: false,
      favouriteHomeList: data.properties,
      contactHomeDetails: data.contactDetails,
    }),
  },
  {
    transient: [
      'isAllServerFavPropFetching',
      'isAllServerFavAuctionFetching',
      'isAllServerFollowedAuctionFetching',
      'isFollowedPaginating',
      'allContactedAndSeenAuctionsLoader',
      'isHomeFavFetching',
      'isContactedFetching',
      'isLastSeenFetching',
    ],
  },
);
