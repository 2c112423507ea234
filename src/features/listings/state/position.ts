import type { Id } from '#/domain/listing/listingRecord';
import { dataAction } from '#/state/actions';

declare module '#/state/actions' {
  interface AppActions {
    /** Which of the results is open, for "next" and "previous". A card knows only its row, so it gives its id. */
    UPDATE_CURRENT_POSITION: { data: { currentPosition: number } | { propertyId: Id } };
  }
}

export const setUpdateCurrentPosition = dataAction('UPDATE_CURRENT_POSITION');
