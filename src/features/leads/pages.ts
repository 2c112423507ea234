import type { Id } from '#/domain/listing/listingRecord';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { RequestCallbackSuccessScreen } from './screens/RequestCallbackSuccessScreen';

declare module '#/services/names/routes' {
  interface RouteParams {
    /** The listing comes from the store: see `updateSuccessScreenPropertyItem`. */
    [routes.REQUEST_CALLBACK_SUCCESS_SCREEN]: {
      params: {
        /** The user asked for a call back; otherwise they called. */
        isRCB?: boolean;
        /** The page that the contact started from. */
        screen_type?: string;
        // A sign-in by link passes these too.
        entityId?: Id;
        entityType?: Id;
        srcPageValue?: Id;
      };
    };
  }
}

export const leadsPages = screenTable({
  [routes.REQUEST_CALLBACK_SUCCESS_SCREEN]: () => RequestCallbackSuccessScreen,
});
