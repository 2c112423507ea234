import { emit } from './bus';
import { isNewCode } from './names/codes';
import { spelled } from './names/words';

/**
 * What is counted: riyals, bidders, and milliseconds. Many servers send decimals and long numbers as texts, and those
 * would be joined instead of added.
 */
const AMOUNTS =
  /((amount|price|fees?|deposit|balance|bid|increment|cost|salary|rent)(min|max)?|bidders?|bids|(over|server)ms|servertime)$/i;
const NUMBER = /^-?\d+(\.\d+)?$/;

type Read = (name: string, field: unknown) => unknown;

function mapped<T>(value: T, keepGaps: boolean, read: Read): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value))
    return (keepGaps ? value : value.filter(entry => entry !== null)).map(entry =>
      mapped(entry, keepGaps, read),
    ) as T;
  const fields = Object.entries(value).map(([key, field]) => [
    key,
    mapped(read(key, field ?? undefined), keepGaps, read),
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
 * The same for what the back end says: amounts become numbers, states the app's own words, and a code that the app doesn't
 * know is reported.
 */
export const readAnswer = <T>(value: T, keepGaps = false): T =>
  mapped(value, keepGaps, (name, told) => {
    const field = spelled(name, told);
    if (isNewCode(name, field)) emit('UNKNOWN_CODE', `${name} ${field}`);
    return typeof field === 'string' && NUMBER.test(field) && AMOUNTS.test(name) ? Number(field) : field;
  });
