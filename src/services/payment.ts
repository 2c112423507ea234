import { AFTER_PAYMENT_URI, AFTER_PAYMENT_URI_V2, REDIRECT_URI } from './address';

/** The query parameters of an address; the values stay encoded. */
const getUrlParameters = (address: string): Record<string, string> =>
  Object.fromEntries(
    (address.split('#')[0]?.split('?')[1] ?? '')
      .split('&')
      .filter(Boolean)
      .map(pair => {
        const [name = '', ...value] = pair.split('=');
        return [name, value.join('=')];
      }),
  );

/** Whether an address is the one to return to, and not merely one that begins like it. */
const isAt = (address: string, place: string) => {
  const base = place.replace(/\/$/, '');
  return address.startsWith(base) && /^([/?#]|$)/.test(address.slice(base.length));
};

export type Returned = string | Record<string, string>;
/**
 * What a page hands over when it returns: `data` the value of that name, `all` its whole query;
 * `timed` also tells that the time to pay ran out.
 */
export type ReturnMode = 'data' | 'all' | 'timed';

/** Reads the address that a web page navigated to: nothing, a result, or a time-out. */
export function pageResult(address: string, mode: ReturnMode): Returned | 'timesUp' | undefined {
  if (mode === 'timed' && address.includes('timesUp')) return 'timesUp';
  const query = getUrlParameters(address);
  if (isAt(address, REDIRECT_URI) && mode === 'data') return query.data || undefined;
  const isBack = [REDIRECT_URI, AFTER_PAYMENT_URI, AFTER_PAYMENT_URI_V2].some(place => isAt(address, place));
  return isBack && Object.keys(query).length ? query : undefined;
}
