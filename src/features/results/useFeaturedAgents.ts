import { useEffect, useEffectEvent } from 'react';
import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { useSearchCopy } from '#/features/search/state/copies';
import { useApp, useAppDispatch } from '#/state/actions';
import { fetchFeaturedAgents } from './state/results';

/** Agents are promoted in districts; a search that names none has none. */
export function useFeaturedAgents() {
  const dispatch = useAppDispatch();
  const { places, purpose } = useSearchCopy('results');
  const { districtId = [] } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [first] = places;
  const filtersFeatureAgent = {
    propertyFor: purpose,
    countryId: first?.countryId || '1',
    cityId: first?.cityId,
    districtId,
  };
  const ask = useEffectEvent(() => {
    if (districtId.length) dispatch(fetchFeaturedAgents({ filtersFeatureAgent }));
  });
  const question = JSON.stringify(filtersFeatureAgent);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each search
  useEffect(() => ask(), [question]);
  // Those of the last district stay in the store.
  return useApp(state => (districtId.length ? state.propertyListReducer.featureAgentData : undefined));
}
