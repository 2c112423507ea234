// The browser's Back is a phone's back key. Each open page has an entry in the browser's history, which holds a number
// and nothing else: whenever the pages or the browser have moved, the one that is behind follows. Forward leads
// nowhere, because what was closed has gone.

type Pages = { count: () => number; address: () => string; close: () => void };

const { history } = globalThis;
let pages: Pages = { count: () => 0, address: () => location.pathname, close: () => {} };
let listeners: (() => boolean)[] = [];
/** The number of the first page's entry. After a reload the entries from before lie below it. */
let first = 0;
/** The entry that the browser was last seen at, and the step of ours that it has still to take. */
let last = 0;
let step = 0;
let overdue: ReturnType<typeof setTimeout>;
/** A step that ends inside a frame's history fires no event. */
const STEP_LIMIT = 3000;
/** The entry before the newest ones, and when those were added. */
let [known, addedAt] = [0, 0];
/** A press that is heard so soon after that may have set out before. */
const PRESS_LIMIT = 500;

const entry = (): number => history.state?.page;
const wanted = () => first + pages.count();

function stepTo(page: number) {
  step = page - last;
  history.go(step);
  overdue = setTimeout(arrive, STEP_LIMIT);
}
function arrive() {
  clearTimeout(overdue);
  step = 0;
  last = entry();
  follow();
}

function follow() {
  if (step) return;
  if (last > wanted()) return stepTo(wanted());
  const address = pages.address();
  if (last < wanted()) [known, addedAt] = [last, Date.now()];
  while (last < wanted()) history.pushState({ page: ++last }, '', address);
  if (location.pathname !== address) history.replaceState(history.state, '', address);
}

/** Whether a press has found something to close, or to ask. */
function press() {
  if (listeners.some(take => take())) return true;
  if (!pages.count()) return false;
  pages.close();
  return true;
}

function onPopState() {
  if (entry() === undefined) return;
  const moved = entry() - last;
  if (moved === step) return arrive();
  const from = last;
  last = entry();
  // A press that set out before the newest entries were there has jumped over them, and was meant for one page.
  const most = Date.now() - addedAt < PRESS_LIMIT ? Math.max(known - last, 1) : -moved;
  for (let presses = Math.min(-moved, most); presses > 0; presses--)
    // With nothing left to close, Back goes on to wherever the person came from.
    if (!press()) return history.back();
  if (step) return;
  // What has only asked, or closed something that lies over the page, leaves the page its entry.
  const kept = Math.min(from, wanted());
  if (last < kept) stepTo(kept);
  else follow();
}

if (history) {
  // Back on the first page would leave the site without an event.
  if (entry() === undefined) {
    history.replaceState({ page: -1 }, '');
    history.pushState({ page: 0 }, '');
  }
  last = entry();
  addEventListener('popstate', onPopState);
}

/** From now on the browser's history follows these pages; call what is returned whenever they have changed. */
export function followPages(shown: Pages) {
  pages = shown;
  first = Math.max(last - pages.count(), 0);
  follow();
  return follow;
}

/** The newest listener comes first; each returns whether it took the press. */
export function onBackKey(then: () => boolean) {
  listeners = [then, ...listeners];
  return () => {
    listeners = listeners.filter(other => other !== then);
  };
}
