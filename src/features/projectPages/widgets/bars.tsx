import type { PlotItem } from '#/domain/development/records';
import { isOwnHold, isReservable } from '#/domain/reservation/reservation';
import { useOutlines } from '#/features/developments/useParent';
import { ContactBar } from '#/features/leads/widgets/ContactBar';
import type { BlockProps } from '#/features/listings/openListing';
import { usePersonId } from '#/features/session/selectors';

/** Stands for a holder whom the server doesn't name. */
const SOMEBODY = -1;

export function PlanBar({ listing }: BlockProps) {
  return <ContactBar listing={listing} kmlDataPlots={useOutlines(listing.view.id)} />;
}

/** The bar of a unit or plot. Only the loaded record opens a reservation: a card's status may be old. */
export function ChildBar({ listing }: BlockProps) {
  const { reservation }: PlotItem = listing.record;
  const { standing } = listing.view;
  const isPreReserved = standing === 'held';
  const userId = usePersonId();
  const isTaken = standing === 'reserved' || (isPreReserved && !isOwnHold(listing.record, userId));
  const reservedBy = isTaken ? (reservation?.userId ?? SOMEBODY) : null;
  const isOpen = isReservable(listing.record, userId) && listing.ready;
  return (
    <ContactBar listing={listing} reservation={{ reservedBy, isPreReserved, isReservable: isOpen, isOpen }} />
  );
}
