/*
 * Answers what the app shows of a wallet, and lets a balance be read and set by phone number under
 * `/sandbox/ledger`. No sum is stored anywhere: each answer adds up the account's ledger entries
 * afresh, and setting a balance means booking the difference as one more entry. Whether a wallet
 * is open is a flag on the account, apart from the money.
 */
import { auctionIdOf } from '#/domain/money/movements';
import {
  RADUZ_WALLET_CREATE_URL,
  WALLET_BALANCE_URL,
  WALLET_DETAILS_URL,
  WALLET_TRANSACTION_HISTORY,
  WAllet_AUCTION_TRANSACTION_HISTORY_URL,
} from '#/services/endpoints/wallet';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { ownSession } from '../session/accounts';
import { ibanOf } from './banks';
import { balanceOf, book, type Entry, entriesOf, paymentSourceOf } from './ledger';

/** An entry as the app gets it. A stock document stands in for the invoice of a debit. */
const transactionOf = ({ origin, language }: Ask<unknown>, { accountId, comments, ...entry }: Entry) => ({
  ...entry,
  comments: comments?.[language],
  invoiceUrl:
    entry.status === consts.DEBITED && !entry.productType
      ? `${origin}/files/papers/${language}/auction-terms.pdf`
      : undefined,
});

export const wallet = [
  route('GET', RADUZ_WALLET_CREATE_URL, (ask, reply) => {
    const { account } = ownSession(ask);
    // This GET changes the account, so an answer from a cache would leave the wallet unopened.
    reply.header('cache-control', 'no-store');
    if (!account.absher_id)
      return refuse(ask.say('Verify your identity first.', 'يلزم التحقق من هويتك أولًا.'));
    account.isWallet = true;
    return ok();
  }),

  route('GET', WALLET_DETAILS_URL, ask => {
    const { account } = ownSession(ask);
    if (!account.isWallet) return ok({ isWallet: false });
    // Derived from the id, so it stays the same without being stored: 99 and the id padded to 18
    // digits, 20 in all. Account 1 gets 99, seventeen zeros and a 1.
    const bban = `99${String(account.id).padStart(18, '0')}`;
    return ok({
      isWallet: true,
      accountName: ask.say(account.englishName, account.arabicName),
      bankName: ask.say('Raduz', 'رادوز'),
      bban,
      viban: ibanOf(bban),
    });
  }),

  route('GET', WALLET_BALANCE_URL, ask => {
    const { account } = ownSession(ask);
    const { available, blocked } = balanceOf(ask.state, account);
    // Sent as text with two decimals, 24500 as "24500.00". The payment source is added only for an
    // open wallet, and withdrawals must send it back unchanged.
    return ok({
      availableAmount: available.toFixed(2),
      amountBlocked: blocked.toFixed(2),
      isWallet: account.isWallet,
      ...(account.isWallet && paymentSourceOf(account)),
    });
  }),

  route<{ page: number; pageSize: number; status: string[] }>('POST', WALLET_TRANSACTION_HISTORY, ask => {
    // Pages count from 0, and an empty list of statuses means all of them. With the 13 starting
    // entries, page 1 of 10 holds the three oldest, and a later page is empty.
    const { page = 0, pageSize = 10, status = [] } = ask.body;
    const found = entriesOf(ask.state, ownSession(ask).account).filter(
      entry => !status.length || status.includes(entry.status),
    );
    const rows = found.slice(page * pageSize, (page + 1) * pageSize);
    return ok({ walletTransactionHistory: rows.map(entry => transactionOf(ask, entry)) });
  }),

  route<{ id: number }>('POST', WAllet_AUCTION_TRANSACTION_HISTORY_URL, ask => {
    // A `productId` may also belong to a booking or a withdrawal, so the status and the product
    // type are needed as well to tell which auction is meant.
    const found = entriesOf(ask.state, ownSession(ask).account).filter(({ status, productId, productType }) =>
      same(auctionIdOf({ status, productId, productType }), ask.body.id),
    );
    return ok({ transactionHistory: found.map(entry => transactionOf(ask, entry)) });
  }),

  route('GET', '/sandbox/ledger/:phoneNumber', ({ state, params }) => {
    // An unknown number is no error: without an account no entry matches, which gives zeros and an
    // empty list.
    const account = state.accounts.find(({ phoneNumber }) => phoneNumber === params.phoneNumber);
    return { ...balanceOf(state, account), entries: entriesOf(state, account) };
  }),

  route<{ available: number }>('POST', '/sandbox/ledger/:phoneNumber', ({ state, params, body }) => {
    const account = state.accounts.find(({ phoneNumber }) => phoneNumber === params.phoneNumber);
    // Compared with undefined because 0 is a balance that may be asked for.
    if (!account || body.available === undefined)
      throw new Stop(400, 'Name an account and what it has "available".');
    // From 24,500, asking for 30,000 books a credit of 5,500, and asking for 20,000 books a
    // finished withdrawal of 4,500. The sign only picks the status, as amounts are positive. No
    // difference books nothing, and the blocked amount stays as it was.
    const missing = body.available - balanceOf(state, account).available;
    const status = missing > 0 ? consts.CREDITED : consts.WITHDRAW_SUCCESSFUL;
    if (missing) book(state, account, { status, amount: Math.abs(missing) });
    return balanceOf(state, account);
  }),
];
