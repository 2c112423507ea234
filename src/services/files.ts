import { formPart, pickFiles } from '#/platform/phone';
import type { FileSource, PickedFile, PickOptions } from '#/platform/phoneTypes';
import type { Api } from '#/state/api';
import type { TextKey } from './texts';

/** Files may have 20 MB, which takes longer than the usual time-out on a mobile network. */
const UPLOAD_TIMEOUT = 60_000;

const IMAGE_SELECTION_CANCLE = 'postProperty.vallidation.imageSelectionCancle';

/** Why a pick gave no files. The message is a text key; `names` are the files at fault. */
export class PickFailure extends Error {
  constructor(
    override readonly message: TextKey,
    readonly names: readonly string[] = [],
  ) {
    super(message);
  }
}

/** Opens the gallery, the camera or the document picker. Throws a `PickFailure` when cancelled or not permitted. */
export async function takeFiles(source: FileSource, options?: PickOptions): Promise<PickedFile[]> {
  const picked = await pickFiles(source, options);
  if (picked === 'refused') throw new PickFailure('postProperty.common.cameraPermission');
  if (picked === 'cancelled' || !picked.length) throw new PickFailure(IMAGE_SELECTION_CANCLE);
  return picked;
}

/** The multipart form of an upload: one "files" part per file, in order. */
export function prepareDocData(files: readonly PickedFile[] = []) {
  const form = new FormData();
  for (const file of files) form.append('files', formPart(file));
  return form;
}

/** `data` has the stored name of each uploaded file. */
export type UploadResponse = { status?: boolean; message?: string; data?: string[] };

/** Posts a form made by `prepareDocData`. The request's row names `headers: 'upload'`. */
export const sendFiles = (api: Api, endpoint: string, form: FormData, headers?: Record<string, string>) =>
  api.post<UploadResponse>(endpoint, form, { file: true, timeout: UPLOAD_TIMEOUT, headers });
