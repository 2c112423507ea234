import { useState } from 'react';
import { useStore } from 'react-redux';
import { countSet, entryOf, getPriceBuyRent, type Options, updateFilter } from '#/domain/search/filters';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { AppAction, AppState } from '#/state/actions';
import { trackApplied } from './appliedEvents';
import { type Draft, type FilterMode, nothingChosen } from './modes';

/** The working copy of the filter page and what can be done to it. */
export function useFilterDraft(mode: FilterMode) {
  const store = useStore<AppState>();
  const [opened] = useState(() => mode.read(store.getState()));
  const [draft, setDraft] = useState(opened);
  const send = (actions: readonly AppAction[]) => {
    for (const action of actions) store.dispatch(action);
  };
  const { purpose, selection } = draft;
  return {
    draft,
    canClear:
      countSet(selection, { purpose }) > 0 ||
      Boolean(draft.isVerified || (!mode.copy && purpose !== opened.purpose)),
    change: (changes: Partial<Draft>) => setDraft({ ...draft, ...changes }),
    setSection: (name: string, data: Options) =>
      setDraft(held => ({ ...held, selection: updateFilter(name, held.selection, data) })),
    /** Prices to buy say nothing about rents. */
    setPurpose(purpose: string) {
      const [min, max] = getPriceBuyRent(purpose);
      setDraft({
        ...draft,
        purpose,
        selection: updateFilter(consts.PROPERTY_PRICE, selection, [{ min, max }]),
      });
    },
    setCategory: (category: string) =>
      setDraft({ ...draft, category, selection: nothingChosen({ purpose, category }) }),
    /** Whoever rents goes on renting; the units of a project show for both purposes until one is chosen. */
    clear() {
      trackEventName(events.CLEAR_CLICKED, { clear_type: events.FILTERS, screen_type: consts.SRP_LIST_PAGE });
      send(mode.clear());
      const next = mode.copy ? { ...draft, isVerified: false } : opened;
      setDraft({ ...next, selection: nothingChosen(next) });
    },
    apply() {
      const before = store.getState();
      send(mode.apply(draft));
      if (mode.copy)
        trackApplied(before, mode.copy, draft, entryOf(opened.selection, consts.PROPPERTY_TYPE)?.data);
    },
  };
}
