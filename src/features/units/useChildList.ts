import { useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { type ChildFilter, PAGE_SIZE, queryOf } from '#/domain/units/childFilter';
import { selectPayment } from '#/features/payments/state/checkout';
import { consts } from '#/services/names/consts';
import { type AppState, useApp } from '#/state/actions';
import { usePages, withAllShown } from '#/state/pages';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { CHILD_KINDS, type ChildKind } from './kinds';
import { readList } from './state/lists';
import { selectUnits } from './state/units';

export type ChildList = Pages<PlotItem> & {
  rows: readonly PlotItem[];
  /** How many match in all; undefined until the first response. */
  count?: number;
};

/** The applied filter of a project's units or a plan's plots. */
export function useChildFilter(kind: ChildKind, parentId?: Id): ChildFilter {
  const filter = useApp(CHILD_KINDS[kind].selectFilter);
  const isForBoth = useApp(
    state =>
      kind === 'unit' && selectUnits(state).currentFilterScreenCompound === consts.COMPOUND_DETAIL_UNITS,
  );
  return { ...filter, compoundId: parentId, ...(isForBoth && { propertyFor: '' }) };
}

/** Changes whenever a list may be out of date: its filter was written, or a reservation's payment went a step on. */
function revisionOf(kind: ChildKind, state: AppState) {
  const { checkoutSuccess, paymentStatusSuccess, paymentOptionsInfo } = selectPayment(state);
  const payment = [checkoutSuccess, paymentStatusSuccess, Boolean(paymentOptionsInfo)];
  return [CHILD_KINDS[kind].selectToggle(state), ...payment].join();
}

/**
 * Loads and pages the full or the short list of a kind for `param`; nothing is sent while it is undefined. It loads again
 * on every return to the page, since a reservation may have taken one of its rows.
 */
export function useChildList(kind: ChildKind, which: 'full' | 'short', param?: ChildFilter): ChildList {
  const store = useStore() as AppStore;
  const { select, [which]: list } = CHILD_KINDS[kind];
  const held = useApp(state => readList(select(state), list.names), shallowEqual);
  const revision = useApp(state => revisionOf(kind, state));
  const query = param && queryOf(param);

  // Those of an earlier visit may offer what has been reserved since.
  const [oldRows] = useState(held.rows);
  const isHeld = query !== undefined && held.held === query && held.rows !== oldRows;
  const rows = isHeld ? held.rows : [];
  const ended = isHeld && held.hasEnded;

  const isAsked = held.asked === query;
  const failed = isAsked && held.hasFailed;
  const busy = isAsked && query !== undefined ? held.busy : !isHeld;
  const { restart, more } = usePages({
    held: rows.length,
    size: PAGE_SIZE,
    busy,
    ended,
    query,
    // The focus asks.
    isAnswered: true,
    load(page) {
      if (param)
        store.dispatch(list.fetch({ param: withAllShown({ ...param, page, pageSize: PAGE_SIZE }, rows) }));
    },
  });
  useOnFocus(restart, `${query} ${revision}`);

  return { rows, count: isHeld ? held.count : undefined, ended, busy, failed, restart, more };
}

/** All that is still free in a project or plan, as it is offered after a missed reservation. */
export const useFreeChildren = (kind: ChildKind, parentId?: Id) =>
  useChildList(kind, kind === 'plot' ? 'full' : 'short', {
    ...CHILD_KINDS[kind].cleared,
    compoundId: parentId,
    showAvailableOnly: true,
  });
