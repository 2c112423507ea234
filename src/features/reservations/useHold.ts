import type { Id } from '#/domain/listing/listingRecord';
import { type News, useUnsettled } from '#/features/unsettled/unsettled';
import { same } from '#/services/formats';
import { HOLD } from './state/hold';

/** The server holds at most one plot or unit for the signed-in user: the last one that they asked for. */
export function useHold(propertyId: Id) {
  const { held, keep, settle, tell } = useUnsettled<{ propertyId: Id }>(HOLD);
  /**
   * Whether the server may hold this plot or unit. A page that a link opened may have asked for another one
   * meanwhile, and a release would free that one.
   */
  const isHeld = () => same(held()?.propertyId, propertyId);
  return {
    isHeld,
    /** Shows a notice that the payment is still open, until the user has closed it. */
    remind(news: News) {
      if (!held()?.isRead) tell(news);
    },
    keep: () => keep({ propertyId }),
    settle() {
      if (isHeld()) settle();
    },
  };
}
