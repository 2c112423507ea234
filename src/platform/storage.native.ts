import AsyncStorage from '@react-native-async-storage/async-storage';
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';

/** Records that carry the person's tokens rest encrypted; they are too big for the protected storage itself. */
const PROTECTED = new Set(['root', 'LOGIN_OBJECT']);
const KEY = 'device-key';
/** Where older versions kept it: a backup took it along to other iPhones. */
const FORMER_KEY = 'storage-key';

let key: Promise<AESEncryptionKey> | undefined;
/** The key rests in the phone's protected storage; it is made at the first write. */
function protectedKey() {
  key ??= (async () => {
    const held = await getItemAsync(KEY);
    if (held) return AESEncryptionKey.import(held, 'base64');
    // It moves, because iOS takes a new value for an item, but no new rule on who may read it.
    const former = await getItemAsync(FORMER_KEY);
    const made = await (former ? AESEncryptionKey.import(former, 'base64') : AESEncryptionKey.generate());
    await setItemAsync(KEY, await made.encoded('base64'), {
      // A push message can start the app on a locked iPhone, where the key would otherwise be unreadable.
      keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
    if (former) await deleteItemAsync(FORMER_KEY);
    return made;
  })();
  key.catch(() => {
    key = undefined;
  });
  return key;
}

const seal = async (text: string) =>
  (await aesEncryptAsync(new TextEncoder().encode(text), await protectedKey())).combined('base64');
/** Android's `fromCombined` takes only bytes, although the library's types also allow base64. */
const bytesOf = (base64: string) => Uint8Array.from(atob(base64), letter => letter.charCodeAt(0));
async function open(sealed: string) {
  const bytes = await aesDecryptAsync(AESSealedData.fromCombined(bytesOf(sealed)), await protectedKey());
  // The library returns its whole buffer, which older versions of Android leave with zeros at the end.
  const end = bytes.indexOf(0);
  return new TextDecoder().decode(end < 0 ? bytes : bytes.subarray(0, end));
}

/** The pauses in milliseconds before a failed read is tried again: what counts as empty is soon written over. */
const PAUSES = [50, 250, 700];

/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export async function read(name: string, [pause, ...later] = PAUSES): Promise<string | null> {
  try {
    const held = await AsyncStorage.getItem(name);
    return held && PROTECTED.has(name) ? await open(held) : held;
  } catch {
    if (pause === undefined) return null;
    await new Promise(done => setTimeout(done, pause));
    return read(name, later);
  }
}

async function put(name: string, value: string | null | undefined): Promise<boolean> {
  try {
    if (value) await AsyncStorage.setItem(name, PROTECTED.has(name) ? await seal(value) : value);
    else await AsyncStorage.removeItem(name);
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
export const alone = <Result>(_: string, work: () => Promise<Result>) => work();
