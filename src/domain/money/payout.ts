import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import type { Id } from '../listing/listingRecord';
import { type Amount, readAmount } from './money';

/** The result of an IBAN check, with the IBAN that was checked. */
export type IbanCheck = {
  loading?: boolean;
  iban?: string;
  status?: boolean;
  message?: string;
  data?: unknown;
  error?: { status?: string };
};

/** Whether the bank can't check the IBAN online, so that a document has to prove it. */
export const needsProof = (check?: IbanCheck | null) =>
  String(check?.error?.status ?? '').includes(consts.UNABLE_TO_VERIFY);

/** What is wrong with the amount of a withdrawal: whole riyals from 1 up to a known balance are accepted. */
export function payoutProblem(text: string, balance?: number): TextKey | undefined {
  if (!text) return 'EWallet.pleaseEnterAmount';
  if (balance === undefined) return 'EWallet.balanceUnknown';
  const amount = readAmount(text);
  if (amount !== null && amount > balance) return 'EWallet.balanceErrorMsg';
  if (amount === null || !/^[\d,]+$/.test(text)) return 'validation.validNumber';
  return amount ? undefined : 'EWallet.enterAmountGreaterToZero';
}

/** What the wallet says of itself: its balance, and the withdrawal that is under way. */
type Standing = { balance?: number; isWithdrawInitiated?: boolean; amount?: Amount; requestId?: Id };
/** A withdrawal that was sent, with how the wallet stood before. */
export type SentPayout = { amount: number; iban: string; before: Standing };

/** A server that has not acted on a request by then never got it. */
const PATIENCE = 60_000;

/** Whether a withdrawal that nobody confirmed was made, as far as the wallet told at that time. */
export function payoutOutcome(
  { amount, before, sentAt }: SentPayout & { sentAt: number },
  now: Standing,
  time: number,
): 'made' | 'missing' | undefined {
  const isUnderWay =
    now.isWithdrawInitiated === true &&
    Number(now.amount) === amount &&
    !(before.isWithdrawInitiated && same(now.requestId, before.requestId));
  const spent = Number(before.balance) - Number(now.balance);
  if (isUnderWay || Math.round(spent * 100) === amount * 100) return 'made';
  return time - sentAt > PATIENCE ? 'missing' : undefined;
}
