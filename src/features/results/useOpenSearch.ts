import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import type { Search } from '#/domain/search/search';
import { searchActions } from '#/features/search/state/copyTable';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';

type Options = {
  /** What of the search is taken over; all that it tells unless told otherwise. */
  steps?: readonly (keyof Search)[];
};

/**
 * Searches from elsewhere in the app: writes the search into the results, and shows them. What it leaves open stays as it
 * was.
 */
export function useOpenSearch() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const page = use(NavigationRouteContext)?.name;
  return (search: Search, { steps }: Options = {}) => {
    for (const action of searchActions('results', search, steps)) dispatch(action);
    // The results may still be those of a requirement that was handed in.
    navigation.navigate(routes.SRP_PAGE_ROUTE, {
      matchmakerSuccess: undefined,
      fromHome: page === routes.HOME_PAGE_ROUTE,
    });
  };
}
