// A browser may block its storage, and even a look at it throws then; a full one takes nothing more.

export function held(key: string): string | null {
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
    return true;
  } catch {
    return false;
  }
}
