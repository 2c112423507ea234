/*
 * Maps second route names to components that draw nothing and, once mounted, replace themselves by
 * the page meant. `tab` and `page` choose how to replace, `leadingTo` builds the component, and
 * `screenTable` takes the finished map.
 */
import { useEffect } from 'react';
import { type PlainRoute, routes, type TabRoute } from '#/services/names/routes';
import { type Navigation, replaceByTab, useAppNavigation } from '#/services/navigation';
import { screenTable } from '#/services/screens';

/**
 * Merged into the shared route types, so that these names are typed too; `undefined` means that
 * they take no parameters.
 */
declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.SEARCH_PAGE_ROUTE]: undefined;
    [routes.PROJECT_SRP_ROUTE]: undefined;
    [routes.AUCTION_PAGE_ROUTE]: undefined;
    [routes.MAIN_SEARCH_PAGE_ROUTE]: undefined;
    [routes.PROPERTY_SEARCH_CRITERIA_ROUTE]: undefined;
    [routes.WORLD_PAGE_ROUTE]: undefined;
    [routes.MUHAKATAT_LIST_PAGE_ROUTE]: undefined;
    [routes.PROFILE_PAGE_ROUTE]: undefined;
    [routes.MB_SEARCH_RETRIEVE_PINDROP]: undefined;
  }
}

function leadingTo(open: (navigation: Navigation) => void) {
  // biome-ignore lint/correctness/noComponentHookFactories: called when the module loads, once for each name
  function Forward() {
    const navigation = useAppNavigation();
    // Navigation waits for the effect, because a render must not change the navigator's state.
    useEffect(() => open(navigation), [navigation]);
    return null;
  }
  // Hands out the same component at each call. A new one would make React mount it afresh and
  // forward again.
  return () => Forward;
}
const tab = (name: TabRoute) => leadingTo(navigation => replaceByTab(navigation, name));
/**
 * With `replace` the second name leaves the stack, so going back doesn't land on it and get
 * forwarded again.
 */
const page = (name: PlainRoute) => leadingTo(navigation => navigation.replace(name));

/** Second names of pages: whoever comes by one finds the page under its first. */
export const otherNames = screenTable({
  [routes.SEARCH_PAGE_ROUTE]: tab(routes.SRP_PAGE_ROUTE),
  [routes.PROJECT_SRP_ROUTE]: tab(routes.PROJECT_PAGE_ROUTE),
  [routes.AUCTION_PAGE_ROUTE]: tab(routes.AUCTION_LIST_PAGE_ROUTE),
  [routes.MAIN_SEARCH_PAGE_ROUTE]: page(routes.SEARCH_REVAMP_ROUTE_V2),
  [routes.PROPERTY_SEARCH_CRITERIA_ROUTE]: page(routes.SEARCH_REVAMP_ROUTE_V2),
  [routes.WORLD_PAGE_ROUTE]: page(routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE),
  [routes.MUHAKATAT_LIST_PAGE_ROUTE]: page(routes.MUHAKATAT_PAGE_ROUTE),
  [routes.PROFILE_PAGE_ROUTE]: page(routes.PROFILE_PAGE_SCREEN),
  [routes.MB_SEARCH_RETRIEVE_PINDROP]: page(routes.MB_GEOCODING_DIRECTION_SCREEN),
});
