import { useRef } from 'react';
import { showNews } from '#/components/notices/news';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import type { Destination } from '#/services/names/routes';
import { goTo, useRootNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import type { ActionType } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isOld, NOT_FOUND, type Order, type OrderKind, refusalOf, SERVER_ERROR } from './orders';

/** `open`: nobody has paid yet, as far as the server knows. */
type End = 'paid' | 'failed' | 'open';
type Told = { title: TextKey; link: TextKey; to: Destination };

/**
 * For an order whose page has gone before the verdict, or with the app itself: asks the server how it ended, tells that once,
 * and leads to where it can be seen.
 */
export function useLeftOrder<C extends ActionType, S extends ActionType, Checkout, Status>(
  { kind, status }: OrderKind<C, S, Checkout, Status>,
  subject: string,
  tellingOf: (end: End, order: Order<C, Checkout>, status?: Status) => Told | undefined,
) {
  const navigation = useRootNavigation();
  const { sent, held, settle } = useUnsettled<Order<C, Checkout>>(kind, subject);

  const hasTold = useRef(false);

  function tell(how: End, body?: Status) {
    const order = held();
    const told = order && tellingOf(how, order, body);
    if (!told || (how === 'open' && hasTold.current)) return;
    hasTold.current = true;
    showNews({
      title: strings(told.title),
      isGood: how === 'paid',
      link: strings(told.link),
      onPress: () => goTo(navigation.navigate, told.to),
    });
  }
  const end = (how: End, body?: Status) => {
    tell(how, body);
    settle();
  };
  const answer = useAnswer(status.type, {
    ok(body: Status) {
      const verdict = body && status.verdict(body);
      const order = held();
      if (verdict === 'paid' || verdict === 'failed') end(verdict, body);
      else if (verdict !== 'pending' && order) (isOld(order) ? end : tell)('open');
    },
    failed(error, _, code = SERVER_ERROR) {
      if (code === NOT_FOUND || (status.refuses && refusalOf(error, code)))
        end(held()?.returned ? 'failed' : 'open');
    },
  });
  useAsking(() => {
    const order = held();
    if (!order || answer.busy) return;
    const payload = status.payload(order.returned ?? {}, order.checkout, order.asked);
    (answer.send as (payload: unknown) => void)(payload);
    // The bank's page may outlast the one that opened it, and then brings news.
  }, sent?.returned);
}
