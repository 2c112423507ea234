import { useEffect, useState } from 'react';
import { useSearchCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** The homes come first; what stands between them is asked for after this time. */
const LATER = 700;

/** Asks for what the results need besides the homes: the centres of cities, the banners, and whom those are for. */
export function useResultsContent() {
  const isSignedIn = useApp(({ userInfoReducer: user }) => Boolean(user.isLoginDone && user.authToken));
  // The centres of cities are the same for both purposes.
  const [propertyFor] = useState(useSearchCopy('general').purpose);
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), LATER);
    return () => clearTimeout(timer);
  }, []);

  useAsk({ type: 'GET_TOTAL_CITIES_REQUEST', payload: { data: { param: { propertyFor } } } });
  useAsk(isDue && { type: 'GET_MATCHMAKER_BANNER_DATA_REQUEST' });
  useAsk(isDue && { type: 'GET_DYNAMIC_BANNER_DATA_REQUEST', payload: { data: { strapiSlug: consts.SRP } } });
  useAsk(isDue && { type: 'GET_MM_BANNER_DATA_REQUEST', payload: { data: { strapiSlug: 'MM_BANNER' } } });
  useAsk(isDue && isSignedIn && { type: 'GET_REQUIREMENT_MANAGER_DATA_REQUEST' });
  useAsk(isDue && isSignedIn && { type: 'GET_MY_REQUIREMENTS_MORE_INFO_REQUEST' });
}
