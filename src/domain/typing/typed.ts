import { grouped } from '#/domain/money/iban';
import { withThousands } from '#/services/figures';
import { plainDigits } from '#/services/formats';

// What a field holds after people type or paste into it. A key that makes no sense there changes nothing; a pasted text
// that can't be read stays, so that the field can say what is wrong with it.

/** Marks that nobody sees: copied names and numbers bring along those of direction. */
const UNSEEN = /[\u00ad\u061c\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;
const CURRENCY = /ريال سعودي|ريال|ر\.? ?س\.?|[﷼\u20c1]|(?<![a-z])(saudi riyals?|riyals?|sar|sr)(?![a-z])/gi;

/** Without those marks, and with plain blanks. */
export const seenText = (text: string) => text.replace(UNSEEN, '').replace(/\s/g, ' ');

/** In the digits 0-9, and with plain commas in place of the Arabic ones. */
const tidy = (text: string) => seenText(plainDigits(text)).replace(/[٬،]/g, ',');

/** What a change has put in. */
function insertion(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  return after.slice(start, after.length - end);
}

/** The ways to write a number: its whole part, and its decimals, which are two at most: three may be thousands. */
const WRITTEN = [
  /^(\d*)(?:[.٫](\d{0,2}))?$/,
  /^(\d{1,3}(?:,\d{3})+)(?:[.٫](\d{0,2}))?$/,
  /^(\d{1,3}(?: \d{3})+)(?:[.,٫](\d{0,2}))?$/,
  /^(\d{1,3}(?:[.٫]\d{3}){2,})$/,
  /^(\d+|\d{1,3}(?:[.,]\d{3})+),(\d{1,2})$/,
];
/** 850.000 is 850 thousand riyals, but nobody knows how many square metres. */
const WRITTEN_MONEY = [...WRITTEN, /^([1-9]\d{0,2}\.\d{3})$/];

/** The number that a text stands for, with a decimal point at most; undefined if it is none, or could be several. */
export function plainNumber(text: string, isMoney = false) {
  const bare = tidy(text).replace(CURRENCY, '').trim();
  const forms = isMoney ? WRITTEN_MONEY : WRITTEN;
  const [, whole, decimals = ''] = forms.map(form => form.exec(bare)).find(Boolean) ?? [];
  if (whole === undefined || whole + decimals === '') return undefined;
  const digits = whole.replace(/\D/g, '').replace(/^0+(?=\d)/, '') || '0';
  return `${digits}.${decimals}`.replace(/\.0*$/, '');
}

export type NumberLimits = {
  /** How many digits it may have before the decimal point. */
  digits?: number;
  /** How many it may have behind it; 0 is for whole numbers. */
  decimals?: number;
  /** It counts something that is there: no zero can begin it. */
  fromOne?: boolean;
  /** It is an amount of money: a dot before three digits is one of thousands. */
  isMoney?: boolean;
};

/** A number in plain digits, perhaps not typed to its end. */
const PLAIN = /^\d*\.?\d*$/;

/** The text of a field, with commas between the thousands of a number. */
export const shownNumber = (text: string) => (PLAIN.test(text) ? withThousands(text) : text);

/** The Arabic decimal sign looks like a comma, so fields show a dot. */
const dotted = (text: string) => text.replaceAll('٫', '.');

/** What somebody has typed into the field of a number. */
export type Typed = {
  /** What the field shows, without the commas that it adds. */
  text: string;
  /** The number in plain digits, or the text if it is none. */
  number: string;
  /** The user types dots between thousands, as in 1.850.000. So three digits behind the next dot are thousands too. */
  hasDots?: boolean;
};

/**
 * What a field holds after its text has changed. `last` is the text of the change before, which a phone may still show while
 * people type fast. It must have no commas but those of the field.
 */
export function typedNumber(held: Typed, text: string, limits: NumberLimits = {}, last = ''): Typed {
  const typed = tidy(text);
  const [put = ''] = [shownNumber(held.text), dotted(tidy(last))]
    .map(before => insertion(before, dotted(typed)))
    .sort((one, other) => one.length - other.length);
  // The commas that the field itself shows mean nothing. One that is typed may stand before decimals.
  const bare = PLAIN.test(held.text) && !put.includes(',') ? typed.replaceAll(',', '') : typed;
  const next = put && limits.fromOne ? bare.replace(/^0+/, '') : bare;
  return put.length > 1 ? pasted(next, limits) : pressed(put, held, next, limits);
}

/** A pasted text is read at once. */
function pasted(next: string, { isMoney }: NumberLimits): Typed {
  const number = plainNumber(next, isMoney) ?? dotted(next).trim();
  return { text: number, number };
}

/** The user has pressed one `key`, and the text became `next`. Without a `key`, they have deleted something. */
function pressed(key: string, held: Typed, next: string, limits: NumberLimits): Typed {
  if (/[^\d.,]/.test(key)) return held;
  const plain = dotted(next).trim();
  // Whoever deletes the first digit is about to type another, so the zeros behind it stay.
  const text = key ? plain.replace(/^0+(?=\d)/, '') : plain;
  if (limits.fromOne && /^0+$/.test(text)) return { text, number: '' };
  if (text.length < 2) return { text, number: text };
  // A dot can begin thousands behind one to three digits, or go on with them. The Arabic decimal sign can't.
  const mayGroup = held.hasDots || /^[1-9]\d{0,2}\./.test(text);
  const hasDots = key === '.' ? limits.isMoney && mayGroup && !next.includes('٫') : held.hasDots;
  const number = plainNumber(hasDots ? text.replace(/\.(?=\d{3}$)/, '') : text);
  // Complete thousands lose their dots and commas at once, because another digit may follow.
  if (number && /[,.]\d{3}$/.test(text)) return { text: number, number, hasDots };
  if (key && numberFault(number ?? text, limits) === 'long') return held;
  return { text, number: number ?? text, hasDots };
}

/** Why a field can't take what it was handed: it is no such number, or has too many digits. */
export function numberFault(number: string, { digits = 16, decimals = 0 }: NumberLimits = {}) {
  const [whole = '', rest] = number.split('.');
  if (!PLAIN.test(number) || (rest !== undefined && !decimals)) return 'unclear';
  return whole.length > digits || (rest ?? '').length > decimals ? 'long' : undefined;
}

/** The number that a field has handed on, if it takes it. */
export const heldNumber = (number: string, limits?: NumberLimits) =>
  number === '' || numberFault(number, limits) ? undefined : Number(number);

/** The number of a document or a licence: its zeros count, and blanks or hyphens in it don't. */
export function typedDigits(held: string, text: string, length: number) {
  const next = tidy(text).replace(/[ .,٫/–-]/g, '');
  const put = insertion(held, next);
  return put.length === 1 && (/\D/.test(put) || next.length > length) ? held : next;
}

export const MOBILE_LENGTH = 9;
/** How people and phones begin a number that is wanted without its country; the first that fits counts. */
const PREFIX = /^(091|\+91|91|\+966|966|0966|00966)/;

/** A mobile number of the kingdom without its country code and zero, or the beginning of one. */
export function typedMobile(held: string, text: string) {
  const typed = tidy(text).replace(/[^\d+]/g, '');
  // Whoever deletes the first digit is about to type another: what stands behind it is no prefix.
  if (!insertion(held, typed)) return typed;
  const next = typed.replace(PREFIX, '').replace(/^0+|\D/g, '');
  // One digit too many would push out the last.
  const isOver = next.length > MOBILE_LENGTH && insertion(held, next).length === 1;
  return isOver ? held : next.slice(0, MOBILE_LENGTH);
}

/** An IBAN without its country, in upper case, the check digits apart. */
export function typedIban(text: string) {
  const kept = tidy(text)
    .replace(/^(.*?sa(?=\s*\d)|\D+)/i, '')
    .replace(/[^a-z\d ]|sa?/gi, '')
    .toUpperCase();
  const signs = kept.replaceAll(' ', '');
  return kept.length <= 3 ? signs : `${signs.slice(0, 2)} ${grouped(signs.slice(2))}`.trim();
}

/**
 * A one-time code. One digit more is the next one, wherever in the field it was typed; of a whole code it takes the place
 * of the last, and after a refusal it begins a new one. Anything else is a new code, perhaps inside its message.
 */
export function typedCode(held: string, text: string, length: number, isRefused = false) {
  const digits = tidy(text).replace(/\D/g, '');
  const place = [...digits].findIndex((digit, place) => digit !== held[place]);
  const isNext = place >= 0 && digits.slice(0, place) + digits.slice(place + 1) === held;
  if (isNext) return (isRefused ? '' : held.slice(0, length - 1)) + digits[place];
  const whole = tidy(text)
    .match(/\d+/g)
    ?.find(run => run.length === length);
  // While somebody types fast, a phone may still show the refused code before the new one, which has grown by a digit.
  const begun = digits.slice(length);
  const isBegun = held && begun.length > held.length && begun.startsWith(held);
  return whole ?? (isBegun ? begun : digits).slice(-length);
}
