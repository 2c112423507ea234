import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import type { Search } from '#/domain/search/search';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { updateProjectStatus } from '#/features/search/state/context';
import { searchActions } from '#/features/search/state/copyTable';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';

/** Shows the projects in their tab; what `search` leaves open stays as it was chosen there. */
export function useOpenProjects() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const page = use(NavigationRouteContext)?.name;
  return (search: Search = {}) => {
    for (const action of searchActions('projects', search)) dispatch(action);
    dispatch(updateProjectStatus({ projectStatus: consts.PROJECT_STATUS }));
    // The tab remembers its side, which may be the master plans.
    dispatch(isMaterPlanTab(false));
    navigation.navigate(routes.PROJECT_PAGE_ROUTE, {
      isProjectOnlySRP: true,
      fromHome: page === routes.HOME_PAGE_ROUTE,
    });
  };
}
