import { useRef } from 'react';
import { type News, useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import type { ActionType, AnswerOf } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isOld, NOT_FOUND, type Order, type OrderKind, refusalOf, SERVER_ERROR } from './orders';

/** `open`: nobody has paid yet, as far as the server knows. */
type End = 'paid' | 'failed' | 'open';

/**
 * For an order whose page has gone before the verdict, or with the app itself: asks the server how it ended, and tells what
 * `newsOf` makes of that.
 */
export function useLeftOrder<C extends ActionType, S extends ActionType>(
  { kind, status }: OrderKind<C, S>,
  item: string,
  newsOf: (end: End, order: Order<C> & { sentAt: number }, status?: AnswerOf<S>) => News | undefined,
) {
  const { sent, held, settle, tell } = useUnsettled<Order<C>>(kind, item);

  /** `isLast`: the server will say nothing else. */
  function say(how: End, isLast: boolean, body?: AnswerOf<S>) {
    const order = held();
    const news = order && newsOf(how, order, body);
    if (isLast) settle();
    if (news) tell(news);
  }
  /** The bank is still at work, which was asked about by its own number: from then on only the order's tells more. */
  const isPending = useRef(false);
  const answer = useAnswer(status.type, {
    ok(body) {
      const verdict = status.verdict(body);
      const order = held();
      isPending.current = verdict === 'pending';
      if (verdict === 'paid' || verdict === 'failed') return say(verdict, true, body);
      // What the bank has come back from may have been paid, however long the server takes to say so.
      if (verdict !== 'pending' && order) say('open', isOld(order) && !order.returned);
    },
    failed(error, _, code = SERVER_ERROR) {
      const hasReturned = held()?.returned !== undefined;
      if (status.refuses && refusalOf(error, code)) say(hasReturned ? 'failed' : 'open', true);
      else if (code === NOT_FOUND && !hasReturned) say('open', true);
    },
  });
  useAsking(() => {
    const order = held();
    if (!order || answer.busy) return;
    const returned = isPending.current ? {} : (order.returned ?? {});
    const payload = status.payload(returned, order.checkout, order.asked);
    (answer.send as (payload: unknown) => void)(payload);
    // The bank's page may outlast the one that opened it, and then brings news.
  }, sent?.returned);
}
