/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export async function read(key: string): Promise<string | null> {
  try {
    return globalThis.localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Only phones keep something back for a while. */
export const hasCome = async (_: string) => false;
export const setAside = hasCome;

/** Writing an empty value deletes the key. */
export async function write(key: string, value: string | null | undefined): Promise<boolean> {
  try {
    if (value) globalThis.localStorage.setItem(key, value);
    else globalThis.localStorage.removeItem(key);
    return true;
  } catch {
    return false;
  }
}

export const remove = (key: string) => write(key, null);

/** All open tabs of the app write here. */
export const isShared = true;

/** Runs `work` once no other tab is at the same. */
export const alone = <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  globalThis.navigator?.locks ? navigator.locks.request(name, work) : work();
