import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { SearchBoxButton } from '#/components/fields/SearchBox';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { countSet } from '#/domain/search/filters';
import { planCityLabel, planSelection } from '#/domain/search/plans';
import { CIRCULAR_HEADER, ProjectHeader } from '#/features/places/widgets/cities/ProjectHeader';
import { selectPlanSearch } from '#/features/search/selectors';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

type Props = { onPress: () => void; onFilterPress: () => void };

/** The bar with the chosen city, and the button that opens the filter page. */
export function LocationMuhakatatFilterWidget({ onPress, onFilterPress }: Props) {
  const city = useApp(state => planCityLabel(selectPlanSearch(state).locationInfo));
  const isFiltered = useApp(state => countSet(planSelection(selectPlanSearch(state))) > 0);
  return (
    <View style={styles.row}>
      <ProjectHeader
        headerType={CIRCULAR_HEADER}
        screenName={consts.MUHAKATAT_LIST}
        cityName={city}
        setOpenSearchByIdModal={onPress}
      />
      <SearchBoxButton
        shape="pill"
        aria-label={strings('filter.filters')}
        onPress={onFilterPress}
        style={isFiltered && styles.applied}
      >
        <Glyph name={ICONOGRAPHY.FILTER} size={18} color={isFiltered ? tone.accent : tone.quiet} />
      </SearchBoxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 4,
    backgroundColor: tone.white,
  },
  applied: { borderColor: tone.accent, backgroundColor: tone.accentTint },
});
