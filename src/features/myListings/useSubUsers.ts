import type { Pages } from '#/components/lists/ListPage';
import type { SubUserRow } from '#/domain/myListings/records';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { selectMyListings } from './selectors';
import { fetchSubuserList } from './state/actions';

const PAGE_SIZE = 10;
export const subUserPage = (page: number) =>
  fetchSubuserList({ param: { page, pageSize: PAGE_SIZE, keyword: '' } });

/** The account's sub-users, one paged list for the filter sheet and the assignment sheet. */
export function useSubUsers(): Pages<SubUserRow> {
  const dispatch = useAppDispatch();
  const held = useApp(selectMyListings);
  const busy = held.isSubUserFetching || held.isPaginatingSubUser;
  const failed = held.subUserDataFail || held.isSubUserPaginationError;
  const rows = held.subUserList;
  const ended = held.isPageFinishedSubUser;
  const pages = usePages({
    held: rows.length,
    size: PAGE_SIZE,
    busy,
    ended,
    query: null,
    // The page of the listings asks.
    isAnswered: true,
    load: page => dispatch(subUserPage(page)),
  });
  return { rows, busy, failed, ended, ...pages };
}
