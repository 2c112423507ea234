import type { Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import type { ReservationFlags, ReservedInfo } from '#/domain/reservation/reservation';
import type { EventParams } from '#/services/names/params';
import { plainAction } from '#/state/actions';

type Withdrawn = { withdrawSuccess?: boolean; amount?: Amount; RequestID?: Id; IBNNumber?: string };

type Reserved = ReservationFlags & {
  isReserve?: boolean;
  transactionid?: Id;
  refNumber?: Id;
  address?: string;
  reservedAmount?: Amount;
  salePrice?: Amount;
  /** The plot or unit, and the project of a unit. */
  propertyId?: Id;
  compoundId?: Id;
  masterPlanName?: string;
  plotData?: ReservedInfo;
  eventData?: EventParams;
};

/** What has succeeded: a withdrawal, a reservation, or else the registration for an auction. */
export type SuccessParams = Withdrawn & Reserved & { onDoneButton?: () => void };

declare module '#/state/actions' {
  interface AppActions {
    /** The success page was left by its button: the auctions forget that the wallet was entered from one of them. */
    SUCCESS_PAGE_DONE: undefined;
  }
}

export const successPageDone = plainAction('SUCCESS_PAGE_DONE');
