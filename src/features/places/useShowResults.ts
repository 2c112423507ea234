import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** Leads from a new search to its results; `fromHome`: the home page began it, so the way back from them is home. */
export function useShowResults(fromHome: boolean) {
  const navigation = useAppNavigation();
  return () =>
    navigation.navigate(
      routes.SRP_PAGE_ROUTE,
      // The results may still be those of a requirement that was handed in.
      fromHome ? { fromHome, matchmakerSuccess: undefined } : undefined,
    );
}
