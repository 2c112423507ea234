import type { Id } from '#/domain/listing/listingRecord';

/** A link as the back end reads it: `module` names what it opens. Whoever wrote the link chose all the rest. */
export type LinkRecord = {
  module?: string;
  locale?: string;
  identifier?: Id;
  type?: string;
  isProperty?: boolean;
  isMasterplan?: boolean;
  parameters?: Record<string, unknown>;
};

/** A value that says something; 0 does. */
export const told = (value: unknown): Id | undefined =>
  (typeof value === 'string' && value.trim()) || typeof value === 'number' ? (value as Id) : undefined;

export const textOf = (value: unknown) => (told(value) === undefined ? undefined : String(value).trim());

export const listOf = (value: unknown) =>
  (Array.isArray(value) ? value : String(told(value) ?? '').split(',')).flatMap(each => told(each) ?? []);

export const numberOf = (value: unknown) => {
  const text = textOf(value);
  return text !== undefined && Number.isFinite(Number(text)) ? Number(text) : undefined;
};

export const isTrue = (value: unknown) =>
  Boolean(value) && !['false', '0'].includes(String(value).toLowerCase());
