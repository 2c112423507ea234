import { useRef } from 'react';
import { type News, useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import type { ActionType, AnswerOf } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isForgotten, isOld, type Order, type OrderKind, refusalOf, SERVER_ERROR } from './orders';

/** `open`: nobody has paid yet, as far as the server knows. */
type End = 'paid' | 'failed' | 'open';

/**
 * For an order that has no verdict and no open page: asks the server how the order ended, and shows the notice that
 * `newsOf` makes of the answer.
 */
export function useLeftOrder<C extends ActionType, S extends ActionType>(
  { kind, status }: OrderKind<C, S>,
  item: string,
  newsOf: (end: End, order: Order<C> & { sentAt: number }, status?: AnswerOf<S>) => News | undefined,
) {
  const { sent, held, settle, amend, tell, ownKey } = useUnsettled<Order<C>>(kind, item);

  /** `isLast`: the app won't ask about this order again. */
  function say(how: End, isLast: boolean, body?: AnswerOf<S>) {
    const order = held();
    if (!order) return;
    const news = newsOf(how, order, body);
    if (isLast) settle();
    else if (how === 'failed' && !order.isRefused) amend({ isRefused: true }, ownKey());
    // After the user has read that the order is still open, or was refused, only something else is news.
    const isKnown = order.isRead && (how === 'open' || (how === 'failed' && order.isRefused));
    if (news && !isKnown) tell(news);
  }
  /**
   * The bank is still at work on the payment. The bank's page may have returned a number of its own, which the app uses
   * until the server answers "pending": after that, it asks with the checkout's number.
   */
  const isPending = useRef(false);
  const answer = useAnswer(status.type, {
    ok(body) {
      const verdict = status.verdict(body);
      const order = held();
      isPending.current = verdict === 'pending';
      if (!order || verdict === 'pending') return;
      if (verdict === 'paid') say('paid', true, body);
      // The server may say so too early, so the app goes on asking for a while.
      else if (verdict === 'failed' && (order.returned || !status.isVague))
        say('failed', !status.isVague || isOld(order), body);
      // If the bank's page came back with a result, the user may have paid, however long the server takes to say so.
      else say('open', isOld(order) && !order.returned);
    },
    failed(error, _, code = SERVER_ERROR) {
      const order = held();
      if (!order) return;
      if (isForgotten(code, order)) say(order.isRefused ? 'failed' : 'open', true);
      // The server may have meant the request, so the app goes on asking for a while.
      else if (status.isVague && refusalOf(error, code))
        say(order.returned ? 'failed' : 'open', isOld(order));
    },
  });
  useAsking(() => {
    const order = held();
    if (!order || answer.busy) return;
    const returned = isPending.current ? {} : (order.returned ?? {});
    const payload = status.payload(returned, order.checkout, order.asked);
    (answer.send as (payload: unknown) => void)(payload);
    // The bank's page may stay open longer than the payment page. If it then brings a result, the app asks at once.
  }, sent?.returned);
}
