import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { newSrpLocationPayload } from '#/domain/listingBody';
import { getLocationInfoValue } from '#/domain/places';
import { generateHeaders } from '#/services/headers';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppDispatch } from '#/state/actions';
import { useFilterEvent } from '../events';
import { FilterSheet } from '../filters/FilterSheet';
import { resultsMode } from '../filters/modes';
import { useSearchCopy } from '../state/copies';
import { resetMapBoxPropertiesAction } from '../state/map';
import { fetchFeaturedAgents } from '../state/results';
import { useResults } from '../useResults';
import { CHIPS_HEIGHT, SrpNewHeader } from './SrpNewHeader';
import { useCollapse } from './useCollapse';
import { ViewBar } from './ViewBar';
import { VirediroPropertyList } from './VirediroPropertyList';

type PageProps = { isProjectOnlySRP: boolean; toggleListMap: (shown: { projectList: boolean }) => void };

/** The results as a list, below the search box. */
export function NewPropertyListPage({ isProjectOnlySRP, toggleListMap }: PageProps) {
  const dispatch = useAppDispatch();
  const { places } = useSearchCopy('results');
  const results = useResults(isProjectOnlySRP);
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  const { away, onMove } = useCollapse(CHIPS_HEIGHT);
  useFeaturedAgents();
  useThinEvent(results, isProjectOnlySRP);

  const filters = useRef<SheetHandle>(null);
  const handleFilterPress = () => {
    fireEvent(events.MAIN_FILTER_CLICKED, consts.SRP_LIST_PAGE);
    filters.current?.open();
  };
  const onPressViewMap = () => {
    dispatch(resetMapBoxPropertiesAction(true));
    fireEvent(events.SWITCH_TO_MAP_SRP_LIST_EVENT, consts.SRP_LIST_PAGE);
    fireEvent(events.MAP_VIEW_EVENT, consts.SRP_LIST_PAGE, { placement: consts.MAP_VIEW_MOBILE });
    toggleListMap({ projectList: false });
  };
  return (
    <View style={styles.page}>
      <SrpNewHeader handleFilterPress={handleFilterPress} away={away} />
      <VirediroPropertyList
        results={results}
        isProjectOnlySRP={isProjectOnlySRP}
        cover={CHIPS_HEIGHT}
        onMove={onMove}
      />
      <ViewBar onPressViewMap={onPressViewMap} eventParam={getLocationInfoValue(places)} />
      <FilterSheet ref={filters} mode={resultsMode} />
    </View>
  );
}

/** Agents are promoted in districts; a search that names none has none. */
function useFeaturedAgents() {
  const dispatch = useAppDispatch();
  const { places, purpose } = useSearchCopy('results');
  const { districtId = [] } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [first] = places;
  const filtersFeatureAgent = {
    propertyFor: purpose,
    countryId: first?.countryId || '1',
    cityId: first?.cityId,
    districtId,
  };
  const ask = useEffectEvent(() => {
    if (districtId.length) dispatch(fetchFeaturedAgents({ headers: generateHeaders(), filtersFeatureAgent }));
  });
  const question = JSON.stringify(filtersFeatureAgent);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each search
  useEffect(() => ask(), [question]);
}

/** Tells that a search found nothing, or only a few homes. */
function useThinEvent({ ok, count }: { ok: boolean; count: number }, isProjectOnlySRP: boolean) {
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  const tell = useEffectEvent(() => {
    if (count < consts.LRP_MIN_COUNT)
      fireEvent(count ? events.LRP_SHOW : events.NRP_SHOW, consts.SRP_LIST_PAGE);
  });
  useEffect(() => {
    if (ok) tell();
  }, [ok]);
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
