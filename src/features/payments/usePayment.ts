import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStay } from '#/components/pages/Sending';
import { advance, type CardPayment, type PaymentEffect, type PaymentEvent } from '#/domain/money/cardPayment';
import type { Amount } from '#/domain/money/money';
import { inRiyals } from '#/domain/money/payment';
import { selectSession } from '#/features/session/selectors';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { ask } from '#/platform/phone';
import { useAppNavigation } from '#/services/navigation';
import type { Returned } from '#/services/payment';
import { strings, type TextKey } from '#/services/texts';
import { type ActionType, type AnswerOf, type AppActions, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { closeBeneath } from './exits';
import {
  type HostedPage,
  isClosed,
  isForgotten,
  isOld,
  NOT_SIGNED_IN,
  type Order,
  type OrderKind,
  refusalOf,
  SERVER_ERROR,
} from './orders';
import { messageOf, openingProblem } from './problems';

type Flow<C extends ActionType, S extends ActionType> = {
  order: OrderKind<C, S>;
  /** What the user pays for. Each item has at most one order that waits for its verdict. */
  item?: unknown;
  facts?: object;
  /** Given if orders for the same item may cost different amounts. */
  amount?: Amount;
  /** The hosted page for a checkout response; undefined when the response has no checkout. */
  page: (checkout: AnswerOf<C>) => HostedPage | undefined;
  outcomes: {
    /** The payment has ended, or is `pending`: the body says how. */
    answered: (status: AnswerOf<S>, order: AppActions[C], facts?: object) => void;
    /** The server refused the payment and said why. */
    refused?: (message: string) => void;
    /** No order was opened, or the session ended before the verdict. */
    stopped: (message: string) => void;
    /** The payment has become `unconfirmed`. */
    unconfirmed?: () => void;
    /** The hosted page was closed without a result. */
    left?: () => void;
    /** Asked about an earlier order, the user has neither gone on with it nor paid anew. */
    undecided?: () => void;
    timesUp?: () => void;
    /** At each visit, as soon as the app no longer waits for the verdict of an earlier order. */
    ready?: () => void;
  };
};

/**
 * One card payment: checkout, hosted page, status, outcome. The hook acts only on the responses to its own requests
 * and runs one payment at a time. `advance` decides what follows what.
 *
 * The app keeps an order until the server has told how it ended, even if the page closes, the session ends or the app
 * restarts. At the next visit or press, the app first asks the server about that order:
 * - If it was paid, the payment ends as usual.
 * - If it failed, the user can open a new order. Until then the app may keep the failed one: it may be paid after all.
 * - If it is still open, pressing again for the same order leads back to its hosted page, but only once. After that, or
 *   if the user wants another order, for example with another card, the app asks them to decide: the server can't tell
 *   whether nobody has paid yet or the bank is still at work, but the user can.
 */
export function usePayment<C extends ActionType, S extends ActionType>({
  order: { kind, ...flow },
  item,
  facts,
  amount,
  page: pageOf,
  outcomes,
}: Flow<C, S>) {
  type Kept = Order<C>;
  /** `prepare` is run before the order is sent. */
  type Wanted = { order: AppActions[C]; prepare: (open: () => void) => void };
  const navigation = useAppNavigation();
  const { held, keep, amend, settle, read, ownKey } = useUnsettled<Kept>(kind, item);
  useTeller(kind, item);
  // Two taps may come before the next render.
  const payment = useRef<CardPayment<Wanted>>({ step: held() ? 'status' : 'idle' });
  const [step, setStep] = useState(payment.current.step);

  /** Moves the payment on and does what follows. `news`: what the server said, for the outcomes that tell the user. */
  function tell(event: PaymentEvent<Wanted>, news: { body?: AnswerOf<S>; message?: string } = {}) {
    const order = held();
    const wanted = 'wanted' in event ? event.wanted : payment.current.wanted;
    const known = order && {
      isReturned: Boolean(order.returned),
      isVague: Boolean(flow.status.isVague),
      isRefused: order.isRefused,
      isClosed: isClosed(order),
      isOld: isOld(order),
      // A bank's page may work only once. Whoever has come back from it twice may choose.
      isWanted: (order.page.visits ?? 1) < 2 && JSON.stringify(wanted?.order) === JSON.stringify(order.asked),
    };
    const [next, ...effects] = advance(payment.current, event, known);
    payment.current = next;
    setStep(next.step);
    const message = news.message ?? strings('payment.signedOut');
    const closeBankPages = () =>
      order && closeBeneath(navigation, (_, { url }: { url?: string }) => url === order.page.url);
    const run: Record<PaymentEffect, () => void> = {
      prepare: () => wanted?.prepare(() => tell({ type: 'prepared', wanted })),
      open: () => (checkout.send as (payload: unknown) => void)(wanted?.order),
      showPage: () => order && showPage(order),
      ask() {
        if (!order) return;
        const payload = flow.status.payload(order.returned ?? {}, order.checkout, order.asked);
        (status.send as (payload: unknown) => void)(payload);
      },
      settle() {
        settle();
        closeBankPages();
      },
      doubt() {
        amend({ isRefused: true }, ownKey());
        read();
        closeBankPages();
      },
      offerPage: () => letDecide('payment.stillOpen', 'app.back', true),
      offerNew: () => letDecide('payment.unconfirmed', 'payment.wait'),
      tellReady: () => outcomes.ready?.(),
      tellAnswered: () => order && outcomes.answered(news.body as AnswerOf<S>, order.asked, order.facts),
      tellRefused: () => outcomes.refused?.(message),
      tellStopped: () => outcomes.stopped(message),
      tellUnconfirmed: () => outcomes.unconfirmed?.(),
      tellLeft: () => outcomes.left?.(),
      tellTimesUp: () => outcomes.timesUp?.(),
    };
    for (const effect of effects) run[effect]();
  }
  /**
   * Asks the user whether to pay anew. That may charge them twice, so before a new order the app asks the server
   * once more whether the earlier one has been paid.
   */
  const letDecide = (title: TextKey, wait: TextKey, mayGoOn?: true) => {
    const amount = inRiyals(held()?.amount);
    const lines = [amount && strings('payment.openAmount', { amount }), strings('payment.stillOpenText')];
    ask(strings(title), lines.filter(Boolean).join(' '), [
      { text: strings(wait), style: 'cancel', onPress: () => mayGoOn && outcomes.undecided?.() },
      { text: strings('payment.payAnew'), onPress: () => tell({ type: 'payAnew' }) },
      ...(mayGoOn ? [{ text: strings('payment.goOn'), onPress: () => tell({ type: 'goOn' }) }] : []),
    ]);
  };

  const status = useAnswer(flow.status.type, {
    ok: body => tell({ type: 'told', verdict: flow.status.verdict(body) }, { body }),
    failed(error, _, code = SERVER_ERROR) {
      if (code === NOT_SIGNED_IN) return tell({ type: 'stopped' });
      if (isForgotten(code, held())) return tell({ type: 'unknown' });
      const message = flow.status.isVague ? refusalOf(error, code) : undefined;
      tell({ type: message ? 'refused' : 'unanswered' }, { message });
    },
  });

  function showPage({ page }: Kept) {
    const { route, life, visits = 0, ...params } = page;
    // The session may end while the page is open.
    const key = ownKey();
    amend({ page: { ...page, visits: visits + 1 } }, key);
    const callBackFunction = (result?: Returned, isTimeUp?: boolean) => {
      if (payment.current.step !== 'page') return;
      if (isTimeUp) {
        // The hosted page can't open again, but the user may have paid at the last moment.
        amend({ page: { ...page, life: 0 } }, key);
        tell({ type: 'ranOut' });
      } else if (result && result !== 'undefined') {
        // If another page has told how the order ended, this counts as closing the hosted page without a result.
        if (amend({ returned: typeof result === 'string' ? {} : result }, key)) tell({ type: 'returned' });
      }
    };
    navigation.navigate(route, { ...params, callBackFunction });
  }
  const checkout = useAnswer(flow.checkout, {
    ok(body, { payload }) {
      const page = pageOf(body);
      const isRefused = (body as { status?: boolean }).status === false;
      if (!page) return tell({ type: 'stopped' }, { message: messageOf(isRefused ? body : undefined) });
      const isWatched = navigation.isFocused();
      const asked = payload as AppActions[C];
      if (isWatched)
        keep({
          asked,
          checkout: body,
          page,
          facts,
          amount,
          returned: undefined,
          isRefused: undefined,
          sentAt: Date.now(),
        });
      tell({ type: 'opened', isWatched });
    },
    failed: (problem, _, code) =>
      tell(
        { type: 'stopped' },
        { message: code === NOT_SIGNED_IN ? undefined : openingProblem(problem, code) },
      ),
  });

  const regainFocus = useEffectEvent(() => tell({ type: 'left' }));
  useEffect(() => navigation.addListener('focus', () => regainFocus()), [navigation]);

  const person = useApp(state => selectSession(state).userId);
  // When the session ends, the payment stops. The app keeps the order for when that user signs in again.
  const arrive = useEffectEvent(() => tell({ type: person ? 'arrived' : 'stopped' }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: an earlier order is asked for at each visit
  useEffect(() => arrive(), [person, kind, String(item)]);

  // A user who left before the verdict might pay a second time.
  useStay(step === 'status');

  return {
    step,
    busy: step !== 'idle' && step !== 'unconfirmed',
    /** Whether there is an order that the user may still pay, or that the bank may still be at work on. */
    hasOrder() {
      const order = held();
      return Boolean(order && !order.isRefused && !(order.returned ? isOld(order) : isClosed(order)));
    },
    /** Something else has told how the order ended. */
    settle() {
      settle();
      tell({ type: 'settled' });
    },
    /**
     * Opens an order, or goes on with the earlier one that waits for its verdict. If the earlier one is unconfirmed,
     * `pay` only asks the server how that ended. `prepare` runs before a new order opens.
     */
    pay: (order: AppActions[C], prepare: Wanted['prepare'] = open => open()) =>
      tell({ type: 'pressed', wanted: { order, prepare } }),
  };
}
