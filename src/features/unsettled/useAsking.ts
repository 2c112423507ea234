import { useEffect, useEffectEvent, useState } from 'react';
import { useTick } from '#/components/pages/clocks';
import { useForeground, useOnline } from '#/platform/life';

/**
 * The app asks for three minutes: the bank or a government service may still be at work, and only after two minutes does the
 * app take a request for lost (`isLost`).
 */
const PERIOD = 10_000;
const TIMES = 18;

/**
 * Asks at once, when `news` changes, and when the user comes back to the app or online. Each time it goes on asking for a
 * while.
 */
export function useAsking(ask: () => void, news?: unknown) {
  const [left, setLeft] = useState(TIMES);
  const begin = () => {
    setLeft(TIMES);
    ask();
  };
  const isOnline = useOnline();
  const beginAgain = useEffectEvent(begin);
  // biome-ignore lint/correctness/useExhaustiveDependencies: news is a reason to ask
  useEffect(() => {
    if (isOnline) beginAgain();
  }, [isOnline, news]);
  useForeground(begin);
  useTick(left > 0 ? PERIOD : null, () => {
    setLeft(left - 1);
    ask();
  });
}
