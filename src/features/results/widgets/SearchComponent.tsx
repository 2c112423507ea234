import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SearchBox, SearchBoxButton } from '#/components/fields/SearchBox';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type Places, placeLabel, returnSaudiRegionSelected } from '#/domain/places/places';
import { resetSearchedData } from '#/features/places/state/text';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';

type SearchProps = {
  handleFilterPress?: () => void;
  selectedLocationList: Places;
  noOfFilterSelected: number;
};

/** The way to the home page, the search box with the chosen places, and the way to the filters with their number. */
export function SearchComponent({
  handleFilterPress,
  selectedLocationList,
  noOfFilterSelected,
}: SearchProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const label = placeLabel(selectedLocationList);
  const search = () => {
    dispatch(resetSearchedData());
    navigation.navigate(routes.SEARCH_REVAMP_ROUTE_V2);
  };
  const isFiltered = noOfFilterSelected > 0;
  return (
    <View style={styles.row}>
      <Touch
        aria-label={strings('navigation.homePage')}
        onPress={() => navigation.navigate(routes.HOME_PAGE_ROUTE)}
        style={styles.home}
      >
        <Glyph name={ICONOGRAPHY.SELVAR} size={24} color={tone.accent} />
      </Touch>
      <SearchBox
        shape="results"
        title={strings('searchRevamp.search')}
        text={label}
        onPress={search}
        onClear={() => dispatch(srpOnSetSelectionLocation(returnSaudiRegionSelected()))}
      />
      <SearchBoxButton
        shape="results"
        aria-label={[strings('filter.filters'), noOfFilterSelected || ''].join(' ').trim()}
        onPress={() => handleFilterPress?.()}
        style={isFiltered && styles.filtered}
      >
        <Glyph name={ICONOGRAPHY.FILTER_NEW} size={20} color={isFiltered ? tone.accent : tone.quiet} />
        {isFiltered ? (
          <View style={styles.badge}>
            <Text style={styles.number}>{noOfFilterSelected}</Text>
          </View>
        ) : null}
      </SearchBoxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  home: { width: 32, alignItems: 'center', justifyContent: 'center' },
  filtered: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  badge: {
    position: 'absolute',
    top: -8,
    end: -8,
    minWidth: 22,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 9,
    borderColor: tone.white,
    backgroundColor: tone.accent,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraSmall(), color: tone.white },
});
