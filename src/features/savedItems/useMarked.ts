import { useRef, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { idToObjectWithUniqueValue, isMarked, MARKS, type Mark, type MarkName } from '#/domain/listing/marks';
import { selectMarks } from '#/features/saved/selectors';
import { fetchAllFavPropertiesFromServer, type PersonalizeRequest } from '#/features/saved/state/actions';
import { selectSession } from '#/features/session/selectors';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

const placesOf = (kind: MarkName) => {
  const { [consts.PROPERTY_BUY]: sale, [consts.PROPERTY_RENT]: rent } = MARKS[kind];
  return { sale, rent };
};

const SIZE = consts.MAX_PERSONALIZE_COUNT;

/** The server knows the marks of an account. A guest's marks are only on this device, the oldest first. */
function marksQuery(kind: MarkName, { page, guests }: Asked): PersonalizeRequest {
  const { type } = placesOf(kind).sale;
  const whole = { includeProperties: true, type, page, pageSize: SIZE };
  if (!guests) return whole;
  if (kind !== 'saved') return { entityIds: guests, ...whole };
  // The server finds saved listings by their ids alone.
  const end = guests.length - page * SIZE;
  const entityIds = guests.slice(Math.max(0, end - SIZE), end).map(({ isOffMarket: _, ...mark }) => mark);
  return { entityIds, type };
}

/** The page that was asked for last, and the rows of the pages before it. */
type Asked = { page: number; guests?: readonly Mark[]; before: readonly ListingRecord[] };
type Came = {
  person?: string;
  rows?: readonly ListingRecord[];
  /** No page is missing. */
  isWhole?: boolean;
  /** The `markedAt` of the last list that the server sent before it knew all marks of this device. */
  behindAt?: string;
  hasFailed?: boolean;
  reason?: string;
};

const isPlan = ({ propIdentityTypeId }: ListingRecord) =>
  same(propIdentityTypeId, consts.PROPERTY_MUHAKATAT_TYPE_ID);

export type Marked = { listings: Pages<ListingRecord>; plans: Pages<ListingRecord> };

/**
 * What the person has saved, contacted or seen. It loads whenever the user comes to the page. Each page keeps the
 * response to its own request, so it never shows another list, or that of another person. The saved items load all
 * their pages, one after the other: homes and plans share these pages, and the tabs tell how many there are of each.
 */
export function useMarked(kind: MarkName): Marked {
  const store = useStore<AppState>();
  const person = useApp(state => {
    const { isLoginDone, userId } = selectSession(state);
    return isLoginDone ? String(userId) : undefined;
  });
  const markedAt = useApp(state =>
    Object.values(placesOf(kind))
      .map(({ time }) => time && selectMarks(state)[time])
      .join(),
  );

  const [came, setCame] = useState<Came>({});
  const own = came.person === person ? came : {};
  const asked = useRef<Asked>({ page: 0, before: [] });
  const { busy, send } = useAnswer(fetchAllFavPropertiesFromServer.type, {
    ok: ({ data }) => {
      const { page, guests, before } = asked.current;
      const came = data?.properties ?? [];
      const news = came.filter(({ id }) => !before.some(row => same(row.id, id)));
      const rows = [...before, ...(kind === 'saved' ? news.map(row => ({ ...row, isFav: true })) : news)];
      const isLast = guests ? guests.length <= (page + 1) * SIZE : came.length < SIZE || !news.length;
      const isWhole = kind !== 'saved' || isLast;
      const changes = guests ? [] : Object.values(selectMarks(store.getState()).changes ?? {});
      const isBehind = changes.some(
        ({ type, on, isTold }) => type === placesOf(kind).sale.type && on && !isTold,
      );
      const behindAt = isBehind ? markedAt : own.behindAt;
      // Older rows stay until as many new ones are there: nobody loses their place.
      if (isWhole || rows.length > (own.rows?.length ?? 0)) setCame({ person, rows, isWhole, behindAt });
      if (!isWhole) ask({ page: page + 1, guests, before: rows });
    },
    failed: error =>
      setCame({
        ...own,
        person,
        hasFailed: true,
        reason: typeof error === 'string' ? error : undefined,
      }),
  });
  const ask = (next: Asked) => {
    asked.current = next;
    send({ data: { requestParam: marksQuery(kind, next) } });
  };
  const load = () => {
    const state = store.getState();
    const { sale, rent } = placesOf(kind);
    const lists = selectMarks(state);
    const guests = selectSession(state).isLoginDone
      ? undefined
      : idToObjectWithUniqueValue(lists[sale.items], lists[rent.items]);
    ask({ page: 0, guests, before: [] });
  };
  // After each list, the app sends the server the marks that it doesn't know yet. The next list waits for that request.
  useOnFocus(load, `${person} ${markedAt} ${own.behindAt === markedAt}`);

  // When the user takes a heart away, the row leaves at once. It comes back if the server refuses the change.
  const rows = useApp(
    state =>
      kind === 'saved'
        ? own.rows?.filter(({ id }) => isMarked(selectMarks(state), kind, { id, isFav: true }))
        : own.rows,
    shallowEqual,
  );
  const { hasFailed: failed, reason } = own;
  const pages = {
    busy: busy || !(rows || failed),
    failed,
    reason,
    ended: own.isWhole,
    // After a failed page all pages load anew: if a heart has gone since, the later rows have moved up a place.
    more: () => {
      if (!busy && !own.isWhole) load();
    },
    restart: load,
  };
  return {
    listings: { ...pages, rows: rows?.filter(row => !isPlan(row)) },
    plans: { ...pages, rows: rows?.filter(isPlan) },
  };
}
