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
      // While the server holds the plot or unit, lists of available ones leave it out, so this notice leads
      // the user back to it. The notice disappears when the hold ends.
      if (hold.isHeld() && !isClosed(order))
        hold.remind({ title: strings('payment.reservationOpen'), text, link: strings('payment.payNow'), to });
      return;
    }
    const to = outcomeOf(reservation, status?.data);
    // Somebody else was faster, and the money comes back.
    if (end === 'paid' && !status?.data?.isReserveStatus)
      return { title: strings(kind.notReserved), text, to };
    if (end === 'paid') return { title: strings('payment.reservationPaid'), text, to, isGood: true };
    // The user has been told, and hears only if it was paid after all.
    if (order.isRefused) return;
    // The notice disappears when the payment page of any plot opens: somebody who pays for another plot would
    // think that it means theirs.
    tell({ title: strings('payment.reservationFailed'), text, to });
  });
  return null;
}

/** Releases the plot or unit that the server still holds for a payment, once the user is no longer paying. */
export function LeftHold() {
  const { sent, held, settle } = useUnsettled<{ propertyId: Id }>(HOLD);
  const { sent: order } = useUnsettled<Payable>(reservationOrder.kind, sent?.propertyId);
  const isBeingPaid = order !== undefined && !order.isRefused;
  // When the time to pay is over, the server releases the plot or unit by itself.
  useCountdown(order && closesAt(order), settle);
  const store = useStore() as AppStore;
  const pages = () => pagesOf(store.getState(), HOLD);
  /** A payment page of this tab has just closed. If it releases the hold too, one request serves for both. */
  const hasJustClosed = useRef(pages() !== undefined);
  /** A payment page is open in another tab, and that tab will release the hold. */
  const isOthers = useRef(false);
  const release = useAnswer(removeFromPreReserved.type, {
    ok: settle,
    // The server refuses when it holds nothing any more.
    failed(reason, _, status) {
      if (isRefusal(reason, status)) settle();
    },
  });
  useAsking(async () => {
    if (!hasJustClosed.current) {
      isOthers.current ||= await isElsewhere(HOLD);
      // Meanwhile a payment page may have opened, which needs the hold, or the hold may have ended.
      if (pages() || !held()) return;
    }
    hasJustClosed.current = false;
    if (!isOthers.current && !isBeingPaid && !release.busy) release.send();
  }, isBeingPaid);
  return null;
}
