/*
 * Offers a button for buying, one for renting and, where auctions are enabled, one to the auction
 * list. A press on buy or rent records a click event, rewrites the search held in the store and
 * then opens the home page. The auction button only navigates and leaves the search as it is.
 */
import { StyleSheet, View } from 'react-native';
import { AuctionOutlineSVG } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { SideScroll } from '#/components/lists/SideScroll';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { selectSearch } from '#/features/search/selectors';
import {
  updateFilterSelection,
  updateLocation,
  updatePropertyType,
  updateSortingBy,
} from '#/features/search/state/context';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

/**
 * `service` serves as list key, event value and new property status at once. `as const` keeps each
 * `text` a literal type instead of a plain string.
 */
const PURPOSES = [
  { service: consts.PROPERTY_BUY, text: 'filter.buy', icon: ICONOGRAPHY.BUY },
  { service: consts.PROPERTY_RENT, text: 'filter.Rent', icon: ICONOGRAPHY.RENT },
] as const;

/** Begins a search anew: the person's city stays, its zone and all filters go. */
export function NewSearchProperty({ hasAuctions = flags.IS_AUCTION_ENABLE }: { hasAuctions?: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const locationInfo = useApp(state => selectSearch(state).locationInfo);

  // Without a `locationInfo` only the property status changes: no location is written, and filters
  // and sorting stay untouched. The dispatches come before the navigation, so the home page opens
  // on the new search.
  const begin = (service: string) => {
    trackEventName(events.TAB_CLICKED_EVENT, {
      screen_name: consts.HOME,
      service,
      property_category: consts.DOMESTIC,
      tab_name: service,
    });
    // The spread keeps the city's fields, and the nulls after it must stay after it, or the old
    // zone and district would win and remain in the store beside the new purpose.
    if (locationInfo)
      dispatch(
        updateLocation({
          ...locationInfo,
          zoneName: null,
          zoneNameAr: null,
          zoneId: null,
          districtId: null,
          kmlFor: consts.ZONE,
          kmlUpdateRequied: true,
        }),
      );
    dispatch(updatePropertyType({ propertyStatus: service }));
    if (locationInfo) {
      dispatch(updateFilterSelection());
      dispatch(updateSortingBy({ isVerifiedSRP: false }));
    }
    // `Boolean` sends a plain flag instead of the location record: a held location gives true,
    // none gives false.
    navigation.navigate(routes.HOME_PAGE_ROUTE, {
      openLocationPoup: Boolean(locationInfo),
      [params.PREVIOUS_SCREEN]: consts.HOME_SCREEN_PAGE,
    });
  };

  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        {strings('home.startNewSearch')}
      </Text>
      <SideScroll contentStyle={styles.row}>
        {PURPOSES.map(({ service, text, icon }) => (
          <Press
            key={service}
            look="outlined"
            text={strings(text)}
            icon={icon}
            iconSize={17}
            onPress={() => begin(service)}
          />
        ))}
        {hasAuctions ? (
          <Press
            look="outlined"
            text={strings('navigation.auction')}
            icon={AuctionOutlineSVG}
            onPress={() => navigation.navigate(routes.AUCTION_LIST_PAGE_ROUTE)}
          />
        ) : null}
      </SideScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  row: { gap: 12 },
});
