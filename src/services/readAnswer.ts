import { emit } from './bus';
import { unescaped } from './markup';
import { newCode } from './names/newCodes';
import { spelled } from './names/words';

/**
 * The names of fields that hold a count: riyals, bidders, rows, or the milliseconds of a countdown. Many servers send
 * decimals, sums and long numbers as texts. The app would join such texts instead of adding them, and "0" would count as
 * true. Accounts are no counts, nor are the rooms and parking lots that a search names. If an amount is missing here,
 * `journeys/sweeps/otherwise` fails.
 */
const AMOUNTS =
  /((amount|price|fees?|deposit|balance|bid|increment|cost|salary|rent)(min|max)?|bidders?|bids|(?<!ac|rooms|parking)count|total|nonpremium|(over|server)ms|servertime)$/i;
const NUMBER = /^-?\d+(\.\d+)?$/;
/** What people write and others read in a line. Descriptions are markup, which is read where it is drawn. */
const NAMES = /(title|name|address|brand|seller|unitnumber|bordervalue|comments)$/i;
/** What fills a form goes back as it came. */
const FORMS = /^\/gateway\/v1\/(user|sub-user|post-property|requirement\/draft)\//;
/** Files are found by their names, and pages by their addresses. */
const FILE = /\.\w{3,4}$|:\/\//;
/** A time as databases write it, which phones can't read: "2026-01-15 09:00:00". */
const TIME = /^(\d{4}-\d\d-\d\d) (?=\d\d:\d\d(:[\d.]+)?$)/;

/** `way` has the names of the records around the field. */
type Read = (name: string, field: unknown, way: string) => unknown;

function mapped<T>(value: T, keepGaps: boolean, read: Read, way = ''): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value))
    return (keepGaps ? value : value.filter(entry => entry !== null)).map(entry =>
      mapped(entry, keepGaps, read, way),
    ) as T;
  const fields = Object.entries(value).map(([key, field]) => [
    key,
    mapped(read(key, field ?? undefined, way), keepGaps, read, `${way}/${key}`),
  ]);
  return Object.fromEntries(fields);
}

/**
 * Turns the `null` fields of parsed JSON into `undefined`, which default values and optional types cover; the keys stay.
 * `null` entries of lists are dropped, unless positions matter (`keepGaps`).
 */
export const withoutNulls = <T>(value: T, keepGaps = false): T =>
  mapped(value, keepGaps, (_, field) => field);

/**
 * Like `withoutNulls`, for an answer of the back end. Amounts also become numbers, states get the app's own words, and
 * times a form that phones can read. A code that the app doesn't know is reported. `address` is the path of the request.
 */
export const readAnswer = <T>(value: T, keepGaps = false, address = ''): T =>
  mapped(
    value,
    keepGaps,
    (name, told, way) => {
      const field = spelled(name, told);
      const report = newCode(name, field, way);
      if (report) emit('UNKNOWN_CODE', report);
      if (typeof field !== 'string') return field;
      if (NUMBER.test(field) && AMOUNTS.test(name)) return Number(field);
      // Some servers escape what people type: "Saad &amp; Sons".
      if (field.includes('&') && NAMES.test(name) && !FORMS.test(way) && !FILE.test(field))
        return unescaped(field);
      return field.replace(TIME, '$1T');
    },
    address,
  );
