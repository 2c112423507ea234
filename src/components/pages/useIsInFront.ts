import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether no other page lies over this one. Tests and layers above the pages have no navigation; they are always in front. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    changed => {
      const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    () => navigation?.isFocused() !== false,
  );
}
