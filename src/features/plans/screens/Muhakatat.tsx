import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fetchRegions } from '#/features/search/state/pickers';
import { useWindowHeight } from '#/platform/windowSize';
import { useBus } from '#/services/bus';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useAsk } from '#/state/useAsk';
import { MuhakataFilter } from '../widgets/filters/MuhakataFilter';
import { MuhakatatFilterPage } from '../widgets/filters/MuhakatatFilterPage';
import { MuhakatatList } from '../widgets/list/MuhakatatList';
import { MasterPlanComingSoon } from '../widgets/MasterPlanComingSoon';
import { LocationMuhakatatFilterWidget } from '../widgets/place/LocationMuhakatatFilterWidget';
import { MuhakatatCityZoneSearch } from '../widgets/place/MuhakatatCityZoneSearch';

declare module '#/services/bus' {
  interface BusEvents {
    /** The header's place pill was pressed. */
    MASTERPLAN_LOCATION_MODAL: 6;
  }
}

type MuhakatatProps = {
  /**
   * Renders the projects tab's header. Its pills repeat the location bar and the chips in one row, so they show in
   * their place while the user scrolls down.
   */
  header: (hasPills: boolean) => ReactNode;
};

/** The master-plans side of the projects tab. */
export const Muhakatat = ({ header }: MuhakatatProps) =>
  flags.MASTERPLAN_COMING_SOON ? (
    <View style={styles.page}>
      {header(false)}
      <MasterPlanComingSoon />
    </View>
  ) : (
    <MuhakatatPropertyCatergory header={header} />
  );

function MuhakatatPropertyCatergory({ header }: MuhakatatProps) {
  const height = useWindowHeight() - 25;
  const places = useRef<SheetHandle>(null);
  const filters = useRef<SheetHandle>(null);
  const [hideSearchBar, setHideSearchBar] = useState(false);

  useAsk(fetchRegions({ filters: { propertyFor: consts.PROPERTY_BUY } }));
  const openPlaces = () => places.current?.open();
  useBus('MASTERPLAN_LOCATION_MODAL', openPlaces);

  return (
    <View style={styles.page}>
      {header(hideSearchBar)}
      {hideSearchBar ? null : (
        <>
          <LocationMuhakatatFilterWidget onPress={openPlaces} onFilterPress={() => filters.current?.open()} />
          <MuhakataFilter />
        </>
      )}
      <MuhakatatList setHideSearchBar={setHideSearchBar} />
      <Sheet ref={places} title={strings('muhaktatList.choosePlace')} height={height}>
        <MuhakatatCityZoneSearch closeModal={() => places.current?.close()} />
      </Sheet>
      <Sheet ref={filters} label={strings('filter.filters')} height={height} hasGrip={false}>
        <MuhakatatFilterPage onClose={() => filters.current?.close()} />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.page } });
