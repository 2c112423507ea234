import { setStringAsync } from 'expo-clipboard';
import { getDocumentAsync } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from 'expo-local-authentication';
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { Alert, Linking, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Share from 'react-native-share';
import { afterAwake } from './awake';
import { afterSplash } from './launch';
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
import { mayOpen, readIntent } from './phoneTypes';
import { PLACE_WITHIN, wipePlace } from './photoPlace';

/** Resolves to whether the call succeeded; the system's error is not meant for the user. */
const works = (doing: Promise<unknown>) =>
  doing.then(
    () => true,
    () => false,
  );

/** Hands an address to the system: a page, a call, a mail, a chat or a map. False when it could not be opened. */
export async function openAddress(address: string): Promise<boolean> {
  const intent = readIntent(address);
  if (intent) return (await openAddress(intent.address)) || (await openAddress(intent.orElse));
  return mayOpen(address) && (await works(Linking.openURL(address)));
}

/** Opens the share sheet. */
export async function share({
  title = '',
  message,
  picture,
}: Shared): Promise<'shared' | 'copied' | 'dismissed'> {
  // iOS makes no placeholder of an empty address, and the sheet needs one.
  const options =
    Platform.OS === 'ios' && picture
      ? {
          activityItemSources: [
            {
              placeholderItem: { type: 'url' as const, content: picture },
              item: { default: { type: 'text' as const, content: message } },
              linkMetadata: { title: message, base64Icon: picture },
            },
          ],
        }
      : // Android lets other apps read a picture only from the app's own cache.
        { title, message, url: picture, useInternalStorage: true };
  return (await works(Share.open(options))) ? 'shared' : 'dismissed';
}

export const copy = (text: string) => works(setStringAsync(text));

/** Shows a modal dialog, which any of its buttons closes. */
export const ask = (title: string, text: string | undefined, buttons: Button[]) =>
  afterSplash(() => Alert.alert(title, text, buttons));

/** The browser's dialog component registers here; phones use the system's alert. */
export function drawQuestions(_then: (question: Question) => void) {}

/** The location permission; by default the user is prompted for it. */
export async function locationAccess(mayAsk = true): Promise<Access> {
  const { granted, canAskAgain } = await (mayAsk
    ? requestForegroundPermissionsAsync()
    : getForegroundPermissionsAsync());
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/** The current position, or null when there is no fix in time. */
export async function locate(timeout = 15_000): Promise<Point | null> {
  try {
    const position = await Promise.race([
      getCurrentPositionAsync({ accuracy: Platform.OS === 'ios' ? Accuracy.Highest : Accuracy.High }),
      // Android holds the app while it asks whether to switch the positioning on.
      new Promise<null>(done => void afterAwake(timeout, () => done(null))),
    ]);
    return position && { latitude: position.coords.latitude, longitude: position.coords.longitude };
  } catch {
    return null;
  }
}

type Asset = {
  uri: string;
  name?: string | null;
  fileName?: string | null;
  mimeType?: string | null;
  size?: number;
  fileSize?: number;
};
function pickedFile({
  uri,
  fileName,
  name = fileName,
  mimeType,
  fileSize,
  size = fileSize,
}: Asset): PickedFile {
  const file = new File(uri);
  return { uri, name: name || file.name, type: mimeType ?? file.type, size: size ?? file.size, part: file };
}

/**
 * The multipart form of an upload, whose file the phone reads from the disk. React Native would write an Arabic name as
 * %D8%B5. Each attempt gets parts of its own, because React Native changes them for Android.
 */
export function uploadBody({ uri, name, type }: PickedFile) {
  const headers = {
    'content-disposition': `form-data; name="files"; filename="${name.replaceAll('"', '%22')}"`,
    'content-type': type || 'application/octet-stream',
  };
  return Object.assign(new FormData(), { getParts: () => [{ uri, fieldName: 'files', headers }] });
}

/** Photos tell where they were taken, and strangers will see them. */
function hidePlace({ uri }: PickedFile) {
  const handle = new File(uri).open();
  const start = handle.readBytes(PLACE_WITHIN);
  if (wipePlace(start)) {
    handle.offset = 0;
    handle.writeBytes(start);
  }
  handle.close();
}

/** Lets the person choose files, or take a photo. */
export async function pickFiles(source: FileSource, { limit = 1, crop }: PickOptions = {}): Promise<Picked> {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) return 'refused';
  const options: ImagePickerOptions = {
    mediaTypes: source === 'media' ? ['images', 'videos'] : ['images'],
    // An iPhone's camera hands over no file but a picture, which at the full quality takes 10 MB.
    quality: source === 'camera' && Platform.OS === 'ios' ? 0.8 : 1,
    // Otherwise an iPhone hands over its photos as HEIC, which browsers can't show.
    preferredAssetRepresentationMode: Representation.Compatible,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    allowsEditing: Boolean(crop),
    aspect: crop,
  };
  const pick = {
    camera: () => launchCameraAsync(options),
    photos: () => launchImageLibraryAsync(options),
    media: () => launchImageLibraryAsync(options),
    pdf: () => getDocumentAsync({ type: 'application/pdf', multiple: limit > 1 }),
  };
  const { assets } = await pick[source]();
  if (!assets) return 'cancelled';
  const files = (assets as Asset[]).slice(0, limit).map(pickedFile);
  for (const file of files) if (file.type === 'image/jpeg') hidePlace(file);
  return files;
}

/** A file that isn't there yet. Android's downloads number a second one of the same name by themselves. */
function newFile(name: string) {
  const [, stem, ending] = /^(.*?)(\.\w+)?$/.exec(name) ?? [];
  let file = new File(Paths.document, name);
  for (let number = 2; file.exists; number++)
    file = new File(Paths.document, `${stem}-${number}${ending ?? ''}`);
  return file;
}

/** Downloads a file to the user's device. */
export async function saveFile(address: string, name: string): Promise<'saved' | 'refused' | 'failed'> {
  if (Platform.OS === 'ios') {
    const saving = File.downloadFileAsync(address, newFile(name), { idempotent: true });
    return (await works(saving)) ? 'saved' : 'failed';
  }
  // Since Android 10 the downloads folder is open to every app.
  const isOpen = Number(Platform.Version) >= 29;
  if (!isOpen && !(await requestMediaLibraryPermissionsAsync(true)).granted) return 'refused';
  const saving = ReactNativeBlobUtil.config({
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      title: name,
      mime: name.endsWith('.pdf') ? 'application/pdf' : 'image/jpeg',
      ...(isOpen
        ? { storeInDownloads: true }
        : { path: `${ReactNativeBlobUtil.fs.dirs.LegacyDownloadDir}/${name}` }),
    },
  }).fetch('GET', address);
  return (await works(saving)) ? 'saved' : 'failed';
}

