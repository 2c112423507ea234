import type { Reservation } from '#/domain/reservation/reservation';
import { reservationOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { hasUnsettled, useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { outcomeOf } from './outcome';
import { HOLD, removeFromPreReserved } from './state/hold';

export function LeftReservation({ subject }: { subject: string }) {
  const hold = useUnsettled(HOLD);
  useLeftOrder(reservationOrder, subject, (end, { asked, facts }, status) => {
    if (end === 'open') return;
    // What is reserved is held no more.
    if (end === 'paid') hold.settle();
    const { compoundId } = asked.data.bodyData;
    const reservation = { propertyId: subject, compoundId, ...(facts as Reservation) };
    return {
      title: end === 'paid' ? 'payment.reservationPaid' : 'payment.reservationFailed',
      link: 'payment.seeDetails',
      to: outcomeOf(reservation, status?.data),
    };
  });
  return null;
}

/** Gives back the plot or unit that was held for a payment which is no more under way. */
export function LeftHold() {
  const isBeingPaid = useApp(state => hasUnsettled(state, reservationOrder.kind));
  const { settle } = useUnsettled(HOLD);
  const release = useAnswer(removeFromPreReserved.type, { ok: settle });
  useAsking(() => {
    if (!isBeingPaid && !release.busy) release.send();
  }, isBeingPaid);
  return null;
}
