/**
 * How much of a record turns into `null`. `values`: its texts, numbers and lists of them, at any depth.
 * `fields`: also its nested records and lists.
 */
export type Nulls = 'values' | 'fields';

/** Without these a record could not be told from another, or a session would end. */
const KEPT = new Set(['id', 'uid', 'key', 'propIdentityTypeId', 'token', 'refreshToken']);

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isNested = (value: unknown) => (Array.isArray(value) ? value.some(isObject) : isObject(value));

/** A response with `null` for whatever its records may lack. A record is any object with an id. */
export function withNulls(value: unknown, nulls: Nulls, isInRecord = false): unknown {
  if (Array.isArray(value)) return value.map(item => withNulls(item, nulls, isInRecord));
  if (!isObject(value) || value instanceof Date) return value ?? null;
  const isRecord = isInRecord || 'id' in value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => {
      const isLost = isRecord && !KEPT.has(name) && (nulls === 'fields' || !isNested(field));
      return [name, isLost ? null : withNulls(field, nulls, isRecord)];
    }),
  );
}
