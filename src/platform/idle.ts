/** Does something that nobody waits for once the phone has a moment, at the latest after two seconds. */
export function whenIdle(then: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(then, { timeout: 2000 });
  else setTimeout(then);
}
