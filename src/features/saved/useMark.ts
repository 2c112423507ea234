import type { Id } from '#/domain/listing/listingRecord';
import { isMarked, isPropertyExist, keyOf, type MarkName } from '#/domain/listing/marks';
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

/** How many listings and plans the person has saved. */
export const savedCount = ({ personalizeDataReducer: { favoriteItems, favoriteRentItems } }: AppState) =>
  (favoriteItems?.length ?? 0) + (favoriteRentItems?.length ?? 0);

/** How many homes were looked at on this device. */
export const seenCount = ({ personalizeDataReducer: marks }: AppState) =>
  (marks.lastSeenItems?.length ?? 0) + (marks.lastSeenRentItems?.length ?? 0);
