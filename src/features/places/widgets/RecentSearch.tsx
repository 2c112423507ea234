import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { PickLine } from '#/components/choices/PickList';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { locationTypes } from '#/domain/places/places';
import {
  openStored,
  type StoredSearch,
  searchesFor,
  storedTitle,
  storedTypes,
} from '#/domain/search/recentSearches';
import { searchTrackEvent } from '#/features/search/events';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { kindLabel } from '../placeLine';

const MOST = 3;

const kindOf = ({ districtId = [], cityId = [] }: StoredSearch) =>
  kindLabel(districtId.length ? locationTypes.DISTRICT : cityId.length ? locationTypes.CITY : undefined);

type RecentSearchProps = {
  /** Searches for this purpose. */
  propertyFor: string;
  /** The search stands in the results; they only have to be shown. */
  onReplayed: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The person's last searches; a press searches again with the same places and types. */
export function RecentSearch({ propertyFor, onReplayed, style }: RecentSearchProps) {
  const dispatch = useAppDispatch();
  const { apply } = useSearchCopy('results');
  const searches = useApp(state => selectSearch(state).previousRecentSearchItems);
  const isSignedIn = useApp(state => selectSession(state).isLoginDone);
  const previous_screen = useApp(state => state.postPropertyReducer.screenData.Current_Screen);

  const replay = (stored: StoredSearch) => {
    report(stored, { previous_screen, login_status: isSignedIn });
    Keyboard.dismiss();
    apply(openStored(stored));
    dispatch(resetMapBoxPropertiesAction());
    onReplayed();
  };

  const offered = searchesFor(propertyFor, searches).slice(0, MOST);
  if (!offered.length) return null;
  return (
    <View style={style}>
      <Text role="heading" style={styles.title}>
        {strings('searchRevamp.titleRecentSearch')}
      </Text>
      {offered.map((stored, index) => (
        <PickLine
          key={stored.id ?? stored.searchTimestamp ?? index}
          row={{
            id: index,
            text: storedTitle(stored),
            more: storedTypes(stored),
            end: kindOf(stored),
            icon: ICONOGRAPHY.CLOCK,
          }}
          onPick={() => replay(stored)}
        />
      ))}
    </View>
  );
}

function report(stored: StoredSearch, common: { previous_screen?: string; login_status?: boolean }) {
  const { district = [], districtId = [], city = [], cityId = [], country = [], countryId = [] } = stored;
  const names = district.join(',');
  const value = names || (city[0] ?? country[0]);
  const place = { service: stored.propertyForSlug, district_list: names, district_count: district.length };
  searchTrackEvent({
    ...place,
    recentSearch: true,
    previous_screen: common.previous_screen,
    search_result_clicked: value,
    city: city[0],
    city_id: cityId[0],
    search_type: kindOf(stored),
  });
  trackEventName(events.RECENT_SEARCH_CLICK_EVENT, {
    ...common,
    ...place,
    recent_search_value: value,
    screen_type: consts.SEARCH_SCREEN,
    country_id: countryId.join(','),
    cityId: cityId[0],
    district_id: districtId.join(','),
  });
}

const styles = StyleSheet.create({
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmallRegular(),
    paddingTop: 16,
    paddingBottom: 4,
    color: tone.quiet,
  },
});
