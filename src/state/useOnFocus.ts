import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { useReconnect } from '#/platform/useReconnect';

/** Calls back while the page has focus: when it gains it, when `key` changes and when the connection returns. */
export function useOnFocus(then: () => void, key?: string | number) {
  const isFocused = useIsFocused();
  const run = () => {
    if (isFocused) then();
  };
  const latest = useEffectEvent(run);
  // A layout effect, so that a request's placeholder is there at the first paint.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two are the triggers
  useLayoutEffect(() => latest(), [isFocused, key]);
  useReconnect(run);
}
