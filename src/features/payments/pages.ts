import type { Id } from '#/domain/listing/listingRecord';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PaymentSuccessScreen, PPPaymentSuccess } from './screens/commission/endings';
import { MarkPropertySection } from './screens/commission/MarkPropertySection';
import { InsightsPaymentScreen } from './screens/insights/InsightsPaymentScreen';
import { PendingPaymentLoader } from './screens/insights/PendingPaymentLoader';
import { PlanScreen } from './screens/insights/PlanScreen';
import { NewPaymentFailedScreen, SuccessScreen } from './screens/insights/results';
import { PaymentSection } from './screens/PaymentSection';
import type { InsightEnd, InsightRouteParams } from './state/purchase';
import type { PaidItem } from './useListingPayment';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PLAN_SCREEN]: { propertyId: Id };
    [routes.INSIGHTS_PAYMENT_SCREEN]: InsightRouteParams;
    [routes.PAYMENT_PENDING_VIEW]: InsightRouteParams;
    [routes.SUCCESS_SCREEN]: InsightEnd;
    [routes.NEW_PAYMENT_FAILURE]: InsightEnd;
    /** The listing that has just been marked as sold or rented. */
    [routes.COMMISSION_PAGE_ROUTE]: { id: Id; RentedFlag: boolean };
    [routes.COMMISSION_THANKS_PAGE_ROUTE]: undefined;
    [routes.PAYMENT_SECTION_SCREEN]: PaidItem & { amount: string };
    [routes.PAYMENT_RECEIPT_PAGE_ROUTE]: { transactionId?: Id; amount: Id };
  }
}

export const paymentsPages = screenTable({
  [routes.PLAN_SCREEN]: () => PlanScreen,
  [routes.INSIGHTS_PAYMENT_SCREEN]: () => InsightsPaymentScreen,
  [routes.PAYMENT_PENDING_VIEW]: () => PendingPaymentLoader,
  [routes.SUCCESS_SCREEN]: () => SuccessScreen,
  [routes.NEW_PAYMENT_FAILURE]: () => NewPaymentFailedScreen,
  [routes.COMMISSION_PAGE_ROUTE]: () => MarkPropertySection,
  [routes.COMMISSION_THANKS_PAGE_ROUTE]: () => PaymentSuccessScreen,
  [routes.PAYMENT_SECTION_SCREEN]: () => PaymentSection,
  [routes.PAYMENT_RECEIPT_PAGE_ROUTE]: () => PPPaymentSuccess,
});
