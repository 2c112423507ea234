import { useEffect, useState } from 'react';
import { whenIdle } from '#/platform/idle';
import { endLaunch } from '#/platform/launch';
import { useOnline } from '#/platform/life';
import type { Screens } from '#/services/screens';
import type { lateLayers } from '../lateLayers';

type Late = { latePages: Screens; recordedPages: Screens; lateLayers: typeof lateLayers };
let loaded: Late | undefined;

/** Milliseconds until the second try: a connection that has just come back may not carry anything yet. */
const PAUSE = 500;
const fetchPages = () => import('../latePages') as Promise<Late>;
const tryAgain = () => new Promise(done => setTimeout(done, PAUSE)).then(fetchPages);

async function load() {
  loaded = await fetchPages().catch(tryAgain);
  whenIdle(endLaunch);
  return loaded;
}

/**
 * The late pages and layers, loaded if need be. Read only what you draw: the code of either runs when it is first read.
 * A failed load is tried again by `retry` and on reconnecting.
 */
export function useLatePages() {
  const [late, setLate] = useState(loaded);
  const [hasFailed, setHasFailed] = useState(false);
  const isOnline = useOnline();
  const [wasOnline, setWasOnline] = useState(isOnline);
  if (wasOnline !== isOnline) {
    setWasOnline(isOnline);
    if (isOnline) setHasFailed(false);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a try from before the connection changed says nothing of it
  useEffect(() => {
    if (late || hasFailed) return;
    let isOld = false;
    load().then(setLate, () => isOld || setHasFailed(true));
    return () => {
      isOld = true;
    };
  }, [late, hasFailed, isOnline]);
  return { late, hasFailed, retry: () => setHasFailed(false) };
}

/** Time for the first cards to render after their response has arrived. */
const FIRST_CARDS = 500;

/**
 * Once the first screen shows its content: loads the late pages, so that they open at once, also offline. True when that is
 * done.
 */
export function usePreloadedPages(isDue: boolean) {
  const isOnline = useOnline();
  const [isDone, setIsDone] = useState(false);
  useEffect(() => {
    if (isDue) whenIdle(endLaunch);
  }, [isDue]);
  useEffect(() => {
    if (!isDue || !isOnline || isDone) return;
    // After a failure, the page that is opened next tries again and shows the error.
    const done = () => setIsDone(true);
    const timer = setTimeout(() => whenIdle(() => load().then(done, () => undefined)), FIRST_CARDS);
    return () => clearTimeout(timer);
  }, [isDue, isOnline, isDone]);
  return isDone;
}
