import { type ListingView, pictureOf } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { getImages, type MediaEntry } from '#/domain/listing/media';
import { device } from '#/platform/device';
import { fetchPhotos } from '#/platform/PhotoFrame';
import { getNetworkImageUserAgent } from '#/services/headers';
import { consts } from '#/services/names/consts';
import { viewOf } from './place';

/** Widths are asked for in few sizes, so that a picture which stands in several places comes once. */
const STEP = 160;
const inSteps = (width: number) => Math.ceil(width / STEP) * STEP;

/** How wide a picture is asked for: sharp enough for the width that it is shown at, and still quick to come. */
export const widthFor = (shown: number) => inSteps(shown * 1.2);
/** A card of the results: as wide as the screen, less the room at its sides. */
export const cardWidth = (windowWidth = device.size.width) => windowWidth - 32;
/** What the picture fills of a card: a thin line runs around it. */
export const insideOf = (card: number) => card - 2;
/** How wide a card of the results asks for its pictures. */
const cardPhotoWidth = () => widthFor(insideOf(cardWidth()));
/** The pictures of a page open on the whole screen, too. */
export const pageWidth = () => inSteps(device.size.width * 1.6);

/** Fetches pictures before they are seen. Nobody waits for them. */
export function preloadImages(addresses: string[]) {
  if (addresses.length) fetchPhotos(addresses, getNetworkImageUserAgent());
}

let turn = 0;
/**
 * The same one after another, so that the first don't share a slow line with the last. It ends when others are fetched so,
 * because they belong to what was opened since.
 */
export async function preloadInTurn(addresses: readonly string[]) {
  turn += 1;
  const own = turn;
  for (const address of addresses) {
    if (own !== turn) return;
    await fetchPhotos([address], getNetworkImageUserAgent());
  }
}

/** The first picture of each listing of an answer, as its card will show it. */
export const preloadPropertyImages = ({
  properties,
}: {
  properties?: readonly ListingRecord[] | null;
} = {}) =>
  preloadImages(
    (properties ?? []).flatMap(record => {
      const view = viewOf(record);
      const [first] = view.photos;
      return first ? pictureOf(view, first, cardPhotoWidth()) : [];
    }),
  );

/** All pictures of the listing that is about to open, and what its gallery shows: a project's videos go first. */
export function preloadPropertyImagesForDetailPage(view: ListingView): MediaEntry[] {
  const { id, kind, photos, record } = view;
  if (!id) return [];
  preloadInTurn(photos.map(photo => pictureOf(view, photo, pageWidth())));
  const videos = kind === 'project' ? getImages(record.propertyFiles?.videoUrls) : [];
  return [
    ...videos.map(content => ({ type: consts.MEDIA_FILE_VIDEO, content, like: 0 })),
    ...photos.map(content => ({ type: consts.MEDIA_FILE_IMAGE, content, like: 0 })),
  ];
}
