import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

/** Whether the app has not gone to the background. */
export const isOpen = () => globalThis.document?.visibilityState !== 'hidden';

/** Calls back each time the app leaves the front. */
export function onLeave(then: () => void) {
  globalThis.document?.addEventListener('visibilitychange', () => {
    if (!isOpen()) then();
  });
}

/** Calls back whenever the app returns to the foreground. */
export function useForeground(then: () => void) {
  const latest = useEffectEvent(then);
  useEffect(() => {
    const page = globalThis.document;
    const look = () => {
      if (page.visibilityState === 'visible') latest();
    };
    page?.addEventListener('visibilitychange', look);
    return () => page?.removeEventListener('visibilitychange', look);
  }, []);
}

function follow(then: () => void) {
  globalThis.addEventListener?.('online', then);
  globalThis.addEventListener?.('offline', then);
  return () => {
    globalThis.removeEventListener?.('online', then);
    globalThis.removeEventListener?.('offline', then);
  };
}

/** Whether the phone has a connection, as far as it knows. */
export const isOnline = async () => globalThis.navigator?.onLine !== false;

/** The same, followed; true until it is known. */
export const useOnline = () =>
  useSyncExternalStore(
    follow,
    () => globalThis.navigator?.onLine !== false,
    () => true,
  );
