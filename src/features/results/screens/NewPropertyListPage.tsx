import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { getLocationInfoValue } from '#/domain/places/places';
import { resultsMode } from '#/features/filters/modes';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { SortingList } from '#/features/filters/widgets/SortingList';
import { selectSearch } from '#/features/search/selectors';
import { readCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useCollapse } from '../useCollapse';
import { useListControls } from '../useListControls';
import { CHIPS_HEIGHT, SrpNewHeader } from '../widgets/SrpNewHeader';
import { ViewBar } from '../widgets/ViewBar';
import { VirediroPropertyList } from '../widgets/VirediroPropertyList';

type PageProps = {
  isProjectOnlySRP: boolean;
  matchmakerSuccess?: Id;
  toggleListMap: (shown: { projectList: boolean }) => void;
};

/** The results as a list, below the search box. */
export function NewPropertyListPage({ isProjectOnlySRP, matchmakerSuccess, toggleListMap }: PageProps) {
  const { trackFilterPress, prepareMap } = useListControls(isProjectOnlySRP);
  const { away, onMove } = useCollapse(CHIPS_HEIGHT);

  const filters = useRef<SheetHandle>(null);
  const handleFilterPress = () => {
    trackFilterPress();
    filters.current?.open();
  };
  const onPressViewMap = () => {
    prepareMap();
    toggleListMap({ projectList: false });
  };
  return (
    <View style={styles.page}>
      <SrpNewHeader handleFilterPress={handleFilterPress} away={away} />
      <VirediroPropertyList
        matchmakerSuccess={matchmakerSuccess}
        isProjectOnlySRP={isProjectOnlySRP}
        cover={CHIPS_HEIGHT}
        onMove={onMove}
      />
      <ResultsBar onPressViewMap={onPressViewMap} />
      <FilterSheet ref={filters} mode={resultsMode} />
    </View>
  );
}

/** Commercial listings have no map. */
function ResultsBar({ onPressViewMap }: { onPressViewMap: () => void }) {
  const sheet = useRef<SheetHandle>(null);
  const sortBy = useApp(state => selectSearch(state).sortBy);
  const hasMap = useApp(state => readCopy(state, 'results').category !== consts.COMMERCIAL);
  const eventParam = useApp(state => getLocationInfoValue(readCopy(state, 'results').places), shallowEqual);
  return (
    <>
      <ViewBar
        onPressViewMap={hasMap ? onPressViewMap : undefined}
        sortBy={sortBy}
        onPressSort={() => sheet.current?.open()}
      />
      <SortingList ref={sheet} eventParam={eventParam} />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
