import { payable } from '#/domain/money/payment';
import {
  PAYMENT_CHECKOUT_ID_GENERATE_API,
  PAYMENT_ENTITIES_API,
  PAYMENT_STATUS_API,
  SUBSCIPTION_PACKAGE_PAYMENT_ENTITIES_API,
  SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE,
  SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
} from '#/services/endpoints/payments';
import { ok, refuse, route } from '../../server/route';
import { planDelivery } from '../requirements/plan';
import { ownSession } from '../session/accounts';
import { methodsOf } from './methods';
import { declined, isOpen, openOrder, ordersOf, ownOrder, unpaid } from './orders';

const KINDS = [
  {
    kind: 'commission',
    subjectField: 'postPropertyId',
    entities: PAYMENT_ENTITIES_API,
    checkout: PAYMENT_CHECKOUT_ID_GENERATE_API,
    status: PAYMENT_STATUS_API,
  },
  {
    kind: 'subscription',
    subjectField: 'matchmakerReqId',
    entities: SUBSCIPTION_PACKAGE_PAYMENT_ENTITIES_API,
    checkout: SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE,
    status: SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
  },
];

/** Methods, checkout and status of a listing's commission and of a requirement's subscription. Each is paid once. */
export const listingPayments = KINDS.flatMap(({ kind, subjectField, entities, checkout, status }) => [
  route('GET', entities, ask => {
    ownSession(ask);
    return ok({ entities: methodsOf(ask) });
  }),

  route<Record<string, string>>('POST', checkout, ask => {
    const { body, say, state } = ask;
    const earlier = ordersOf(state, ownSession(ask).account.id, kind);
    const amount = payable(body.amount);
    const subject = String(body[subjectField] ?? '');
    if (!amount || !subject || !methodsOf(ask).some(({ entityName }) => entityName === body.entityName))
      return refuse(say('This payment can’t be started.', 'تعذّر بدء عملية الدفع.'));
    if (earlier.some(order => order.subject === subject && order.state === 'paid'))
      return refuse(say('This has been paid already.', 'تم الدفع من قبل.'));
    const deliver = kind === 'subscription' ? planDelivery(ask, subject, amount) : undefined;
    if (kind === 'subscription' && !deliver)
      return refuse(say('The plan is not on offer for this request.', 'الباقة غير متاحة لهذا الطلب.'));
    return ok({ id: openOrder(ask, { kind, amount, subject, deliver }).id });
  }),

  route('POST', status, ask => {
    const { state, transactionId, amount } = ownOrder(ask, kind, ask.body.checkoutId);
    return state === 'paid'
      ? ok({ transactionId, amount })
      : refuse(isOpen(state) ? unpaid(ask.say) : declined(ask.say));
  }),
]);
