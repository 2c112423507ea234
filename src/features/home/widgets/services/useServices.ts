import { useStore } from 'react-redux';
import { manageDistrictCityCountry } from '#/domain/search/recentSearches';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { selectSession } from '#/features/session/selectors';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { ksaProperties, selectHome } from '../../state/home';

const FROM_HOME = { screen_type: events.HOME_SCREEN };

/** Where the cards of the services lead, and the city of the last search, which names the first one. */
export function useServices(category: string) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const go = useDoor();
  const openSearch = useOpenSearch();
  const last = useApp(state => selectHome(state).popularSearchData?.recentSearches?.[0]);
  const isSignedIn = useApp(state => Boolean(selectSession(state).authToken));
  // Whether there are requirements decides where their card leads.
  useAsk(isSignedIn && getMoreInfoRequirements());

  const [cityId] = last?.cityId ?? [];
  const [city = ''] = last?.city ?? [];
  /** All homes for sale in the city of the last search, or a search field over the whole country. */
  const homes = () => {
    if (!last || !cityId) {
      trackEventName(events.KSA_CARD_CLICKED, FROM_HOME);
      store.dispatch(ksaProperties({ ksaPropertyEnable: true }));
      return;
    }
    const purpose = consts.PROPERTY_BUY;
    const places = manageDistrictCityCountry({ ...last, districtId: [], propertyForSlug: purpose });
    trackEventName(events.CITY_CARD_CLICKED, {
      ...FROM_HOME,
      [params.CITY]: city,
      [params.CITY_ID]: cityId,
      [params.SERVICE]: purpose,
    });
    openSearch({ purpose, category: consts.RESIDENTIAL, places, selection: null });
  };
  const form = () => {
    trackEventName(events.SYR_CARD_CLICKED);
    navigation.navigate(routes.POST_SHARE_REQUIREMENT);
  };
  const requirement = () => {
    trackEventName(events.SYR_CARD_CLICKED, FROM_HOME);
    go('requirements', {
      source: consts.HOMECTA,
      isForm: true,
      first: {
        isTopCta: false,
        entryPoint: consts.HOME,
        screenType: consts.HOMEPAGE,
        previousScreen: consts.HOME,
        propertyCategory: category,
      },
    });
  };
  const auctions = () => {
    trackEventName(events.AUCTION_CARD_CLICKED, FROM_HOME);
    navigation.navigate(routes.AUCTION_LIST_PAGE_ROUTE, { fromHome: true });
  };
  const plans = () => {
    trackEventName(events.MASTERPLAN_CARD_CLICKED, FROM_HOME);
    navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE, { fromHome: true });
  };
  return { lastCity: cityId ? city : '', open: { homes, form, requirement, auctions, plans } };
}
