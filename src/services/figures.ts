/**
 * A number with thousands separators and at most two decimals; a string, such as a range, keeps its own decimals and signs.
 * Not by `Intl`, which loads its tables of all languages first and so delays the start.
 */
export function withThousands(value: number | string) {
  const text = typeof value === 'number' ? String(Math.round(value * 100) / 100) : value;
  return text.replace(
    /(\d+)(\.\d+)?/g,
    (_, whole: string, decimals = '') => whole.replace(/\B(?=(\d{3})+$)/g, ',') + decimals,
  );
}
