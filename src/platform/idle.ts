/** Runs low-priority work when the JavaScript thread is idle, at the latest after two seconds. */
export function whenIdle(then: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(then, { timeout: 2000 });
  else setTimeout(then);
}
