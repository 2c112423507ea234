import { useEffect, useEffectEvent, useState } from 'react';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';

/** The homes come first; what stands between them is asked for after this time. */
const LATER = 700;

/** Asks for what the results need besides the homes: the centres of cities, the banners, and whom those are for. */
export function useResultsContent() {
  const dispatch = useAppDispatch();
  const token = useApp(({ userInfoReducer: user }) => (user.isLoginDone ? user.authToken : undefined));
  const propertyFor = useApp(state => state.userInfoReducer.propertyStatus) || consts.PROPERTY_BUY;
  const [isDue, setIsDue] = useState(false);

  const askCities = useEffectEvent(() => {
    const data = { param: { propertyFor } };
    dispatch({ type: 'GET_TOTAL_CITIES_REQUEST', payload: { data } });
  });
  useEffect(() => {
    askCities();
    const timer = setTimeout(() => setIsDue(true), LATER);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!isDue) return;
    dispatch({ type: 'GET_MATCHMAKER_BANNER_DATA_REQUEST' });
    dispatch({ type: 'GET_DYNAMIC_BANNER_DATA_REQUEST', payload: { data: { strapiSlug: consts.SRP } } });
    dispatch({ type: 'GET_MM_BANNER_DATA_REQUEST', payload: { data: { strapiSlug: 'MM_BANNER' } } });
  }, [isDue, dispatch]);

  useEffect(() => {
    if (!isDue || !token) return;
    dispatch({ type: 'GET_REQUIREMENT_MANAGER_DATA_REQUEST' });
    dispatch({ type: 'GET_MY_REQUIREMENTS_MORE_INFO_REQUEST' });
  }, [isDue, token, dispatch]);
}
