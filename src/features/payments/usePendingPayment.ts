import { useEffect, useEffectEvent, useState } from 'react';
import { useCountdown, useTick } from '#/components/pages/clocks';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { backToListing } from './exits';
import {
  type CurrentStatus,
  currentPaymentStatusRequest,
  type InsightRouteParams,
  type InsightStatus,
  insightsOrder,
  paymentStatusRequest,
} from './state/purchase';

const WAIT_SECONDS = 600;
const POLL_SECONDS = 10;

/** Whole seconds in milliseconds; undefined unless they are positive. */
function milliseconds(seconds?: Id) {
  const whole = Math.trunc(Number(seconds));
  return whole > 0 ? whole * 1000 : undefined;
}

/** Polls a pending payment until it succeeds, fails or the wait is over, and then leaves the screen. */
export function usePendingPayment(checkoutId: string, purchase: InsightRouteParams) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  // The store may still hold the figures of an earlier payment.
  const [current, setCurrent] = useState<CurrentStatus>();
  const [until, setUntil] = useState(() => Date.now() + WAIT_SECONDS * 1000);

  const facts = useAnswer(currentPaymentStatusRequest.type, {
    ok({ data = {} }) {
      setCurrent(data);
      const wait = milliseconds(data.waitTimeInSec);
      if (wait) setUntil(Date.now() + wait);
    },
    // The payment may be confirmed all the same.
    failed: () => setCurrent({}),
  });
  const askFacts = useEffectEvent((checkoutId: string) => facts.send({ bodyData: { checkoutId } }));
  useEffect(() => askFacts(checkoutId), [checkoutId]);

  const { settle } = useUnsettled(insightsOrder.kind);
  useTeller(insightsOrder.kind);
  const end = (route: 'SUCCESS_SCREEN' | 'NEW_PAYMENT_FAILURE', answer: Body<InsightStatus>) => {
    settle();
    navigation.replace(routes[route], { ...purchase, answer });
  };
  const poll = useAnswer(paymentStatusRequest.type, {
    ok(answer) {
      if (answer.data?.isTransactionSuccess) end('SUCCESS_SCREEN', answer);
      else if (answer.data?.paymentStatus === 'failed') end('NEW_PAYMENT_FAILURE', answer);
    },
  });
  useTick(current ? (milliseconds(current.pollingTimeInSec) ?? POLL_SECONDS * 1000) : null, () => {
    const _bodyData = { checkoutId, isPendingRetry: true, package: insights.PROPERTY_INSIGHTS } as const;
    dispatch(paymentStatusRequest({ _bodyData }));
    // Any poll's response counts, as they may take longer than the period. Those of other checkouts are dropped.
    poll.expect();
  });

  const secondsLeft = useCountdown(until, () => backToListing(navigation, purchase.propertyId));
  return { amount: current?.amount, transactionId: current?.transactionId, secondsLeft };
}
