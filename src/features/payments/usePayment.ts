import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStay } from '#/components/pages/Sending';
import { selectSession } from '#/features/session/selectors';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { ask } from '#/platform/phone';
import { useAppNavigation } from '#/services/navigation';
import type { Returned } from '#/services/payment';
import { strings, type TextKey } from '#/services/texts';
import { type ActionType, type AppActions, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import {
  type HostedPage,
  isOld,
  NOT_FOUND,
  NOT_SIGNED_IN,
  type Order,
  type OrderKind,
  refusalOf,
  SERVER_ERROR,
} from './orders';
import { messageOf } from './problems';

/** `unconfirmed`: the card may have been charged, but no verdict came, not even when asked again. */
export type PaymentStep = 'idle' | 'checkout' | 'page' | 'status' | 'unconfirmed';

type Flow<C extends ActionType, S extends ActionType, Checkout, Status> = {
  order: OrderKind<C, S, Checkout, Status>;
  /** What is paid for. Of each subject, one order at a time waits for its verdict. */
  subject?: unknown;
  facts?: object;
  /** The hosted page for a checkout response; undefined when the response has no checkout. */
  page: (checkout: Checkout) => HostedPage | undefined;
  outcomes: {
    /** The payment has ended, or is `pending`: the body says how. */
    answered: (status: Status, order: AppActions[C], facts?: object) => void;
    /** The server refused the payment and said why. */
    refused?: (message: string) => void;
    /** No order was opened, or the session ended before the verdict. */
    stopped: (message: string) => void;
    /** The payment has become `unconfirmed`. */
    unconfirmed?: () => void;
    /** The hosted page was closed without a result. */
    left?: () => void;
    timesUp?: () => void;
    /** At each visit, once no verdict of an earlier order is waited for. */
    ready?: () => void;
  };
};

/**
 * One card payment: checkout, hosted page, status, outcome. It acts only on the responses to its own requests and
 * runs one payment at a time.
 *
 * An order is kept until the server has told how it ended, whatever becomes of its page, the session or the app. The
 * next press and the next visit ask for it first: if it was paid, it ends like any other; if not, a new order may
 * follow; and while that is open, the next press leads to the same hosted page. The server can't tell an order that
 * nobody has paid yet from one that the bank is at work on: its person can, and decides on a second one.
 */
export function usePayment<C extends ActionType, S extends ActionType, Checkout, Status>({
  order: { kind, ...flow },
  subject,
  facts,
  page: pageOf,
  outcomes,
}: Flow<C, S, Checkout, Status>) {
  type Kept = Order<C, Checkout>;
  const navigation = useAppNavigation();
  const { held, keep, amend, settle, ownKey } = useUnsettled<Kept>(kind, subject);
  useTeller(kind, subject);
  const [step, setStep] = useState<PaymentStep>(() => (held() ? 'status' : 'idle'));
  // Two taps may come before the next render.
  const now = useRef(step);
  const moveTo = (next: PaymentStep) => {
    now.current = next;
    setStep(next);
  };
  /** The order that was pressed for and waits for news of the earlier one. */
  const wanted = useRef<{ order: AppActions[C]; open: () => void }>(undefined);
  const isRepeated = useRef(false);
  /** The person has read that it may have been paid, and asks how it ended. */
  const isChecked = useRef(false);
  /** The person has decided on a new order, unless this one turns out to be paid. */
  const isGivenUp = useRef(false);

  function verify() {
    const order = held();
    if (!order) return moveTo('idle');
    moveTo('status');
    const payload = flow.status.payload(order.returned ?? {}, order.checkout, order.asked);
    (status.send as (payload: unknown) => void)(payload);
  }
  /** Nothing stands in the way of what was pressed for. */
  function makeRoom() {
    settle();
    moveTo('idle');
    const next = wanted.current;
    wanted.current = undefined;
    if (next) next.open();
    else outcomes.ready?.();
  }
  /** Paying anew may charge a second time, so the order is asked about once more: it may have been paid meanwhile. */
  const letDecide = (title: TextKey, goOn: TextKey, onPress?: () => void) =>
    ask(strings(title), strings('payment.stillOpenText'), [
      { text: strings(goOn), style: 'cancel', onPress },
      {
        text: strings('payment.payAnew'),
        onPress() {
          isGivenUp.current = true;
          verify();
        },
      },
    ]);
  /** The server has answered, and the earlier order's page is still open. */
  function takeOpen(order: Kept & { sentAt: number }) {
    const next = wanted.current;
    if (isGivenUp.current || (next && isOld(order))) return makeRoom();
    if (next && JSON.stringify(next.order) === JSON.stringify(order.asked)) return showPage(order);
    moveTo('idle');
    if (next) letDecide('payment.stillOpen', 'payment.goOn', () => showPage(order));
    else outcomes.ready?.();
  }
  function askAgain(order: Kept & { sentAt: number }) {
    if (!isRepeated.current) {
      isRepeated.current = true;
      return verify();
    }
    if (isGivenUp.current && isOld(order)) return makeRoom();
    moveTo('unconfirmed');
    outcomes.unconfirmed?.();
    // The server may never know.
    if (isChecked.current && isOld(order)) letDecide('payment.unconfirmed', 'payment.wait');
  }
  const status = useAnswer(flow.status.type, {
    ok(body) {
      if (now.current !== 'status') return;
      const order = held();
      // Another page has told how it ended.
      if (!order) return moveTo('idle');
      const verdict = body && flow.status.verdict(body);
      if (!order.returned && verdict !== 'paid') {
        if (verdict !== 'failed') return takeOpen(order);
        if (!isChecked.current) return makeRoom();
      }
      if (!verdict) return askAgain(order);
      if (verdict !== 'pending') settle();
      moveTo('idle');
      outcomes.answered(body, order.asked, order.facts);
    },
    failed(error, _, code = SERVER_ERROR) {
      if (now.current !== 'status') return;
      const order = held();
      if (code === NOT_SIGNED_IN || !order) return signOut();
      if (code === NOT_FOUND && !order.returned) return makeRoom();
      const reason = flow.status.refuses && refusalOf(error, code);
      if (!reason) return askAgain(order);
      if (!order.returned && !isChecked.current) return makeRoom();
      settle();
      moveTo('idle');
      outcomes.refused?.(reason);
    },
  });

  function showPage({ page: { route, ...params } }: Kept) {
    // The session may end while the page is open.
    const key = ownKey();
    const callBackFunction = (result?: Returned, isTimeUp?: boolean) => {
      if (now.current !== 'page') return;
      if (isTimeUp) {
        // It opens no more, but may have been paid at the last moment.
        amend({ sentAt: 0 }, key);
        moveTo('idle');
        outcomes.timesUp?.();
      } else if (result && result !== 'undefined') {
        // Where another page has told how the order ended, this one has only been left.
        if (amend({ returned: typeof result === 'string' ? {} : result }, key)) verify();
      }
    };
    wanted.current = undefined;
    isRepeated.current = false;
    isGivenUp.current = false;
    moveTo('page');
    navigation.navigate(route, { ...params, callBackFunction });
  }
  const stop = (problem: unknown) => {
    moveTo('idle');
    outcomes.stopped(messageOf(problem));
  };
  const checkout = useAnswer(flow.checkout, {
    ok(body, { payload }) {
      const page = body && pageOf(body);
      if (!page) return stop(body?.status === false ? body : undefined);
      // Whoever has gone on by themselves is not led to pay.
      if (!navigation.isFocused()) return moveTo('idle');
      const order = { asked: payload as AppActions[C], checkout: body, page, facts };
      keep({ ...order, returned: undefined, sentAt: Date.now() });
      showPage(order);
    },
    failed: (problem, _, code) => (code === NOT_SIGNED_IN ? signOut() : stop(problem)),
  });

  const regainFocus = useEffectEvent(() => {
    if (now.current !== 'page') return;
    moveTo('idle');
    outcomes.left?.();
  });
  useEffect(() => navigation.addListener('focus', () => regainFocus()), [navigation]);

  /** The order is kept for its person, who is asked to sign in again. */
  const signOut = () => {
    if (now.current !== 'idle') stop(strings('payment.signedOut'));
  };
  const person = useApp(state => selectSession(state).userId);
  const arrive = useEffectEvent(() => {
    if (!person) return signOut();
    wanted.current = undefined;
    isRepeated.current = false;
    isChecked.current = false;
    isGivenUp.current = false;
    if (held()) verify();
    else outcomes.ready?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: an earlier order is asked for at each visit
  useEffect(() => arrive(), [person, kind, String(subject)]);

  // Whoever left before the verdict might pay a second time.
  useStay(step === 'status');

  return {
    step,
    busy: step !== 'idle' && step !== 'unconfirmed',
    /** Whether an order may be being paid. */
    hasOrder() {
      const order = held();
      return Boolean(order && !isOld(order));
    },
    /** Something else has told how the order ended. */
    settle() {
      settle();
      moveTo('idle');
    },
    /**
     * Opens an order, or goes on with the one that waits for its verdict. `prepare` runs before a new one opens. Of an
     * unconfirmed order it only asks how it ended.
     */
    pay(order: AppActions[C], prepare: (open: () => void) => void = open => open()) {
      if (now.current !== 'idle' && now.current !== 'unconfirmed') return;
      const send = () => {
        if (now.current !== 'idle') return;
        moveTo('checkout');
        (checkout.send as (payload: unknown) => void)(order);
      };
      isGivenUp.current = false;
      isChecked.current = now.current === 'unconfirmed';
      if (!isChecked.current) isRepeated.current = false;
      wanted.current = isChecked.current ? undefined : { order, open: () => prepare(send) };
      if (held()) verify();
      else makeRoom();
    },
  };
}
