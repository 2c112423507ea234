import { useEffect, useEffectEvent, useState } from 'react';

/** Calls back at an interval in milliseconds; null pauses it. */
export function useTick(every: number | null, then: () => void) {
  const tick = useEffectEvent(then);
  useEffect(() => {
    if (every === null) return;
    const timer = setInterval(() => tick(), every);
    return () => clearInterval(timer);
  }, [every]);
}

const seconds = new Set<() => void>();
let second: ReturnType<typeof setInterval> | undefined;

/** Calls back once a second, together with all others who count: a page of countdowns is drawn once, not for each. */
export function useSeconds(isRunning: boolean, then: () => void) {
  const tick = useEffectEvent(then);
  useEffect(() => {
    if (!isRunning) return;
    const count = () => tick();
    seconds.add(count);
    second ??= setInterval(() => {
      for (const each of seconds) each();
    }, 1000);
    return () => {
      seconds.delete(count);
      if (seconds.size) return;
      clearInterval(second);
      second = undefined;
    };
  }, [isRunning]);
}

/** The whole seconds until a time; `onEnd` runs once for each time given, also when that has passed already. */
export function useCountdown(until: number | undefined, onEnd?: () => void) {
  const [left, setLeft] = useState(until ? Math.max(until - Date.now(), 0) : 0);
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (until === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    const step = () => {
      const rest = Math.max(until - Date.now(), 0);
      setLeft(rest);
      if (rest) timer = setTimeout(step, rest % 1000 || 1000);
      else end();
    };
    step();
    return () => clearTimeout(timer);
  }, [until]);
  return Math.ceil(left / 1000);
}
