// The navigator owns the browser's history, so an overlay adds no entry of its own: when it handles Back, the step is
// undone before the navigator hears of it. Only the app's first entry needs a spare one below it, or Back would leave
// the site without an event.

type Entry = { id?: string; index?: number };
type Listener = Entry & { handle: () => boolean };

const FIRST = 'first';
const { history } = globalThis;
let listeners: Listener[] = [];
/** Listeners that were added in the current task. */
const justAdded = new Set<Listener>();
let hasSpare = false;
/** The entry that an undone step is returning to. */
let returning: Entry | undefined;
/** The entry that the navigator is leaving because a page has closed, and when that step is taken for lost. */
let closing: { id?: string; until: number } | undefined;
/** What waits for that entry, because it adds one of its own; undefined while no listener handles a step. */
let waiting: (() => void)[] | undefined;
/** A step that ends inside an iframe's history fires no event. */
const STEP_LIMIT = 3000;

const currentEntry = (): Entry => ({
  id: history.state?.id,
  // Older browsers lack the Navigation API; there every step counts as one back.
  index: (globalThis as { navigation?: { currentEntry?: Entry | null } }).navigation?.currentEntry?.index,
});

function addSpare() {
  if (hasSpare || history.state?.id !== FIRST) return;
  hasSpare = true;
  history.replaceState({ id: FIRST, isSpare: true }, '');
  history.pushState({ id: FIRST }, '');
}

/** The navigator's step is asynchronous: overlays that opened meanwhile belong to the entry where it has ended. */
function moveListeners(from?: string) {
  const opened = listeners.filter(({ id }) => id === from);
  if (opened.length) addSpare();
  for (const listener of opened) Object.assign(listener, currentEntry());
}

function onPopState(event: PopStateEvent) {
  const { id, index } = currentEntry();
  const isSpare = event.state?.isSpare === true;
  const isReturn = returning !== undefined && returning.id === id && !isSpare;
  returning = undefined;
  if (isReturn) {
    event.stopImmediatePropagation();
    const next = waiting ?? [];
    waiting = undefined;
    for (const then of next) then();
    return;
  }

  const own = closing;
  closing = undefined;
  if (own && Date.now() < own.until && !isSpare) return moveListeners(own.id);

  for (const listener of listeners) {
    const steps = index === undefined || listener.index === undefined ? 1 : listener.index - index;
    const hasLeft = steps > 0 && (isSpare || id !== listener.id);
    if (!hasLeft) continue;
    waiting = [];
    if (!listener.handle()) {
      waiting = undefined;
      continue;
    }
    event.stopImmediatePropagation();
    returning = listener;
    return History.prototype.go.call(history, steps);
  }
  if (!isSpare) return;
  // No overlay is open: go on to wherever the person came from.
  hasSpare = false;
  history.replaceState({ id }, '');
  history.back();
}

/** Call it once, before the navigator mounts. */
export function watchHistory() {
  if (!history) return;
  // The navigator keeps an id that it finds on an entry.
  if (!history.state) history.replaceState({ id: FIRST }, '');
  globalThis.addEventListener('popstate', onPopState, { capture: true });
  // The navigator steps back with `go`, and `popstate` doesn't tell that from the Back button.
  history.go = steps => {
    closing = { id: currentEntry().id, until: Date.now() + STEP_LIMIT };
    History.prototype.go.call(history, steps);
  };
  // A page that listens from its first render does so before the navigator has pushed its entry.
  history.pushState = (...entry) => {
    History.prototype.pushState.apply(history, entry);
    for (const listener of justAdded) Object.assign(listener, currentEntry());
  };
}

/** For a listener that opens another page: does so as soon as the step that it handles is undone. */
export function onceReturned(then: () => void) {
  if (waiting) waiting.push(then);
  else then();
}

/** The browser's Back button, newest listener first: `handle` returns whether it took the press. */
export function onHistoryBack(handle: () => boolean) {
  if (!history) return () => {};
  addSpare();
  const listener = { ...(returning ?? currentEntry()), handle };
  listeners = [listener, ...listeners];
  justAdded.add(listener);
  setTimeout(() => justAdded.delete(listener));
  return () => {
    listeners = listeners.filter(other => other !== listener);
  };
}
