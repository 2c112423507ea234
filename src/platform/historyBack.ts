// The navigator owns the browser's history, so an overlay adds no entry of its own: when it handles Back, the step is
// undone before the navigator hears of it. Only the app's first entry needs a spare one below it, or Back would leave
// the site without an event.

type Entry = { id?: string; index?: number };
type Listener = Entry & { handle: () => boolean };

const FIRST = 'first';
const { history } = globalThis;
let listeners: Listener[] = [];
let hasSpare = false;
/** The entry that an undone step is returning to. */
let returning: Entry | undefined;

const currentEntry = (): Entry => ({
  id: history.state?.id,
  // Older browsers lack the Navigation API; there every step counts as one back.
  index: (globalThis as { navigation?: { currentEntry?: Entry | null } }).navigation?.currentEntry?.index,
});

function onPopState(event: PopStateEvent) {
  const { id, index } = currentEntry();
  const isSpare = event.state?.isSpare === true;
  const isReturn = returning !== undefined && returning.id === id && !isSpare;
  returning = undefined;
  if (isReturn) return event.stopImmediatePropagation();

  for (const listener of listeners) {
    const steps = index === undefined || listener.index === undefined ? 1 : listener.index - index;
    const hasLeft = steps > 0 && (isSpare || id !== listener.id);
    if (!hasLeft || !listener.handle()) continue;
    event.stopImmediatePropagation();
    returning = listener;
    return history.go(steps);
  }
  if (!isSpare) return;
  // No overlay is open: go on to wherever the person came from.
  hasSpare = false;
  history.replaceState({ id }, '');
  history.back();
}

if (history) {
  // The navigator keeps an id that it finds on an entry.
  if (!history.state) history.replaceState({ id: FIRST }, '');
  globalThis.addEventListener('popstate', onPopState, { capture: true });
}

/** The browser's Back button, newest listener first: `handle` returns whether it took the press. */
export function onHistoryBack(handle: () => boolean) {
  if (!history) return () => {};
  if (!hasSpare && history.state?.id === FIRST) {
    hasSpare = true;
    history.replaceState({ id: FIRST, isSpare: true }, '');
    history.pushState({ id: FIRST }, '');
  }
  const listener = { ...(returning ?? currentEntry()), handle };
  listeners = [listener, ...listeners];
  return () => {
    listeners = listeners.filter(other => other !== listener);
  };
}
