import type { InsightPackage } from '#/domain/money/payment';
import { address } from '#/services/address';
import {
  CURRENT_PAYMENT_STATUS,
  INITIATE_CHECKOUT_URL,
  NEW_PAYMENT_STATUS_URL,
  PACKAGE_LIST_URL,
  PENDING_PAYMENT_STATUS_URL,
} from '#/services/endpoints/payments';
import { same } from '#/services/formats';
import { ok, refuse, route } from '../../server/route';
import { addViews } from '../insights/insights';
import { ownSession } from '../session/accounts';
import { INSIGHTS } from './cardPage';
import { declined, endOrder, type Order, openOrder, ordersOf, ownOrder } from './orders';

const packages = [
  { id: 11, slug: 'starter', defaultQuantity: 10, price: 29, isDefault: false, discounts: [] },
  { id: 12, slug: 'searcher', defaultQuantity: 20, price: 49, isDefault: true, discounts: [{ value: 15 }] },
  {
    id: 13,
    slug: 'investor',
    defaultQuantity: 50,
    price: 99,
    isDefault: false,
    discounts: [{ value: 30 }, { value: 5 }],
  },
] satisfies InsightPackage[];

const WAIT_SECONDS = 120;
const POLLS = 3;

/** The bank answers a pending order at the third poll, or when the wait is over. */
function settled(order: Order) {
  const { pending } = order;
  if (pending && (pending.polls >= POLLS || Date.now() - pending.since > WAIT_SECONDS * 1000))
    endOrder(order, pending.end);
  return order;
}

const STATUS = {
  open: 'pending',
  pending: 'pending',
  paid: 'success',
  failed: 'failed',
  cancelled: 'cancelled',
};

/** Plans of insight views. */
export const purchases = [
  route('GET', PACKAGE_LIST_URL, () => ok({ packages })),

  route('GET', PENDING_PAYMENT_STATUS_URL, ask => {
    const waiting = ordersOf(ask.state, ownSession(ask).account.id, INSIGHTS).find(
      order => settled(order).state === 'pending',
    );
    return ok({
      orderPendingStatus: Boolean(waiting),
      transactionDate: waiting && new Date(waiting.openedAt).toISOString(),
    });
  }),

  route<{ subsPkg: { id: number }[]; amount: number }>('POST', INITIATE_CHECKOUT_URL, ask => {
    const { account } = ownSession(ask);
    const { state, body, say, origin, language } = ask;
    const plan = packages.find(({ id }) => same(id, body.subsPkg?.[0]?.id));
    if (!plan || plan.price !== body.amount)
      return refuse(say('This plan is no longer offered.', 'هذه الباقة لم تعد متاحة.'));
    const { id: checkoutId } = openOrder(ask, {
      kind: INSIGHTS,
      amount: plan.price,
      subject: plan.slug,
      deliver: () => addViews(state, account, plan.defaultQuantity),
    });
    const query = { checkoutId, label: say('Price insights', 'مؤشرات الأسعار'), back: `${origin}/web/home` };
    return ok({ checkoutId, payment_url: address(origin, `/pages/payment/${language}`, query) });
  }),

  route<{ checkoutId: string; isPendingRetry: boolean }>('POST', NEW_PAYMENT_STATUS_URL, ask => {
    const order = ownOrder(ask, INSIGHTS, ask.body.checkoutId);
    if (order.pending && ask.body.isPendingRetry) order.pending.polls += 1;
    const { state, transactionId } = settled(order);
    return ok(
      { paymentStatus: STATUS[state], isTransactionSuccess: state === 'paid', transactionId },
      state === 'failed' ? declined(ask.say) : '',
    );
  }),

  route<{ checkoutId: string }>('POST', CURRENT_PAYMENT_STATUS, ask => {
    const { amount, transactionId } = ownOrder(ask, INSIGHTS, ask.body.checkoutId);
    return ok({ amount, transactionId, waitTimeInSec: WAIT_SECONDS, pollingTimeInSec: '2' });
  }),
];
