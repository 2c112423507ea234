import { selectMatchMaker } from '#/features/banners/selectors';
import { useToken } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { selectHome } from '../../state/home';

/** The person's last requirement, for those who are signed in and have searched. */
export function useRequirementStatus() {
  const token = useToken();
  const status = useApp(state => selectMatchMaker(state).requirmentStatusData);
  const hasSearched = useApp(state => Boolean(selectHome(state).popularSearchData?.recentSearches?.length));
  return token && hasSearched && status && Object.keys(status).length ? status : undefined;
}
