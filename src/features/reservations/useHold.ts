import type { Id } from '#/domain/listing/listingRecord';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { same } from '#/services/formats';
import { HOLD } from './state/hold';

/** The plot or unit that the server may hold for the signed-in person: one at a time, the last that they asked for. */
export function useHold(propertyId: Id) {
  const { held, keep, settle, tell } = useUnsettled<{ propertyId: Id }>(HOLD);
  return {
    held,
    settle,
    tell,
    keep: () => keep({ propertyId }),
    /** What is reserved is held no more. Another that was asked for meanwhile still is. */
    reserved() {
      if (same(held()?.propertyId, propertyId)) settle();
    },
  };
}
