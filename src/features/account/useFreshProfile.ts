import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useApp, useAppDispatch } from '#/state/actions';
import { createUserProfile, getMoreInfoRequirements } from './state/profile';

/** Asks for the person's record and requirements whenever the page comes into view, and for the next person's. */
export function useFreshProfile(also?: () => void) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const token = useApp(state => state.userInfoReducer.authToken);
  const refresh = () => {
    dispatch(createUserProfile());
    dispatch(getMoreInfoRequirements());
    also?.();
  };
  const arrive = useEffectEvent(refresh);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another token is another person
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused, token]);
  return refresh;
}
