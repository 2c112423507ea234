import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { APPLE_PAY, handleEvents } from '#/domain/money/payment';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { getPaymentURLHyperpayPaymentUrl } from '#/services/paymentAddress';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { endPayment, toUpgradedRequirement } from './exits';
import { verdictOf } from './state/checkout';
import {
  checkoutIdOf,
  commissionOrder,
  subscriptionOrder,
  subscriptionPaymentLeft,
} from './state/listingPayment';
import { usePayment } from './usePayment';

/** What the payment section pays for: a listing's commission, or a requirement's subscription. */
export type PaidItem = {
  RentedFlag?: boolean;
  postPropertyId?: string;
  isSubscriptionPackage?: boolean;
  /** Where the subscription was started, for analytics events. */
  source?: string;
  matchmakerReqId?: Id;
};

export const subscriptionEvent = ({ source, matchmakerReqId }: PaidItem) => ({
  source,
  request_id: matchmakerReqId,
});

/** The payment section's continue button, and all that follows from it. */
export function useListingPayment(item: PaidItem, amount: number, entityName?: string) {
  const { RentedFlag, postPropertyId, isSubscriptionPackage, matchmakerReqId } = item;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const [problem, setProblem] = useState<string>();
  const isPaid = useRef(false);
  const listingOrder = { postPropertyId, entityName, productType: consts.PROPERTY, amount: String(amount) };

  const trackSubscription = (name: string, own = {}) => {
    if (isSubscriptionPackage) trackEventName(name, subscriptionEvent(item), own);
  };
  const refused = (message: string) => {
    setProblem(message);
    trackSubscription(events.MM_CARD_PAYMENT_FAILED);
  };

  const { step, busy, pay, hasOrder } = usePayment({
    order: isSubscriptionPackage ? subscriptionOrder : commissionOrder,
    item: isSubscriptionPackage ? matchmakerReqId : postPropertyId,
    amount,
    page(checkout) {
      const checkoutId = checkoutIdOf(checkout);
      if (!checkoutId) return;
      const label = strings(isSubscriptionPackage ? 'payment.premium' : 'commission.title');
      const locale = isRTL() ? consts.AR : consts.EN;
      return {
        route: routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
        url: getPaymentURLHyperpayPaymentUrl(checkoutId, amount, entityName ?? '', label, '', locale),
        title: 'propertyInsights.payment',
        fromMyProperty: true,
      };
    },
    outcomes: {
      stopped: setProblem,
      refused,
      answered({ data, message }) {
        if (verdictOf(data) === 'failed') return refused(message || strings('payment.notCompleted'));
        isPaid.current = true;
        trackSubscription(events.MM_CARD_PAYMENT_SUCCESS);
        if (isSubscriptionPackage) toUpgradedRequirement(navigation, matchmakerReqId);
        else {
          const params = { transactionId: data?.transactionId, amount: data?.amount ?? amount };
          endPayment(navigation, { route: routes.PAYMENT_RECEIPT_PAGE_ROUTE, params });
        }
      },
    },
  });

  const reportDropout = useEffectEvent(() => {
    // A payment that is under way or unconfirmed may have been charged.
    if (isSubscriptionPackage && step === 'idle' && !isPaid.current && !hasOrder())
      dispatch(subscriptionPaymentLeft({ requirementId: matchmakerReqId, source: item.source }));
  });
  useEffect(() => navigation.addListener('beforeRemove', () => reportDropout()), [navigation]);

  function handleNextButton() {
    const bodyData = isSubscriptionPackage ? { matchmakerReqId, entityName, amount } : listingOrder;
    const order = { data: { bodyData, isSubscriptionPackage } };
    if (step === 'unconfirmed') return pay(order);
    trackSubscription(events.MM_PAY_CONTINUE_CLICKED, {
      payment_method_selected: entityName === APPLE_PAY ? APPLE_PAY : 'card',
    });
    setProblem(entityName ? undefined : strings('payment.noMethod'));
    if (!entityName) return;
    pay(order);
    if (isSubscriptionPackage) return;
    trackEventName(RentedFlag ? events.MP_RENTED_PAYNOW : events.MP_SOLD_PAYNOW, {
      payment_option: handleEvents(entityName),
    });
  }

  return { step, busy, problem, clearProblem: () => setProblem(undefined), handleNextButton };
}
