import { held, keep } from './browserStorage';

/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export const read = async (key: string): Promise<string | null> => held(key);

/** Only phones keep something back for a while. */
export const hasCome = async (_: string) => false;
export const readLate = async (_: string): Promise<string | null | undefined> => undefined;

/** Writing an empty value deletes the key. */
export const write = async (key: string, value: string | null | undefined): Promise<boolean> =>
  keep(key, value);

export const remove = (key: string) => write(key, null);

/** All open tabs of the app write here. */
export const isShared = true;

/** Calls back when another tab has stored something else under a key. */
export const onOthersWrite = (key: string, then: () => void) =>
  globalThis.addEventListener?.('storage', event => {
    if (event.key === key) then();
  });

/** Runs `work` once no other tab is at the same. A browser that blocks its storage has no locks either. */
export async function alone<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  let begun: Promise<Result> | undefined;
  const begin = () => {
    begun = work();
    return begun;
  };
  await globalThis.navigator?.locks?.request(name, begin).catch(() => undefined);
  return begun ?? begin();
}

/** Whether another tab is at what it does `alone`. */
export async function isElsewhere(name: string) {
  const { locks } = globalThis.navigator ?? {};
  return locks?.request(name, { ifAvailable: true }, async lock => !lock).catch(() => false) ?? false;
}
