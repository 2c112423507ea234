import { useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { Pages } from '#/components/lists/ListPage';
import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { type ChildFilter, filterFor, PAGE_SIZE, queryOf } from '#/domain/units/childFilter';
import { selectPayment } from '#/features/payments/state/checkout';
import { consts } from '#/services/names/consts';
import { type AppState, useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { CHILD_KINDS, type ChildKind } from './kinds';
import { type HeldList, readList } from './state/lists';
import { refreshCompoundUnitList, selectUnits } from './state/units';

export type ChildList = Pages<PlotItem> & {
  rows: readonly PlotItem[];
  /** How many match in all; undefined until the first response. */
  count?: number;
};

/** The applied filter of a project's units or a plan's plots. */
export function useChildFilter(kind: ChildKind, parentId?: Id): ChildFilter {
  const { selectFilter, cleared } = CHILD_KINDS[kind];
  const filter = filterFor(useApp(selectFilter), cleared, parentId);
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
 * Loads and pages the full or the short list of a kind for `param`; nothing is sent while it is undefined.
 * All screens share these lists: the focused one loads again what it shows, and a covered one keeps its rows.
 */
export function useChildList(kind: ChildKind, which: 'full' | 'short', param?: ChildFilter): ChildList {
  const store = useStore() as AppStore;
  const { select, [which]: list } = CHILD_KINDS[kind];
  const held = useApp(state => readList(select(state), list.names), shallowEqual);
  const revision = useApp(state => revisionOf(kind, state));
  const query = param && queryOf(param);

  // Rows from before this screen opened may offer what has been reserved since.
  const [oldRows] = useState(held.rows);
  const [kept, setKept] = useState<HeldList>();
  const isHeld = query !== undefined && held.held === query;
  if (isHeld && held.rows !== oldRows && held.rows !== kept?.rows) setKept(held);
  const own = kept?.held === query ? kept : undefined;

  const load = (page: number, pageSize: number) => {
    if (param) store.dispatch(list.fetch({ param: { ...param, page, pageSize } }));
  };
  // One request for all pages loaded so far keeps the scroll position, and skips no row when one above has gone.
  const pagesHeld = Math.ceil(((own ?? (isHeld ? held : undefined))?.rows.length ?? 0) / PAGE_SIZE);
  const restart = () => load(0, Math.max(pagesHeld, 1) * PAGE_SIZE);
  useOnFocus(() => {
    restart();
    if (selectUnits(store.getState()).refreshPageTime) store.dispatch(refreshCompoundUnitList({}));
  }, `${query} ${revision}`);

  const isAsked = held.asked === query;
  const failed = isAsked && held.hasFailed;
  const busy = isAsked && query !== undefined ? held.busy : !own;
  return {
    rows: own?.rows ?? [],
    count: own?.count,
    ended: own?.hasEnded,
    busy,
    failed,
    restart,
    more() {
      if (busy || own?.hasEnded) return;
      if (isHeld) load(pagesHeld, PAGE_SIZE);
      else restart();
    },
  };
}

/** What is still free in a project or plan, as it is offered after a missed reservation. Plots keep their filter. */
export function useFreeChildren(kind: ChildKind, parentId?: Id) {
  const applied = useChildFilter(kind, parentId);
  const filter = kind === 'plot' ? applied : CHILD_KINDS.unit.cleared;
  const param = { ...filter, compoundId: parentId, showAvailableOnly: true };
  return useChildList(kind, kind === 'plot' ? 'full' : 'short', param);
}
