import { useEffectEvent, useLayoutEffect } from 'react';
import type { ActionType, AppActions } from './actions';
import { marks, type Named, type Prefix, type Types, typesOf } from './slice';

type Names<F extends string> = {
  rows: F;
  busy?: F;
  ok?: F;
  fail?: F;
  error?: F;
  ended?: F;
  total?: F;
  /** Where they are named, pages after the first have flags of their own and leave those above alone. */
  more?: F;
  moreFail?: F;
  /** The page that was asked for last. */
  page?: F;
};
type Page = { rows: readonly unknown[] | null | undefined; page: number; total?: number };
type Rules = {
  /** The number of the first page; it replaces the rows, later ones are appended. */
  first?: 0 | 1;
  /** What tells the last page: an empty one, one shorter than `size`, or as many rows as the total. */
  ends?: 'empty' | 'short' | 'total';
  size?: number;
  /** A failed page keeps the old rows unless told otherwise. */
  onError?: 'keep' | 'clear';
  /** Rows whose key is held already are left out. */
  unique?: (row: never) => unknown;
  /** Finds the page in the request payload; a request for the first one then empties the list. */
  asked?: (payload: never) => number | undefined;
};

/** The cases of a list that comes in pages; `read` finds the page in the success payload. */
export function pagedCases<const T extends Prefix | Types, F extends string>(
  types: T,
  names: Names<F>,
  read: (payload: never) => Page,
  { first = 0, ends = 'empty', size = 1, onError = 'keep', unique, asked }: Rules = {},
) {
  const { rows, ended, total, more, moreFail, page: last, ...flags } = names;
  const { request, success, error, network } = typesOf(types);
  const cases = marks(flags);
  const later = marks({ busy: more, fail: moreFail, error: flags.error });
  type State = Record<string, unknown>;
  const isLater = (page: unknown) => Boolean(more) && Number(page ?? first) > first;
  const isLast = (came: number, held: number, all = Number.POSITIVE_INFINITY) =>
    came === 0 || { empty: false, short: came < size, total: held >= all }[ends];

  const ask = (payload: unknown) => {
    const page = asked?.(payload as never) ?? first;
    return {
      ...(isLater(page) ? later : cases).request(),
      ...(last && { [last]: page }),
      ...(asked && page === first && { [rows]: [], ...(total && { [total]: 0 }) }),
    };
  };
  const take = (payload: unknown, state: State) => {
    const page = read(payload as never);
    const came = (page.rows ?? []) as never[];
    const before = page.page > first ? ((state[rows] ?? []) as never[]) : [];
    const known = unique && new Set(before.map(unique));
    const held = [...before, ...(known ? came.filter(row => !known.has(unique(row))) : came)];
    return {
      ...cases.success(payload),
      ...later.success(),
      [rows]: held,
      ...(ended && { [ended]: isLast(came.length, held.length, page.total) }),
      ...(total && { [total]: page.total }),
    };
  };
  const fail = (payload: unknown, state: State) => ({
    ...(isLater(last && state[last]) ? later : cases).error(payload),
    ...(onError === 'clear' && { [rows]: [] }),
  });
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
  /** The rows held answer the question already, as when a page is drawn anew. */
  isAnswered?: boolean;
  load: (page: Key | number) => void;
  next?: () => Key;
}) {
  const start = useEffectEvent(() => {
    if (!isAnswered) load(first);
  });
  const question = JSON.stringify(query);
  // The question travels while the page is painted, and no frame shows the old rows under the new question.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question starts from the first page
  useLayoutEffect(() => {
    start();
  }, [question]);
  return {
    restart: () => load(first),
    more: () => {
      if (!busy && !ended) load(held && next ? next() : first + Math.ceil(held / size));
    },
  };
}
