import { isRTL } from '#/platform/direction';
import { type DateShape, formateTime, getDateTimeFormat } from '#/services/dates';
import { currencyArabicFormatter } from '#/services/formats';
import { strings } from '#/services/texts';
import { plainNumber } from '../typing/typed';

/** The amount that a text stands for; null when there is none. */
export function readAmount(text: string) {
  const number = plainNumber(text);
  return number === undefined ? null : Number(number);
}

/** What is wrong with a typed amount: whole riyals between two bounds are accepted. */
export function amountError(text: string, { atLeast = 1, atMost = Number.POSITIVE_INFINITY } = {}) {
  const amount = readAmount(text);
  if (amount === null) return 'empty';
  if (amount < atLeast) return 'small';
  if (amount > atMost) return 'large';
  return Number.isInteger(amount) ? undefined : 'broken';
}

/** An amount of the e-wallet: the currency stands before it in English and after it in Arabic. */
export function withCurrency(amount: number | string, currency = strings('app.currency')) {
  const text = currencyArabicFormatter(amount);
  return isRTL() ? `${text} ${currency}` : `${currency} ${text}`;
}

/** Any other amount: the currency follows it in either language. */
export const priceText = (amount: number | string, currency = strings('app.currency')) =>
  `${currencyArabicFormatter(amount)} ${currency}`;

/** An amount and what became of it, in the order of the language: "500 SAR on hold", "تم حجز 500 ر.س". */
export const amountPhrase = (amount: string, outcome = '') =>
  (isRTL() ? [outcome, amount] : [amount, outcome]).filter(Boolean).join(' ');

/** Riyals, as a number or as the decimal text that the wallet sends. */
export type Amount = number | string;

/** Stands in for an amount that is not known. */
const UNKNOWN = '—';

const isReadable = (amount?: Amount | null) =>
  amount != null && amount !== '' && Number.isFinite(Number(amount));

/** An amount with group separators: a whole one without decimals, any other with two. */
export const amountText = (amount?: Amount | null) =>
  isReadable(amount) ? currencyArabicFormatter(Number(amount).toFixed(2)).replace(/\.00$/, '') : UNKNOWN;

/** In the wallet, less than one riyal counts as nothing; an unknown amount does not. */
export const countsAsZero = (amount?: Amount | null) =>
  isReadable(amount) && Math.trunc(Number(amount)) === 0;

export const balanceText = (amount?: Amount | null) => (countsAsZero(amount) ? '0.00' : amountText(amount));

/** When money moved, in the phone's time zone: "14 Mar 2027 at 05:30 PM". Empty without a date. */
export function dateLine(date?: string, shape?: DateShape) {
  const day = getDateTimeFormat(date, shape);
  // A line may not break between the time and its "am" or "pm".
  return day && `${day} ${strings('EWallet.at')} ${formateTime(date).replace(' ', '\u00a0')}`;
}

/** Percent of an amount, to the halala. The product may fall short of a half by its last binary digit. */
const percent = (rate: number, amount: number) => Math.round(Number((amount * rate).toPrecision(15))) / 100;

/** What a buyer pays: the price, a commission in percent of it, and the tax in percent of that commission. */
export function costOf(amount: number, rates: { commission: number; vat?: number }) {
  const commission = percent(rates.commission, amount);
  const vat = percent(rates.vat ?? 0, commission);
  return { commission, vat, total: percent(100, amount + commission + vat) };
}