/** Authenticates the user by biometrics or passcode. */
export async function confirmPerson(
  prompt: string,
  cancelLabel: string,
): Promise<'yes' | 'no' | 'unavailable'> {
  if (!(await hasHardwareAsync()) || !(await isEnrolledAsync())) return 'unavailable';
  // Without a label, iOS shows the library's English "Cancel".
  return (await authenticateAsync({ promptMessage: prompt, cancelLabel })).success ? 'yes' : 'no';
}

/** Which way the screen may turn. */
export async function turnScreen(to: Turn) {
  const { PORTRAIT_UP, LANDSCAPE_LEFT } = OrientationLock;
  await works(to === 'any' ? unlockAsync() : lockAsync(to === 'portrait' ? PORTRAIT_UP : LANDSCAPE_LEFT));
}
export const lockPortrait = () => turnScreen('portrait');

/** Keeps the screen from sleeping, or lets it sleep again. */
export function keepAwake(on: boolean) {
  works(on ? activateKeepAwakeAsync() : deactivateKeepAwake());
}

/** The app's page in the phone's settings. */
export const openSettings = () => works(Linking.openSettings());

/** The link that started the app. */
export const launchLink = () => Linking.getInitialURL();

/** Links that arrive while the app runs, until the returned function is called. */
export function onLink(then: (address: string) => void) {
  const listening = Linking.addEventListener('url', ({ url }) => then(url));
  return () => listening.remove();
}
