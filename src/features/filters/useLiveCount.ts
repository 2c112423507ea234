import { useEffect, useEffectEvent } from 'react';
import { useSearchCopy } from '#/features/search/state/copies';
import { useApp, useAppDispatch } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import type { Draft } from './modes';
import { fetchFilterProperties } from './state/count';

/** A handle that moves, or several taps in a row, ask once. */
const PAUSE = 250;

/** How many listings a choice finds that is not applied yet; nothing until that is known. */
export function useLiveCount(copy: 'projects' | 'results', draft: Draft, project = copy === 'projects') {
  const dispatch = useAppDispatch();
  const { places, category } = useSearchCopy(copy);
  const request = fetchFilterProperties({
    filters: {
      includeProperties: false,
      propertyFor: draft.purpose,
      filterSelectionData: draft.selection,
      newSrpPage: true,
      selectedLocationList: places,
      isVerified: draft.isVerified || null,
      project,
      // Projects are always counted in the category that is applied.
      type: project ? category : draft.category,
    },
  });
  const { filterSelection } = request.payload.data;
  const question = JSON.stringify(filterSelection);
  const ask = useEffectEvent(() => dispatch(request));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is asked
  useEffect(() => {
    const timer = setTimeout(() => ask(), PAUSE);
    return () => clearTimeout(timer);
  }, [question]);

  const count = useApp(state => state.filterReducer.propertiesCount);
  const isKnown = useIsHeld('PROPERTY_FILTER_REQUEST', filterSelection);
  return isKnown && (!project || draft.category === category) ? count : undefined;
}
