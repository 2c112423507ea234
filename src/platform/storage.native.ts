import AsyncStorage from '@react-native-async-storage/async-storage';
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Records that carry the person's tokens rest encrypted; they are too big for the protected storage itself. */
const PROTECTED = new Set(['root', 'LOGIN_OBJECT']);
const KEY = 'storage-key';

let key: Promise<AESEncryptionKey> | undefined;
/** The key rests in the phone's protected storage; it is made at the first write. */
function protectedKey() {
  key ??= (async () => {
    const held = await getItemAsync(KEY);
    if (held) return AESEncryptionKey.import(held, 'base64');
    const made = await AESEncryptionKey.generate();
    // A push message can start the app on a locked iPhone, where the key would otherwise be unreadable.
    await setItemAsync(KEY, await made.encoded('base64'), { keychainAccessible: AFTER_FIRST_UNLOCK });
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

/** A key-value store for strings. Nothing here throws: a failed read gives null, a failed write false. */
export async function read(name: string): Promise<string | null> {
  try {
    const held = await AsyncStorage.getItem(name);
    return held && PROTECTED.has(name) ? await open(held) : held;
  } catch {
    return null;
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
