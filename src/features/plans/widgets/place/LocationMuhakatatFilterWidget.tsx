import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { countSet } from '#/domain/search/filters';
import { selectPlanSearch } from '#/features/search/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { isRTL, strings } from '#/services/texts';
import { useApp } from '#/state/actions';

type Props = { onPress: () => void; onFilterPress: () => void };

/** The bar with the chosen city, and the button that opens the filter page. */
export function LocationMuhakatatFilterWidget({ onPress, onFilterPress }: Props) {
  const { cityName, cityNameAr } = useApp(state => selectPlanSearch(state).locationInfo) ?? {};
  const isFiltered = useApp(state => countSet(selectPlanSearch(state).selectedFilter) > 0);
  const city = (isRTL() ? cityNameAr : cityName) ?? '';
  const press = () => {
    onPress();
    trackEventName(events.SEARCH_TAB_EVENT, { [params.SCREEN_TYPE]: consts.MUHAKATAT_LIST });
  };
  return (
    <View style={styles.row}>
      <Touch
        aria-label={`${strings('muhaktatList.choosePlace')}: ${city}`}
        onPress={press}
        style={[styles.pill, styles.place]}
      >
        <Glyph name={ICONOGRAPHY.SEARCH} size={18} color={tone.quiet} />
        <Text numberOfLines={1} style={styles.city}>
          {city}
        </Text>
      </Touch>
      <Touch
        aria-label={strings('filter.filters')}
        onPress={onFilterPress}
        style={[styles.pill, styles.filters, isFiltered && styles.applied]}
      >
        <Glyph name={ICONOGRAPHY.FILTER} size={18} color={isFiltered ? tone.accent : tone.ink} />
      </Touch>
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
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: tone.edge,
  },
  place: { flex: 1, gap: 10, paddingHorizontal: 16 },
  filters: { width: 44, justifyContent: 'center' },
  applied: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  city: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flex: 1, color: tone.ink },
});
