import { ERROR_MAX_IMG_IDENTIFIER, extensionOf, MAX_IMG_LIMIT, MAX_IMG_SIZE } from '#/domain/files/limits';
import { PickFailure, prepareDocData } from '#/services/files';
import { checkPhotos, type PhotoPick } from './photos';

/** The upload form of a listing's picked photos. Unsupported files are left out; other faults throw. */
export function photoForm(pick: PhotoPick, held: readonly unknown[] = []) {
  const count = [pick].flat().length;
  if (held.length + count > MAX_IMG_LIMIT) throw new PickFailure(ERROR_MAX_IMG_IDENTIFIER);
  const { photos, ...skipped } = checkPhotos(
    pick,
    MAX_IMG_SIZE,
    (photo, position) => `image${count > 1 ? position : ''}.${extensionOf(photo)}`,
  );
  return { data: prepareDocData(photos), ...skipped };
}
