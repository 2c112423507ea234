import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { showFailure, showProblem } from '#/components/notices/outcomes';
import { DOORS } from '#/domain/content/doors';
import { offeredMethods, type PaymentEntity } from '#/domain/money/payment';
import {
  holdTimeLeft,
  type Reservation,
  reservationEvent,
  reservationOf,
  reservedKind,
} from '#/domain/reservation/reservation';
import { selectOutlines } from '#/features/developments/selectors';
import { fetchMuhakatatDetail } from '#/features/developments/state/plan';
import { selectEventData } from '#/features/listings/openListing';
import type { Body } from '#/features/listings/state/detail/actions';
import { closeBeneath } from '#/features/payments/exits';
import { openingProblem } from '#/features/payments/problems';
import {
  fecthPaymentOptions,
  type PaymentOptions,
  type PaymentStatusInfo,
  reservationOrder,
  verdictOf,
} from '#/features/payments/state/checkout';
import { usePayment } from '#/features/payments/usePayment';
import { updateFilterDataPlots, updateFilterDataPlotsAction } from '#/features/units/state/plots';
import { useTeller } from '#/features/unsettled/unsettled';
import { device } from '#/platform/device';
import { alone } from '#/platform/storage';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type Destination, routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import { getMasterplanHyperpayPaymentUrl } from '#/services/paymentAddress';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { replaceWithItem, useSuggestions } from './exits';
import { outcomeOf } from './outcome';
import { HOLD, removeFromPreReserved } from './state/hold';
import { useHold } from './useHold';

const type = consts.PRODUCT_TYPE_MASTERPLAN;

/**
 * Pays for one reservation. The request for the payment options also tells whether the item is still
 * available, and makes the server hold it for the user. The page sends this request when it opens, and again
 * before every checkout.
 */
