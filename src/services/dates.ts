import dayjs, { type ConfigType } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import { isRTL } from '#/platform/direction';
import { getLocale, strings } from './texts';

// Adds the ordinal day, `Do`.
dayjs.extend(advancedFormat);

/** Months as the app's texts call them; they follow the clock of the phone, as all dates here do. */
const MONTHS = [
  'monthNameShort.jan',
  'monthNameShort.feb',
  'monthNameShort.mar',
  'monthNameShort.apr',
  'monthNameShort.may',
  'monthNameShort.jun',
  'monthNameShort.jul',
  'monthNameShort.aug',
  'monthNameShort.sept',
  'monthNameShort.oct',
  'monthNameShort.nov',
  'monthNameShort.dec',
] as const;

/** A date in a pattern of the date library, with the words of the current language; empty for no date. */
export function formateDate(date: ConfigType, pattern = 'DD MMM YYYY') {
  const day = dayjs(date);
  const own = isRTL() ? pattern.replace(',', strings('EWallet.arabicComma')) : pattern;
  return date && day.isValid() ? day.locale(getLocale()).format(own) : '';
}

const two = (value: number) => String(value).padStart(2, '0');
const onTheClock = (date: Date) => `${two(date.getHours() % 12 || 12)}:${two(date.getMinutes())}`;

export type DateShape = {
  withTime?: boolean;
  /** The words that auctions use for morning and evening. */
  auctionWords?: boolean;
  /** In Arabic: 14، مارس، 2027, or only before the year. */
  commas?: 'all' | 'year';
};

/** A date as people read it: 14 Mar 2027 or 14 مارس 2027. */
export function getDateTimeFormat(
  date: ConfigType,
  { withTime, auctionWords, commas }: DateShape = {},
): string {
  if (!isRTL()) return formateDate(date, withTime ? 'DD MMM YYYY, hh:mm a' : undefined);
  const day = dayjs(date);
  if (!date || !day.isValid()) return '';
  const read = day.toDate();
  const month = strings(MONTHS[read.getMonth()] as (typeof MONTHS)[number]);
  const comma = strings('EWallet.arabicComma');
  const [afterDay, afterMonth] = [commas === 'all' ? comma : '', commas ? comma : ''];
  const text = `${two(read.getDate())}${afterDay} ${month}${afterMonth} ${read.getFullYear()}`;
  if (!withTime) return text;
  const morning = read.getHours() < 12;
  const words = auctionWords
    ? strings(morning ? 'zaruva.timeAM' : 'zaruva.timePM')
    : strings(morning ? 'app.timeAM' : 'app.timePM');
  return `${text}${strings('zaruva.comma')} ${onTheClock(read)} ${words}`;
}

/** The time of day: 05:30 PM or 05:30 م. */
export function formateTime(date: ConfigType, pattern = 'hh:mm A') {
  if (!isRTL()) return formateDate(date, pattern);
  const day = dayjs(date);
  if (!date || !day.isValid()) return '';
  const read = day.toDate();
  return `${onTheClock(read)} ${strings(read.getHours() < 12 ? 'app.timeAM' : 'app.timePM')}`;
}

/** 2024-03-07T10:00:00Z as 07/03/2024. */
export const getDateSlash = (date?: string | null) =>
  date ? (date.split('T')[0] ?? '').split('-').reverse().join('/') : null;

/** Seconds as minutes and seconds of the hour: 01:15. */
export const getFormattedTime = (seconds: number) =>
  `${two(Math.floor(seconds / 60) % 60)}:${two(Math.floor(seconds) % 60)}`;

/** Whole minutes from one time to another; below 0 when the second is the earlier one. */
export const minutesBetween = (from: ConfigType, to: ConfigType) => dayjs(to).diff(from, 'minute');

/** How many times the date has changed since then on the phone's calendar: yesterday is 1, however short ago. */
export const daysSince = (time: ConfigType, now: ConfigType = Date.now()) =>
  dayjs(now).startOf('day').diff(dayjs(time).startOf('day'), 'day');

export const isMoreThanOneHourAgo = (time?: ConfigType) =>
  Boolean(time) && dayjs().diff(time, 'hour', true) > 1;
