import type { Id } from '#/domain/listing/listingRecord';

/** Records by id, in the order in which they were written. */
export type Kept<T> = readonly (readonly [id: string, record: T])[];

/** Pages about others may lie below the one in front; but a plan's outlines are large. */
const MOST = 5;

export const keptOf = <T>(kept: Kept<T>, id?: Id) => kept.find(([key]) => key === String(id))?.[1];

export const keep = <T>(kept: Kept<T>, id: Id, record: T): Kept<T> =>
  [...kept.filter(([key]) => key !== String(id)), [String(id), record] as const].slice(-MOST);
