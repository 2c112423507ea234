import { held, keep } from './browserStorage';

export type Direction = 'rtl' | 'ltr';

/** The browser keeps its own direction; Arabic is the default, so nothing stored means right to left. */
const KEY = 'direction';
let current: Direction = held(KEY) === 'ltr' ? 'ltr' : 'rtl';
let wanted = current;

function show() {
  const root = globalThis.document?.documentElement;
  if (!root) return;
  root.dir = current;
  root.lang = current === 'rtl' ? 'ar' : 'en';
}
show();

/** The direction that the app was started in; it lasts until the next start. */
export const isRTL = () => current === 'rtl';

/** Sets the layout direction; it applies at the next start. */
export function setDirection(direction: Direction) {
  wanted = direction;
  keep(KEY, direction);
}

/** The page that is open stays, without its parameters, unless the app begins at the first one. */
export function restart(beginsAtFirst = false) {
  if (!globalThis.location) {
    current = wanted;
    return;
  }
  if (beginsAtFirst) history.replaceState(history.state, '', '/');
  location.reload();
}
