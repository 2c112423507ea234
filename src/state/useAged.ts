import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { isOnline, useForeground } from '#/platform/life';
import { useReconnect } from '#/platform/useReconnect';

/** Milliseconds after which what a page has asked for is yesterday's. */
const OLD = 3 * 60 * 60 * 1000;

/**
 * For what isn't asked for with each visit: calls back when somebody returns to the page, be it from another one or with the
 * whole app, and what it shows was asked for hours ago. Whoever asks meanwhile says so by calling what this returns.
 */
export function useAged(then: () => void) {
  const navigation = use(NavigationContext);
  const askedAt = useRef(0);
  const noteAsked = () => {
    askedAt.current = Date.now();
  };
  const look = useEffectEvent(async () => {
    // Without a connection, old rows are better than an error.
    if (Date.now() - askedAt.current < OLD || !(await isOnline())) return;
    // What the visit itself asks for comes first.
    setTimeout(() => {
      if (Date.now() - askedAt.current < OLD || navigation?.isFocused() === false) return;
      noteAsked();
      then();
    });
  });
  useForeground(() => void look());
  useReconnect(() => void look());
  useEffect(() => {
    // Rows that were held already count from here on.
    askedAt.current ||= Date.now();
    return navigation?.addListener('focus', () => void look());
  }, [navigation]);
  return noteAsked;
}
