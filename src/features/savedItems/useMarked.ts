import { useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { idToObjectWithUniqueValue, isMarked, MARKS, type MarkName } from '#/domain/listing/marks';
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

/** An account knows its marks; a guest's stand on this device only. */
function marksQuery(kind: MarkName, state: AppState): PersonalizeRequest {
  const { sale, rent } = placesOf(kind);
  const { type } = sale;
  const whole = { includeProperties: true, type, page: 0, pageSize: consts.MAX_PERSONALIZE_COUNT };
  if (selectSession(state).isLoginDone) return whole;
  const lists = selectMarks(state);
  const entityIds = idToObjectWithUniqueValue(lists[sale.items], lists[rent.items]);
  // Saved listings come by their ids alone.
  return kind === 'saved' ? { entityIds, type } : { entityIds, ...whole };
}

type Came = { person?: string; rows?: readonly ListingRecord[]; hasFailed?: boolean; reason?: string };

const isPlan = ({ propIdentityTypeId }: ListingRecord) =>
  same(propIdentityTypeId, consts.PROPERTY_MUHAKATAT_TYPE_ID);

export type Marked = { listings: Pages<ListingRecord>; plans: Pages<ListingRecord> };

/**
 * What the person has saved, contacted or seen, loaded whenever the page is looked at. Each page keeps the response to
 * its own request, so one list never shows as another, nor one person's as that of the next.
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
  const { busy, send } = useAnswer(fetchAllFavPropertiesFromServer.type, {
    ok: ({ data }) => {
      const rows = data?.properties ?? [];
      setCame({ person, rows: kind === 'saved' ? rows.map(row => ({ ...row, isFav: true })) : rows });
    },
    failed: error =>
      setCame({
        ...own,
        person,
        hasFailed: true,
        reason: typeof error === 'string' ? error : undefined,
      }),
  });
  const load = () => send({ data: { requestParam: marksQuery(kind, store.getState()) } });
  useOnFocus(load, `${person} ${markedAt}`);

  // Whatever loses its heart leaves at once, and is back when the server refuses that.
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
    // One response holds them all.
    ended: true,
    more: () => {},
    restart: load,
  };
  return {
    listings: { ...pages, rows: rows?.filter(row => !isPlan(row)) },
    plans: { ...pages, rows: rows?.filter(isPlan) },
  };
}
