import type { Id } from '#/domain/listing/listingRecord';
import { CARDS, E_WALLET, type PaymentEntity } from '#/domain/money/payment';
import {
  MASTERPLAN_PAYMENT_CHECKOUT_URL,
  MASTERPLAN_PAYMENT_OPTIONS_URL,
  MASTERPLAN_PAYMENT_STATUS_URL,
} from '#/services/endpoints/payments';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, type State, Stop } from '../../server/route';
import { logoOf, methodsOf } from '../payments/methods';
import { isOpen, type Order, openOrder, ownOrder, unpaid } from '../payments/orders';
import { ownSession } from '../session/accounts';
import { asHome } from '../units/cards';
import {
  amountOf,
  type Booking,
  book,
  type Child,
  childOf,
  hold,
  isFreeFor,
  parentOf,
  release,
} from '../units/store';
import { balanceOf } from '../wallet/ledger';
import { move } from './money';

const KIND = 'reservation';
const WALLET = 'EWALLET';

/** The id that a booking gets if its order is paid. */
const requestIdOf = ({ transactionId }: Order) => Number(transactionId) - 7_330_000;

function childAsked({ state, say }: Omit<Ask, 'body'>, id?: Id, parentId?: Id) {
  const child = childOf(state, id);
  if (child && same(parentOf(state, child).id, parentId) && asHome(child).purpose === 'sale') return child;
  throw new Stop(404, say('This can’t be reserved.', 'لا يمكن حجز هذا العقار.'));
}

/** The wallet is offered only when it covers the amount. */
function entitiesFor(ask: Omit<Ask, 'body'>, child: Child): PaymentEntity[] {
  const canPay = balanceOf(ask.state, ownSession(ask).account).available >= amountOf(child);
  const cards = methodsOf(ask).map(card => ({ ...card, isRecomended: !canPay && card.entityName === CARDS }));
  const wallet = {
    entityName: WALLET,
    entityNameAlias: E_WALLET,
    isRecomended: true,
    imageURL: logoOf(ask, 'wallet'),
  };
  return canPay ? [wallet, ...cards] : cards;
}

/** Books the child of a paid order. If somebody else has it by now, the money goes back. */
function settle(state: State, order: Order, isWallet: boolean) {
  const { accountId: userId, amount, subject, transactionId } = order;
  if (isWallet && balanceOf(state, { id: userId }).available < amount) {
    order.state = 'failed';
    return;
  }
  const id = requestIdOf(order);
  const made = book(state, subject, userId, id);
  const booking: Booking = made ?? {
    id,
    childId: Number(subject),
    userId,
    status: 'rejected',
    amount,
    bookedAt: Date.now(),
  };
  state.bookingPayments.set(id, { isWallet, transactions: [] });
  move(state, booking, consts.ON_HOLD, Date.now(), transactionId);
  if (made) return;
  state.bookings.unshift(booking);
  move(state, booking, consts.REVERSED);
}

type Body = { id: Id; compoundId: Id; entityName: string; checkoutId: string };

export const checkout = [
  route('GET', MASTERPLAN_PAYMENT_OPTIONS_URL, ask => {
    const { state, query } = ask;
    const userId = ownSession(ask).account.id;
    const child = childAsked(ask, query.entityId, query.compoundId);
    if (query.statusOnly === 'true') return ok({ isAvailable: isFreeFor(state, child.id, userId) });
    const until = hold(state, child.id, userId);
    return until
      ? ok({ entities: entitiesFor(ask, child), isAvailable: true, expiryAt: new Date(until).toISOString() })
      : ok({ entities: [], isAvailable: false });
  }),

  route<Body>('POST', MASTERPLAN_PAYMENT_CHECKOUT_URL, ask => {
    const { state, body, say } = ask;
    const child = childAsked(ask, body.id, body.compoundId);
    if (!entitiesFor(ask, child).some(({ entityName }) => entityName === body.entityName))
      return refuse(say('This payment method can’t be used.', 'لا يمكن استخدام طريقة الدفع هذه.'));
    if (!hold(state, child.id, ownSession(ask).account.id))
      return refuse(say('Somebody else has just reserved it.', 'سبقك شخص آخر إلى الحجز.'));
    const order: Order = openOrder(ask, {
      kind: KIND,
      amount: amountOf(child),
      subject: String(child.id),
      deliver: () => settle(state, order, body.entityName === WALLET),
    });
    return ok({ checkoutId: order.id, requestId: requestIdOf(order) });
  }),

  route<Body>('POST', MASTERPLAN_PAYMENT_STATUS_URL, ask => {
    const { state, say } = ask;
    const order = ownOrder(ask, KIND, ask.body.checkoutId);
    const { transactionId, amount, accountId, subject } = order;
    const child = childOf(state, subject);
    if (isOpen(order.state))
      return ok({
        isTransactionSuccess: false,
        isReserveStatus: false,
        transactionId,
        description: unpaid(say),
      });
    if (order.state !== 'paid') {
      if (child?.holder?.userId === accountId) release(state, accountId);
      const description = say('your bank refused the card', 'رفض البنك البطاقة');
      return ok({ isTransactionSuccess: false, isReserveStatus: false, transactionId, description });
    }
    const requestId = requestIdOf(order);
    const isReserveStatus = state.bookings.some(
      ({ id, status }) => id === requestId && status !== 'rejected',
    );
    const refNo = child && asHome(child).reference;
    return ok({ isTransactionSuccess: true, isReserveStatus, transactionId, requestId, amount, refNo });
  }),

  route('GET', REMOVE_PRE_RESERVE_URL, ask => {
    release(ask.state, ownSession(ask).account.id);
    return ok();
  }),
];
