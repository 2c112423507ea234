import { useEffect, useEffectEvent, useState } from 'react';
import { useTick } from '#/components/pages/clocks';
import { useForeground, useOnline } from '#/platform/life';

/**
 * How often, and how many times after each look at the app: the bank or the state may still be at work, and what never came
 * is missing only after two minutes.
 */
const PERIOD = 10_000;
const TIMES = 18;

/** Asks at once, whenever there is `news`, on coming back to the app or online, and for a while after each. */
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
