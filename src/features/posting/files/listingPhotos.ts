import { ERROR_MAX_IMG_IDENTIFIER, extensionOf, MAX_IMG_LIMIT, MAX_IMG_SIZE } from '#/domain/files/limits';
import { PickFailure } from '#/services/files';
import { checkPhotos, type PhotoPick } from './photos';

/** A listing's picked photos, named for their upload. Unsupported files are left out; other faults throw. */
export function listingPhotos(pick: PhotoPick, held = 0) {
  const count = [pick].flat().length;
  if (held + count > MAX_IMG_LIMIT) throw new PickFailure(ERROR_MAX_IMG_IDENTIFIER);
  return checkPhotos(
    pick,
    MAX_IMG_SIZE,
    (photo, position) => `image${count > 1 ? position : ''}.${extensionOf(photo)}`,
  );
}
