import { plainDigits } from '#/services/formats';

/** What a field holds after a change: a refused text leaves the old value. */
export type Typing = (old: string, typed: string) => string;

const digitsThen =
  (normalise: (digits: string) => string): Typing =>
  (old, typed) => {
    const text = plainDigits(typed).trim();
    return /^\d*$/.test(text) ? normalise(text) : old;
  };

const getValidNumericInputData = (digits: string) => digits.replace(/^0+/, '');
const getValidNumericInputDataWithZero = (digits: string) => digits.replace(/^0+(?=\d)/, '');
const withoutSeparators = (text: string) => text.replace(/[,٬،]/g, '');
/** A price is stored as digits; its separators are display only. */
const getPriceFormate = (text: string) => getValidNumericInputData(withoutSeparators(text));

export const typing = {
  /** An identifier, whose leading zeros count. */
  digits: digitsThen(digits => digits),
  number: digitsThen(getValidNumericInputData),
  numberWithZero: digitsThen(getValidNumericInputDataWithZero),
  price: (old, typed) => digitsThen(getPriceFormate)(old, withoutSeparators(typed)),
} satisfies Record<string, Typing>;
