import { requireNativeModule } from 'expo';
import { Directory, Paths } from 'expo-file-system';

/** Ours: `modules/web-data`. */
const webData = requireNativeModule<{ clear: () => Promise<boolean> }>('WebData');
const clearWebData = () => webData.clear().catch(() => false);

/** In the cache: documents that were shown, and copies of what was picked for an upload. */
const PAPERS = /\.pdf(\.tmp)?$|^(DocumentPicker|ImagePicker)$/;

/** Deletes what web pages, documents and uploads have left on the phone. */
export async function clearTraces() {
  await clearWebData();
  for (const entry of new Directory(Paths.cache).list()) if (PAPERS.test(entry.name)) entry.delete();
}

let open = 0;
let hasPrivate = false;
export const isHeld = () => open > 0;
/**
 * Android's web views share what pages leave behind, and somebody may be signed in on any of them. So what private ones have
 * left goes when the last page closes, by the returned function.
 */
export function holdTraces(isPrivate: boolean) {
  open++;
  hasPrivate ||= isPrivate;
  return () => {
    if (--open || !hasPrivate) return;
    hasPrivate = false;
    clearWebData();
  };
}
