import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { PickList, type PickRow } from '#/components/choices/PickList';
import { SearchTextField } from '#/components/fields/SearchBox';
import { showBanner } from '#/components/notices/Banner';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { wholeCountry } from '#/domain/places/geography';
import { type City, type PlaceRow, placeRows } from '#/domain/places/places';
import { placeRecord } from '#/domain/search/plans';
import { trackScreenEvent } from '#/features/places/state/searchModal';
import { selectPlanSearch } from '#/features/search/selectors';
import { updatePlanLocation } from '#/features/search/state/plans';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePlanCities } from './usePlanCities';
import { useSuggestedCities } from './useSuggestedCities';

type Row = PickRow & { place: PlaceRow };

const rowId = (cityId: unknown, zoneId?: unknown) => `${cityId || 0} ${zoneId || 0}`;

function rowOf(place: PlaceRow): Row {
  if (!('city' in place)) return { id: rowId(0), text: place.title, place };
  const end = String(Math.max(place.count, 0));
  return { id: rowId(place.city.cityId, place.zone?.id), text: place.title, end, place };
}

function sectionsOf(cities: readonly City[], opened?: City) {
  if (!cities.length) return [];
  const sections: { title?: string; rows: Row[] }[] = [{ rows: [] }];
  const options = { countOf: (place: Pick<City, 'muhakatatCount'>) => place.muhakatatCount };
  for (const place of placeRows(cities, opened, '', { ...options, startsWithCountry: true })) {
    if (place.kind === 'title') sections.push({ title: place.title, rows: [] });
    else sections.at(-1)?.rows.push(rowOf(place));
  }
  return sections;
}

const suggestedRow = (city: City) =>
  rowOf({ kind: 'city', title: city.title, count: Number(city.muhakatatCount ?? 0), city });

function trackPick(place: PlaceRow, searchText: string) {
  const { count = 0, city = undefined } = 'city' in place ? place : {};
  const record = {
    search_keyword: searchText,
    search_result_clicked: place.title,
    search_result_displayed: count < 0 ? 1 : count,
  };
  trackEventName(events.MDP_SEARCH_EVENT, record);
  trackEventName(events.CITY_DROPDOWN_CLICKED, record, {
    city_id: place.kind === 'city' ? city?.cityId : undefined,
  });
}

/** Chooses the place of the plan search: the whole country, a city, or one zone of a city. */
export function MuhakatatCityZoneSearch({ closeModal }: { closeModal: () => void }) {
  const dispatch = useAppDispatch();
  const stored = useApp(state => selectPlanSearch(state).locationInfo);
  const { cities, translated, hasFailed, retry } = usePlanCities();
  const [searchText, setSearchText] = useState('');
  const [selectedCityHaveZone, setSelectedCityHaveZone] = useState<City>();
  const suggested = useSuggestedCities(selectedCityHaveZone ? '' : searchText, cities);
  const seen = selectedCityHaveZone ? 'zones' : 'cities';
  useEffect(() => trackScreenEvent(seen, consts.PROPERTY_BUY), [seen]);

  const show = (city?: City) => {
    setSelectedCityHaveZone(city);
    setSearchText('');
  };
  function cityZoneItemPress({ place }: Row) {
    trackPick(place, searchText);
    const isPlace = 'city' in place;
    if (isPlace && place.kind !== 'zones' && place.count <= 0) {
      showBanner({ title: strings('muhaktatList.noPlansIn', { place: place.title }), autoHide: true });
    } else if (place.kind === 'city' && place.city.zones?.length) show(place.city);
    else {
      dispatch(updatePlanLocation(isPlace ? placeRecord(place, translated, stored) : wholeCountry));
      closeModal();
    }
  }

  return (
    <View style={styles.page}>
      <SearchTextField
        placeholder={strings(selectedCityHaveZone ? 'searchRevamp.search' : 'muhaktatList.searchCity')}
        value={searchText}
        onChangeText={setSearchText}
        maxLength={40}
        style={styles.field}
      />
      {selectedCityHaveZone ? (
        <View style={styles.opened}>
          <Press
            look="soft"
            icon={ICONOGRAPHY.CHEVRONDOWN}
            iconSize={12}
            text={selectedCityHaveZone.title}
            onPress={() => show()}
            style={styles.city}
          />
          <Text style={styles.hint}>{strings('search.selectZone')}</Text>
        </View>
      ) : null}
      {cities ? (
        <PickList
          key={seen}
          sections={
            suggested.length
              ? [{ rows: suggested.map(suggestedRow), isFound: true }]
              : sectionsOf(cities, selectedCityHaveZone)
          }
          find={searchText}
          chosen={[rowId(stored?.cityId, selectedCityHaveZone && stored?.zoneId)]}
          onPick={cityZoneItemPress}
        />
      ) : hasFailed ? (
        <OutcomePage
          frame="body"
          tone="problem"
          title={strings('app.somethingWentWrong')}
          buttons={[again(retry)]}
        />
      ) : (
        <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 8 },
  field: { marginHorizontal: 16 },
  opened: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  city: { minHeight: 40 },
  hint: { color: tone.quiet },
});
