import { consts } from '#/services/names/consts';
import type { DetailRecord, ListedFile } from './detailRecord';
import type { Media } from './gallery';
import type { ListingView } from './listing';
import { getImageUrl, getImageUrlGallery, getPdfUrl, type MediaEntry, type Owner } from './media';

type Whose = Omit<Media, 'gallery'>;

/** Under which id, and in which form, an image is stored. */
function imageHome({ view, auction }: Whose, { entityId }: MediaEntry) {
  if (auction?.isGroupAuction)
    return { id: entityId ?? auction.groupAuctionId ?? view.id, owner: consts.IS_GROUP_AUCTION };
  return { id: (view.kind === 'unit' && entityId) || view.id, owner: view.isWhole };
}

const ownAddress = ({ uri, content }: MediaEntry) => uri ?? (/^https?:/.test(content) ? content : undefined);

/** An image on a page, at the width that it is shown at. */
export function pictureAddress(media: Whose, item: MediaEntry, width: number) {
  const { id, owner } = imageHome(media, item);
  return ownAddress(item) ?? getImageUrl(id, item.content, width, owner);
}

/** An image of the full-screen gallery. */
export function slideAddress(media: Whose, item: MediaEntry) {
  const { id, owner } = imageHome(media, item);
  return ownAddress(item) ?? getImageUrlGallery(id, item.content, 800, 533, owner);
}

export const attachmentPicture = ({ entityId = '', content }: MediaEntry) =>
  getImageUrlGallery(entityId, content, 800, 533, consts.IS_GROUP_AUCTION);

export const isPdf = (file: string) => file.endsWith('.pdf');

export type DocumentKind = 'floorPlan' | 'brochure' | 'attachment';

/** Where a floor plan, brochure or attachment is found, to be shown and to be downloaded. */
export function documentAddress(
  { view, auction }: Whose,
  kind: DocumentKind,
  { content, entityId }: MediaEntry,
) {
  const isPlan = kind === 'floorPlan';
  const isAuctions = kind === 'attachment' || (!isPlan && Boolean(auction?.brochureState));
  const owner: Owner = isAuctions ? consts.IS_GROUP_AUCTION : view.isWhole;
  const hasOwnId = isAuctions || view.isWhole;
  const isGroups = !isPlan && (auction?.isGroupAuction || (auction?.isZaRuva && isPdf(content)));
  const id = (hasOwnId ? entityId : isGroups ? (auction?.groupAuctionId ?? entityId) : view.id) ?? view.id;
  const folder = isPlan ? consts.PDF_TYPE_FLOOR_PLANS : consts.PDF_TYPE_BROCHURE;
  return isPdf(content)
    ? getPdfUrl(id, folder, content, owner)
    : getImageUrlGallery(id, content, 800, 533, owner, folder, isPlan && view.kind === 'unit');
}

/** The first floor plan and the first brochure that a detail response lists, for the grid gallery. */
export function listedDocuments({ id, kind, isWhole }: ListingView, { propertyFiles = {} }: DetailRecord) {
  const isProjects = isWhole || kind === 'unit';
  const first = (folder: string, [file]: readonly ListedFile[] = []) => {
    const { name, entityId = id } = typeof file === 'object' ? file : { name: file, entityId: id };
    return name ? getPdfUrl(entityId, folder, name, isProjects) : undefined;
  };
  return {
    floorPlan: first(
      consts.PDF_TYPE_FLOOR_PLANS,
      isProjects ? propertyFiles.floorPlan : propertyFiles.floorPlans,
    ),
    brochure: first(consts.PDF_TYPE_BROCHURE, propertyFiles.brochure),
  };
}
