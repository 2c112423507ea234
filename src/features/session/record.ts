import { isShared, read, write } from '#/platform/storage';
import { type AppState, plainAction } from '#/state/actions';
import type { SessionState } from './state/user';

/** Where the slices that survive a restart are stored: on a phone by the one app, in a browser by all its tabs. */
export const RECORD = 'root';

/** `tokensAt` tells which of two tabs has the later tokens. */
export type Tokens = { accessToken: string; refreshToken: string; tokensAt: number };

declare module '#/state/actions' {
  interface AppActions {
    /** The phone had kept this record back, and somebody has signed in since. */
    RECORD_FOUND: Partial<AppState>;
    /** Another tab has written the record. */
    RECORD_HEARD: Record<'before' | 'theirs', Partial<AppState>>;
  }
}
export const recordFound = plainAction('RECORD_FOUND');
export const recordHeard = plainAction('RECORD_HEARD');

type Slices = {
  userInfoReducer?: Partial<SessionState>;
  /** What redux-persist notes about the record. */
  _persist?: { version: number };
  [name: string]: object | undefined;
};

/** The record is a text of texts, one for each slice. */
export const unpack = (record: string | null): Slices =>
  Object.fromEntries(
    Object.entries<string>(JSON.parse(record ?? '{}')).map(([name, text]) => [name, JSON.parse(text)]),
  );
const pack = (slices: [name: string, fields: object][]) =>
  JSON.stringify(Object.fromEntries(slices.map(([name, fields]) => [name, JSON.stringify(fields)])));

/** The fields that have changed; a field that was removed is undefined. */
export function changes<Slice extends object>(before?: Slice, now?: Slice) {
  const fields = Object.keys({ ...before, ...now }) as (keyof Slice)[];
  const changed = fields.filter(field => JSON.stringify(before?.[field]) !== JSON.stringify(now?.[field]));
  return Object.fromEntries(changed.map(field => [field, now?.[field]])) as Partial<Slice>;
}

const idOf = (entry: unknown) => String((entry as { id?: unknown } | null)?.id ?? entry);
const entriesOf = (field: unknown) =>
  new Map<string, unknown>(
    Array.isArray(field) ? field.map(entry => [idOf(entry), entry]) : Object.entries(field ?? {}),
  );

/**
 * Joins what two tabs have added to a list or record: theirs, with what this tab has added and removed since
 * `before`.
 */
function joinEntries(before: unknown, theirs: unknown, ours: unknown) {
  if (typeof theirs !== 'object' || typeof ours !== 'object' || !theirs || !ours) return ours;
  const [old, all, own] = [entriesOf(before), entriesOf(theirs), entriesOf(ours)];
  for (const id of old.keys()) if (!own.has(id)) all.delete(id);
  for (const [id, entry] of own)
    if (JSON.stringify(old.get(id)) !== JSON.stringify(entry)) all.set(id, entry);
  return Array.isArray(ours) ? [...all.values()] : Object.fromEntries(all);
}

/**
 * A slice as another tab has it, with what this tab has changed since `before`. The changes replace whole fields, or,
 * if `isAdded`, only single entries.
 */
export function joinSlices<Slice extends object>(
  [before, theirs, ours]: (Slice | undefined)[],
  isAdded = true,
): Slice {
  const news = changes(before, ours);
  for (const field of Object.keys(news) as (keyof Slice)[])
    if (isAdded) news[field] = joinEntries(before?.[field], theirs?.[field], news[field]) as never;
  return { ...theirs, ...news } as Slice;
}

/** The record as this tab last read it, or as it wanted to store it. */
let own: string | null = null;

export async function readRecord() {
  own = await read(RECORD);
  return own;
}

/** The later tokens of two records: a busy tab may have stored the older ones again. */
function laterTokens(...records: Slices[]) {
  const [one, other] = records.map(({ userInfoReducer }) => userInfoReducer);
  const { authToken, refreshToken, tokensAt } =
    ((one?.tokensAt ?? 0) > (other?.tokensAt ?? 0) ? one : other) ?? {};
  return tokensAt && { authToken, refreshToken, tokensAt };
}

/** Lays the changes of this tab over the record that another tab has written since. */
function joined(held: string, record: string, shared: readonly string[], lasting: readonly string[]) {
  const [before, theirs, ours] = [unpack(own), unpack(held), unpack(record)];
  const there = changes(before.userInfoReducer, theirs.userInfoReducer);
  const here = changes(before.userInfoReducer, ours.userInfoReducer);
  // Somebody has signed in or out in the other tab: what this tab still knows is about another person.
  const isTheirs = 'userId' in there && !here.userId;
  const only = isTheirs ? theirs : 'userId' in here ? ours : undefined;
  const names = Object.keys({ ...theirs, ...ours });
  const slices = names.map((name): [string, object] => {
    if (only && !lasting.includes(name)) return [name, only[name] ?? {}];
    const forms = [before, theirs, ours].map(record => record[name]);
    const slice = joinSlices(forms, shared.includes(name));
    return [name, name === 'userInfoReducer' ? { ...slice, ...laterTokens(theirs, ours) } : slice];
  });
  // If one of the tabs runs an older version of the app, the record gets that version: the next start then upgrades it.
  const versions = [theirs, ours].map(({ _persist }) => _persist?.version ?? -1);
  return pack([...slices, ['_persist', { ...ours._persist, version: Math.min(...versions) }]]);
}

/**
 * Returns false if the storage has no room. In `shared` slices, no tab replaces what another has added. Those that
 * are also `lasting` keep it when somebody signs in or out.
 */
export async function writeRecord(
  record: string,
  shared: readonly string[] = [],
  lasting: readonly string[] = [],
) {
  const held = isShared ? await read(RECORD) : own;
  const isStored = await write(
    RECORD,
    !held || held === own ? record : joined(held, record, shared, lasting),
  );
  if (isStored) own = record;
  return isStored;
}

/** The record as another tab has written it, and as this one knew it before. */
export async function readOthers() {
  const [before, theirs] = [own, await read(RECORD)].map(record => unpack(record) as Partial<AppState>);
  return { before: before ?? {}, theirs: theirs ?? {} };
}

/** Whether somebody is signed in according to the record; undefined until the app has read or written it. */
export const holdsPerson = () =>
  own === null ? undefined : unpack(own).userInfoReducer?.userId !== undefined;

/**
 * The tokens that another tab has stored for the same session, if they are newer: a busy tab may have stored older ones
 * again.
 */
export async function newerTokens(): Promise<Tokens | undefined> {
  const held = isShared ? await read(RECORD) : own;
  if (held === own) return undefined;
  const here = unpack(own).userInfoReducer;
  const there = changes(here, unpack(held).userInfoReducer);
  const { authToken: accessToken, refreshToken, tokensAt = 0 } = there;
  const isNewer = !('userId' in there) && tokensAt > (here?.tokensAt ?? 0);
  return isNewer && accessToken && refreshToken ? { accessToken, refreshToken, tokensAt } : undefined;
}
