import type { Amount } from '#/domain/money/money';
import { consts } from '#/services/names/consts';

/** One movement of a deposit on the card: `on_hold`, `captured` or `refunded`. */
export type CardMovement = {
  id?: string | number;
  amount?: Amount;
  status?: string;
  /** The bank's own number for it. */
  referenceId?: string;
  createdAt?: string;
};

/** A deposit that was paid by card. */
export type CardDepositDetail = {
  transactionHistory?: CardMovement[];
  cardDetails?: { issuer_bank?: string; last_four_digits?: string | number; cardTypeUrl?: string };
  currencyDetails?: { symbol?: string };
};

const ENDS: (string | undefined)[] = [consts.TRANSACTION_STATUS_CAPTURED, consts.TRANSACTION_STATUS_REFUNDED];

/** The movement that says how a deposit stands: how it ended, else the newest hold. */
export const standingOf = (history: readonly CardMovement[]) =>
  history.find(({ status }) => ENDS.includes(status)) ?? history.at(-1);
