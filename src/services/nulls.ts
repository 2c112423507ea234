/**
 * Turns the `null` fields of parsed JSON into `undefined`, which default values and optional types cover; the keys stay.
 * `null` entries of lists are dropped, unless positions matter (`keepGaps`).
 */
export function withoutNulls<T>(value: T, keepGaps = false): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value))
    return (keepGaps ? value : value.filter(entry => entry !== null)).map(entry =>
      withoutNulls(entry, keepGaps),
    ) as T;
  const fields = Object.entries(value).map(([key, field]) => [
    key,
    withoutNulls(field ?? undefined, keepGaps),
  ]);
  return Object.fromEntries(fields);
}
