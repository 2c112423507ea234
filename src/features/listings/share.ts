import { showBanner } from '#/components/notices/Banner';
import { type ListingView, pictureOf, shareLink } from '#/domain/listing/listing';
import { getBase64OfURLImage, getCompoundShareMessage, shareWithOtherApps } from '#/services/phone';
import { strings } from '#/services/texts';
import { isNewTap } from './useContact';

/** How long the share sheet waits for its picture. */
const PICTURE_WAIT = 3000;

/** The link, for a project or its unit after a sentence about it. */
export function shareMessage(view: ListingView) {
  const { kind, info } = view;
  if (kind !== 'project' && kind !== 'unit') return shareLink(view);
  return `${getCompoundShareMessage(info.title ?? '', info.city ?? '')} \n ${shareLink(view)}`;
}

/** A project shares its second photo, all other kinds their first. */
export function sharePicture(view: ListingView) {
  const [first, second = first] = view.photos;
  const photo = view.kind === 'project' ? second : first;
  return photo && pictureOf(view, photo, 400);
}

const download = (picture: string) =>
  new Promise<string>(done => {
    const timer = setTimeout(done, PICTURE_WAIT, '');
    getBase64OfURLImage(picture)
      .then(done, () => done(''))
      .finally(() => clearTimeout(timer));
  });

/** Opens the share sheet; a picture that fails or is slow is left out. Resolves to whether one was attached. */
export async function shareListing(message: string, picture?: string) {
  if (!isNewTap('share', message)) return false;
  const attached = picture ? await download(picture) : '';
  // Browsers without a share sheet copy the text instead.
  if ((await shareWithOtherApps(message, false, attached)) === 'copied')
    showBanner({ title: strings('detailPage.linkCopied'), kind: 'success', autoHide: true });
  return Boolean(attached);
}
