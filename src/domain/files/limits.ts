import type { PickedFile } from '#/platform/phoneTypes';

/** Counts are files, sizes are megabytes. */
export const MAX_DOC_SELECTION = 3;
export const MAX_DOC_SELECTION_LITE = 10;
export const MAX_PDF_SIZE = 20;
export const LITE_MAX_PDF_SIZE = 5;
export const LITE_MAX_IMG_SIZE = 5;
/** The photos of one listing, and the size of each. */
export const MAX_IMG_LIMIT = 20;
export const MAX_IMG_SIZE = 20;

/** Android's picker hands over HEIC photos unconverted. */
const SUPPOETED_IMG = ['jpg', 'jpeg', 'png', 'webp', 'heic', 'heif'];
const SUPPOETED_DOC = ['pdf'];

export const ERROR_STR_IDENTIFIER = 'postProperty.vallidation.imgSizeLimitMsg';
export const ERROR_IMG_EXTENSION_IDENTIFIER = 'postProperty.vallidation.imgExtensionMsg';
export const ERROR_MAX_IMG_IDENTIFIER = 'postProperty.vallidation.maxImage';

const extensionIn = (path = '') => /\.(\w+)$/.exec(path)?.[1] ?? '';
/** A browser's file address has no extension, and a name from Android's picker may lack one. */
export const extensionOf = ({ name, uri }: Pick<PickedFile, 'name' | 'uri'>) =>
  extensionIn(name) || extensionIn(uri);

export const isSupportedExtension = (extension: string) => SUPPOETED_IMG.includes(extension.toLowerCase());
const isSupportedDocExtension = (extension: string) => SUPPOETED_DOC.includes(extension.toLowerCase());
export const isFilePdf = (name = '') => isSupportedDocExtension(extensionIn(name));

const KILO = 1024;
const MEGABYTES = 2;

/** A byte count in its largest unit; `limit` is that unit's index: 0 bytes, 1 kilobytes, 2 megabytes. */
export function formatBytes(bytes: number, decimals: number) {
  const limit = bytes >= 1 ? Math.floor(Math.log2(bytes) / Math.log2(KILO)) : 0;
  return { size: Number((bytes / KILO ** limit).toFixed(decimals)), limit };
}

/** A size passes unless, rounded to `decimals`, it reaches the limit. */
export function isImgSizeAcceptable(bytes: number | undefined, megabytes = MAX_IMG_SIZE, decimals = 2) {
  const { size, limit } = formatBytes(bytes ?? 0, decimals);
  return limit < MEGABYTES || (limit === MEGABYTES && size < megabytes);
}
