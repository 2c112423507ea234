import {
  addEventListener,
  configure,
  fetch as readConnection,
  refresh,
} from '@react-native-community/netinfo';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

// The system's connection state is enough: no reachability requests go to an outside server.
configure({ reachabilityShouldRun: () => false });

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

/** Whether the phone has a connection, as far as it knows. */
export const isOnline = async () => (await readConnection()).isConnected !== false;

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
