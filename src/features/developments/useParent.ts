import { useStore } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { selectOutlines, selectPlan, selectProject } from './selectors';
import { fetchMuhakatatDetail } from './state/plan';
import { fetchCompoundDetail } from './state/project';

export const useProject = (id?: Id) => useApp(state => selectProject(state, id));
export const usePlan = (id?: Id) => useApp(state => selectPlan(state, id));
/** Undefined while they load, null when there are none. */
export const useOutlines = (planId?: Id) => useApp(state => selectOutlines(state, planId));

/** For screens below a project or plan, which a link or a booking may open alone: loads it unless it is held. */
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
