import { useIsFocused } from '@react-navigation/native';
import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { useSearchCopy } from '#/features/search/state/copies';
import { useApp } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { fetchFeaturedAgents } from './state/results';

/**
 * Agents are promoted in districts; a search that names none has none. Both tabs share the slice, so the one in front
 * asks anew where the other has replaced its agents.
 */
export function useFeaturedAgents(copy: 'results' | 'general' = 'results') {
  const { places, purpose } = useSearchCopy(copy);
  const { districtId = [] } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [first] = places;
  const filtersFeatureAgent = {
    propertyFor: purpose,
    countryId: first?.countryId || '1',
    cityId: first?.cityId,
    districtId,
  };
  const isFocused = useIsFocused();
  const isHeld = useIsHeld(fetchFeaturedAgents.type, filtersFeatureAgent);
  useAsk(isFocused && districtId.length > 0 && !isHeld && fetchFeaturedAgents({ filtersFeatureAgent }));
  return useApp(state => (isHeld ? state.propertyListReducer.featureAgentData : undefined));
}
