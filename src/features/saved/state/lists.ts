import { isPropertyExist } from '#/domain/listing/marks';
import { consts } from '#/services/names/consts';
import type { ActionOf } from '#/state/actions';
import { outcome, slice } from '#/state/slice';
import type { MarksBody } from './actions';
import type { PersonalizeState, ServerLists } from './record';

/** Which count of the profile hub an answer brings. */
const COUNTS: Record<string, keyof ServerLists> = {
  'shown-interest': 'allShownInterestCount',
  'saved-properties': 'allSavedItemsCount',
  'auction-registered': 'allRegisteredItemsCount',
};

/** What the back end says of the person's marks. The pages that list them keep the answers to their own requests. */
export const listsReducer = slice(
  {} as PersonalizeState,
  {
    USER_ITEMS_COUNT_SUCCESS: ({ icon = '', auctionsCount } = {}) => {
      const { [icon]: field } = COUNTS;
      return field && ({ [field]: auctionsCount } as ServerLists);
    },

    ALL_FOLLOW_AUCTION_API_SUCCESS: ({ personalizeData: { data = {} } }) => ({
      auctionFollowItems: [...new Set((data.followed_auction ?? []).map(({ entity_id }) => entity_id))],
    }),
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

    ...outcome('FAVORITE_HOME', { busy: 'isHomeFavFetching' }),
    FAVORITE_HOME_SUCCESS: ({ personalizeData: { data = {} } }) => ({
      isHomeFavFetching: false,
      favouriteHomeList: data.properties,
    }),
  },
  { transient: ['isHomeFavFetching'] },
);
