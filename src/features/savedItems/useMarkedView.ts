import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { partOf } from '#/domain/listing/marks';
import { viewOf } from '#/features/listings/place';
import { selectMarks } from '#/features/saved/selectors';
import { useApp } from '#/state/actions';

/** Reads a marked listing for its card: units and plots stand among the homes, and open as what they are. */
export function useMarkedView() {
  const marks = useApp(selectMarks);
  return (record: ListingRecord) => {
    const part = partOf(record, marks);
    return part ? listingView(record, part) : viewOf(record);
  };
}
