/** `unconfirmed`: the card may have been charged, but no verdict came, not even when asked again. */
export type PaymentStep = 'idle' | 'checkout' | 'page' | 'status' | 'unconfirmed';

/** Where one card payment stands. `Wanted` is the order that was pressed for and waits for news of the earlier one. */
export type CardPayment<Wanted = unknown> = {
  step: PaymentStep;
  wanted?: Wanted;
  /** The verdict was asked for once more, unasked. */
  isRepeated?: boolean;
  /** The person has read that it may have been paid, and asks how it ended. */
  isChecked?: boolean;
  /** The person has decided on a new order, unless this one turns out to be paid. */
  isGivenUp?: boolean;
};

/** What is known of an earlier order that still waits for its verdict. */
export type OpenOrder = {
  /** The bank's page came back with a result. */
  isReturned: boolean;
  /** Nobody can pay on the bank's page any more. */
  isClosed: boolean;
  /** Long enough ago for the bank to have told how it ended. */
  isOld: boolean;
  /** It is the very order that is wanted. */
  isWanted: boolean;
};

export type PaymentEvent<Wanted = unknown> =
  /** The page has come, or somebody else has signed in on it. */
  | { type: 'arrived' }
  /** A new order was pressed for, or what it needed first is done. */
  | { type: 'pressed' | 'prepared'; wanted: Wanted }
  /** The server has opened the order; its person may have gone on by themselves. */
  | { type: 'opened'; isWatched: boolean }
  /** The bank's page came back with a result, ran out of time, or was only closed. */
  | { type: 'returned' | 'ranOut' | 'left' }
  /** The server has answered the question how it ended. */
  | { type: 'told'; verdict?: 'paid' | 'failed' | 'pending' }
  /** It doesn't know an order that nobody has come back from, says why the payment failed, or gives no answer. */
  | { type: 'unknown' | 'refused' | 'unanswered' }
  /** Of an order that may still be paid, the person has decided to go on with it, or to pay anew. */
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
  /** The person decides between the earlier order and a new one: it is still open, or the server may never know. */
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
  /** Nothing stands in the way of what was pressed for. */
  const makeRoom = (): Next<Wanted> => [
    { ...state, ...idle, wanted: undefined },
    'settle',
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
      // Of an unconfirmed order it only asks how it ended.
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
  // Another page has told how it ended.
  if (!order) return [{ ...state, ...idle }];

  const verdict = event.type === 'told' ? event.verdict : undefined;
  const hasFailed = verdict === 'failed' || event.type === 'refused';
  if (event.type === 'unknown') return makeRoom();
  if (hasFailed && !order.isReturned && !isChecked) return makeRoom();
  if (event.type === 'told' && !order.isReturned && !hasFailed && verdict !== 'paid') {
    // The earlier order's page is still open.
    if (isGivenUp || (wanted && order.isClosed)) return makeRoom();
    if (wanted && order.isWanted) return showPage();
    return [{ ...state, ...idle }, wanted ? 'offerPage' : 'tellReady'];
  }
  if (event.type === 'refused') return [idle, 'settle', 'tellRefused'];
  if (verdict === 'pending') return [idle, 'tellAnswered'];
  if (verdict) return [idle, 'settle', 'tellAnswered'];

  if (!isRepeated) return verify({ ...state, isRepeated: true });
  if (isGivenUp && order.isOld) return makeRoom();
  // The server may never know.
  const mayDecide = isChecked && order.isOld;
  return [{ ...state, step: 'unconfirmed' }, 'tellUnconfirmed', ...(mayDecide ? ['offerNew' as const] : [])];
}
