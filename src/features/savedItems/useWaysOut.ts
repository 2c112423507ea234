import { useStore } from 'react-redux';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { selectSearch } from '#/features/search/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';

/** The buttons that lead out of an empty list: to the search, and to the master plans. */
export function useWaysOut() {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  return {
    homes: {
      text: strings('favourite.exploreProperties'),
      onPress() {
        navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
        const { srpPropertyStatus } = selectSearch(store.getState());
        trackEventName(`${events.NEW_SEARCH_SAVED_PROPERTIES_EVENT}_${srpPropertyStatus}`);
      },
    },
    plans: {
      text: strings('favourite.exploreAllMasterplan'),
      onPress() {
        store.dispatch(isMaterPlanTab(true));
        navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.PROJECT_PAGE_ROUTE });
        trackEventName(`${events.SCREEN_NAVIGATION_MUHAKATAT}_${consts.MUHAKATAT}`);
      },
    },
  };
}
