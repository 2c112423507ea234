import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useReconnect } from '#/platform/useReconnect';

/**
 * Calls back when the connection has returned and the page is in front: what a covered page asked for could take the place
 * of what the page above it shows.
 */
export function useBackOnline(then: () => void) {
  const navigation = use(NavigationContext);
  const isDue = useRef(false);
  const resume = useEffectEvent(() => {
    isDue.current = navigation?.isFocused() === false;
    if (!isDue.current) then();
  });
  useReconnect(() => resume());
  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        if (isDue.current) resume();
      }),
    [navigation],
  );
}
