import { showSRPMapView } from '#/features/search/state/projects';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';
import { SearchMap } from '../widgets/SearchMap';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.SEARCH_MAPVIEW_ROUTE]: undefined;
  }
}

/** The results on the map. The search tab embeds this page, so that its code loads late. */
export function MapSearchPage() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const showList = () => {
    dispatch(showSRPMapView(false));
    // Opened as a page of its own, it lies over the tabs.
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
  };
  return <SearchMap onShowList={showList} />;
}
