import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { standingOf } from '#/domain/listing/statuses';
import type { Amount } from '#/domain/money/money';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type EventParams, params } from '#/services/names/params';

/** The `propertyInfo` of the plot or unit that is being reserved, and what tells it from its neighbours. */
export type ReservedInfo = {
  /** A plot's number, a unit's reference. */
  number?: Id;
  title?: string;
  address?: string;
  city?: string;
  salePrice?: Amount;
  tags?: readonly { name?: string }[];
};

/** What the reserve sheet hands to the reservation page; a guest's travels through the sign-in. */
export type PassingData = {
  propertyId?: Id;
  /** The plan or project. */
  compoundId?: Id;
  /** What is paid to reserve. */
  amount?: Amount;
  plotDetail?: ReservedInfo;
  eventData?: EventParams;
  previousScreen?: string;
};

export type ReservationFlags = {
  /** A unit of a project, not a plot of a plan. */
  isUnitReserved?: boolean;
  /** Begun on a project's page. */
  fromCDP?: boolean;
  /** Begun on a plan's page. */
  fromMDP?: boolean;
};

export type Reservation = PassingData &
  ReservationFlags & {
    /** The name of the plan or project. */
    parentName?: string;
  };
export type ReservationParams = Reservation & { passingData?: PassingData };

export const reservationOf = ({ passingData = {}, ...own }: ReservationParams): Reservation => ({
  ...own,
  propertyId: own.propertyId || passingData.propertyId,
  compoundId: own.compoundId || passingData.compoundId,
  amount: own.amount || passingData.amount,
  plotDetail: own.plotDetail ?? passingData.plotDetail,
});

export type ReservedKind = 'unit' | 'plot';

export const reservedKind = ({ isUnitReserved, fromCDP }: ReservationFlags): ReservedKind =>
  isUnitReserved || fromCDP ? 'unit' : 'plot';

/** Opening the payment has held the unit or plot for this person. That must keep nobody from going on with their own. */
export const isOwnHold = ({ propertyInfo, reservation }: PlotItem, userId?: Id | null) =>
  standingOf(propertyInfo) === 'held' && same(reservation?.userId, userId);

/** Whether a unit or plot can be reserved now: it is free, and the server names the amount to pay, or it is their own hold. */
export const isReservable = (item: PlotItem, userId?: Id | null) =>
  isOwnHold(item, userId) ||
  (standingOf(item.propertyInfo) === 'free' && Number(item.reservation?.price) > 0);

/** The analytics property that names an item's first tag. */
export const statusEvent = (info?: Pick<ReservedInfo, 'tags'>) => ({
  property_status: info?.tags?.[0]?.name ?? '',
});

/** The properties of a reservation's analytics events. `plotType` names the page that a plot was reserved from. */
export function reservationEvent(
  reservation: Reservation,
  plotType: unknown = reservation.fromMDP ? consts.MDP_PAGE : consts.MDP_P,
): EventParams {
  const { eventData, plotDetail } = reservation;
  return reservedKind(reservation) === 'unit'
    ? { ...eventData, ...statusEvent(plotDetail) }
    : {
        [params.PLACEMENT]: consts.CTA_VIEWS,
        ...eventData,
        property_type: plotType,
        ...statusEvent(plotDetail),
      };
}

/** The time left on a hold as "4:05", without whole hours. Undefined once it has ended. */
export function holdTimeLeft(expiryAt: string | undefined, now = Date.now()) {
  const seconds = Math.trunc((new Date(expiryAt ?? now).getTime() - now) / 1000);
  if (!(seconds >= 0)) return undefined;
  return `${Math.floor((seconds % 3600) / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
