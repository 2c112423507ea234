import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showNews } from '#/components/notices/news';
import { useTick } from '#/components/pages/clocks';
import { useForeground } from '#/platform/life';
import type { Destination } from '#/services/names/routes';
import { goTo, useRootNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import type { ActionType } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isOld, NOT_FOUND, type Order, type OrderKind, refusalOf, SERVER_ERROR } from './orders';
import { useUnsettled } from './state/unsettled';

/** `open`: nobody has paid yet, as far as the server knows. */
type End = 'paid' | 'failed' | 'open';
type Told = { title: TextKey; link: TextKey; to: Destination };

/** How often the server is asked while the bank may still be at work, and for how long after each look at the app. */
const PERIOD = 10_000;
const TRIES = 12;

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
  const [tries, setTries] = useState(TRIES);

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
  const ask = useEffectEvent(() => {
    const order = held();
    if (!order || answer.busy) return;
    const payload = status.payload(order.returned ?? {}, order.checkout, order.asked);
    (answer.send as (payload: unknown) => void)(payload);
  });
  // The bank's page may outlast the one that opened it, and then brings news.
  const returned = sent?.returned;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each news is a reason to ask
  useEffect(() => ask(), [returned]);
  useForeground(() => {
    setTries(TRIES);
    ask();
  });
  useTick(tries > 0 ? PERIOD : null, () => {
    setTries(tries - 1);
    ask();
  });
}
