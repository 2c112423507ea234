import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** Leads from a search to its results; `isNew`: it did not begin on them. After one that home began, Back leads home. */
export function useShowResults(isNew: boolean) {
  const navigation = useAppNavigation();
  return () =>
    navigation.navigate(
      routes.SRP_PAGE_ROUTE,
      isNew
        ? {
            fromHome: navigation.getState().routes.some(({ name }) => name === routes.HOME_PAGE_ROUTE),
            // The results may still be those of a requirement that was handed in.
            matchmakerSuccess: undefined,
          }
        : undefined,
    );
}
