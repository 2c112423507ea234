import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { getLocationInfoValue } from '#/domain/places/places';
import { projectsMode, resultsMode } from '#/features/filters/modes';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { SrpNewHeader } from '#/features/results/widgets/SrpNewHeader';
import { useSearchCopy } from '#/features/search/state/copies';
import { resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { trackEventName } from '#/services/analytics';
import { useBus } from '#/services/bus';
import { events } from '#/services/names/events';
import { useApp, useAppDispatch } from '#/state/actions';
import { MapBoxSRP } from './MapBoxSRP';

type Props = {
  /** On the projects tab: the projects' copy of the search, and no header of its own. */
  isProjectOnlySRP?: boolean;
  onShowList: () => void;
};

/** The map mode of a results list, with its search header and filter sheet. */
export function SearchMap({ isProjectOnlySRP = false, onShowList }: Props) {
  const dispatch = useAppDispatch();
  const { places } = useSearchCopy(isProjectOnlySRP ? 'projects' : 'results');
  const isShown = useApp(state => state.mapboxReducer.isViewPropClicked);
  const isFocused = useIsFocused();
  // The location page hides the map, and can be left by a gesture that doesn't show it again.
  const show = useEffectEvent(() => isShown || dispatch(resetMapBoxPropertiesAction(true)));
  useEffect(() => {
    if (isFocused) show();
  }, [isFocused]);

  const filters = useRef<SheetHandle>(null);
  const handleFilterPress = () => {
    trackEventName(events.FILTER_SRP_LIST_EVENT, getLocationInfoValue(places));
    filters.current?.open();
  };
  useBus('MAIN_TRAY_FILTER_OPEN', tray => tray === 1 && isFocused && handleFilterPress());
  const showList = () => {
    const where = getLocationInfoValue(places);
    trackEventName(events.MAP_SRP_SWITCH_VIEW_EVENT, where, { switchview_type: 'Map' });
    trackEventName(events.SWITCH_TO_LIST_SRP_EVENT, where);
    onShowList();
  };

  return (
    <View style={styles.page}>
      {isProjectOnlySRP ? null : <SrpNewHeader handleFilterPress={handleFilterPress} />}
      {isShown ? <MapBoxSRP isProjectOnlySRP={isProjectOnlySRP} onShowList={showList} /> : null}
      <FilterSheet ref={filters} mode={isProjectOnlySRP ? projectsMode : resultsMode} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.page } });
