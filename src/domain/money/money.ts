import { isRTL } from '#/platform/direction';
import { currencyArabicFormatter, plainDigits } from '#/services/formats';
import { strings } from '#/services/texts';

/** An amount as it was typed, in any digits and with or without separators; null when there is none. */
export function readAmount(text: string) {
  const plain = plainDigits(text)
    .replace(/[,٬\s]/g, '')
    .replace('٫', '.');
  return plain === '' || Number.isNaN(Number(plain)) ? null : Number(plain);
}

/** What is wrong with a typed amount: whole riyals between two bounds are accepted. */
export function amountError(text: string, { atLeast = 1, atMost = Number.POSITIVE_INFINITY } = {}) {
  const amount = readAmount(text);
  if (amount === null) return 'empty';
  if (amount < atLeast) return 'small';
  if (amount > atMost) return 'large';
  return Number.isInteger(amount) ? undefined : 'broken';
}

/** An amount with its currency, which stands before it in English and after it in Arabic. */
export function withCurrency(amount: number | string, currency = strings('app.currency')) {
  const text = currencyArabicFormatter(amount);
  return isRTL() ? `${text} ${currency}` : `${currency} ${text}`;
}

/** Percent of an amount, to the halala. */
const percent = (rate: number, amount: number) => Math.round(amount * rate) / 100;

/** What a buyer pays: the price, a commission in percent of it, and the tax in percent of that commission. */
export function costOf(amount: number, rates: { commission: number; vat?: number }) {
  const commission = percent(rates.commission, amount);
  const vat = percent(rates.vat ?? 0, commission);
  return { commission, vat, total: percent(100, amount + commission + vat) };
}
