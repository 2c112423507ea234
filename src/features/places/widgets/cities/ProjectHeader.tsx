import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SearchBox } from '#/components/fields/SearchBox';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { getHeaderTitle } from '#/domain/places/places';
import { selectPlaceSearch } from '#/features/search/selectors';
import { trackEventName } from '#/services/analytics';
import { useBus } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { ProjectMasterplanLocationModal } from './ProjectMasterplanLocationModal';

declare module '#/services/bus' {
  interface BusEvents {
    /** A quick-filter bar asks for the filter sheet (1) or the city picker (2). */
    MAIN_TRAY_FILTER_OPEN: 1 | 2;
  }
}

export const CIRCULAR_HEADER = 'circularHeader';
export const FLAT_HEADER = 'flatHeader';

type BarProps = {
  screenName?: string;
  cityName?: string;
  setOpenSearchByIdModal?: (isOpen: true) => void;
};

/** `cityName` and `setOpenSearchByIdModal` count on the plan list only, which has a place and a picker of its own. */
type HeaderProps = BarProps & { headerType?: string; isProjectOnlySRP?: boolean };

/** The bar above a list of projects or plans: it shows the chosen place and opens the place picker. */
export function ProjectHeader({ headerType = FLAT_HEADER, isProjectOnlySRP, ...given }: HeaderProps) {
  const { screenName } = given;
  const [isOpen, setIsOpen] = useState(false);
  const cityName = useApp(state => getHeaderTitle(selectPlaceSearch(state).selectedLocationList));
  useBus('MAIN_TRAY_FILTER_OPEN', tray => tray === 2 && setIsOpen(true));
  const bar =
    screenName === consts.MUHAKATAT_LIST
      ? given
      : { screenName, cityName, setOpenSearchByIdModal: setIsOpen };
  return (
    <View style={[styles.header, isProjectOnlySRP && styles.lower]}>
      {headerType === FLAT_HEADER ? <FlatBar {...bar} /> : <CircularBar {...bar} />}
      <ProjectMasterplanLocationModal
        screenName={screenName}
        openSearchByIdModal={isOpen}
        setOpenSearchByIdModal={setIsOpen}
      />
    </View>
  );
}

function search({ screenName = '', setOpenSearchByIdModal }: BarProps) {
  setOpenSearchByIdModal?.(true);
  trackEventName(events.SEARCH_TAB_EVENT, { [params.SCREEN_TYPE]: screenName });
}

const CircularBar = (bar: BarProps) => (
  <SearchBox
    shape="pill"
    title={strings('searchRevamp.search')}
    text={bar.cityName}
    onPress={() => search(bar)}
  />
);

function FlatBar(bar: BarProps) {
  const navigation = useAppNavigation();
  return (
    <View testID="flat-bar" style={styles.flat}>
      <Touch aria-label={strings('app.back')} onPress={() => navigation.goBack()} style={styles.back}>
        <Picture source={ICONOGRAPHY.CHEVRONLEFT} size={20} tint={tone.ink} mirror="rtl" />
      </Touch>
      <Touch
        aria-label={[strings('searchRevamp.search'), bar.cityName].filter(Boolean).join(': ')}
        onPress={() => search(bar)}
        style={styles.place}
      >
        <Text numberOfLines={1}>{bar.cityName}</Text>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexGrow: 1, flexShrink: 1 },
  lower: { paddingTop: 8 },
  flat: {
    flexDirection: 'row',
    height: 44,
    borderBottomWidth: 1,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  back: { justifyContent: 'center', paddingStart: 16 },
  place: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
});
