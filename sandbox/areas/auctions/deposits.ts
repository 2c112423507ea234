import { AUCTION_TRANS_DETAIL_URL } from '#/services/endpoints/auctions';
import { PAYMENT_CHECKOUT_URL, PAYMENT_OPTIONS_URL, PAYMENT_STATUS_URL } from '#/services/endpoints/payments';
import { ok, refuse, route } from '../../server/route';
import { methodsOf } from '../payments/methods';
import { declined, isOpen, type Order, openOrder, ownOrder, unpaid } from '../payments/orders';
import { ownSession } from '../session/accounts';
import { refusalOf } from './bidding';
import { findAuction, heldBy, isHeldUp, isRegistrationOpen, register } from './engine';
import { notFound } from './pages';
import { stamp } from './times';

const KIND = 'auction-deposit';

/** The deposit by card. */
export const deposits = [
  route('GET', PAYMENT_OPTIONS_URL, ask => {
    ownSession(ask);
    return ok({ entities: methodsOf(ask) });
  }),

  route<{ auctionId: string; entityName: string }>('POST', PAYMENT_CHECKOUT_URL, ask => {
    const { state, body } = ask;
    const { id } = ownSession(ask).account;
    const auction = findAuction(state.house, body.auctionId);
    if (!auction) return notFound(ask);
    if (isHeldUp(auction)) return refusalOf(ask, auction, 'editing');
    if (!isRegistrationOpen(state.house, auction)) return refusalOf(ask, auction, 'closed');
    if (heldBy(auction, id)) return refusalOf(ask, auction, 'registered');
    const order: Order = openOrder(ask, {
      kind: KIND,
      amount: auction.deposit,
      subject: auction.bidding,
      // Too late by now: the card is not charged.
      deliver: () => {
        if (register(state, auction, id, 'card')) order.state = 'failed';
      },
    });
    return ok({ id: order.id });
  }),

  route('POST', PAYMENT_STATUS_URL, ask => {
    const { state, transactionId, amount } = ownOrder(ask, KIND, ask.body.checkoutId);
    const message = isOpen(state) ? unpaid(ask.say) : declined(ask.say);
    return state === 'paid' ? ok({ transactionId, amount }) : refuse(message, { message });
  }),

  route('GET', `${AUCTION_TRANS_DETAIL_URL}:id`, ask => {
    const { state, params, say, origin } = ask;
    const { account } = ownSession(ask);
    const auction = findAuction(state.house, params.id);
    const deposit = auction?.deposits.find(({ accountId }) => accountId === account.id);
    if (!auction || !deposit) return refuse(say('There is no deposit.', 'لا يوجد مبلغ مشاركة.'));
    const { paidAt, endedAt, status } = deposit;
    const number = auction.number * 100;
    const entry = (id: number, status: string, time: number) => ({
      id,
      status,
      amount: auction.deposit,
      referenceId: String(7_500_000 + id),
      createdAt: stamp(state.house, time),
    });
    return ok({
      transactionHistory: [
        entry(number + 1, 'on_hold', paidAt),
        ...(endedAt ? [entry(number + 2, status, endedAt)] : []),
      ],
      cardDetails: {
        issuer_bank: say('Orvane Bank', 'بنك أورفان'),
        last_four_digits: '4417',
        cardTypeUrl: `${origin}/files/payment-methods/card.png`,
      },
      currencyDetails: { symbol: say('SAR', 'ر.س') },
    });
  }),
];
