import type { Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import { consts } from '#/services/names/consts';
import { params } from '#/services/names/params';
import { plainAction } from '#/state/actions';

type Withdrawn = { withdrawSuccess?: boolean; amount?: Amount; RequestID?: Id; IBNNumber?: string };

type Reserved = {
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
  plotData?: { tags?: readonly { name?: string }[] };
  eventData?: object;
  fromMDP?: boolean;
  isUnitReserved?: boolean;
  fromCDP?: boolean;
};

/** What has succeeded: a withdrawal, a reservation, a request to be notified of an auction, or else a registration. */
export type SuccessParams = Withdrawn &
  Reserved & { auctionNotify?: boolean; isBidDetailShow?: boolean; onDoneButton?: () => void };

declare module '#/state/actions' {
  interface AppActions {
    /** The success page was left by its button: the auctions forget that the wallet was entered from one of them. */
    SUCCESS_PAGE_DONE: undefined;
  }
}

export const successPageDone = plainAction('SUCCESS_PAGE_DONE');

export const isUnit = ({ isUnitReserved, fromCDP }: Reserved) => Boolean(isUnitReserved || fromCDP);

export function bookingsEvent(reserved: Reserved) {
  const { eventData, plotData, fromMDP } = reserved;
  const property_status = plotData?.tags?.[0]?.name ?? '';
  if (isUnit(reserved)) return { ...eventData, property_status };
  const property_type = fromMDP ? consts.MDP_PAGE : consts.MDP_P;
  return { [params.PLACEMENT]: consts.CTA_VIEWS, ...eventData, property_type, property_status };
}
