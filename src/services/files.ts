import { afterAwake } from '#/platform/awake';
import { pickFiles, uploadBody } from '#/platform/phone';
import type { FileSource, PickedFile, PickOptions } from '#/platform/phoneTypes';
import type { Api, CallOptions } from '#/state/api';
import type { TextKey } from './texts';

/** An upload has as long as a slow line needs: ten bytes in a millisecond, and half a minute for the way. */
const timeFor = ({ size }: PickedFile) => 30_000 + size / 10;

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

/** One file on its way, until `stop` ends it. */
export type FileUpload = Pick<CallOptions, 'onSent'> & { file: PickedFile; stop?: AbortController };

/** `data` has the stored name of the uploaded file. */
export type UploadResponse = { status?: boolean; message?: string; data?: string[] };

/** Uploads one file. The request's row names `headers: 'upload'`. */
export function sendFile(
  api: Api,
  endpoint: string,
  { file, onSent, stop = new AbortController() }: FileUpload,
  headers?: Record<string, string>,
) {
  const release = afterAwake(timeFor(file), () => stop.abort());
  const options = { file: true, signal: stop.signal, onSent, headers };
  return api.post<UploadResponse>(endpoint, uploadBody(file), options).finally(release);
}
