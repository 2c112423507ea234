import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { Id } from './listingRecord';

/** A listing that was saved, seen or contacted. */
export type Mark = { id: Id; propIdentityType?: Id };
/** Older lists hold bare ids, all of them of properties. */
export type StoredMark = Mark | Id | null | undefined;

const isBare = (entry: StoredMark): entry is Id =>
  (typeof entry === 'number' || typeof entry === 'string') && Boolean(entry);
const asMarks = (list: readonly StoredMark[]) =>
  list.flatMap((entry): Mark[] => {
    if (isBare(entry)) return [{ id: entry, propIdentityType: consts.PROPERTY_SRP }];
    return typeof entry === 'object' && entry ? [entry] : [];
  });

/** Two lists as one in today's form; what the first holds is not taken from the second again. */
export function idToObjectWithUniqueValue(
  first: readonly StoredMark[] = [],
  second: readonly StoredMark[] = [],
) {
  const marks = asMarks(first);
  for (const mark of asMarks(second)) if (!marks.some(({ id }) => same(id, mark.id))) marks.push(mark);
  return marks;
}

/** A stored list in today's form, and whether it was in an older one. */
export const checkIfRequiredToUpdate = (list: readonly StoredMark[] = []) => ({
  isRequiredToUpgrade: list.some(isBare),
  data: asMarks(list),
});
