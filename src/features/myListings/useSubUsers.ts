import type { Pages } from '#/components/lists/ListPage';
import type { SubUserRow } from '#/domain/myListings/records';
import { useApp, useAppDispatch } from '#/state/actions';
import { selectMyListings } from './selectors';
import { fetchSubuserList } from './state/actions';

export const subUserPage = (page: number) => fetchSubuserList({ param: { page, pageSize: 10, keyword: '' } });

/** The account's sub-users, one paged list for the filter sheet and the assignment sheet. */
export function useSubUsers(): Pages<SubUserRow> {
  const dispatch = useAppDispatch();
  const held = useApp(selectMyListings);
  const busy = held.isSubUserFetching || held.isPaginatingSubUser;
  const failed = held.subUserDataFail || held.isSubUserPaginationError;
  return {
    rows: held.subUserList,
    busy,
    failed,
    ended: held.isPageFinishedSubUser,
    restart: () => dispatch(subUserPage(0)),
    more() {
      if (!busy && !held.isPageFinishedSubUser) dispatch(subUserPage(held.subUserPage + (failed ? 0 : 1)));
    },
  };
}
