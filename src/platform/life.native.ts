import { addEventListener, configure, refresh } from '@react-native-community/netinfo';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

// The system's connection state is enough: no reachability requests go to an outside server.
configure({ reachabilityShouldRun: () => false });

/** Whether the app has not gone to the background. iPhones call it inactive while something of the system lies over it. */
export const isOpen = () => AppState.currentState !== 'background';

/** Calls back each time the app leaves the front; on iPhones first while it is still in sight, and again when it has gone. */
export function onLeave(then: () => void) {
  AppState.addEventListener('change', now => {
    if (now !== 'active') then();
  });
}

/** Calls back whenever the app returns to the foreground. */
export function useForeground(then: () => void) {
  const latest = useEffectEvent(then);
  useEffect(() => {
    let before = AppState.currentState;
    const listening = AppState.addEventListener('change', now => {
      if (now === 'active' && before !== 'active') latest();
      before = now;
    });
    return () => listening.remove();
  }, []);
}

let reading: Promise<boolean> | undefined;

/**
 * Whether the phone has a connection, as far as it knows. `fetch` would tell what it knew before the app was suspended. Whoever
 * asks meanwhile hears it at the same moment, so that pages keep the order in which they ask.
 */
export function isOnline() {
  reading ??= refresh()
    .then(({ isConnected }) => isConnected !== false)
    .finally(() => {
      reading = undefined;
    });
  return reading;
}

/** The same, followed; true until it is known. */
export function useOnline() {
  const [isNow, setIsNow] = useState(true);
  useEffect(() => addEventListener(({ isConnected }) => setIsNow(isConnected !== false)), []);
  // A suspended app gets no connection events.
  useForeground(() => {
    isOnline();
  });
  return isNow;
}
