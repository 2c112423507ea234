import dayjs, { type ConfigType } from 'dayjs';
import arabic from 'dayjs/locale/ar';
import relativeTime from 'dayjs/plugin/relativeTime';
import { withThousands } from './figures';
import { consts } from './names/consts';
import { type CountKey, getLocale, type Language, strings } from './texts';

type Amount = number | string | null | undefined;

/**
 * A short price: 1.05K, 2.50M. Values up to 999 and missing values are returned unchanged.
 * Below a million it counts in thousands, so 999,999 reads 1000K.
 */
function compact(amount: Amount, unitOf: (unit: 'k' | 'm', count: string) => string, decimals = 2) {
  const number = Number(amount);
  if (amount === consts.UNDEFINED || number <= 999) return amount;
  if (Number.isNaN(number)) return undefined;
  const isMillions = number >= 1e6;
  const count = (number / (isMillions ? 1e6 : 1e3)).toFixed(decimals).replace(/\.0+$/, '');
  return count + unitOf(isMillions ? 'm' : 'k', count);
}

/** In the words of the language, which agree with a whole number: 5 ملايين, 5.50 مليون. */
export const priceConverter = (price: Amount) =>
  compact(price, (unit, count) => strings(`app.${unit}`, { count: count.includes('.') ? 0 : count }));
/** With one Latin letter at the end, in both languages. */
export const priceConverterEnglish = (price: Amount, decimals?: number) =>
  compact(price, unit => unit.toUpperCase(), decimals);

/** At most one decimal: 7.3, 8. */
export const oneDecimal = (value: number | string) => String(Number(Number(value).toFixed(1)));

/** A number or a range as text, without decimals that are only zeros; "" for no value. */
export const formatNumber = (value: Amount) => String(value ?? '').replace(/\.0+(?!\d)/g, '');

/** A price, an area or a count with thousands separators; its decimals and signs are kept. */
export function currencyArabicFormatter(value: Amount) {
  return value === null || value === undefined || Number.isNaN(value) ? '' : withThousands(value);
}

/**
 * A number, a range or a list of them with its unit: "3 beds", "1, 2 beds". The unit agrees with the last number.
 * Arabic says one and two by the unit alone (غرفتا نوم), and after a list it takes the plural.
 */
export function withCount(numbers: string | number, unit: CountKey) {
  const text = String(numbers);
  const last = text.match(/\d+/g)?.at(-1) ?? '';
  const isOneOrTwo = getLocale() === consts.AR && /^[12]$/.test(last);
  if (isOneOrTwo && text === last) return strings(unit, { count: last });
  return `${text} ${strings(unit, { count: isOneOrTwo ? 3 : last })}`;
}

/**
 * Makes a range such as "1-5" or "1M - 2M", or a list of numbers, run from right to left in Arabic, the lowest first.
 * Without the invisible direction marks the whole text would be laid out as one Latin word.
 */
export function inReadingOrder(text: string) {
  if (getLocale() !== consts.AR) return text;
  const marked = text.replace(/([\dKM])( ?- ?(?=\d)|، )/, '$1\u200f$2\u200f');
  // As the first letter of a line, K or M would make the whole line run from left to right.
  return /^[\d.]+[KM]/.test(marked) ? `\u200f${marked}` : marked;
}

/**
 * Both ends of a price range in short, or one price where they read the same. Arabic writes the unit out, and one word
 * for both reads better: 1 - 2 مليون.
 */
export function priceRange(least: Amount, most: Amount, short = priceConverter) {
  const [from, to] = [`${short(least)}`, `${short(most)}`];
  if (from === to) return inReadingOrder(to);
  const isOneUnit = Number(least) > 999 && Number(least) < 1e6 === Number(most) < 1e6;
  return inReadingOrder(`${isOneUnit ? from.replace(/\s\D+$/, '') : from} - ${to}`);
}

const ARABIC_DIGITS = /[٠-٩۰-۹]/g;
/** The same text with the digits 0-9; both Arabic rows of digits begin at a multiple of 16. */
export const plainDigits = (text: string) =>
  text.replace(ARABIC_DIGITS, digit => String(digit.charCodeAt(0) % 16));

dayjs.extend(relativeTime);

/** Arabic counts things in four forms: one, two, 3 to 10, and more. */
const counted = (one: string, two: string, few: string, many: string) => (count: number) =>
  count === 1 ? one : count === 2 ? two : `${count} ${count <= 10 ? few : many}`;
const times = {
  s: 'لحظات',
  m: 'دقيقة',
  mm: counted('دقيقة', 'دقيقتين', 'دقائق', 'دقيقة'),
  h: 'ساعة',
  hh: counted('ساعة', 'ساعتين', 'ساعات', 'ساعة'),
  d: 'يوم',
  dd: counted('يوم', 'يومين', 'أيام', 'يومًا'),
  M: 'شهر',
  MM: counted('شهر', 'شهرين', 'أشهر', 'شهرًا'),
  y: 'سنة',
  yy: counted('سنة', 'سنتين', 'سنوات', 'سنة'),
};
// The library takes functions here too, which its types leave out.
dayjs.locale({ ...arabic, relativeTime: { ...times, past: 'منذ %s' } } as never, undefined, true);

/** How long ago something was: 3 days ago, منذ 3 أيام. By a phone's slow clock, the latest lies in the future. */
export function ago(date: ConfigType, language: Language, from: ConfigType = Date.now()) {
  const then = dayjs(date);
  return (then.isAfter(from) ? dayjs(from) : then).locale(language).from(from);
}

/**
 * Puts values in the place of markers, each where it first stands:
 * `fill('/LANGCODE/page', { LANGCODE: 'ar' })`. What a value holds is never taken for a marker.
 */
export function fill(text: string, values: Record<string, string | number>) {
  const left = new Set(Object.keys(values));
  // The longest first, so that no marker is taken for the beginning of another.
  const markers = [...left].sort((a, b) => b.length - a.length).map(marker => marker.replace(/\W/g, '\\$&'));
  return text.replace(new RegExp(markers.join('|'), 'g'), marker =>
    left.delete(marker) ? String(values[marker]) : marker,
  );
}

/** Truncates a text that is longer than the limit and adds three dots; the part kept may be shorter than the limit. */
export const cut = (text: string, limit: number, kept = limit) =>
  text.length > limit ? `${text.slice(0, kept)}...` : text;

export type Id = string | number;
/** Ids come as numbers and as texts; an empty one matches nothing. */
export const same = (a: Id | null | undefined, b: Id | null | undefined) =>
  a != null && a !== '' && String(a) === String(b);

/** The fields that an event, an answer or a page's parameters tell: what they leave `undefined` stays as it is. */
export const told = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<Fields>;

/**
 * Keeps a phone number or an IBAN in its order within Arabic text. Android ignores the `writingDirection` style.
 * A dialling code stays on the line of its number.
 */
export const leftToRight = (value?: string | number | null) =>
  value || value === 0 ? `\u2066${String(value).replace(/^(\+\d+) /, '$1\u00a0')}\u2069` : '';
