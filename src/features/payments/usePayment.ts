import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStay } from '#/components/pages/Sending';
import type { ParamsOf, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { Returned } from '#/services/payment';
import { strings } from '#/services/texts';
import { type ActionType, type AppActions, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { messageOf, serverMessage } from './problems';

/** `unconfirmed`: the card page has ended, but no verdict came, not even when asked again. */
export type PaymentStep = 'idle' | 'checkout' | 'page' | 'status' | 'unconfirmed';

type PageRoute = (typeof routes)['PAYMENT_WEBVIEW' | 'PAYMENT_WEBVIEW_PAGE_ROUTE'];
type Page = { route: PageRoute } & Omit<ParamsOf<PageRoute>, 'callBackFunction'>;

type Flow<C extends ActionType, S extends ActionType, Checkout, Status> = {
  /** The type of the request that opens an order; `pay` takes its payload. */
  checkout: C;
  /** The hosted page for a checkout response; undefined when the response has no checkout. */
  page: (checkout: Checkout) => Page | undefined;
  /** The request for the verdict, made from the query that the page returned with. */
  status: {
    type: S;
    payload: (returned: Record<string, string>, checkout: Checkout) => AppActions[S];
    /** Whether a successful response says how the payment ended; one that doesn't leaves it `unconfirmed`. */
    hasVerdict: (status: Status) => boolean;
  };
  outcomes: {
    /** The status request succeeded; whether the payment did is in its body. */
    answered: (status: Status) => void;
    /** The server refused the payment and said why. Without this callback a refusal counts as `unconfirmed`. */
    refused?: (message: string) => void;
    /** No order was opened, or the session ended before the verdict. */
    stopped: (message: string) => void;
    /** The payment has become `unconfirmed`. */
    unconfirmed?: () => void;
    /** The hosted page was closed without a result. */
    left?: () => void;
    timesUp?: () => void;
  };
};

const SERVER_ERROR = 500;
/** Statuses that turn the request away and say nothing about the payment: not signed in, timed out, too many. */
const TURNED_AWAY = [401, 403, 408, 429];

/**
 * One card payment: checkout, hosted page, status, outcome. It acts only on the responses to its own requests and
 * runs one payment at a time. A status request without a verdict is repeated once by itself; while a payment is then
 * unconfirmed, `pay` asks for its status again and opens no new order.
 */
export function usePayment<C extends ActionType, S extends ActionType, Checkout, Status>(
  flow: Flow<C, S, Checkout, Status>,
) {
  const navigation = useAppNavigation();
  const [step, setStep] = useState<PaymentStep>('idle');
  // Two taps may come before the next render.
  const now = useRef(step);
  const question = useRef<AppActions[S]>(undefined);
  const isRepeated = useRef(false);
  const moveTo = (next: PaymentStep) => {
    now.current = next;
    setStep(next);
  };

  function askAgain() {
    if (isRepeated.current) {
      moveTo('unconfirmed');
      return flow.outcomes.unconfirmed?.();
    }
    isRepeated.current = true;
    verify();
  }
  const status = useAnswer(flow.status.type, {
    ok(body) {
      if (!body || !flow.status.hasVerdict(body)) return askAgain();
      moveTo('idle');
      flow.outcomes.answered(body);
    },
    failed(error, _, code = SERVER_ERROR) {
      const reason = code < SERVER_ERROR && !TURNED_AWAY.includes(code) && serverMessage(error);
      if (!flow.outcomes.refused || !reason) return askAgain();
      moveTo('idle');
      flow.outcomes.refused(reason);
    },
  });
  const verify = () => {
    moveTo('status');
    (status.send as (payload: unknown) => void)(question.current);
  };

  const stop = (problem: unknown) => {
    moveTo('idle');
    flow.outcomes.stopped(messageOf(problem));
  };
  const checkout = useAnswer(flow.checkout, {
    ok(body) {
      const page = body && flow.page(body);
      if (!page) return stop(body?.status === false ? body : undefined);
      if (!navigation.isFocused()) return moveTo('idle');
      const { route, ...params } = page;
      const callBackFunction = (result?: Returned, isTimeUp?: boolean) => {
        if (now.current !== 'page') return;
        if (isTimeUp) {
          moveTo('idle');
          flow.outcomes.timesUp?.();
        } else if (result && result !== 'undefined') {
          question.current = flow.status.payload(typeof result === 'string' ? {} : result, body);
          verify();
        }
      };
      moveTo('page');
      navigation.navigate(route, { ...params, callBackFunction });
    },
    failed: stop,
  });

  const regainFocus = useEffectEvent(() => {
    if (now.current !== 'page') return;
    moveTo('idle');
    flow.outcomes.left?.();
  });
  useEffect(() => navigation.addListener('focus', () => regainFocus()), [navigation]);

  // A sign-out drops the responses that are waited for, and the next account must not ask about this order.
  const sessions = useApp(state => state.answers.sessions);
  const session = useRef(sessions);
  const signedOut = useEffectEvent(() => now.current !== 'idle' && stop(strings('payment.signedOut')));
  useEffect(() => {
    if (session.current !== sessions) signedOut();
    session.current = sessions;
  }, [sessions]);

  // Whoever left before the verdict might pay a second time.
  useStay(step === 'status');

  return {
    step,
    busy: step !== 'idle' && step !== 'unconfirmed',
    pay(order: AppActions[C]) {
      if (now.current === 'unconfirmed') return verify();
      if (now.current !== 'idle') return;
      isRepeated.current = false;
      moveTo('checkout');
      (checkout.send as (payload: unknown) => void)(order);
    },
  };
}
