import type { Id } from '#/domain/listing/listingRecord';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { same } from '#/services/formats';
import { HOLD } from './state/hold';

/** The plot or unit that the server may hold for the signed-in person: one at a time, the last that they asked for. */
export function useHold(propertyId: Id) {
  const { held, keep, settle, tell } = useUnsettled<{ propertyId: Id }>(HOLD);
  /** Whether it is this one. A link's page may have asked for another meanwhile, which a release would free. */
  const isHeld = () => same(held()?.propertyId, propertyId);
  return {
    isHeld,
    tell,
    keep: () => keep({ propertyId }),
    settle() {
      if (isHeld()) settle();
    },
  };
}
