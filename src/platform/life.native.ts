import { addEventListener, configure, refresh } from '@react-native-community/netinfo';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

// The phone's own state is enough: no outside page is asked whether the internet answers.
configure({ reachabilityShouldRun: () => false });

/** Runs each time the person comes back to the app. */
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

/** Whether the phone has a connection; true until that is known. */
export function useOnline() {
  const [isOnline, setIsOnline] = useState(true);
  useEffect(() => addEventListener(({ isConnected }) => setIsOnline(isConnected !== false)), []);
  // A sleeping app hears of no change.
  useForeground(() => {
    refresh();
  });
  return isOnline;
}
