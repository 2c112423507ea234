import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import type { Id } from '../listing/listingRecord';
import { type Amount, readAmount } from './money';
import type { WalletTransaction } from './movements';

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

/** What the wallet says of its withdrawals: the one that is under way, and a list of the newest. */
export type Payouts = {
  isWithdrawInitiated?: boolean;
  amount?: Amount;
  requestId?: Id;
  payouts: readonly WalletTransaction[];
};

/** The numbers of all withdrawals that the wallet knows. */
export const knownPayouts = ({ requestId, payouts }: Payouts) =>
  [requestId, ...payouts.map(({ productId }) => productId)].filter(id => id !== undefined).map(String);

/** The kind under which a withdrawal is kept until its verdict. */
export const PAYOUT = 'payout';

/** A withdrawal that was sent, with the numbers of all earlier ones. */
export type SentPayout = { amount: number; iban: string; known: readonly string[] };

/** A request may be under way for a minute. A server that has not acted on it another minute later never got it. */
const PATIENCE = 120_000;
/**
 * For a request that has had no effect so far: whether the app can be sure that it never arrived. That also holds for a
 * `sentAt` in the future. Somebody has set the phone's clock back, and the user must not wait until that time.
 */
export const isLost = ({ sentAt }: { sentAt: number }, time = Date.now()) =>
  Math.abs(time - sentAt) > PATIENCE;

/** Whether a withdrawal without an answer was made, by what the wallet told at that time. */
export function payoutOutcome(
  sent: SentPayout & { sentAt: number },
  now: Payouts,
  time: number,
): 'made' | 'missing' | undefined {
  const { amount, known } = sent;
  const isIt = (other?: Amount, id?: Id) => Number(other) === amount && !known.includes(String(id));
  if (now.isWithdrawInitiated && isIt(now.amount, now.requestId)) return 'made';
  const payout = now.payouts.find(({ amount, productId }) => isIt(amount, productId));
  if (payout) return payout.status === consts.WITHDRAW_FAILED ? 'missing' : 'made';
  return isLost(sent, time) ? 'missing' : undefined;
}
