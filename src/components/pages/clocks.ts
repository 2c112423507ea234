import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { afterAwake } from '#/platform/awake';
import { useIsCovered } from '#/platform/covered';

/** Calls back at an interval in milliseconds; null pauses it. */
export function useTick(every: number | null, then: () => void) {
  const tick = useEffectEvent(then);
  useEffect(() => {
    if (every === null) return;
    const timer = setInterval(() => tick(), every);
    return () => clearInterval(timer);
  }, [every]);
}

/** After this many milliseconds, whatever only reads has ended, except for a look-up at a bank. */
const LONG = 12_000;

/** Whether something has gone on for longer than people are used to wait. */
export function useIsLong(isOn: boolean) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const release = afterAwake(LONG, () => setIsLong(true));
    return () => {
      release();
      setIsLong(false);
    };
  }, [isOn]);
  return isLong;
}

const seconds = new Set<() => void>();
let second: ReturnType<typeof setInterval> | undefined;

/**
 * Calls back once a second, all callers together, so that a page with many countdowns is drawn only once a second. The
 * calls pause while another page covers this one, and the next one comes as soon as that page has gone.
 */
export function useSeconds(isRunning: boolean, then: () => void) {
  const tick = useEffectEvent(then);
  const isCovered = useIsCovered();
  const hasRested = useRef(false);
  useEffect(() => {
    if (!isRunning) return;
    if (hasRested.current && !isCovered) tick();
    hasRested.current = isCovered;
    if (isCovered) return;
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
  }, [isRunning, isCovered]);
}

/** The whole seconds until a time. `onEnd` runs once for each new time, even if that has passed already. */
export function useCountdown(until: number | undefined, onEnd?: () => void) {
  const [left, setLeft] = useState(until ? Math.max(until - Date.now(), 0) : 0);
  const end = useEffectEvent(() => onEnd?.());
  const ended = useRef<number>(undefined);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (until === undefined || ended.current === until) return;
    let timer: ReturnType<typeof setTimeout>;
    // If somebody sets the phone's clock back meanwhile, the countdown must not get longer.
    let most = Number.POSITIVE_INFINITY;
    const step = () => {
      const rest = Math.max(Math.min(until - Date.now(), most), 0);
      setLeft(rest);
      // Nobody sees the seconds beneath another page, but the end comes in time.
      const pause = isCovered ? rest : rest % 1000 || 1000;
      most = rest - pause;
      if (rest) timer = setTimeout(step, pause);
      else {
        ended.current = until;
        end();
      }
    };
    step();
    return () => clearTimeout(timer);
  }, [until, isCovered]);
  return Math.ceil(left / 1000);
}