export function useReservation(reservation: Reservation, onTimeUp: () => void) {
  const { propertyId = '', compoundId = '', amount = '' } = reservation;
  const store = useStore() as AppStore;
  const kind = reservedKind(reservation);
  const navigation = useAppNavigation();
  const suggestions = useSuggestions(reservation);
  const [methods, setMethods] = useState<readonly PaymentEntity[] | 'failed'>();
  const [chosen, choose] = useState<string>();
  /** The method and the hold's end as they were when the running payment began. */
  const attempt = useRef({ entityName: '', expiryAt: '' });

  // The app remembers the hold, to release the item if the user leaves without paying or the app ends.
  const hold = useHold(propertyId);
  useTeller(HOLD);
  useTeller(reservationOrder.kind);
  // If the user opens another tab, it finds the hold too. Without this lock, it would release the item.
  useEffect(() => {
    let leave = () => {};
    const left = new Promise<void>(done => {
      leave = done;
    });
    alone(HOLD, () => left);
    return () => leave();
  }, []);

  const withEvents = () => ({ ...reservation, eventData: selectEventData(store.getState()) });
  const track = (name: string, own?: object) =>
    trackEventName(name, { ...own }, reservationEvent(withEvents()));
  /** The plots map below this page takes its colours from the outlines. */
  const refreshOutlines = () => {
    if (selectOutlines(store.getState(), compoundId))
      store.dispatch(fetchMuhakatatDetail({ propertyId: compoundId }));
  };
  const leaveFor = (page: Destination) => {
    refreshOutlines();
    goTo(navigation.replace, page);
  };
  const query = (statusOnly: boolean) => ({ data: { type, propertyId, compoundId, statusOnly } });
  const ifAvailable =
    (then?: (options: PaymentOptions) => void) =>
    ({ data = {} }: Body<PaymentOptions>) => {
      if (data.isAvailable === false) leaveFor(suggestions);
      else then?.(data);
    };
  const end = (status?: PaymentStatusInfo) => {
    leaveFor(outcomeOf(withEvents(), status));
    closeBeneath(
      navigation,
      (name, of: Reservation) =>
        name === routes.MUHAKATAT_RESERVATION_PAGE && same(reservationOf(of).propertyId, propertyId),
    );
  };

  const release = useAnswer(removeFromPreReserved.type, { ok: hold.settle });
  const availability = useAnswer(fecthPaymentOptions.type, { ok: ifAvailable() });
  const { step, busy, pay, hasOrder } = usePayment({
    order: reservationOrder,
    item: propertyId,
    facts: reservation,
    page({ data }) {
      if (!data?.checkoutId) return;
      const { entityName, expiryAt } = attempt.current;
      return {
        route: routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
        url: getMasterplanHyperpayPaymentUrl(data.checkoutId, amount, entityName, expiryAt),
        // Left out if the phone's clock is so wrong that the time seems to be over already.
        life: Math.max(Date.parse(expiryAt) - Date.now(), 0) || undefined,
        title: '',
        incognito: true,
        isBackIconShow: false,
        fromMasterplan: true,
      };
    },
    outcomes: {
      ready: () => load(),
      answered({ data }) {
        if (verdictOf(data) === 'paid') hold.settle();
        end(data);
      },
      refused: description => end({ isTransactionSuccess: false, description }),
      stopped: showFailure,
      timesUp() {
        onTimeUp();
        availability.send(query(true));
        if (hold.isHeld()) release.send();
        track(events.TIMES_UP_DISPLAYED);
      },
    },
  });
  /** Opens the user's order. It waits here until the new payment options have arrived. */
  const openOrder = useRef<() => void>(undefined);

  /** The methods may change: the server offers the wallet only while the balance covers the amount. */
  const offer = (entities: readonly PaymentEntity[]) => {
    const offered = offeredMethods(entities, device.os);
    setMethods(offered);
    return offered;
  };
  const first = useAnswer(fecthPaymentOptions.type, {
    ok: ifAvailable(({ entities = [] }) => offer(entities)),
    failed: () => setMethods('failed'),
  });
  const fresh = useAnswer(fecthPaymentOptions.type, {
    ok: ifAvailable(({ entities, expiryAt }) => {
      const entityName = chosen ?? '';
      if (entities && !offer(entities).some(method => method.entityName === entityName)) {
        choose(undefined);
        return showProblem(strings('payment.noMethod'));
      }
      attempt.current = { entityName, expiryAt: expiryAt ?? '' };
      openOrder.current?.();
      track(events.PROCEED_TO_PAY, {
        payment_method: entityName,
        timer_value: holdTimeLeft(expiryAt) ?? '0:00',
      });
    }),
    failed: (problem, _, status) => showFailure(openingProblem(problem, status)),
  });

  const askFor = (options: typeof first) => {
    hold.keep();
    options.send(query(false));
  };
  const load = () => askFor(first);
  const start = useEffectEvent(() => {
    if (kind === 'unit') return;
    store.dispatch(updateFilterDataPlots({ compoundId, showAvailableOnly: true }));
    store.dispatch(updateFilterDataPlotsAction({ showAvailableOnly: true }));
  });
  useEffect(() => start(), []);

  // The page below loads again at once: without this release, it would show the item as reserved.
  const giveBack = useEffectEvent(() => {
    if (hold.isHeld() && !hasOrder()) store.dispatch(removeFromPreReserved());
  });
  useEffect(() => navigation.addListener('beforeRemove', () => giveBack()), [navigation]);

  return {
    step,
    methods,
    chosen,
    choose,
    load,
    track,
    isAsking: first.busy || fresh.busy,
    isReleasing: availability.busy || release.busy,
    busy: busy || fresh.busy,
    handleCheckOut() {
      const bodyData = { id: propertyId, productType: type, entityName: chosen ?? '', compoundId };
      pay({ data: { bodyData } }, open => {
        openOrder.current = open;
        askFor(fresh);
      });
    },
    reserveAgain() {
      track(events.RESERVED_NOW_CLICKED_TIMEUP);
      refreshOutlines();
      replaceWithItem(navigation, reservation, DOORS[kind]({ id: propertyId, compoundId }));
    },
  };
}
