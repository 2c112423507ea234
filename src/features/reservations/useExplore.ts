import type { ReservedKind } from '#/domain/reservation/reservation';
import { useOpenProjects } from '#/features/projects/useOpenProjects';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** Opens the list of master plans, or that of projects, as the person left it. */
export function useExplore(kind: ReservedKind) {
  const navigation = useAppNavigation();
  const openProjects = useOpenProjects();
  return kind === 'unit' ? () => openProjects() : () => navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE);
}
