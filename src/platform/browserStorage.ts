// A browser may block its storage, and even a look at it throws then; a full one takes nothing more.

/**
 * Where the storage refuses the language, the tab's own name keeps it over a restart. Other sites may read that, so nothing
 * else goes there.
 */
const NAMED = ['direction', 'LANGUAGE_CODE_ASYNC_KEY'];
const notes = () => new URLSearchParams(globalThis.window?.name);

function note(key: string, value: string | null | undefined) {
  const all = notes();
  // Nothing to take out, or no browser.
  if (!NAMED.includes(key) || !(value || all.has(key)) || !globalThis.location) return;
  if (value) all.set(key, value);
  else all.delete(key);
  globalThis.window.name = String(all);
}

export function held(key: string): string | null {
  const noted = NAMED.includes(key) && notes().get(key);
  if (noted) return noted;
  try {
    return globalThis.localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** An empty value deletes the key. False when there is no room for it. */
export function keep(key: string, value: string | null | undefined) {
  try {
    if (value) globalThis.localStorage.setItem(key, value);
    else globalThis.localStorage.removeItem(key);
    note(key, null);
    return true;
  } catch {
    note(key, value);
    return false;
  }
}
