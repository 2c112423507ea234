import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { isOnline, onLeave, useForeground } from '#/platform/life';
import { useReconnect } from '#/platform/useReconnect';

/** Milliseconds in another app after which the return counts as a visit: a shorter look there changes little. */
const PAUSE = 60_000;
let leftAt = Date.now();
onLeave(() => {
  leftAt = Date.now();
});

/**
 * Calls back while the page has focus: when it gains it, when `key` changes, when the connection returns, and when the person
 * returns to the app after more than `pause`: 0 for what they may have changed there, such as a payment in the bank's app.
 */
export function useOnFocus(then: () => void, key?: string | number, pause = PAUSE) {
  const isFocused = useIsFocused();
  const run = () => {
    if (isFocused) then();
  };
  const latest = useEffectEvent(run);
  // A layout effect, so that a request's placeholder is there at the first paint.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two are the triggers
  useLayoutEffect(() => latest(), [isFocused, key]);
  useReconnect(run);
  useForeground(async () => {
    // Without a connection the page keeps what it shows, and asks once that is back.
    if ((!pause || Date.now() - leftAt > pause) && (await isOnline())) latest();
  });
}
