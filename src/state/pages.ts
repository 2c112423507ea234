import { useEffect, useEffectEvent } from 'react';
import type { ActionType, AppActions } from './actions';
import { marks, type Named, type Prefix, type Types, typesOf } from './slice';

type Names<F extends string> = { rows: F; busy?: F; ok?: F; fail?: F; error?: F; ended?: F; total?: F };
type Page = { rows: readonly unknown[] | undefined; page: number; total?: number };
type Rules = {
  /** The number of the first page; it replaces the rows, later ones are appended. */
  first?: 0 | 1;
  /** What tells the last page: an empty one, one shorter than `size`, or as many rows as the total. */
  ends?: 'empty' | 'short' | 'total';
  size?: number;
  /** A failed first page keeps the old rows unless told otherwise. */
  onError?: 'keep' | 'clear';
  /** Rows whose key is held already are left out. */
  unique?: (row: never) => unknown;
};

/** The cases of a list that comes in pages; `read` finds the page in the success payload. */
export function pagedCases<const T extends Prefix | Types, F extends string>(
  types: T,
  names: Names<F>,
  read: (payload: never) => Page,
  { first = 0, ends = 'empty', size = 1, onError = 'keep', unique }: Rules = {},
) {
  const { rows, ended, total, ...flags } = names;
  const { request, success, error } = typesOf(types);
  const cases = marks(flags);
  const isLast = (came: number, held: number, all = 0) =>
    ({ empty: came === 0, short: came < size, total: held >= all })[ends];
  const take = (payload: unknown, state: Record<string, readonly never[]>) => {
    const page = read(payload as never);
    const came = (page.rows ?? []) as never[];
    const before = page.page > first ? (state[rows] ?? []) : [];
    const known = unique && new Set(before.map(unique));
    const held = [...before, ...(known ? came.filter(row => !known.has(unique(row))) : came)];
    return {
      ...cases.success(payload),
      [rows]: held,
      ...(ended && { [ended]: isLast(came.length, held.length, page.total) }),
      ...(total && { [total]: page.total }),
    };
  };
  const fail = (payload: unknown) => ({
    ...cases.error(payload),
    ...(onError === 'clear' && { [rows]: [] }),
  });
  return { [request]: cases.request, [success]: take, [error]: fail } as unknown as {
    [K in Named<T>[keyof Named<T>] & ActionType]: (
      payload: AppActions[K],
      state: object,
    ) => { [N in F]?: never };
  };
}

/**
 * Asks for pages: the first whenever the question changes, the next when the list nears its end.
 * The next page follows from the rows held, so a failed one is asked again and none is skipped.
 * `next` gives a key where the server pages by keys.
 */
export function usePages<Key = number>({
  held,
  size,
  first = 0,
  busy,
  ended,
  query,
  load,
  next = () => (first + Math.ceil(held / size)) as Key,
}: {
  held: number;
  size: number;
  first?: 0 | 1;
  busy: boolean;
  ended?: boolean;
  query: unknown;
  load: (page: Key | number) => void;
  next?: () => Key;
}) {
  const restart = useEffectEvent(() => load(first));
  const question = JSON.stringify(query);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question starts from the first page
  useEffect(() => restart(), [question]);
  return {
    restart: () => load(first),
    more: () => {
      if (!busy && !ended) load(held ? next() : first);
    },
  };
}
