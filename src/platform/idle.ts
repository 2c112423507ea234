import { useEffect, useState } from 'react';
import { device } from './device';

/** Runs low-priority work when the JavaScript thread is idle, at the latest after two seconds. */
export function whenIdle(then: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(then, { timeout: 2000 });
  else setTimeout(then);
}

/** Runs `then` once what has just been rendered is on the screen; returns what calls it off. */
export function afterFrame(then: () => void) {
  let isOff = false;
  const last = () => setTimeout(() => isOff || then());
  // The first frame draws it, and the second one comes when it has been drawn. On phones they are short pauses.
  requestAnimationFrame(() => requestAnimationFrame(last));
  return () => {
    isOff = true;
  };
}

/** Runs `then` without holding up what has just been rendered: phones draw that on a thread of their own. */
export function besideDrawing(then: () => void) {
  if (device.os === 'web') afterFrame(then);
  else then();
}

/** Whether the caller is yet to be on the screen: until then it should draw no more than was tapped. */
export function useFirstFrame() {
  const [isFirst, setIsFirst] = useState(true);
  useEffect(() => afterFrame(() => setIsFirst(false)), []);
  return isFirst;
}
