import { consts } from '#/services/names/consts';
import type { Account } from '../session/accounts';

/** One movement of money. Every balance, hold and history row is derived from these. */
export interface Entry {
  id: number;
  accountId: Account['id'];
  status: string;
  /** Riyals, always positive: the status gives the direction. */
  amount: number;
  /** The auction, the booking or the withdrawal request that it belongs to. */
  productId?: number | string;
  /** Only a booking's deposit has one. */
  productType?: string;
  createdAt: string;
  /** Why a withdrawal failed. */
  comments?: { en: string; ar: string };
}

/** What each status does to the available and to the blocked amount; the others change nothing. */
const EFFECTS: Record<string, [available: number, blocked: number]> = {
  [consts.CREDITED]: [1, 0],
  [consts.SMALL_CREDITED]: [1, 0],
  [consts.BLOCKED]: [-1, 1],
  [consts.ON_HOLD]: [-1, 1],
  [consts.REVERSED]: [1, -1],
  [consts.DEBITED]: [0, -1],
  [consts.WITHDRAW_REQUEST]: [-1, 0],
  [consts.WITHDRAW_INITIATE]: [-1, 0],
  [consts.WITHDRAW_SUCCESSFUL]: [-1, 0],
};

const FIRST_ID = 70_001;
const DAY = 86_400_000;

/** The owner's past, oldest first. It leaves 24,500 available and 5,000 held for auction 1. */
const PAST: [daysAgo: number, status: string, amount: number, productId?: number][] = [
  [120, consts.CREDITED, 20_000],
  [118, consts.BLOCKED, 10_000, 11],
  [110, consts.REVERSED, 10_000, 11],
  [96, consts.WITHDRAW_SUCCESSFUL, 4000, 60_001],
  [80, consts.CREDITED, 15_000],
  [78, consts.BLOCKED, 7500, 12],
  [70, consts.DEBITED, 7500, 12],
  [52, consts.WITHDRAW_FAILED, 2000, 60_002],
  [45, consts.SMALL_CREDITED, 249.5],
  [31, consts.ON_HOLD, 2500, 13],
  [24, consts.REVERSED, 2500, 13],
  [9, consts.CREDITED, 5750.5],
  [2, consts.BLOCKED, 5000, 1],
];

export const startLedger = () => ({
  /** Oldest first. */
  ledger: PAST.map(
    ([daysAgo, status, amount, productId], index): Entry => ({
      id: FIRST_ID + index,
      accountId: 1,
      status,
      amount,
      productId,
      createdAt: new Date(Date.now() - daysAgo * DAY).toISOString(),
      ...(status === consts.WITHDRAW_FAILED && {
        comments: { en: 'The bank refused the transfer.', ar: 'رفض البنك التحويل.' },
      }),
    }),
  ),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startLedger> {}
}
type Books = { ledger: Entry[] };
type Holder = Pick<Account, 'id'>;

/** An account's entries, newest first. */
export const entriesOf = ({ ledger }: Books, account?: Holder) =>
  ledger.filter(({ accountId }) => accountId === account?.id).reverse();

/** Riyals that may be spent, and those held as deposits. Summed in halalas, so that nothing drifts. */
export function balanceOf(books: Books, account?: Holder) {
  const sum = (side: 0 | 1) =>
    entriesOf(books, account).reduce(
      (halalas, { status, amount }) => halalas + (EFFECTS[status]?.[side] ?? 0) * Math.round(amount * 100),
      0,
    ) / 100;
  return { available: sum(0), blocked: sum(1) };
}

/** Adds an entry. A payout stays one entry, whose status changes as it proceeds. */
export function book(
  { ledger }: Books,
  account: Holder,
  movement: Pick<Entry, 'status' | 'amount' | 'productId' | 'productType'>,
) {
  const entry: Entry = {
    id: FIRST_ID + ledger.length,
    accountId: account.id,
    createdAt: new Date().toISOString(),
    ...movement,
  };
  ledger.push(entry);
  return entry;
}

/** What the app sends back to name this account's wallet. */
export const paymentSourceOf = ({ id }: Holder) => ({ paymentSourceType: 'wallet', paymentSourceTypeId: id });
