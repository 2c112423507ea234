import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { selectSession } from '#/features/session/selectors';
import { createUserProfile, getMoreInfoRequirements } from '#/features/session/state/profile';
import { useApp, useAppDispatch } from '#/state/actions';

type Options = { forListing?: boolean; also?: () => void };

/** Asks for the person's record and requirements whenever the page comes into view, and for the next person's. */
export function useFreshProfile({ forListing, also }: Options = {}) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const token = useApp(state => selectSession(state).authToken);
  const refresh = () => {
    dispatch(createUserProfile({ forListing }));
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
