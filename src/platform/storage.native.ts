import AsyncStorage from '@react-native-async-storage/async-storage';
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { Platform } from 'react-native';

/** The app encrypts the records with the user's tokens. They are too big for the phone's protected storage. */
const PROTECTED = new Set(['root', 'LOGIN_OBJECT']);
const KEY = 'device-key';
/** The name under which older versions kept the key. Backups copied it to other iPhones. */
const FORMER_KEY = 'storage-key';

// A push message can start the app on a locked iPhone, where other items are unreadable.
const READABLE = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
const PROBE = 'probe';
/** Counts how often our key has moved to a new key of Android's key store; missing before the first move. */
const TURN = 'key-turn';
/** Where our key and the probe are stored. Android's key store has a key of its own for each service, so for each turn. */
const placeOf = (turn: string | null) =>
  turn ? { ...READABLE, keychainService: `${KEY}-${turn}` } : READABLE;
const apartFrom = (turn: string | null) => ({
  ...READABLE,
  keychainService: turn ? `${PROBE}-${turn}` : PROBE,
});

/**
 * Throws while the phone's key store refuses to answer. On Android, the library would then take the item that we ask for as
 * lost, and delete it. So we first ask for a probe. If the library has deleted the probe, we can store it again only once the
 * key store answers.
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
  // An older key moves to a new item: iOS lets us change the value of an item, but not the rule on who may read it.
  const former = turn ? null : await getItemAsync(FORMER_KEY);
  const made = await (former ? AESEncryptionKey.import(former, 'base64') : AESEncryptionKey.generate());
  await setItemAsync(KEY, await made.encoded('base64'), placeOf(turn));
  if (former) await deleteItemAsync(FORMER_KEY);
  return made;
}

/**
 * Android's key store can lose one of its own keys for good. At each start, the library then fails to read what was encrypted
 * with that key, and it never makes a new one. If the key store works with another key of its own, this is no passing
 * refusal. Our key then moves there, or we make a new one if ours can't be read any more.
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
 * Our key is in the phone's protected storage; the first write creates it. `isLast`: all earlier tries have failed. Only
 * Android then changes to the next key. An iPhone refuses only for a while, as when it is locked, and our key is not lost.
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
    // The record is damaged, or its key has gone, as on a restored phone. Nobody can ever read it, so we put it aside.
    await keepAside(name, held);
    return null;
  });
}

/** The pauses in milliseconds before a failed read is tried again: ten seconds in all, beneath the splash. */
const PAUSES = [50, 250, 700, ...Array<number>(9).fill(1000)];

/** Records that the phone still kept back after all pauses. The app writes nothing over them until it has read them. */
const unread = new Set<string>();

/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export async function read(name: string, [pause, ...later] = PAUSES): Promise<string | null> {
  try {
    const held = await find(name, pause === undefined);
    unread.delete(name);
    return held;
  } catch {
    // If one record has waited in vain, the others need not wait.
    if (pause === undefined || unread.size) {
      unread.add(name);
      return null;
    }
    await new Promise(done => setTimeout(done, pause));
    return read(name, later);
  }
}

/** Whether the phone now has a record ready that `read` has waited for in vain. */
export const hasCome = async (name: string) =>
  unread.has(name) && Boolean(await find(name).catch(() => null));

/**
 * Reads a record that `read` has waited for in vain, so that the app may write another in its place. Gives `undefined` if
 * there is no such record, or while the phone still refuses.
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
 * Writing an empty value deletes the key. Writes to one key happen in the order of their calls. Encrypting takes longer than
 * deleting, so a session that has ended could otherwise be stored after its deletion.
 */
export function write(name: string, value: string | null | undefined): Promise<boolean> {
  const written = Promise.resolve(last.get(name)).then(() => put(name, value));
  last.set(name, written);
  return written;
}

export const remove = (name: string) => write(name, null);

/** On a phone the app runs only once. In a browser, several tabs share the storage. */
export const isShared = false;
export const onOthersWrite = (_key: string, _then: () => void) => {};
export const alone = <Result>(_: string, work: () => Promise<Result>) => work();
export const isElsewhere = async (_: string) => false;
