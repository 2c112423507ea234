import { useIsFocused } from '@react-navigation/native';
import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { useSearchCopy } from '#/features/search/state/copies';
import { useApp } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { fetchFeaturedAgents } from './state/results';

/** Agents are promoted in districts; a search that names none has none. */
function useQuestion(copy: 'results' | 'projects') {
  const { places, purpose } = useSearchCopy(copy);
  const { districtId = [] } = newSrpLocationPayload(places) as { districtId?: readonly unknown[] };
  const [first] = places;
  return {
    propertyFor: purpose,
    countryId: first?.countryId || '1',
    cityId: first?.cityId,
    districtId,
  };
}

/**
 * Asks for the agents of a list. Both tabs share the slice, so the one in front asks anew where the other has replaced its
 * agents. It stands beside the list, which would be drawn again whenever a page covers it.
 */
export function FeaturedAgentsSearch({ copy = 'results' }: { copy?: 'results' | 'projects' }) {
  const filtersFeatureAgent = useQuestion(copy);
  const isFocused = useIsFocused();
  const isHeld = useIsHeld(fetchFeaturedAgents.type, filtersFeatureAgent);
  const isDue = isFocused && filtersFeatureAgent.districtId.length > 0 && !isHeld;
  useAsk(isDue && fetchFeaturedAgents({ filtersFeatureAgent }));
  return null;
}

/** Those of the results, once `FeaturedAgentsSearch` has found them. */
export function useFeaturedAgents() {
  const isHeld = useIsHeld(fetchFeaturedAgents.type, useQuestion('results'));
  return useApp(state => (isHeld ? state.propertyListReducer.featureAgentData : undefined));
}
