import { returnSaudiRegionSelected } from '#/domain/places/places';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { useOpenProjects } from '#/features/projects/useOpenProjects';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** Opens the list of master plans, or a new search for projects in the whole country. */
export function useExplore(kind: ReservedKind) {
  const navigation = useAppNavigation();
  const openProjects = useOpenProjects();
  return kind === 'unit'
    ? () => openProjects({ places: returnSaudiRegionSelected(), selection: null })
    : () => navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE);
}
