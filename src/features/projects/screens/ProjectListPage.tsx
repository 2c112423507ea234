import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { getLocationInfoValue } from '#/domain/places/places';
import { projectsMode } from '#/features/filters/modes';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { offeredSort, SortSheet } from '#/features/filters/widgets/quick/SortSheet';
import { selectProjectSort, updateProjectSortingBy } from '#/features/places/state/recent';
import { useListControls } from '#/features/results/useListControls';
import { ViewBar } from '#/features/results/widgets/ViewBar';
import { useSearchCopy } from '#/features/search/state/copies';
import { useBus } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { NewProjectList } from '../widgets/NewProjectList';

/** The list side of the projects tab, with its filter page and sorting. */
export function ProjectListPage({ onShowMap }: { onShowMap: () => void }) {
  const { trackFilterPress, prepareMap } = useListControls(true);
  const isFocused = useIsFocused();
  const filters = useRef<SheetHandle>(null);
  useBus('MAIN_TRAY_FILTER_OPEN', tray => {
    if (tray !== 1 || !isFocused) return;
    trackFilterPress();
    filters.current?.open();
  });
  const showMap = () => {
    prepareMap();
    onShowMap();
  };
  return (
    <View style={styles.page}>
      <NewProjectList />
      <SortingProjectList onPressViewMap={showMap} />
      <FilterSheet ref={filters} mode={projectsMode} />
    </View>
  );
}

function SortingProjectList({ onPressViewMap }: { onPressViewMap: () => void }) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const chosen = offeredSort(useApp(selectProjectSort));
  const { places, category } = useSearchCopy('projects');
  return (
    <>
      <ViewBar
        onPressViewMap={category === consts.COMMERCIAL ? undefined : onPressViewMap}
        sortBy={chosen}
        onPressSort={() => sheet.current?.open()}
      />
      <SortSheet
        ref={sheet}
        chosen={chosen}
        onChoose={sortBy => dispatch(updateProjectSortingBy({ sortBy }))}
        eventParam={getLocationInfoValue(places)}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
