import type {
  Access,
  Button,
  FileSource,
  Picked,
  PickedFile,
  PickOptions,
  Point,
  Question,
  Shared,
  Turn,
} from './phoneTypes';
import { isPage, mayOpen } from './phoneTypes';
import { PLACE_WITHIN, wipePlace } from './photoPlace';
import { openTestDoor } from './testDoor';

/** The addresses handed to the system so far. */
export const openedAddresses: string[] = [];

/** Hands an address to the system: a page, a call, a mail, a chat or a map. False when it could not be opened. */
export async function openAddress(address: string): Promise<boolean> {
  if (!mayOpen(address)) return false;
  openedAddresses.push(address);
  if (isPage(address)) globalThis.open?.(address, '_blank', 'noopener');
  else globalThis.location?.assign(address);
  return true;
}

/** Opens the share sheet; a browser without one copies the message. */
export async function share({ title, message }: Shared): Promise<'shared' | 'copied' | 'dismissed'> {
  try {
    if (!globalThis.navigator?.share) return (await copy(message)) ? 'copied' : 'dismissed';
    await navigator.share({ title, text: message });
    return 'shared';
  } catch {
    return 'dismissed';
  }
}

export async function copy(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}

const early: Question[] = [];
let draw = (question: Question) => {
  early.push(question);
};

/** Shows a modal dialog, which any of its buttons closes. */
export const ask = (title: string, text: string | undefined, buttons: Button[]) =>
  draw({ title, text, buttons });

/** The browser's dialog component registers here; phones use the system's alert. */
export function drawQuestions(then: (question: Question) => void) {
  draw = then;
  for (const question of early.splice(0)) then(question);
}

const ACCESS = { granted: 'granted', denied: 'blocked', prompt: 'denied' } as const;

/** The location permission; by default the user is prompted for it. */
export async function locationAccess(mayAsk = true): Promise<Access> {
  const look = async () => (await navigator.permissions.query({ name: 'geolocation' })).state;
  try {
    let state = await look();
    if (state === 'prompt' && mayAsk) {
      await locate();
      state = await look();
    }
    return ACCESS[state];
  } catch {
    return 'blocked';
  }
}

/** The current position, or null when there is no fix in time. */
export const locate = (timeout = 15_000) =>
  new Promise<Point | null>(done => {
    if (!globalThis.navigator?.geolocation) return done(null);
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => done({ latitude, longitude }),
      () => done(null),
      { enableHighAccuracy: true, timeout },
    );
  });

const ACCEPTED: { [S in FileSource]: string } = {
  camera: 'image/*',
  photos: 'image/*',
  media: 'image/*,video/*',
  pdf: 'application/pdf',
};

/** Photos tell where they were taken, and strangers will see them. */
async function withoutPlace(file: File) {
  if (file.type !== 'image/jpeg') return file;
  const start = new Uint8Array(await file.slice(0, PLACE_WITHIN).arrayBuffer());
  if (!wipePlace(start)) return file;
  return new File([start, file.slice(PLACE_WITHIN)], file.name, { type: file.type });
}

/** Lets the person choose files, or take a photo. */
export const pickFiles = (source: FileSource, { limit = 1 }: PickOptions = {}) =>
  new Promise<Picked>(done => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = ACCEPTED[source];
    input.multiple = limit > 1;
    if (source === 'camera') input.capture = 'environment';
    input.oncancel = () => done('cancelled');
    input.onchange = async () => {
      const files = await Promise.all([...(input.files ?? [])].slice(0, limit).map(withoutPlace));
      done(
        files.map(file => ({
          uri: URL.createObjectURL(file),
          name: file.name,
          type: file.type,
          size: file.size,
          part: file,
        })),
      );
    };
    input.click();
  });

/** The multipart form of an upload, under the record's name and type. */
export function uploadBody({ part, name, type }: PickedFile) {
  const form = new FormData();
  form.append('files', new File([part], name, { type }));
  return form;
}

/** Downloads a file to the user's device. */
export async function saveFile(address: string, name: string): Promise<'saved' | 'refused' | 'failed'> {
  try {
    const response = await fetch(address);
    if (!response.ok) return 'failed';
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await response.blob());
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
    return 'saved';
  } catch {
    return 'failed';
  }
}

/** Authenticates the user by biometrics or passcode. */
export const confirmPerson = async (
  _prompt: string,
  _cancelLabel: string,
): Promise<'yes' | 'no' | 'unavailable'> => 'unavailable';

/** Which way the screen may turn. */
export const turnScreen = async (_to: Turn) => {};
export const lockPortrait = () => turnScreen('portrait');

let wake: Promise<WakeLockSentinel> | undefined;
/** Keeps the screen from sleeping, or lets it sleep again. */
export function keepAwake(on: boolean) {
  if (on === Boolean(wake)) return;
  wake?.then(lock => lock.release()).catch(() => {});
  wake = on ? globalThis.navigator?.wakeLock?.request('screen') : undefined;
  wake?.catch(() => {});
}

/** The app's page in the phone's settings. */
export const openSettings = async (): Promise<boolean> => false;

const asked = new URLSearchParams(globalThis.location?.search).get('link');
// A reload shows the page that one was on, and does not follow the link again.
if (asked) history.replaceState(history.state, '', location.pathname);
const following = new Set<(address: string) => void>();

/** The link that started the app. A browser passes it as `?link=`, since the page's own address is not a deep link. */
export const launchLink = async (): Promise<string | null> => asked;

/** Links that arrive while the app runs, until the returned function is called. */
export function onLink(then: (address: string) => void) {
  following.add(then);
  return () => {
    following.delete(then);
  };
}

openTestDoor({
  openedAddresses,
  openLink: (address: string) => {
    for (const then of following) then(address);
  },
});
