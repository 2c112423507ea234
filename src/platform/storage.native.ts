import AsyncStorage from '@react-native-async-storage/async-storage';
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { Platform } from 'react-native';

/** Records that carry the person's tokens rest encrypted; they are too big for the protected storage itself. */
const PROTECTED = new Set(['root', 'LOGIN_OBJECT']);
const KEY = 'device-key';
/** Where older versions kept it: a backup took it along to other iPhones. */
const FORMER_KEY = 'storage-key';

// A push message can start the app on a locked iPhone, where other items are unreadable.
const READABLE = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
const PROBE = 'probe';
/** The number of the key store's own keys that are in use; none is the first. */
const TURN = 'key-turn';
/** Where the key and the probe rest: Android's key store seals each service with a key of its own. */
const placeOf = (turn: string | null) =>
  turn ? { ...READABLE, keychainService: `${KEY}-${turn}` } : READABLE;
const apartFrom = (turn: string | null) => ({
  ...READABLE,
  keychainService: turn ? `${PROBE}-${turn}` : PROBE,
});

/**
 * Throws while the phone's key store refuses. To the library, Android's then seems to have lost whatever is asked for, and
 * it deletes that. So something else is asked for first; if it is gone, only a key store that answers takes it again.
 */
async function checkKeyStore(turn: string | null) {
  const apart = apartFrom(turn);
  if (!(await getItemAsync(PROBE, apart))) await setItemAsync(PROBE, PROBE, apart);
}

async function openKey() {
  const turn = await AsyncStorage.getItem(TURN);
  await checkKeyStore(turn);
  const held = await getItemAsync(KEY, placeOf(turn));
  if (held) return AESEncryptionKey.import(held, 'base64');
  // It moves, because iOS takes a new value for an item, but no new rule on who may read it.
  const former = turn ? null : await getItemAsync(FORMER_KEY);
  const made = await (former ? AESEncryptionKey.import(former, 'base64') : AESEncryptionKey.generate());
  await setItemAsync(KEY, await made.encoded('base64'), placeOf(turn));
  if (former) await deleteItemAsync(FORMER_KEY);
  return made;
}

/**
 * Android's key store can lose one of its own keys for good. The library then refuses all that this has sealed, at each start
 * anew, and never makes another. Where the next one works, it is no passing refusal: our key moves there, or if it can't be
 * read any more, the next turn begins with a new one.
 */
async function turnKey() {
  const turn = await AsyncStorage.getItem(TURN);
  const next = String(Number(turn) + 1);
  await checkKeyStore(next);
  const held = await getItemAsync(KEY, placeOf(turn))
    .then(own => own ?? getItemAsync(FORMER_KEY))
    .catch(() => null);
  if (held) await setItemAsync(KEY, held, placeOf(next));
  await AsyncStorage.setItem(TURN, next);
  return openKey();
}

let key: Promise<AESEncryptionKey> | undefined;
/**
 * The key rests in the phone's protected storage; it is made at the first write. `isLast` after waiting in vain: an iPhone
 * refuses only for a while, and a locked one keeps back what it would then seem to have lost.
 */
function protectedKey(isLast = false) {
  key ??= isLast && Platform.OS === 'android' ? openKey().catch(turnKey) : openKey();
  key.catch(() => {
    key = undefined;
  });
  return key;
}

const seal = async (text: string) =>
  (await aesEncryptAsync(new TextEncoder().encode(text), await protectedKey())).combined('base64');
/** Android's `fromCombined` takes only bytes, although the library's types also allow base64. */
const bytesOf = (base64: string) => Uint8Array.from(atob(base64), letter => letter.charCodeAt(0));
async function unsealed(sealed: string, by: AESEncryptionKey) {
  const bytes = await aesDecryptAsync(AESSealedData.fromCombined(bytesOf(sealed)), by);
  // The library returns its whole buffer, which older versions of Android leave with zeros at the end.
  const end = bytes.indexOf(0);
  return new TextDecoder().decode(end < 0 ? bytes : bytes.subarray(0, end));
}

const keepAside = (name: string, held: string) => AsyncStorage.setItem(`${name}-unreadable`, held);

/** Reads once; throws while the phone refuses. */
async function find(name: string, isLast = false) {
  const held = await AsyncStorage.getItem(name);
  if (!held || !PROTECTED.has(name)) return held;
  const opener = await protectedKey(isLast);
  return unsealed(held, opener).catch(async () => {
    // It is damaged, or its key has gone, as on a restored phone. Nothing will open it, so it makes room.
    await keepAside(name, held);
    return null;
  });
}

/** The pauses in milliseconds before a failed read is tried again: ten seconds in all, beneath the splash. */
const PAUSES = [50, 250, 700, ...Array<number>(9).fill(1000)];

/** What was waited for in vain. Nothing is written over it until it has been read. */
const unread = new Set<string>();

/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export async function read(name: string, [pause, ...later] = PAUSES): Promise<string | null> {
  try {
    const held = await find(name, pause === undefined);
    unread.delete(name);
    return held;
  } catch {
    // Where one has waited in vain, the others need not.
    if (pause === undefined || unread.size) {
      unread.add(name);
      return null;
    }
    await new Promise(done => setTimeout(done, pause));
    return read(name, later);
  }
}

/** Whether something is there by now that `read` has waited for in vain. */
export const hasCome = async (name: string) =>
  unread.has(name) && Boolean(await find(name).catch(() => null));

/**
 * Reads what `read` has waited for in vain, so that something else may take its place. Nothing comes where there is no such
 * thing, or while the phone still refuses.
 */
export async function readLate(name: string) {
  await protectedKey(true).catch(() => undefined);
  if (!unread.has(name)) return undefined;
  const held = await read(name, []);
  return unread.has(name) ? undefined : held;
}

async function put(name: string, value: string | null | undefined): Promise<boolean> {
  try {
    if (value && unread.has(name)) return false;
    if (value) await AsyncStorage.setItem(name, PROTECTED.has(name) ? await seal(value) : value);
    else {
      await AsyncStorage.removeItem(name);
      unread.delete(name);
    }
    return true;
  } catch {
    return false;
  }
}

const last = new Map<string, Promise<boolean>>();
/**
 * Writing an empty value deletes the key. The writes of a key land in the order of their calls: sealing takes longer
 * than deleting, and a session that has ended must not be stored after its deletion.
 */
export function write(name: string, value: string | null | undefined): Promise<boolean> {
  const written = Promise.resolve(last.get(name)).then(() => put(name, value));
  last.set(name, written);
  return written;
}

export const remove = (name: string) => write(name, null);

/** A phone runs the app once. */
export const isShared = false;
export const onOthersWrite = (_key: string, _then: () => void) => {};
export const alone = <Result>(_: string, work: () => Promise<Result>) => work();
export const isElsewhere = async (_: string) => false;
