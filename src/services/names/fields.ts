/**
 * The value of a field whose name nobody has confirmed: of the names that it usually has, the first that the record fills.
 */
export function fieldOf(record: object | null | undefined, names: readonly string[]) {
  const values = (record ?? {}) as Record<string, unknown>;
  const value = names.map(name => values[name]).find(each => each !== undefined && each !== '');
  return typeof value === 'number' || typeof value === 'string' ? value : undefined;
}
