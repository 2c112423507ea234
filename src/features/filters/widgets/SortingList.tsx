import type { Ref } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { PROPERTY_SORT_BY, propertySorting } from '#/domain/search/filterTables';
import { selectSearch } from '#/features/search/selectors';
import { updateSortingBy } from '#/features/search/state/context';
import { same } from '#/services/formats';
import type { EventParams } from '#/services/names/params';
import { useApp, useAppDispatch } from '#/state/actions';
import { SortSheet } from './quick/SortSheet';

type SortingListProps = { ref?: Ref<SheetHandle>; eventParam?: EventParams };

/** The order of the results. One that is no longer offered counts as the usual one. */
export function SortingList({ ref, eventParam }: SortingListProps) {
  const dispatch = useAppDispatch();
  const sortBy = useApp(state => selectSearch(state).sortBy);
  const isVerifiedSRP = useApp(state => state.filterReducer.isVerifiedSRP);
  const held = propertySorting.find(({ id }) => same(id, sortBy?.id)) ?? PROPERTY_SORT_BY;
  return (
    <SortSheet
      ref={ref}
      chosen={sortBy && held}
      onChoose={sortBy => dispatch(updateSortingBy({ sortBy, isVerifiedSRP }))}
      eventParam={eventParam}
    />
  );
}
