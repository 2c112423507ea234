import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { useSearchCopy } from '#/features/search/state/copies';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { fetchFeaturedAgents } from './state/results';

/** Agents are promoted in districts; a search that names none has none. */
export function useFeaturedAgents() {
  const { places, purpose } = useSearchCopy('results');
  const { districtId = [] } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [first] = places;
  const filtersFeatureAgent = {
    propertyFor: purpose,
    countryId: first?.countryId || '1',
    cityId: first?.cityId,
    districtId,
  };
  useAsk(districtId.length > 0 && fetchFeaturedAgents({ filtersFeatureAgent }));
  return useApp(state => (districtId.length ? state.propertyListReducer.featureAgentData : undefined));
}
