import { useRef } from 'react';
import { useStore } from 'react-redux';
import { showFailure } from '#/components/notices/outcomes';
import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { itemOf } from '#/domain/listing/marks';
import { fetchSingleCompound, fetchSingleProperty } from '#/features/resultsMap/state/map';
import { isSaved, setSaved } from '#/features/saved/useSaved';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';

/**
 * Takes the presses on a web page's hearts. The page tells only an id, and saving needs the listing's kind and purpose:
 * so each press waits for its record, and for the presses before it.
 */
export function useMicrositeHearts() {
  const store = useStore() as AppStore;
  const waiting = useRef<(() => void)[]>([]);

  const finish = (record?: ListingRecord) => {
    if (record?.id) {
      const view = listingView(record);
      const item = itemOf(view);
      setSaved(store, item, !isSaved(store.getState(), item), { texts: view.kind });
    } else showFailure();
    waiting.current.shift();
    waiting.current[0]?.();
  };
  const then = { ok: ({ data }: { data?: ListingRecord }) => finish(data), failed: () => finish() };
  const property = useAnswer(fetchSingleProperty.type, then);
  const project = useAnswer(fetchSingleCompound.type, then);

  return (id: number, entity: string) => {
    const send = () =>
      entity ? project.send({ data: { propertyId: id } }) : property.send({ data: { id } });
    if (waiting.current.push(send) === 1) send();
  };
}
