import type { Ref } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { selectSearch } from '#/features/search/selectors';
import { updateSortingBy } from '#/features/search/state/context';
import type { EventParams } from '#/services/names/params';
import { useApp, useAppDispatch } from '#/state/actions';
import { offeredSort, SortSheet } from './quick/SortSheet';

type SortingListProps = { ref?: Ref<SheetHandle>; eventParam?: EventParams };

/** The order of the results. */
export function SortingList({ ref, eventParam }: SortingListProps) {
  const dispatch = useAppDispatch();
  const sortBy = useApp(state => selectSearch(state).sortBy);
  const isVerifiedSRP = useApp(state => state.filterReducer.isVerifiedSRP);
  return (
    <SortSheet
      ref={ref}
      chosen={offeredSort(sortBy)}
      onChoose={sortBy => dispatch(updateSortingBy({ sortBy, isVerifiedSRP }))}
      eventParam={eventParam}
    />
  );
}
