import { useRef } from 'react';
import { useStore } from 'react-redux';
import { isRefusal } from '#/components/notices/outcomes';
import { useCountdown } from '#/components/pages/clocks';
import type { Id } from '#/domain/listing/listingRecord';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { closesAt, isClosed, type Payable } from '#/features/payments/orders';
import { reservationOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { pagesOf, useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { isElsewhere } from '#/platform/storage';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { KINDS } from './kinds';
import { outcomeOf } from './outcome';
import { HOLD, removeFromPreReserved } from './state/hold';
import { useHold } from './useHold';

export function LeftReservation({ item }: { item: string }) {
  const hold = useHold(item);
  const { tell } = useUnsettled(reservationOrder.kind);
  useLeftOrder(reservationOrder, item, (end, order, status) => {
    if (end === 'paid') hold.settle();
    const { compoundId } = order.asked.data.bodyData;
    const reservation = { propertyId: item, compoundId, ...(order.facts as Reservation) };
    const kind = KINDS[reservedKind(reservation)];
    const { number } = reservation.plotDetail ?? {};
    const text = number ? `${strings(kind.number)} ${number}` : undefined;
    if (end === 'open') {
      const to = { route: routes.MUHAKATAT_RESERVATION_PAGE, params: reservation };
      if (order.returned)
        return { title: strings('payment.unconfirmed'), text, link: strings('payment.checkAgain'), to };
      // Lists of what can be had leave it out while it is held. The invitation to pay goes with the hold.
      if (hold.isHeld() && !isClosed(order))
        hold.tell({ title: strings('payment.reservationOpen'), text, link: strings('payment.payNow'), to });
      return;
    }
    const to = outcomeOf(reservation, status?.data);
    // Somebody else was faster, and the money comes back.
    if (end === 'paid' && !status?.data?.isReserveStatus)
      return { title: strings(kind.notReserved), text, to };
    if (end === 'paid') return { title: strings('payment.reservationPaid'), text, to, isGood: true };
    // It goes with the payment page of any plot: whoever pays for another must not take it for theirs.
    tell({ title: strings('payment.reservationFailed'), text, to });
  });
  return null;
}

/** Gives back the plot or unit that was held for a payment which is no more under way. */
export function LeftHold() {
  const { sent, held, settle } = useUnsettled<{ propertyId: Id }>(HOLD);
  const { sent: order } = useUnsettled<Payable>(reservationOrder.kind, sent?.propertyId);
  const isBeingPaid = order !== undefined;
  // By then the server has given it back by itself.
  useCountdown(order && closesAt(order), settle);
  const store = useStore() as AppStore;
  const pages = () => pagesOf(store.getState(), HOLD);
  /** A page that has just closed has asked for the same release, which does for both while it is under way. */
  const hasJustClosed = useRef(pages() !== undefined);
  /** Somebody is about to pay for it in another tab, which sees to its end. */
  const isOthers = useRef(false);
  const release = useAnswer(removeFromPreReserved.type, {
    ok: settle,
    // Nothing is held any more.
    failed(reason, _, status) {
      if (isRefusal(reason, status)) settle();
    },
  });
  useAsking(async () => {
    if (!hasJustClosed.current) {
      isOthers.current ||= await isElsewhere(HOLD);
      // A page that has come meanwhile would lose what it holds, and what has been given back needs no second release.
      if (pages() || !held()) return;
    }
    hasJustClosed.current = false;
    if (!isOthers.current && !isBeingPaid && !release.busy) release.send();
  }, isBeingPaid);
  return null;
}
