import { advance, type CardPayment, type OpenOrder, type PaymentEvent } from './cardPayment';

const OPEN: OpenOrder = { isReturned: false, isVague: false, isClosed: false, isOld: false, isWanted: false };
const RETURNED = { ...OPEN, isReturned: true };
const CLOSED = { ...OPEN, isClosed: true };
const OLD = { ...CLOSED, isOld: true };
const SAME = { ...OPEN, isWanted: true };

const press: PaymentEvent = { type: 'pressed', wanted: 'order' };
const told = (verdict?: 'paid' | 'failed' | 'pending'): PaymentEvent => ({ type: 'told', verdict });
const lost: PaymentEvent = { type: 'unanswered' };
const payAnew: PaymentEvent = { type: 'payAnew' };

/** The effects of each event, and the last step of the payment. */
function play(order: OpenOrder | undefined, ...events: PaymentEvent[]) {
  let state: CardPayment = { step: 'idle' };
  const follows = events.map(event => {
    const [next, ...effects] = advance(state, event, order);
    state = next;
    return effects.join(' ');
  });
  return `${follows.join(', ')}: ${state.step}`;
}

test.each<[why: string, order: OpenOrder | undefined, events: PaymentEvent[], follows: string]>([
  [
    'nothing is in the way',
    undefined,
    [press, { type: 'prepared', wanted: 'order' }],
    'prepare, open: checkout',
  ],
  [
    'a second tap changes nothing, nor does the page that returns',
    OPEN,
    [press, press, { type: 'left' }],
    'ask, , : status',
  ],
  ['the earlier order was paid after all', OPEN, [press, told('paid')], 'ask, settle tellAnswered: idle'],
  ['the earlier one has failed', OPEN, [press, told('failed')], 'ask, settle prepare: idle'],
  ['nobody has paid it, and it is the same', SAME, [press, told()], 'ask, showPage: page'],
  [
    'nobody has paid it, and the server calls that a refusal',
    { ...SAME, isVague: true },
    [press, { type: 'refused' }],
    'ask, showPage: page',
  ],
  ['nobody has paid it, and another is wanted', OPEN, [press, told()], 'ask, offerPage: idle'],
  [
    '… who decides to pay anew',
    OPEN,
    [press, told(), payAnew, told()],
    'ask, offerPage, ask, settle prepare: idle',
  ],
  [
    '… while the earlier one is paid',
    OPEN,
    [press, told(), payAnew, told('paid')],
    'ask, offerPage, ask, settle tellAnswered: idle',
  ],
  ['its page has closed by now', CLOSED, [press, told()], 'ask, settle prepare: idle'],
  ['no answer, twice', OPEN, [press, lost, lost], 'ask, ask, tellUnconfirmed: unconfirmed'],
  [
    'the next press only asks',
    OPEN,
    [press, lost, lost, press, lost],
    'ask, ask, tellUnconfirmed, ask, tellUnconfirmed: unconfirmed',
  ],
  [
    '… also where its page has closed, as the bank may still be at work',
    CLOSED,
    [press, lost, lost, press, lost],
    'ask, ask, tellUnconfirmed, ask, tellUnconfirmed: unconfirmed',
  ],
  [
    '… and of an old one lets its person decide',
    OLD,
    [press, lost, lost, press, lost, payAnew, lost],
    'ask, ask, tellUnconfirmed, ask, tellUnconfirmed offerNew, ask, settle tellReady: idle',
  ],
  [
    'a paid page without a verdict is asked about again',
    RETURNED,
    [{ type: 'arrived' }, told(), told('pending')],
    'ask, ask, tellAnswered: idle',
  ],
  [
    'a refusal is the verdict of a payment that was tried',
    RETURNED,
    [{ type: 'arrived' }, { type: 'refused' }],
    'ask, doubt tellRefused: idle',
  ],
  [
    '… also where the server says it in an answer',
    { ...RETURNED, isVague: true },
    [{ type: 'arrived' }, told('failed')],
    'ask, doubt tellAnswered: idle',
  ],
  [
    '… and only when it is said again does a new order follow',
    { ...RETURNED, isRefused: true },
    [press, { type: 'refused' }],
    'ask, doubt prepare: idle',
  ],
  [
    '… which no failing question on a visit puts in doubt',
    { ...RETURNED, isRefused: true },
    [{ type: 'arrived' }, lost, lost],
    'ask, ask, doubt tellReady: idle',
  ],
  [
    '… and where nobody can say it again, its person decides at once',
    { ...RETURNED, isRefused: true },
    [press, lost, lost, payAnew, lost],
    'ask, ask, tellUnconfirmed offerNew, ask, doubt prepare: idle',
  ],
  [
    '… or waits, and may decide again after each question',
    { ...RETURNED, isRefused: true },
    [press, lost, lost, press, lost],
    'ask, ask, tellUnconfirmed offerNew, ask, tellUnconfirmed offerNew: unconfirmed',
  ],
  ['another page has told the end', undefined, [{ type: 'arrived' }, told('paid')], 'tellReady, : idle'],
  ['the session ends', OPEN, [press, { type: 'stopped' }, { type: 'stopped' }], 'ask, tellStopped, : idle'],
])('%s', (_, order, events, follows) => {
  expect(play(order, ...events)).toBe(follows);
});
