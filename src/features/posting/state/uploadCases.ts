import type { StoredFile } from '#/domain/files/address';
import type { UploadResponse } from '#/services/files';
import { marks } from '#/state/slice';

/** The flags that the slices of listing photos and of documents both keep. */
export interface UploadFlags {
  isImageUploading?: boolean;
  imageUploadSuccess?: boolean;
  imageUploadFail?: boolean;
  imageUploadErrorData?: string | null;
  isImageDeleting?: boolean;
  imageDeleteSuccess?: boolean;
  imageDeleteFail?: boolean;
  imageDeleteErrorData?: string | null;
  deletedImageData?: Deleted | null;
}
export type Deleted = { deletedImage?: StoredFile };

type Cases = Record<'request' | 'success' | 'error', (payload?: unknown) => UploadFlags>;

export const uploadFlags: Cases = marks({
  busy: 'isImageUploading',
  ok: 'imageUploadSuccess',
  fail: 'imageUploadFail',
  error: 'imageUploadErrorData',
});

export const deleteFlags: Cases = marks({
  busy: 'isImageDeleting',
  ok: 'imageDeleteSuccess',
  fail: 'imageDeleteFail',
  error: 'imageDeleteErrorData',
  data: 'deletedImageData',
});

/** One entry for each stored name in an upload's response. */
export const entriesOf = (response?: UploadResponse): StoredFile[] =>
  Array.isArray(response?.data) ? response.data.map(name => ({ name })) : [];

/** Removes that very entry, not an equal one. */
export function afterDelete(payload: Deleted, { propertyImages }: { propertyImages?: StoredFile[] | null }) {
  const images = propertyImages ?? [];
  const position = payload.deletedImage ? images.indexOf(payload.deletedImage) : -1;
  return {
    ...deleteFlags.success(),
    deletedImageData: payload,
    propertyImages: images.filter((_, index) => index !== position),
  };
}
