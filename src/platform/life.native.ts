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

/** Whether the phone has a connection, as far as it knows. `fetch` would tell what it knew before the app was suspended. */
export const isOnline = async () => (await refresh()).isConnected !== false;

/** The same, followed; true until it is known. */
export function useOnline() {
  const [isOnline, setIsOnline] = useState(true);
  useEffect(() => addEventListener(({ isConnected }) => setIsOnline(isConnected !== false)), []);
  // A suspended app gets no connection events.
  useForeground(() => {
    refresh();
  });
  return isOnline;
}
