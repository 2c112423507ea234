import { returnSaudiRegionSelected } from '#/domain/places/places';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { updateProjectStatus } from '#/features/search/state/context';
import { searchActions } from '#/features/search/state/copyTable';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';

/** Opens the list of master plans, or a new search for projects in the whole country. */
export function useExplore(kind: ReservedKind) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const startNewSearch = () => {
    for (const action of searchActions('general', { places: returnSaudiRegionSelected(), selection: null }))
      dispatch(action);
    dispatch(updateProjectStatus({ projectStatus: consts.PROJECT_STATUS }));
    // The tab remembers its side, which may be the master plans.
    dispatch(isMaterPlanTab(false));
    navigation.navigate(routes.PROJECT_PAGE_ROUTE, { isProjectOnlySRP: true });
  };
  return kind === 'unit' ? startNewSearch : () => navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE);
}
