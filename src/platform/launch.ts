import { useEffect, useState } from 'react';

/** Nothing waits longer for the first screen. */
const LONGEST = 5000;
let isStarting = false;
let limit: ReturnType<typeof setTimeout> | undefined;
let waiting: (() => void)[] = [];

/** From now on, what the first screen doesn't need waits until that shows its content. */
export function beginLaunch() {
  isStarting = true;
  limit = setTimeout(endLaunch, LONGEST);
}

/** The first screen shows its content, or has failed. */
export function endLaunch() {
  clearTimeout(limit);
  isStarting = false;
  const due = waiting;
  waiting = [];
  for (const then of due) then();
}

/** Runs `then` once the first screen shows its content; at once when it does already. */
export function afterLaunch(then: () => void) {
  if (isStarting) waiting.push(then);
  else then();
}

/** Whether the first screen shows its content. */
export function useLaunched() {
  const [isDone, setIsDone] = useState(!isStarting);
  useEffect(() => afterLaunch(() => setIsDone(true)), []);
  return isDone;
}
