import { showBanner } from '#/components/notices/Banner';
import type { Media } from '#/domain/listing/gallery';
import { isPdf } from '#/domain/listing/galleryFiles';
import { galleryShareText } from '#/domain/listing/galleryTexts';
import { listingEvent } from '#/domain/listing/listing';
import { shareListing } from '#/features/listings/share';
import { saveFile } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings, type TextKey } from '#/services/texts';

const SAVED = {
  brochure: 'compound.downloadBrochurePlan',
  floorplan: 'compound.downloadFloorPlan',
} as const satisfies Record<string, TextKey>;

/** Downloads a document as `name`, with ".pdf" or ".jpg" by its `file` name. */
export const saveDocument = (address: string, name: keyof typeof SAVED, file: string) =>
  saveAndTell(address, `${name}.${isPdf(file) ? 'pdf' : 'jpg'}`, SAVED[name]);

/** Downloads a file and shows a banner with the result; `saved` is the text for a success. */
export async function saveAndTell(address: string, fileName: string, saved: TextKey) {
  const result = await saveFile(address, fileName);
  const texts = {
    saved,
    refused: 'compound.downloadPermission',
    failed: 'bigGallery.downloadFailed',
  } as const;
  showBanner({
    title: strings(texts[result]),
    kind: result === 'failed' ? 'problem' : 'success',
    autoHide: true,
  });
}

/** Saves an invoice with its extension, or without one a brochure. */
export const downloadPdf = (address: string, extension?: string) =>
  saveAndTell(address, extension ? `invoice.${extension}` : 'brochurePlan.pdf', 'EWallet.invoiceDownladed');

/** Opens the share sheet. An image that can't be downloaded is left out. */
export async function shareProperty(media: Omit<Media, 'gallery'>, imageUrl?: string) {
  const { view, auction } = media;
  const hasImage = await shareListing(galleryShareText(media), view.kind === 'plan' ? undefined : imageUrl);
  if (!hasImage || auction) return;
  trackEventName(
    same(view.record.propertyRegionId, consts.INTERNATIONAL_REGION)
      ? events.SHARE_INTERNATIONAL_PROP_DETAILS_EVENT
      : events.SHARE_PROP_DETAILS_EVENT,
    listingEvent(view, { [params.SCREEN_TYPE]: consts.GALLERY_PAGE }),
  );
}
