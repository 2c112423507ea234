import { useEffect, useState } from 'react';

/** Nothing waits longer for the first screen. */
const LONGEST = 5000;

/** A moment of the start, and what waits for it. Without a start there is nothing to wait for. */
const moment = () => ({ hasCome: true, waiting: [] as (() => void)[] });
type Moment = ReturnType<typeof moment>;
const splashGone = moment();
const contentShown = moment();

function after(awaited: Moment, then: () => void) {
  if (awaited.hasCome) then();
  else awaited.waiting.push(then);
}

function come(awaited: Moment) {
  awaited.hasCome = true;
  for (const then of awaited.waiting.splice(0)) then();
}

function useMoment(awaited: Moment) {
  const [hasCome, setHasCome] = useState(awaited.hasCome);
  useEffect(() => after(awaited, () => setHasCome(true)), [awaited]);
  return hasCome;
}

let limit: ReturnType<typeof setTimeout> | undefined;

/** From now on, what the first screen doesn't need waits until that shows its content. */
export function beginLaunch(hasSplash = false) {
  splashGone.hasCome = !hasSplash;
  contentShown.hasCome = false;
  limit = setTimeout(endLaunch, LONGEST);
}

/** The splash gives way to the pages, which have been there beneath it. */
export const endSplash = () => come(splashGone);

/** The first screen has its content, or has failed: it shows that as soon as the splash has gone. */
export function endLaunch() {
  clearTimeout(limit);
  afterSplash(() => come(contentShown));
}

/**
 * Runs `then` once the splash has gone; at once when it has. What lies above all pages, sounds, asks for a permission
 * or counts as seen waits for this: the pages are drawn while the splash still covers them.
 */
export const afterSplash = (then: () => void) => after(splashGone, then);
export const useSplashGone = () => useMoment(splashGone);

/** Runs `then` once the first screen shows its content; at once when it does already. */
export const afterLaunch = (then: () => void) => after(contentShown, then);
/** Whether the first screen shows its content. */
export const useLaunched = () => useMoment(contentShown);
