import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { SearchBox } from '#/components/fields/SearchBox';
import { NewHeader } from '#/components/headers/NewHeader';
import { Live } from '#/components/notices/Live';
import { Loader } from '#/components/notices/Loader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle, SheetHead } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { toPoint } from '#/domain/places/geo';
import {
  type ChosenCity,
  type ChosenDistrict,
  MAX_DISTRICT_LIST,
  toggleDistrict,
  viewModeOf,
} from '#/domain/requirement/places';
import { useDistricts } from '#/features/posting/usePlaceLists';
import { selectPickers } from '#/features/search/selectors';
import { fetchAllCityZone } from '#/features/search/state/pickers';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type ParamsOf, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { DistrictChips } from './DistrictChips';
import { DistrictList } from './DistrictList';
import { MapboxSYR } from './MapboxSYR';
import { usePlaces } from './usePlaces';

type Params = Partial<ParamsOf<'SHARE_REQUIREMENT_MAP_VIEW'>>;

/** Up to five districts of the requirement's city, from the map or the list. */
export function ShareRequirementMapView({ route }: ScreenProps<'SHARE_REQUIREMENT_MAP_VIEW'>) {
  const navigation = useAppNavigation();
  const params = route?.params ?? {};
  const { id, name, selectedItem } = params.selectedCityItem ?? {};
  if (id != null) return <DistrictChoice city={{ id, name: name ?? selectedItem?.name ?? '' }} {...params} />;
  const text = strings('lite.postRequirement.selectCity');
  return (
    <Page>
      <NewHeader title={strings('lite.postRequirement.selectDistricts')} handleBackNav />
      <OutcomePage
        frame="body"
        tone="empty"
        picture={files.brokers}
        title={strings('requirementForm.cityFirst')}
        buttons={[{ text, onPress: () => navigation.replace(routes.CITYSELECTION_VIEW, {}) }]}
      />
    </Page>
  );
}

/** Whether the city has district outlines, and its centre. Without the cities' list, it has none. */
function useCityMap(cityId: ChosenCity['id']) {
  const cities = useApp(state => selectPickers(state).cityZoneList);
  const hasFailed = useApp(state => selectPickers(state).cityZoneFail);
  useAsk(!cities && fetchAllCityZone());
  const entry = cities?.find(({ id }) => same(id, cityId));
  return {
    isKnown: Boolean(cities || hasFailed),
    hasOutlines: Boolean(entry?.isKmlAvailable),
    centre: toPoint(entry?.centerCoordinates),
  };
}

const idsOf = (districts: readonly ChosenDistrict[]) => districts.map(({ id }) => id).join(',');

function DistrictChoice({ city, cityflow, locationInfo, source }: Params & { city: ChosenCity }) {
  const navigation = useAppNavigation();
  const sheet = useRef<SheetHandle>(null);
  const places = usePlaces();
  const districts = useDistricts(city.id, 'listing');
  const { isKnown, hasOutlines, centre } = useCityMap(city.id);
  // A draft: only Continue writes it into the form.
  const [chosen, setChosen] = useState(same(places.city?.id, city.id) ? places.districts : []);
  const [wasRefused, setWasRefused] = useState(false);
  const [isListOpen, setIsListOpen] = useState(false);

  const toggle = (district: ChosenDistrict) => {
    const next = toggleDistrict(chosen, district);
    setWasRefused(next === chosen);
    setChosen(next);
  };
  const submit = () => {
    places.chooseCity(city);
    places.setDistricts(chosen);
    trackEventName(events.MM_SELECTED_DISTRICT, {
      view_mode: viewModeOf(chosen),
      selected_districts: idsOf(chosen),
      selection_point: cityflow ? consts.CITY_FLOW : consts.OUTSIDE_CITY_FLOW,
    });
    navigation.navigate(routes.POST_SHARE_REQUIREMENT, source ? { source } : {});
  };
  const trackBack = () =>
    trackEventName(events.MM_DISTRICT_SELECTED_BACK_EVENT, {
      city: city.name,
      selected_districts: idsOf(chosen),
    });

  const title = `${strings('lite.postRequirement.selectDistricts')} ${strings('lite.postRequirement.in')} ${city.name}`;
  const left = countText(MAX_DISTRICT_LIST - chosen.length);
  const list = (
    <DistrictList districts={districts} chosen={chosen} onToggle={toggle} autoFocus={hasOutlines} />
  );
  const count = <Text style={[styles.count, wasRefused && styles.refused]}>{left}</Text>;
  // The open list lies over the page and has the same foot, but the count is to be said once.
  const foot = (isCovered: boolean) => (
    <PageFoot>
      {isCovered ? count : <Live says={left}>{count}</Live>}
      <DistrictChips districts={chosen} onRemove={toggle} />
      <Press
        look="filled"
        text={strings('postRequirement.continue')}
        disabled={!chosen.length}
        onPress={submit}
      />
    </PageFoot>
  );

  return (
    <Page>
      <NewHeader title={title} handleBackNav handleEvents={hasOutlines ? undefined : trackBack} />
      <View style={styles.body}>
        {!isKnown ? (
          <Loader isLoading />
        ) : hasOutlines ? (
          <>
            <MapboxSYR
              cityId={city.id}
              zoneId={locationInfo?.zoneId}
              centre={centre}
              chosen={chosen}
              onToggle={toggle}
            />
            <SearchBox
              title={strings('postProperty.basics.searchDistrict')}
              onPress={() => {
                setIsListOpen(true);
                sheet.current?.open();
              }}
              style={styles.search}
            />
          </>
        ) : (
          list
        )}
      </View>
      {foot(isListOpen)}
      <Sheet ref={sheet} label={title} height={device.size.height} onHide={() => setIsListOpen(false)}>
        <SheetHead
          title={title}
          onClose={() => {
            trackBack();
            sheet.current?.close();
          }}
        />
        {list}
        {foot(false)}
      </Sheet>
    </Page>
  );
}

function countText(count: number) {
  if (count === MAX_DISTRICT_LIST) return strings('lite.postRequirement.msg');
  return count > 0
    ? strings('lite.postRequirement.selectionCount', { count })
    : strings('lite.postRequirement.reachedLimit');
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  search: { position: 'absolute', top: 12, start: 16, end: 16 },
  count: { ...fontSize.fontSizeSmallRegular(), color: tone.slate },
  refused: { color: tone.red },
});
