import { INVOICE_SERVICE_CHARGE, type Invoice } from '#/domain/money/invoices';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isBiddingKnown } from './bids';
import { sellerParams } from './events';
import { type AuctionNumber, type AuctionRecord, recordIds } from './records';

/** What a person wants of an auction: to register, to bid, or to be told when registration opens. */
export type Purpose = 'registration' | 'bid' | 'notify';

/**
 * What has to happen next. The first three are steps of the registration sheet. `wallet`: read what the wallet holds for
 * the deposit, and call `nextMove` again. `ready`: nothing is missing.
 */
export type Move =
  'signIn' | 'identity' | 'card' | 'wallet' | 'participation' | 'confirmPayment' | 'invoice' | 'ready';

export type Entrant = { isSignedIn: boolean; isVerified: boolean; hasWallet: boolean };

/** The step at which the user comes back from a sign-in or an identity check. */
export const BACK_AT = { identity: 2, deposit: 3, registration: 4 } as const;

type Situation = {
  purpose: Purpose;
  returnedAt?: number;
  /** What the wallet holds for this deposit: an unpaid invoice that was issued for it, or enough money. */
  wallet?: { hasInvoice: boolean; isEnough: boolean };
  /** Deposits are held on cards rather than taken from the wallet. */
  isByCard?: boolean;
  /** The wallet has been asked for the deposit, and nobody knows yet whether it has paid. */
  isSent?: boolean;
};

/**
 * The next step towards taking part in an auction. Before the auction starts, the wallet pays the deposit. Once it runs,
 * the user goes through the registration sheet. The last step of the sheet holds the deposit on a card, unless the wallet
 * has the money or an invoice for it already. An auction without a deposit needs no card.
 */
export function nextMove(
  { isSignedIn, isVerified, hasWallet }: Entrant,
  auction: AuctionRecord,
  { purpose, returnedAt, wallet, isByCard, isSent }: Situation,
): Move {
  const { status, isRegistered } = auction;
  if (!isSignedIn) return 'signIn';
  if (purpose === 'notify') return isVerified ? 'ready' : 'identity';
  if (isRegistered) return 'ready';
  // That page asks the server how the payment ended. The deposit may have left the wallet already, and would otherwise
  // seem to be missing.
  if (isSent) return 'confirmPayment';
  const isFree = registrationOf(auction).amount === 0;
  const isByWallet = status !== consts.LIVE || isFree;
  if ((isByCard && !isFree) || !(isByWallet || (isVerified && hasWallet)))
    return isVerified ? 'card' : 'identity';
  if (!hasWallet || (returnedAt === BACK_AT.identity && !isVerified)) return 'participation';
  if (!wallet) return 'wallet';
  // With enough money in the wallet, the user need not pay the invoice.
  if (wallet.isEnough) return 'confirmPayment';
  if (wallet.hasInvoice) return 'invoice';
  return isByWallet ? 'confirmPayment' : 'card';
}

/**
 * The unpaid invoice for an auction's deposit, unless the user has paid another invoice for it. An invoice that no longer
 * covers the `missing` amount doesn't count: the user would need a second one, with a second fee.
 */
export function pendingInvoice(invoices: readonly Invoice[] = [], auctionId?: AuctionNumber, missing = 0) {
  const own = invoices.filter(invoice => same(invoice.auctionId, auctionId));
  return own.some(({ statusSlug }) => statusSlug === 'completed')
    ? undefined
    : own.find(
        ({ statusSlug, amount = Number.POSITIVE_INFINITY }) =>
          statusSlug === 'pending' && amount - INVOICE_SERVICE_CHARGE >= missing,
      );
}

/** What the registration by wallet has to know of an auction. */
export function registrationOf(auction: AuctionRecord) {
  const { number: auctionId, group: auctionGroupId } = recordIds(auction);
  const { status } = auction;
  // There are auctions without a deposit.
  const amount = auction.bidDeposit ?? (isBiddingKnown(auction) ? 0 : undefined);
  return { amount, auctionId, auctionGroupId, status, ...sellerParams(auction) };
}
