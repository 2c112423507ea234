import { useRef } from 'react';
import { useStore } from 'react-redux';
import { isRefusal } from '#/components/notices/outcomes';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { isOld } from '#/features/payments/orders';
import { reservationOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { hasUnsettled, pagesOf, useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { isElsewhere } from '#/platform/storage';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { KINDS } from './kinds';
import { outcomeOf } from './outcome';
import { HOLD, removeFromPreReserved } from './state/hold';
import { useHold } from './useHold';

export function LeftReservation({ item }: { item: string }) {
  const hold = useHold(item);
  useLeftOrder(reservationOrder, item, (end, order, status) => {
    if (end === 'paid') hold.reserved();
    const { compoundId } = order.asked.data.bodyData;
    const reservation = { propertyId: item, compoundId, ...(order.facts as Reservation) };
    if (end === 'open') {
      // It is held no more by then.
      if (isOld(order)) return;
      // Lists of what can be had leave it out meanwhile.
      const to = { route: routes.MUHAKATAT_RESERVATION_PAGE, params: reservation } as const;
      const { number } = reservation.plotDetail ?? {};
      // Whoever is about to pay for another one must not take this for theirs.
      const text = number ? `${strings(KINDS[reservedKind(reservation)].number)} ${number}` : undefined;
      return { title: 'payment.reservationOpen', text, link: 'payment.payNow', to };
    }
    const to = outcomeOf(reservation, status?.data);
    const link = 'payment.seeDetails';
    // Somebody else was faster, and the money comes back.
    if (end === 'paid' && !status?.data?.isReserveStatus)
      return { title: KINDS[reservedKind(reservation)].notReserved, link, to, isGood: false };
    return {
      title: end === 'paid' ? 'payment.reservationPaid' : 'payment.reservationFailed',
      link,
      to,
    };
  });
  return null;
}

/** Gives back the plot or unit that was held for a payment which is no more under way. */
export function LeftHold() {
  const isBeingPaid = useApp(state => hasUnsettled(state, reservationOrder.kind));
  const { held, settle } = useUnsettled(HOLD);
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
