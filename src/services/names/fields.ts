import { emit } from '../bus';

const told = new Set<string>();

const isValue = (value: unknown): value is string | number =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

/** Reports, once, what a page can't do without and an answer lacks, or has in a form that the app doesn't know. */
export function reportMissing(what: string) {
  if (!told.has(what)) emit('UNKNOWN_FIELD', what);
  told.add(what);
}

/**
 * The value of a field whose name nobody has confirmed: of the names that it usually has, the first that the record fills.
 * `needed` names what a page can't do without: where a record has come without it, that is reported.
 */
export function fieldOf(record: object | null | undefined, names: readonly string[], needed?: string) {
  const values = (record ?? {}) as Record<string, unknown>;
  const value = names.map(name => values[name]).find(isValue);
  if (value === undefined && needed && Object.keys(values).length) reportMissing(needed);
  return value;
}
