/** `unconfirmed`: the card may have been charged, but no verdict came, not even when asked again. */
export type PaymentStep = 'idle' | 'checkout' | 'page' | 'status' | 'unconfirmed';

/** The state of one card payment. `Wanted` is a new order, which waits for news of an earlier one. */
export type CardPayment<Wanted = unknown> = {
  step: PaymentStep;
  wanted?: Wanted;
  /** The app won't ask for the verdict again by itself. */
  isRepeated?: boolean;
  /** The user has read that the order may have been paid, and asks how it ended. */
  isChecked?: boolean;
  /** The user wants a new order, unless this one turns out to be paid. */
  isGivenUp?: boolean;
};

/** What is known of an earlier order that still waits for its verdict. */
export type OpenOrder = {
  /** The bank's page came back with a result. */
  isReturned: boolean;
  /** The server can't tell an order that was refused from one that nobody has paid yet. */
  isVague: boolean;
  /** The user has read that it was refused. Before a new order, the app asks once more. */
  isRefused?: boolean;
  /** Nobody can pay on the bank's page any more. */
  isClosed: boolean;
  /** The order is so old that the bank must know by now how it ended. */
  isOld: boolean;
  /** It is the same order as the one that the user wants now. */
  isWanted: boolean;
};

export type PaymentEvent<Wanted = unknown> =
  /** The page has opened, or somebody has signed in while it was open. */
  | { type: 'arrived' }
  /** The user has pressed to pay, or the steps before a new order are done. */
  | { type: 'pressed' | 'prepared'; wanted: Wanted }
  /** The server has opened the order. `isWatched`: the user is still on the page. */
  | { type: 'opened'; isWatched: boolean }
  /** The bank's page came back with a result, ran out of time, or was only closed. */
  | { type: 'returned' | 'ranOut' | 'left' }
  /** The server has answered the question how the order ended. */
  | { type: 'told'; verdict?: 'paid' | 'failed' | 'pending' }
  /** The server doesn't know an order without a result, says why a payment failed, or gives no answer. */
  | { type: 'unknown' | 'refused' | 'unanswered' }
  /** The earlier order may still be paid. The user has decided to go on with it, or to pay anew. */
  | { type: 'goOn' | 'payAnew' }
  /** No order was opened, or the session has ended. */
  | { type: 'stopped' }
  /** Something else has told how the order ended. */
  | { type: 'settled' };

export type PaymentEffect =
  /** Prepares the wanted order, then sends it. */
  | 'prepare'
  | 'open'
  | 'showPage'
  | 'ask'
  /** The order has its verdict and is forgotten. */
  | 'settle'
  /** The order was refused, and is kept for a while in case it is paid after all. */
  | 'doubt'
  /** The user chooses between the earlier order, which is open or may never get a verdict, and a new one. */
  | 'offerPage'
  | 'offerNew'
  | 'tellReady'
  | 'tellAnswered'
  | 'tellRefused'
  | 'tellStopped'
  | 'tellUnconfirmed'
  | 'tellLeft'
  | 'tellTimesUp';

type Next<Wanted> = [CardPayment<Wanted>, ...PaymentEffect[]];

const idle = { step: 'idle' } as const;

/** The next state and what to do, in this order. An event that the step does not wait for changes nothing. */
export function advance<Wanted>(
  state: CardPayment<Wanted>,
  event: PaymentEvent<Wanted>,
  order?: OpenOrder,
): Next<Wanted> {
  const { step, wanted, isRepeated, isChecked, isGivenUp } = state;
  const verify = (from = state): Next<Wanted> =>
    order ? [{ ...from, step: 'status' }, 'ask'] : [{ ...from, ...idle }];
  /**
   * Goes on with the wanted order, if there is one, and forgets the earlier one. If that was refused, it is kept until
   * another takes its place: a slow bank may have it paid after all.
   */
  const makeRoom = (): Next<Wanted> => [
    { ...state, ...idle, wanted: undefined },
    order?.isRefused ? 'doubt' : 'settle',
    wanted ? 'prepare' : 'tellReady',
  ];
  const showPage = (): Next<Wanted> => [{ step: 'page' }, 'showPage'];

  switch (event.type) {
    case 'arrived':
      return order ? verify(idle) : [idle, 'tellReady'];
    case 'settled':
      return [{ ...state, ...idle }];
    case 'stopped':
      return step === 'idle' ? [state] : [{ ...state, ...idle }, 'tellStopped'];
    case 'goOn':
      return order ? showPage() : [state];
    case 'payAnew':
      return verify({ ...state, isGivenUp: true });
    case 'pressed':
      // If the earlier order is unconfirmed, a press only asks how that ended.
      if (step === 'unconfirmed')
        return order ? verify({ step, isRepeated: true, isChecked: true }) : [idle, 'tellReady'];
      if (step !== 'idle') return [state];
      return order ? verify({ step, wanted: event.wanted }) : [idle, 'prepare'];
    case 'prepared':
      return step === 'idle' ? [{ ...state, step: 'checkout' }, 'open'] : [state];
    case 'opened':
      return event.isWatched ? showPage() : [{ ...state, ...idle }];
    case 'returned':
      return step === 'page' ? verify() : [state];
    case 'ranOut':
      return step === 'page' ? [idle, 'tellTimesUp'] : [state];
    case 'left':
      return step === 'page' ? [idle, 'tellLeft'] : [state];
  }
  if (step !== 'status') return [state];
  // Another page has told the user how the order ended.
  if (!order) return [{ ...state, ...idle }];

  const verdict = event.type === 'told' ? event.verdict : undefined;
  const hasFailed =
    (order.isReturned || !order.isVague) && (verdict === 'failed' || event.type === 'refused');
  if (event.type === 'unknown') return makeRoom();
  if (hasFailed && (order.isRefused || !order.isReturned) && !isChecked) return makeRoom();
  if (event.type !== 'unanswered' && !order.isReturned && !hasFailed && verdict !== 'paid') {
    // The earlier order's page is still open.
    if (isGivenUp || (wanted && order.isClosed)) return makeRoom();
    if (wanted && order.isWanted) return showPage();
    return [{ ...state, ...idle }, wanted ? 'offerPage' : 'tellReady'];
  }
  if (event.type === 'refused') return [idle, 'doubt', 'tellRefused'];
  if (verdict === 'pending') return [idle, 'tellAnswered'];
  if (verdict) return [idle, verdict === 'failed' && order.isVague ? 'doubt' : 'settle', 'tellAnswered'];

  if (!isRepeated) return verify({ ...state, isRepeated: true });
  // Nobody wants to pay now, and the user knows of the refusal.
  if (order.isRefused && !wanted && !isChecked) return makeRoom();
  if (isGivenUp && (order.isOld || order.isRefused)) return makeRoom();
  // The server may never know how an old order ended, so the user may decide.
  const mayDecide = order.isRefused || (isChecked && order.isOld);
  return [{ ...state, step: 'unconfirmed' }, 'tellUnconfirmed', ...(mayDecide ? ['offerNew' as const] : [])];
}
