/** What is counted in riyals. Many servers send decimals as texts, and those would be joined instead of added. */
const AMOUNTS = /(amount|price|fees?|deposit|balance|bid|increment|cost|salary|rent)(min|max)?$/i;
const NUMBER = /^-?\d+(\.\d+)?$/;

const read = (name: string, field: unknown) =>
  typeof field === 'string' && NUMBER.test(field) && AMOUNTS.test(name)
    ? Number(field)
    : (field ?? undefined);

/**
 * Turns the `null` fields of parsed JSON into `undefined`, which default values and optional types cover; the keys stay.
 * `null` entries of lists are dropped, unless positions matter (`keepGaps`). Amounts become numbers.
 */
export function withoutNulls<T>(value: T, keepGaps = false): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value))
    return (keepGaps ? value : value.filter(entry => entry !== null)).map(entry =>
      withoutNulls(entry, keepGaps),
    ) as T;
  const fields = Object.entries(value).map(([key, field]) => [key, withoutNulls(read(key, field), keepGaps)]);
  return Object.fromEntries(fields);
}
