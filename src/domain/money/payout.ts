import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import { readAmount } from './money';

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
