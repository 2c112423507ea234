import { useEffect, useEffectEvent } from 'react';
import type { Reservation } from '#/domain/reservation/reservation';
import { reservationOrder } from '#/features/payments/state/checkout';
import { hasUnsettled, useUnsettled } from '#/features/payments/state/unsettled';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { useForeground } from '#/platform/life';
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
  const giveBack = useEffectEvent(() => {
    if (!isBeingPaid) release.send();
  });
  useEffect(() => {
    if (!isBeingPaid) giveBack();
  }, [isBeingPaid]);
  useForeground(() => giveBack());
  return null;
}
