import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { getDefaultPrice } from '#/domain/search/filters';
import { PROPERTY_SORT_BY, propertySorting } from '#/domain/search/filterTables';
import { type ChildFilter, clearedUnitFilter, isFilterPageApplied } from '#/domain/units/childFilter';
import { unitFilterOf, unitMode } from '#/features/filters/modes';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { SortSheet } from '#/features/filters/widgets/quick/SortSheet';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import {
  resetFilterPageCompound,
  updateCurrentFilterScreenCompound,
  updateFilterDataUnit,
} from '../state/units';
import { useChildFilter, useChildList } from '../useChildList';
import { useOnLeave } from '../useOnLeave';
import { ChildrenPage } from '../widgets/ChildrenPage';
import { AvailableSwitch } from '../widgets/filter/AvailableSwitch';
import { FilterChip } from '../widgets/filter/FilterChip';
import { PurposeChip } from '../widgets/filter/PurposeChip';

/** All units of a project with their filters and order. Leaving clears all but the availability switch. */
export function CompoundAllUnits({ route }: ScreenProps<'ALL_UNITS_COMPOUND_SCREEN'>) {
  const { compoundId, propertyTypeParam } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const filterSheet = useRef<SheetHandle>(null);
  const sortSheet = useRef<SheetHandle>(null);
  const filter = useChildFilter('unit', compoundId);
  const write = (fields: ChildFilter) => updateFilterDataUnit({ ...fields, compoundId, page: 0 });

  // The list waits for the opening purpose to be in the filter.
  const [isReady, setIsReady] = useState(false);
  const start = useEffectEvent(() => {
    dispatch(write({ propertyFor: propertyTypeParam ?? '' }));
    setIsReady(true);
  });
  useLayoutEffect(() => start(), []);
  const list = useChildList('unit', 'full', isReady ? filter : undefined);
  useOnLeave(() => [
    resetFilterPageCompound(''),
    updateCurrentFilterScreenCompound(consts.COMPOUND_DETAIL_UNITS),
    write(clearedUnitFilter),
  ]);

  const clear = () => {
    dispatch(resetFilterPageCompound({ propertyFor: '', showAvailableOnly: false }));
    // The category is the project's, and decides which filters there are.
    dispatch(write({ ...clearedUnitFilter, type: filter.type, showAvailableOnly: false }));
  };

  const category = filter.type === consts.COMMERCIAL ? consts.COMMERCIAL : consts.RESIDENTIAL;
  const end = (
    <RoundButton
      source={ICONOGRAPHY.SORTING}
      iconSize={14}
      label={strings('filter.sortBy')}
      onPress={() => sortSheet.current?.open()}
    />
  );
  return (
    <ChildrenPage kind="unit" parentId={compoundId} list={list} onClear={clear} end={end}>
      <PurposeChip
        purpose={filter.propertyFor}
        onChoose={propertyFor => dispatch(write({ propertyFor, priceRange: getDefaultPrice(propertyFor) }))}
      />
      <FilterChip
        text={strings('filter.filters')}
        glyph={ICONOGRAPHY.FILTER_NEW}
        isSet={isFilterPageApplied(filter)}
        onPress={() => filterSheet.current?.open()}
      />
      <AvailableSwitch filter={filter} style={styles.last} />
      <FilterSheet
        ref={filterSheet}
        mode={unitMode(filter, write, category)}
        onCount={draft =>
          navigation.navigate(routes.UNIT_FILTER_PAGE_ROUTE, { compoundId, chosen: unitFilterOf(draft) })
        }
      />
      <SortSheet
        ref={sortSheet}
        chosen={propertySorting.find(({ id }) => id === filter.sort) ?? PROPERTY_SORT_BY}
        onChoose={({ id }) => dispatch(write({ sort: id }))}
      />
    </ChildrenPage>
  );
}

const styles = StyleSheet.create({
  last: { marginStart: 'auto' },
});
