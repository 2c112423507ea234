import { useEffect, useEffectEvent, useRef } from 'react';
import { hideBanner } from '#/components/notices/Banner';
import { showNews } from '#/components/notices/news';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import type { Destination } from '#/services/names/routes';
import { goTo, useRootNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import type { ActionType, AnswerOf } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isOld, NOT_FOUND, type Order, type OrderKind, refusalOf, SERVER_ERROR } from './orders';

/** `open`: nobody has paid yet, as far as the server knows. */
type End = 'paid' | 'failed' | 'open';
/** `isGood`: what was paid for has come about; so it has, unless told otherwise, once it is paid. */
type Told = { title: TextKey; text?: string; link: TextKey; to: Destination; isGood?: boolean };

/**
 * For an order whose page has gone before the verdict, or with the app itself: asks the server how it ended, tells that once,
 * and leads to where it can be seen.
 */
export function useLeftOrder<C extends ActionType, S extends ActionType>(
  { kind, status }: OrderKind<C, S>,
  item: string,
  tellingOf: (end: End, order: Order<C> & { sentAt: number }, status?: AnswerOf<S>) => Told | undefined,
) {
  const navigation = useRootNavigation();
  const { sent, held, amend, settle, ownKey } = useUnsettled<Order<C>>(kind, item);

  /** What says that nobody has paid yet, as long as that may be true: it invites to pay. */
  const openNews = useRef<number>(undefined);
  const takeBack = useEffectEvent(() => {
    if (openNews.current !== undefined) hideBanner(openNews.current);
  });
  useEffect(() => () => takeBack(), []);

  function tell(how: End, body?: AnswerOf<S>) {
    const order = held();
    const told = order && tellingOf(how, order, body);
    if (!told) return;
    return showNews({
      title: strings(told.title),
      text: told.text,
      isGood: told.isGood ?? how === 'paid',
      link: strings(told.link),
      onPress: () => goTo(navigation.navigate, told.to),
    });
  }
  const end = (how: End, body?: AnswerOf<S>) => {
    tell(how, body);
    settle();
  };
  /** The bank is still at work, which was asked about by its own number: from then on only the order's tells more. */
  const isPending = useRef(false);
  const answer = useAnswer(status.type, {
    ok(body) {
      const verdict = status.verdict(body);
      const order = held();
      isPending.current = verdict === 'pending';
      if (verdict === 'paid' || verdict === 'failed') return end(verdict, body);
      if (verdict === 'pending' || !order) return;
      // What the bank has come back from may have been paid, however long the server takes to say so.
      if (isOld(order) && !order.returned) return end('open');
      if (order.isToldOpen) return;
      amend({ isToldOpen: true }, ownKey());
      openNews.current = tell('open');
    },
    failed(error, _, code = SERVER_ERROR) {
      const hasReturned = held()?.returned !== undefined;
      if (status.refuses && refusalOf(error, code)) end(hasReturned ? 'failed' : 'open');
      else if (code === NOT_FOUND && !hasReturned) end('open');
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
