import type { Id } from '#/domain/listing/listingRecord';

type Save = { end: Promise<unknown>; isOver: boolean };

const last = new Map<string, Save>();
const keyOf = (endPoint: string, id: Id) => `${endPoint} ${id}`;

/** The last save of a listing's section since the app's start. */
export const lastSave = (endPoint: string, id: Id) => last.get(keyOf(endPoint, id));

/** Calls `next` once the section's last save has ended, or at once if no save is running. */
export function afterSave<Result>(endPoint: string, id: Id, next: () => Promise<Result>) {
  const save = lastSave(endPoint, id);
  return save && !save.isOver ? save.end.then(next) : next();
}

/** Sends the saves of a section one after another: a slow first price must not arrive after the second. */
export function inTurn<Result>(endPoint: string, id: Id, send: () => Promise<Result>) {
  const result = afterSave(endPoint, id, send);
  const end = () => {
    save.isOver = true;
  };
  const save: Save = { end: result.then(end, end), isOver: false };
  last.set(keyOf(endPoint, id), save);
  return result;
}
