import {
  ERROR_IMG_EXTENSION_IDENTIFIER,
  ERROR_STR_IDENTIFIER,
  extensionOf,
  isImgSizeAcceptable,
  isSupportedExtension,
  MAX_IMG_LIMIT,
} from '#/domain/files/limits';
import type { FileSource, PickedFile } from '#/platform/phoneTypes';
import { PickFailure, takeFiles } from '#/services/files';
import { fill } from '#/services/formats';
import { strings } from '#/services/texts';

/** A list from the gallery, or one photo from the camera. */
export type PhotoPick = PickedFile[] | PickedFile;

export async function takePhotos(source: FileSource, limit: number): Promise<PhotoPick> {
  if (source !== 'camera') return takeFiles(source, { limit });
  const [photo] = await takeFiles(source);
  return photo as PickedFile;
}

export const namesOf = (files: readonly PickedFile[]) => files.map(({ name }) => name).filter(Boolean);

/**
 * The supported photos of a pick, renamed by `nameOf`, and the names of the others.
 * Throws when none is supported, and when one is too large: each travels alone, so a pick has no limit of its own.
 */
export function checkPhotos(
  pick: PhotoPick,
  megabytes: number,
  nameOf: (photo: PickedFile, position: number) => string,
) {
  const isSupported = (photo: PickedFile) => !Array.isArray(pick) || isSupportedExtension(extensionOf(photo));
  const all = [pick].flat();
  const unsupported = namesOf(all.filter(photo => !isSupported(photo)));
  if (!all.some(isSupported)) throw new PickFailure(ERROR_IMG_EXTENSION_IDENTIFIER, unsupported);

  const photos = all.flatMap((photo, position) => {
    if (!isSupported(photo)) return [];
    if (!isImgSizeAcceptable(photo.size, megabytes))
      throw new PickFailure(ERROR_STR_IDENTIFIER, namesOf([photo]));
    return { ...photo, name: nameOf(photo, position), type: 'image/jpeg' };
  });
  return { photos, hasUnSupportedFile: photos.length < all.length, unsupported };
}

/** A message with the names of the files that it is about on a second line. */
export const withNames = (text: string, names: readonly string[] = []) =>
  names.length ? `${text}\n${names.join(', ')}` : text;

/** The message for whatever a pick or its checks threw. */
export const pickFailureText = (failure: unknown, megabytes: number) =>
  failure instanceof PickFailure
    ? withNames(
        fill(strings(failure.message as typeof ERROR_STR_IDENTIFIER), {
          SIZE: megabytes,
          COUNT: MAX_IMG_LIMIT,
        }),
        failure.names,
      )
    : strings('app.somethingWentWrong');
