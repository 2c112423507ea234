import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchBox } from '#/components/fields/SearchBox';
import { useIsSignedIn } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { ksaProperties, selectHome } from '../../state/home';
import { CityZoneSearchModal } from '../places/CityZoneSearchModal';

/** Begins a new search; the services' card of the whole country begins one here too. */
export function SearchInput({ category, opensAtOnce = false }: { category: string; opensAtOnce?: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const isWholeCountry = useApp(state => selectHome(state).ksaPropertyEnable === true);
  const [isOpen, setIsOpen] = useState(false);

  const search = (source = '') => {
    if (flags.IS_ENBALE_NEW_SEARCH_FLOW) {
      trackEventName(events.SEARCH_TAB_EVENT, {
        screen_type: consts.HOME_SCREEN_PAGE,
        login_status: isSignedIn,
      });
      navigation.navigate(routes.SEARCH_REVAMP_ROUTE_V2, {
        parentScreen: consts.HOME_SCREEN_PAGE,
        onSearchBarTap: source ? consts.HOME_SCREEN_PAGE : consts.PP_LOCATIONPAGE_SCREEN,
        isCommercialSelected: category,
      });
    } else {
      setIsOpen(true);
      trackEventName(events.SEARCH_CLICKED_EVENT, { screen_type: events.HOME_SCREEN });
    }
    dispatch(ksaProperties({ ksaPropertyEnable: false }));
  };
  const searchCountry = useEffectEvent(() => search(consts.KSA));
  useEffect(() => {
    if (isWholeCountry) searchCountry();
  }, [isWholeCountry]);
  const begin = useEffectEvent(() => search());
  useEffect(() => {
    if (opensAtOnce) begin();
  }, [opensAtOnce]);

  return (
    <>
      <SearchBox
        shape="home"
        title={strings('searchRevamp.newHintSearch')}
        onPress={() => search()}
        style={styles.box}
      />
      {isOpen ? <CityZoneSearchModal onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({ box: { marginHorizontal: 16 } });
