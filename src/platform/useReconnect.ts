import { useEffect, useEffectEvent, useRef } from 'react';
import { useOnline } from './life';

/** Calls back each time the connection returns. */
export function useReconnect(then: () => void) {
  const isOnline = useOnline();
  const wasOnline = useRef(isOnline);
  const latest = useEffectEvent(then);
  useEffect(() => {
    if (isOnline && !wasOnline.current) latest();
    wasOnline.current = isOnline;
  }, [isOnline]);
}
