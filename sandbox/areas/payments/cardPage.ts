import type { FastifyReply } from 'fastify';
import { address } from '#/services/address';
import { facts, link, page, paragraph } from '../../server/page';
import { type Ask, route } from '../../server/route';
import { inLanguage, wayBack } from '../content/pages';
import { endOrder, type Order } from './orders';

/** The kind of order whose gateway may answer late, be cancelled, and returns a `tap_id`. */
export const INSIGHTS = 'insights';

function defer(order: Order, end: 'paid' | 'failed') {
  if (order.state !== 'open') return;
  order.state = 'pending';
  order.pending = { end, since: Date.now(), polls: 0 };
}

const OUTCOMES = {
  paid: (order: Order) => endOrder(order, 'paid'),
  failed: (order: Order) => endOrder(order, 'failed'),
  cancelled: (order: Order) => endOrder(order, 'cancelled'),
  paidLater: (order: Order) => defer(order, 'paid'),
  failedLater: (order: Order) => defer(order, 'failed'),
};

function payment(asked: Ask, reply: FastifyReply) {
  const ask = inLanguage(asked);
  const { query, say, language, state } = ask;
  const back = wayBack(ask);
  const order = state.orders.get(query.checkoutId ?? '');
  const end = (outcome: keyof typeof OUTCOMES) =>
    address('', `/pages/payment/${language}/${outcome}`, { checkoutId: query.checkoutId, back });
  const riyals = order?.amount ?? (Number(query.amount) || 0);
  const digits = Number.isInteger(riyals) ? 0 : 2;
  const amount = `${riyals.toLocaleString('en', { minimumFractionDigits: digits })} ${say('SAR', 'ر.س')}`;
  const told: [string, string | undefined][] = [
    [say('For', 'مقابل'), query.label],
    [say('Card', 'البطاقة'), query.card],
    [say('Amount', 'المبلغ'), amount],
  ];
  const secondsLeft = Math.ceil((Date.parse(query.expires ?? '') - Date.now()) / 1000);
  if (!Number.isNaN(secondsLeft))
    reply.header('refresh', `${Math.max(secondsLeft, 0)}; url=/pages/payment/${language}/timesUp`);
  return page(
    reply,
    language,
    say('Card payment', 'الدفع بالبطاقة'),
    facts(told.filter(([, value]) => value)),
    link(say(`Pay ${amount}`, `دفع ${amount}`), end('paid'), 'main'),
    link(say('Let the bank refuse the card', 'رفض البطاقة من البنك'), end('failed'), 'bad'),
    ...(order?.kind === INSIGHTS
      ? [
          link(say('Let the bank confirm late', 'تأكيد متأخر من البنك'), end('paidLater')),
          link(say('Let the bank refuse late', 'رفض متأخر من البنك'), end('failedLater')),
          link(say('Cancel', 'إلغاء'), end('cancelled')),
        ]
      : [link(say('Let the time run out', 'انتهاء مهلة الدفع'), `/pages/payment/${language}/timesUp`)]),
  );
}

/** The gateway's hosted page. */
export const cardPage = [
  route('GET', '/pages/payment', payment),
  route('GET', '/pages/payment/:language', payment),

  route('GET', '/pages/payment/:language/timesUp', (asked, reply) => {
    const { language, say } = inLanguage(asked);
    const text = say('Your time to pay has run out. Start again.', 'انتهت مهلة الدفع. يرجى البدء من جديد.');
    return page(reply, language, say('Time is up', 'انتهى الوقت'), paragraph(text));
  }),

  // Every outcome returns with the checkout's id alone: the app asks the back end how it ended.
  ...Object.entries(OUTCOMES).map(([outcome, apply]) =>
    route('GET', `/pages/payment/:language/${outcome}`, (ask, reply) => {
      const { checkoutId = '' } = ask.query;
      const back = wayBack(inLanguage(ask));
      const order = ask.state.orders.get(checkoutId);
      if (order) apply(order);
      return reply.redirect(address('', back, { [order?.kind === INSIGHTS ? 'tap_id' : 'id']: checkoutId }));
    }),
  ),
];
