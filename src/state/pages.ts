import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ActionType, AppActions } from './actions';
import { actionTypesOf, marks, type Named, type Prefix, type Types } from './slice';
import { useAged } from './useAged';

type Names<F extends string> = {
  rows: F;
  /** The number of the page requested last, until it has come. */
  page: F;
  busy?: F;
  ok?: F;
  fail?: F;
  error?: F;
  ended?: F;
  total?: F;
  /**
   * The page after the one that came last. Where new rows come in on top, their number doesn't tell it: known ones move into
   * later pages, and are left out there.
   */
  next?: F;
} & (
  | { more?: undefined; moreFail?: undefined }
  /** Flags for the pages after the first, which then leave `busy`, `ok` and `fail` alone. */
  | { more: F; moreFail: F }
);
type Page = { rows: readonly unknown[] | null | undefined; page: number; total?: number };
type Rules = {
  /** The number of the first page; it replaces the rows, later ones are appended. */
  first?: 0 | 1;
  /** How the last page is recognised: it is empty, shorter than `size`, or completes the total. */
  ends?: 'empty' | 'short' | 'total';
  /** How many rows a page has, which `short` and `next` go by. */
  size?: number;
  /** Rows whose key is held already are left out; keys compare as text. */
  unique?: (row: never) => unknown;
  /** Finds the page number in the request payload; the first page of a new query then empties the list. */
  asked?: (payload: never) => number | undefined;
  /** What tells one query from another in that payload; all of it unless told otherwise. */
  about?: (payload: never) => unknown;
};

/** What `page` holds while none is awaited. */
const NONE = -1;

/** The slice remembers here which request its rows belong to. */
const queryFieldOf = (rows: string) => `${rows}Query`;

/** All fields in which `pagedCases` keeps a list, for the `perSubject` of its slice. */
export const pagedFields = <F extends string>(names: Names<F>) =>
  [...Object.values(names), queryFieldOf(names.rows)] as F[];

/**
 * The reducer cases of a paged list, which waits for one page at a time: the one requested last. `read` finds the page in
 * the success payload; one without rows is the last.
 */
export function pagedCases<const T extends Prefix | Types, F extends string>(
  types: T,
  names: Names<F>,
  read: (payload: never) => Page,
  {
    first = 0,
    ends = 'empty',
    size = Number.POSITIVE_INFINITY,
    unique,
    asked,
    about = all => all,
  }: Rules = {},
) {
  const { rows, ended, total, next, more, moreFail, page: last, ...flags } = names;
  const { request, success, error, network } = actionTypesOf(types);
  const cases = marks(flags);
  const later = marks({ busy: more, fail: moreFail, error: flags.error });
  type State = Record<string, unknown>;
  const isLater = (page: unknown) => Boolean(more) && Number(page ?? first) > first;
  const isLast = (came: number, held: number, all = Number.POSITIVE_INFINITY) =>
    came === 0 || { empty: false, short: came < size, total: held >= all }[ends];

  const queryField = queryFieldOf(rows);
  const keepOk = (state: State) => flags.ok && state[flags.ok] === true && { [flags.ok]: true };

  const ask = (payload: unknown, state: State) => {
    const page = asked?.(payload as never) ?? first;
    // A first page ends the waiting for a later one, whose response may be dropped.
    const begun = isLater(page) ? later.request() : { ...later.success(), ...cases.request() };
    const started = { ...begun, [last]: page };
    if (!asked || page !== first) return started;
    const query = JSON.stringify(about(payload as never));
    // The same first page again is a refresh: the rows stay until the new ones replace them.
    if (query === state[queryField]) return { ...started, ...keepOk(state) };
    return { ...started, [queryField]: query, [rows]: [], ...(total && { [total]: 0 }) };
  };
  const take = (payload: unknown, state: State) => {
    const page = read(payload as never);
    // The list has started again meanwhile, and this page would leave a gap, or it has come already.
    if (page.page > first && page.page !== state[last]) return {};
    const came = (page.rows ?? []) as never[];
    const now = (state[rows] ?? []) as never[];
    const before = page.page > first ? now : [];
    const keyOf = unique && ((row: never) => String(unique(row)));
    const known = new Set(keyOf && before.map(keyOf));
    const held = [...before, ...(keyOf ? came.filter(row => !known.has(keyOf(row))) : came)];
    // A first page may come late, and leave fewer rows than those that the awaited page was to follow.
    const isAwaited = page.page !== state[last] && held.length >= now.length;
    return {
      ...cases.success(payload),
      ...later.success(),
      ...(!isAwaited && { [last]: NONE }),
      [rows]: held,
      // A refresh may have brought several pages at once.
      ...(next && { [next]: page.page + Math.max(1, Math.floor(came.length / size)) }),
      ...(ended && { [ended]: isLast(came.length, held.length, page.total) }),
      // A later page need not repeat it.
      ...(total && { [total]: page.total ?? (page.page > first ? state[total] : undefined) }),
    };
  };
  const fail = (payload: unknown, state: State) => {
    // What was asked for since has come: nobody misses this page.
    if (state[last] === NONE) return {};
    return {
      ...(isLater(state[last]) ? later : cases).error(payload),
      ...keepOk(state),
    };
  };
  return {
    [request]: ask,
    [success]: take,
    [error]: fail,
    ...(network && { [network]: fail }),
  } as unknown as {
    [K in Named<T>[keyof Named<T>] & ActionType]: (
      payload: AppActions[K],
      state: object,
    ) => { [N in F]?: never };
  };
}

