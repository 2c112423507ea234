import { locationTypes, makePlace, type Places } from '#/domain/places/places';
import type { Search } from '#/domain/search/search';
import { useSearchCopy } from '#/features/search/state/copies';
import { resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { selectAppConfig } from '#/features/session/selectors';
import { setPropertySearchCriteria } from '#/features/session/state/appConfig';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp, useAppDispatch } from '#/state/actions';
import { useRecentPlaces } from './state/recent';

export type LocationPageParams = {
  /** The page that opened this one: the results, their map, or home. */
  parentScreen?: string;
  /** `PP_LOCATIONPAGE_SCREEN` when home wants a place for itself and not for a search. */
  onSearchBarTap?: string;
};

/** Takes chosen places to where they were wanted, and leaves the page. */
export function useSearchIn({ onSearchBarTap }: LocationPageParams) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { apply } = useSearchCopy('results');
  const recent = useRecentPlaces();
  const isFirstRun = useApp(state => selectAppConfig(state).isPropertySerachCriteria);

  const showResults = () => {
    if (isFirstRun) {
      dispatch(onBoardingScreenRender(false));
      dispatch(setPropertySearchCriteria(false));
    }
    navigation.navigate(routes.SRP_PAGE_ROUTE);
  };

  return {
    isFirstRun,
    showResults,
    /** Applies them at once: as home's own place, or to the results, where `begun` makes them another search. */
    searchIn(places: Places, begun?: Pick<Search, 'purpose' | 'category'>) {
      dispatch(resetMapBoxPropertiesAction());
      if (onSearchBarTap === consts.PP_LOCATIONPAGE_SCREEN) {
        const params = { parentScreen: consts.PP_LOCATIONPAGE_SCREEN, places };
        return navigation.navigate(routes.HOME_PAGE_ROUTE, params);
      }
      apply({ places, ...(begun && { ...begun, selection: null }) });
      showResults();
    },
    /** Keeps the city, with the districts that were chosen in it, among those searched lately. */
    remember(places: Places) {
      const [first] = places;
      if (!first || first.locationType === locationTypes.COUNTRY) return;
      const { city = first.title, cityId, locationType } = first;
      const whole = makePlace(locationTypes.CITY, {
        name: city,
        city,
        cityId,
        propertyFor: consts.PROPERTY_BUY,
      });
      recent.remember(whole, locationType === locationTypes.CITY ? undefined : places);
    },
  };
}
