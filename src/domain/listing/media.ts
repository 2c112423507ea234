import { youtubeUrlRegex } from '#/domain/people/patterns';
import { device } from '#/platform/device';
import {
  environment,
  getBaseURLBasedOnDevEnv,
  getImageURLBasedOnDevEnv,
  videoAddress,
} from '#/services/address';
import { consts } from '#/services/names/consts';

/** Whose files they are: a property's unless set, a project's when true, or those of a group auction. */
export type Owner = boolean | typeof consts.IS_GROUP_AUCTION | null | undefined;

type Part = string | number;
const path = (...parts: Part[]) => parts.map(part => `/${encodeURIComponent(part)}`).join('');
const folderOf = (owner: Owner, id: Part, folder: string) =>
  owner === consts.IS_GROUP_AUCTION
    ? path('zaruva', 'AuctionGroup', id)
    : path(owner ? 'compound' : 'properties', id, folder);

/** Only the environments named have their pictures on the delivery network. */
function pictureHost(owner: Owner) {
  const isDelivered =
    owner !== consts.IS_GROUP_AUCTION && (environment() === 'PROD' || (environment() === 'DEV4' && !owner));
  return isDelivered ? getImageURLBasedOnDevEnv() : getBaseURLBasedOnDevEnv();
}

/** A picture of a listing at the width that it is shown at. */
export function getImageUrl(id: Part, file: string, width = 800, owner?: Owner, quality = 60) {
  const picture = pictureHost(owner) + folderOf(owner, id, 'images') + path(file);
  if (owner === consts.IS_GROUP_AUCTION) return picture;
  return picture + (owner ? `/w=${width}` : `/width=${width},quality=${quality},format=auto`);
}

/** What a picture's addresses in all sizes have in common. */
export const withoutSize = (picture: string) => picture.replace(/\/(w|width)=[^/]*$/, '');

/** A picture of the gallery; those of projects and of their units have one size only. */
export function getImageUrlGallery(
  id: Part,
  file: string,
  width?: number,
  height?: number,
  owner?: Owner,
  folder?: string | null,
  isUnit = false,
) {
  const picture = pictureHost(owner) + folderOf(owner, id, folder ?? 'images') + path(file);
  return owner || isUnit
    ? picture
    : `${picture}/width=${width || 800},h=${height || 533},quality=60,format=auto`;
}

/** A brochure, a floor plan or another paper. */
export const getPdfUrl = (id: Part, folder: string, file: string, owner?: Owner) =>
  getBaseURLBasedOnDevEnv() + folderOf(owner, id, folder) + path(file);

/** A file that was sent for a listing which is not posted yet. */
export const getServerTempFile = (file: string, folder = '/temp/properties/') =>
  getBaseURLBasedOnDevEnv() + folder + encodeURIComponent(file);

/** A flag or a logo, by its name or by an address of its own. */
export const getIconUrl = (name: string) =>
  /^https?:\/\//.test(name) ? name : getBaseURLBasedOnDevEnv() + path('icons', name);

/** The id of a video in its link, "" when it is none. */
export const getValidVideoId = (link?: string | null) => link?.match(youtubeUrlRegex)?.[2] ?? '';
export const isYoutubeUrl = (link?: string | null) => getValidVideoId(link) !== '';
export const getThumbnailImage = (video: string) => videoAddress('thumbnail', video);

/** `content` is a file's name or a link; `uri`, when present, the whole address of a picture. */
export type MediaEntry = { type: string; content: string; entityId?: Part; uri?: string };

/** The rows of pictures, over and over; each picture's share of the window tells at what size it is loaded. */
const ROWS = [
  { type: consts.VIEW_TYPE_SINGLE, shares: [1] },
  { type: consts.VIEW_TYPE_DOUBLE, shares: [0.8, 0.8] },
  { type: consts.VIEW_TYPE_TRIPLE, shares: [1, 0.8, 0.8] },
] as const;

/** Ids count from 1 through the videos and then the pictures, as the full-screen gallery does. */
export type GalleryTile = { id: number; image: { uri: string } | { url: string } };
export type GalleryRow = { type: string; tiles: GalleryTile[] };
type Shown = { propertyId: Part; isCompound?: Owner; isUnitDetail?: boolean };

/** The scrolling gallery: room for the header, the videos, then the pictures, each once and in order. */
export function splitMediaDataForGallery(
  media: readonly MediaEntry[] = [],
  { propertyId, isCompound, isUnitDetail }: Shown,
  width = device.size.width,
) {
  const rows: GalleryRow[] = [{ type: consts.VIEW_TYPE_EMPTY, tiles: [] }];
  let id = 0;
  for (const { type, content } of media)
    if (type === consts.MEDIA_FILE_VIDEO) rows.push({ type, tiles: [{ id: ++id, image: { url: content } }] });

  const pictures = media.filter(({ type }) => type === consts.MEDIA_FILE_IMAGE);
  for (let turn = 0; pictures.length; turn++) {
    const { type, shares } = ROWS[Math.min(turn % ROWS.length, pictures.length - 1)] ?? ROWS[0];
    const tiles = pictures.splice(0, shares.length).map(({ content, entityId }, at) => {
      const owner = (isUnitDetail && entityId) || propertyId;
      return { id: ++id, image: { uri: getImageUrl(owner, content, width * (shares[at] ?? 1), isCompound) } };
    });
    rows.push({ type, tiles });
  }
  return rows;
}

/** The names of a listing's pictures, which come bare or in records. */
export const getImages = (images: readonly (string | { name?: string })[] = []) =>
  images.map(image => (typeof image === 'string' ? image : (image.name ?? ''))).filter(Boolean);
