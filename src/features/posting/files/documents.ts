import {
  extensionOf,
  isFilePdf,
  isImgSizeAcceptable,
  MAX_DOC_SELECTION,
  MAX_IMG_SIZE,
  MAX_PDF_SIZE,
} from '#/domain/files/limits';
import type { PickedFile } from '#/platform/phoneTypes';
import { fill } from '#/services/formats';
import { strings } from '#/services/texts';
import { checkPhotos, namesOf, type PhotoPick, withNames } from './photos';

/** A picked file until it is uploaded; afterwards only its stored name. */
export type DocumentEntry = Partial<PickedFile> & { name: string; isUploaded?: boolean };

type CountKey = 'postProperty.vallidation.errorMaxCount' | 'lite.vallidation.errorMaxCount';
type SizeKey = 'postProperty.vallidation.pdgSizeError' | 'lite.vallidation.errorMaxSizeCount';

export const countText = (key: CountKey, count: number) => fill(strings(key), { COUNT: count });

const isPdf = ({ type, name, uri }: PickedFile) =>
  type === 'application/pdf' || isFilePdf(name) || isFilePdf(uri);

/** Sorts out a pick of documents: `data` are the PDF files that fit, `error` tells what became of the others. */
export function checkPDFValidation(
  pick: readonly PickedFile[] = [],
  held: readonly DocumentEntry[] = [],
  count = MAX_DOC_SELECTION,
  megabytes = MAX_PDF_SIZE,
  countKey: CountKey = 'postProperty.vallidation.errorMaxCount',
  sizeKey: SizeKey = 'postProperty.vallidation.pdgSizeError',
): { isRightPDf: boolean; error: string; data: PickedFile[] } {
  const tooMany = countText(countKey, count);
  if (held.length >= count) return { isRightPDf: false, error: tooMany, data: [] };

  const others = pick.filter(file => !isPdf(file));
  const fresh = pick.flatMap((file, position) =>
    isPdf(file) && !held.some(({ uri }) => uri === file.uri)
      ? { ...file, name: file.name || `pdf_${position || 1}` }
      : [],
  );
  const tooLarge = fresh.filter(({ size }) => !isImgSizeAcceptable(size, megabytes, 0));
  const data = fresh.filter(file => !tooLarge.includes(file));
  const hasAny = data.length > 0;

  if (others.length) {
    const text = strings(`postProperty.vallidation.${hasAny ? 'errorSomeNotPdf' : 'errorOnlyPdf'}`);
    return { isRightPDf: hasAny, error: withNames(text, namesOf(others)), data };
  }
  if (tooLarge.length)
    return {
      isRightPDf: true,
      error: withNames(fill(strings(sizeKey), { SIZE: megabytes }), namesOf(tooLarge)),
      data,
    };
  return { isRightPDf: hasAny, error: !hasAny || data.length + held.length > count ? tooMany : '', data };
}

/** The records of photos picked as documents; `error` is set when they overfill the list. Throws as `checkPhotos`. */
export function documentsOf(
  pick: PhotoPick,
  held: readonly DocumentEntry[] = [],
  count = MAX_DOC_SELECTION,
  megabytes = MAX_IMG_SIZE,
  countKey: CountKey = 'postProperty.vallidation.errorMaxCount',
) {
  const isList = Array.isArray(pick);
  const { photos, ...skipped } = checkPhotos(
    isList ? pick.slice(0, count) : pick,
    megabytes,
    (photo, position) => photo.name || `image_${isList ? position : held.length + 1}.${extensionOf(photo)}`,
  );
  const error = photos.length + held.length > count ? countText(countKey, count) : null;
  return { data: photos, error, ...skipped };
}

/** The uploaded entries of a list, then the added ones, all marked as uploaded. */
export const addPdfNameInState = (
  added: readonly DocumentEntry[],
  held: readonly DocumentEntry[] = [],
): DocumentEntry[] =>
  [...held.filter(({ isUploaded }) => isUploaded), ...added].map(entry => ({ ...entry, isUploaded: true }));
