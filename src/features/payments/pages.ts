import type { Id } from '#/domain/listing/listingRecord';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';

declare module '#/services/names/routes' {
  interface RouteParams {
    /** The listing that has just been marked as sold or rented. */
    [routes.COMMISSION_PAGE_ROUTE]: { id: Id; RentedFlag: boolean };
  }
}

export const paymentsPages = screenTable({});
