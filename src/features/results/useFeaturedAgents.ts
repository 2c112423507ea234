import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { newSrpLocationPayload } from '#/domain/search/listingBody';
import { useSearchCopy } from '#/features/search/state/copies';
import { type AppState, useApp } from '#/state/actions';
import { isHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { fetchFeaturedAgents } from './state/results';

/** Agents are promoted in districts; a search that names none has none. */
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
  const action = districtId.length > 0 && fetchFeaturedAgents({ filtersFeatureAgent });
  useAsk(action);
  // Both tabs share the slice, so the other one may have replaced the agents meanwhile.
  const store = useStore<AppState>();
  const navigation = use(NavigationContext);
  const restore = useEffectEvent(() => {
    if (action && !isHeld(store.getState(), action.type, filtersFeatureAgent)) store.dispatch(action);
  });
  useEffect(() => navigation?.addListener('focus', () => restore()), [navigation]);
  return useApp(state => (districtId.length ? state.propertyListReducer.featureAgentData : undefined));
}
