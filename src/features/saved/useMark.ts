import type { Id } from '#/domain/listing/listingRecord';
import { isMarked, isPropertyExist, keyOf, type MarkName, savedOf } from '#/domain/listing/marks';
import { consts } from '#/services/names/consts';
import { type AppState, useApp } from '#/state/actions';

/** Whether a listing carries a mark, for its tags and its pin. */
export const useMark = (kind: MarkName, id?: Id | null) =>
  useApp(state => isMarked(state.personalizeDataReducer, kind, { id }));

/** Whether the person follows an auction, by its bidding id. */
export const useIsFollowed = (id?: Id) =>
  useApp(state => isPropertyExist(id, state.personalizeDataReducer.auctionFollowItems));

/** Whether the account is being told of a mark; `type` is what the back end calls its list. */
export const useIsTelling = (type: string, id?: Id) =>
  useApp(({ personalizeDataReducer: { telling } }) => Boolean(id && telling?.includes(keyOf(type, id))));

/** How many listings and plans the person has saved, of those that they can find. */
export const savedCount = ({ personalizeDataReducer: marks }: AppState) =>
  savedOf(marks, consts.PROPERTY_BUY).length + savedOf(marks, consts.PROPERTY_RENT).length;

/** How many homes were looked at on this device. */
export const seenCount = ({ personalizeDataReducer: marks }: AppState) =>
  (marks.lastSeenItems?.length ?? 0) + (marks.lastSeenRentItems?.length ?? 0);
