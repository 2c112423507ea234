import type { Id } from '#/domain/listing/listingRecord';
import type { Reservation, ReservedInfo } from '#/domain/reservation/reservation';
import type { PaymentStatusInfo } from '#/features/payments/state/checkout';
import type { EventParams } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { FailedPreReservationTxn } from './screens/FailedPreReservationTxn';
import { MasterplanReservation } from './screens/MasterplanReservation';
import { MyBookingTabs } from './screens/MyBookingTabs';
import { PaymentFailed } from './screens/PaymentFailed';
import { CompoundAllReserveSuggestUnits, MuhakatatAllReserveSuggestPlots } from './screens/Suggestions';
import { TermsConditionsMuhakhatat } from './screens/TermsConditionsMuhakhatat';

type Ended = Omit<Reservation, 'amount' | 'plotDetail'> & { plotData?: ReservedInfo };
type Suggested = {
  compoundId?: Id;
  propertyTypeParam?: string;
  /** The analytics properties of the page from which it was reserved. */
  eventData?: EventParams;
  /** Shows the notice that the item was missed. */
  reserveSuggest?: boolean;
  /** Opened from the refund page. */
  isRefundStatus?: boolean;
};

declare module '#/services/names/routes' {
  interface RouteParams {
    /** `status` is the gateway's reason. */
    PAYMENT_FAILED: Ended & { transactionId?: Id; status?: string };
    FAILED_REGISTRATION: Ended & { isReserve?: boolean; payment?: PaymentStatusInfo };
    COMPOUND_ALL_RESERVE_SUGGEST_UNITS: Suggested;
    MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS: Suggested;
    /** 0 is the tab of plots, 1 that of units. */
    MUHAKATAT_MYBOOKINGS_PAGE: { tabIndex?: number } | undefined;
    MUHAKATAT_TERMS_PAGE: undefined;
  }
}

export const reservationsPages = screenTable({
  [routes.MUHAKATAT_RESERVATION_PAGE]: () => MasterplanReservation,
  [routes.PAYMENT_FAILED]: () => PaymentFailed,
  [routes.FAILED_REGISTRATION]: () => FailedPreReservationTxn,
  [routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS]: () => CompoundAllReserveSuggestUnits,
  [routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS]: () => MuhakatatAllReserveSuggestPlots,
  [routes.MUHAKATAT_MYBOOKINGS_PAGE]: () => MyBookingTabs,
  [routes.MUHAKATAT_TERMS_PAGE]: () => TermsConditionsMuhakhatat,
});
