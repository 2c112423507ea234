import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { resultsMode } from '#/features/filters/modes';
import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppDispatch } from '#/state/actions';
import { useCollapse } from '../useCollapse';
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
  const dispatch = useAppDispatch();
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  const { away, onMove } = useCollapse(CHIPS_HEIGHT);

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
        matchmakerSuccess={matchmakerSuccess}
        isProjectOnlySRP={isProjectOnlySRP}
        cover={CHIPS_HEIGHT}
        onMove={onMove}
      />
      <ViewBar onPressViewMap={onPressViewMap} />
      <FilterSheet ref={filters} mode={resultsMode} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
