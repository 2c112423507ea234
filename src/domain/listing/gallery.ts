import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import type { Gallery, GallerySection } from './detailRecord';
import type { ListingView } from './listing';
import type { Id } from './listingRecord';
import { isYoutubeUrl, type MediaEntry } from './media';

/** What an auction's page knows beyond the listing. */
export type AuctionMedia = {
  auctionId?: Id;
  groupAuctionId?: Id;
  isGroupAuction?: boolean;
  /** Held by the government's auction centre. */
  isZaRuva?: boolean;
  status?: string;
  arabicGroupName?: string;
  englishGroupName?: string;
  bidStartingPrice?: Id;
  highestBid?: Id;
  brochureState?: GallerySection;
  attachmentsState?: readonly GallerySection[];
};

/** A gallery and whose it is. */
export type Media = { view: ListingView; gallery: Gallery; auction?: AuctionMedia };

export const IMAGE = consts.MEDIA_FILE_IMAGE;
export const VIDEO = consts.MEDIA_FILE_VIDEO;
const { THREE_SIXTY_URL, BROCHURE, FLOORPLAN, ATTACHMENTS } = consts;

type Titles = { tab: TextKey; tile?: TextKey; unit?: TextKey };
const TITLES: Record<string, Titles | undefined> = {
  [IMAGE]: { tab: 'bigGallery.images', tile: 'bigGallery.gallery' },
  [VIDEO]: { tab: 'bigGallery.videos' },
  [THREE_SIXTY_URL]: { tab: 'bigGallery.360View', tile: 'propertyDetail.explore' },
  [BROCHURE]: { tab: 'bigGallery.brochure', unit: 'unitDetails.unitBrochure' },
  [FLOORPLAN]: {
    tab: 'bigGallery.floorPlan',
    tile: 'propertyDetail.floorPlan',
    unit: 'unitDetails.unitFloorPlan',
  },
  [ATTACHMENTS]: { tab: 'zaruva.additionAttachments' },
};

function titleOf(type: string, use: 'tab' | 'tile', isUnit = false) {
  const titles = TITLES[type];
  return titles ? strings((isUnit && titles.unit) || titles[use] || titles.tab) : '';
}

/** A section that has entries. `keys` is its key in the gallery. */
export type MediaTab = Omit<GallerySection, 'data'> & {
  keys: string;
  type: string;
  title: string;
  items: MediaEntry[];
};

export const itemsOf = (section?: GallerySection) => (section?.data ?? []).filter(item => item.content);

/** The sections with entries, in the gallery's order. The attachments are a list of sections and count as one. */
const sectionsOf = (gallery: Gallery = {}): MediaTab[] =>
  Object.entries(gallery).flatMap(([keys, held]) => {
    const sections: GallerySection[] = typeof held === 'object' ? [held].flat() : [];
    const items = sections.flatMap(itemsOf);
    const type = sections.find(section => section.type)?.type ?? '';
    const { thumbnail, iconClass } = sections[0] ?? {};
    return items.length ? { keys, type, title: titleOf(type, 'tab'), items, thumbnail, iconClass } : [];
  });

/** The tabs of the full-screen gallery. Several brochures or floor plans are numbered. */
export function mediaTabs({ view, gallery, auction }: Media): MediaTab[] {
  const isJoined = auction?.isZaRuva && Object.keys(gallery).length > 0;
  const { brochure = auction?.brochureState, attachments = auction?.attachmentsState } = gallery;
  const sections = sectionsOf(isJoined ? { ...gallery, brochure, attachments } : gallery);
  return sections.map(section => {
    const alike = sections.filter(({ type }) => type === section.type);
    const isNumbered = alike.length > 1 && (section.type === BROCHURE || section.type === FLOORPLAN);
    const title = titleOf(section.type, 'tab', view.kind === 'unit');
    return { ...section, title: isNumbered ? title + (alike.indexOf(section) + 1) : title };
  });
}

/** The first section of each kind of media, without the attachments. */
export const getRoutes = (gallery?: Gallery) =>
  sectionsOf(gallery).filter(
    ({ type, title }, at, all) =>
      title && type !== ATTACHMENTS && all.findIndex(other => other.type === type) === at,
  );

const tiled = (view: ListingView) => (section: MediaTab) => ({
  ...section,
  title: titleOf(section.type, 'tile', view.kind === 'unit'),
});

/** The tiles of a detail page: its documents and 360° view, and on some auctions the images too. */
export function mediaTiles({ view, gallery, auction }: Media): MediaTab[] {
  const { isGroupAuction, isZaRuva, brochureState } = auction ?? {};
  const allowed: string[] = isGroupAuction
    ? [BROCHURE, IMAGE]
    : [BROCHURE, FLOORPLAN, THREE_SIXTY_URL, ...(isZaRuva ? [IMAGE] : [])];
  const shown = isZaRuva && Object.keys(gallery).length ? { ...gallery, brochure: brochureState } : gallery;
  const tiles = getRoutes(shown)
    .filter(({ type }) => allowed.includes(type))
    .map(tiled(view));
  return isGroupAuction || isZaRuva ? tiles.reverse() : tiles;
}

/** The short row of tiles: the brochure, then the images. */
export const galleryTiles = ({ view, gallery }: Media): MediaTab[] =>
  [BROCHURE, IMAGE].flatMap(type => getRoutes(gallery).filter(tab => tab.type === type)).map(tiled(view));

/** The entries of a page's carousel: videos first, but on auctions last. */
export function getUpdatedCarousel({ gallery, auction }: Omit<Media, 'view'>): MediaEntry[] {
  const images = itemsOf(gallery.images).map(item => ({ ...item, type: IMAGE }));
  const videos = itemsOf(gallery.videos).map(item => ({ ...item, type: VIDEO }));
  return auction ? [...images, ...videos] : [...videos, ...images];
}

/** "1 / 5". Set it left to right: an Arabic reader then meets the current number first, too. */
export const counterText = (current: number, count: number) =>
  isRTL() ? `${count} / ${current}` : `${current} / ${count}`;

/**
 * The pages of the grid's viewer: at most one video, then the images. `selectedIndex` counts all of the grid's
 * videos, so `start` is found by the entry and not by its number.
 */
export function viewerPages(entries: readonly MediaEntry[] = [], selectedIndex = 0) {
  const videos = entries.filter(({ type }) => type === VIDEO);
  const images = entries.filter(({ type }) => type === IMAGE);
  const pages = [...videos.filter(({ content }) => isYoutubeUrl(content)).slice(0, 1), ...images];
  const tapped = [...videos, ...images][selectedIndex];
  return { pages, start: Math.max(tapped ? pages.indexOf(tapped) : 0, 0) };
}