/** The query for a page of a list: a refresh asks for as many rows as are shown, so that nobody loses their place. */
export function withAllShown<Query extends { page?: number; pageSize?: number }>(
  query: Query,
  shown: readonly unknown[] = [],
  first = 0,
): Query {
  const { page = first, pageSize = 1 } = query;
  if (page > first) return query;
  return { ...query, pageSize: Math.max(1, Math.ceil(shown.length / pageSize)) * pageSize };
}

/**
 * Loads the first page whenever `query` changes and once the rows are hours old, and the next one on `more`.
 * The next page follows from the rows held, so a failed one is requested again and none is skipped.
 * `next` tells it where their number doesn't, or gives a key where the server pages by keys.
 */
export function usePages<Key = number>({
  held,
  size,
  first = 0,
  busy,
  ended,
  query,
  isAnswered,
  load,
  next,
}: {
  held: number;
  size: number;
  first?: 0 | 1;
  busy: boolean;
  ended?: boolean;
  query: unknown;
  /** The store already holds the rows for this query, as after a remount. */
  isAnswered?: boolean;
  load: (page: Key | number) => void;
  next?: () => Key | undefined;
}) {
  // The list tells its end once: a refresh that runs at that moment must not leave it without its next page.
  const wantsMore = useRef(false);
  // A next page that fails is the person's to ask for again, however often the list told its end meanwhile.
  const isNext = useRef(false);
  const question = JSON.stringify(query);
  /** The end of the rows that are held, and the one that the list told last. */
  const end = `${held} ${question}`;
  const told = useRef('');
  const restart = () => {
    noteAsked();
    // The next page has failed, or is on its way and will be dropped. As many rows as before have no new end to tell.
    wantsMore.current ||= !ended && told.current === end;
    isNext.current = false;
    load(first);
  };
  const noteAsked = useAged(restart);
  const start = useEffectEvent(() => {
    if (!isAnswered) restart();
  });
  // A layout effect, so that the request leaves before the paint and no frame shows old rows under the new query.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new query starts from the first page
  useLayoutEffect(() => {
    start();
  }, [question]);
  const more = () => {
    wantsMore.current = busy && !isNext.current;
    if (busy || ended) return;
    told.current = end;
    isNext.current = true;
    load((held ? next?.() : undefined) ?? first + Math.ceil(held / size));
  };
  const goOn = useEffectEvent(more);
  useEffect(() => {
    if (busy) return;
    isNext.current = false;
    if (wantsMore.current) goOn();
  }, [busy]);
  return { restart, more };
}
