import { useState } from 'react';
import { useStore } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import { type AppState, useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { selectOutlines, selectPlan, selectProject } from './selectors';
import { fetchMuhakatatDetail } from './state/plan';
import { fetchCompoundDetail } from './state/project';

/** What the store holds for this id, or held last: a covered page keeps it while another record is open on top. */
function useKept<T>(pick: (state: AppState, id?: Id) => T | undefined, id?: Id) {
  const value = useApp(state => pick(state, id));
  const [kept, setKept] = useState({ id, value });
  // Null may stand for a failure, which the next attempt must not show again while it loads.
  if (value != null && (value !== kept.value || id !== kept.id)) setKept({ id, value });
  return value === undefined && kept.id === id ? kept.value : value;
}

export const useProject = (id?: Id) => useKept(selectProject, id);
export const usePlan = (id?: Id) => useKept(selectPlan, id);
/** Undefined while they load, null when there are none. */
export const useOutlines = (planId?: Id) => useKept(selectOutlines, planId);

/**
 * For screens below a project or plan, which a link or a booking may open alone: loads it unless it is held. On a return
 * too, because the store holds only the last one of each kind.
 */
export function useLoadParent(kind: 'project' | 'plan', propertyId?: Id) {
  const store = useStore() as AppStore;
  useOnFocus(() => {
    if (!propertyId) return;
    const state = store.getState();
    if (kind === 'project') {
      if (!selectProject(state, propertyId)) store.dispatch(fetchCompoundDetail({ propertyId }));
    } else if (!selectPlan(state, propertyId) || selectOutlines(state, propertyId) === undefined)
      store.dispatch(fetchMuhakatatDetail({ propertyId }));
  });
}
