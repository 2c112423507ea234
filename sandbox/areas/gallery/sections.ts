import type { DetailRecord, Gallery, GallerySection } from '#/domain/listing/detailRecord';
import { consts } from '#/services/names/consts';
import type { Ask } from '../../server/route';
import { EXAMPLES } from '../../world/examples';
import type { Media, Offer } from '../../world/records';

type Reader = Pick<Ask, 'origin' | 'language'>;
const { MEDIA_FILE_IMAGE, MEDIA_FILE_VIDEO, THREE_SIXTY_URL, BROCHURE, FLOORPLAN } = consts;

/** The pictures of a home's first or second video. Each begins with its own, never with the cover beside it. */
export function filmOf({ images }: Media, number = 1) {
  const first = number === 2 ? 1 : 2;
  return [...images.slice(first), ...images.slice(0, first)];
}

/** Every few listings have a video, a brochure or a tour; a project has all three, and the example two of each. */
function extrasOf({ id, type, media }: Offer, { origin, language }: Reader) {
  const count = (every: number) =>
    id === EXAMPLES.media ? 2 : Number(media.images.length > 0 && (type === 'project' || id % every === 0));
  const numbers = (every: number) => [1, 2].slice(0, count(every));
  return {
    videos: numbers(11).map(number => `https://youtu.be/${id}-${number}`),
    brochures: numbers(6).map(number => `brochure-${number}.pdf`),
    tour: count(8) ? `${origin}/pages/tour/${language}/${id}` : undefined,
  };
}

/** The gallery response. Sections without entries are sent too, as the real server does. */
export function galleryOf(offer: Offer, reader: Reader): Gallery {
  const { id, media } = offer;
  const { videos, brochures, tour } = extrasOf(offer, reader);
  const section = (type: string, iconClass: string, names: string[], cover?: string): GallerySection => ({
    type,
    iconClass,
    thumbnail: cover && `${reader.origin}/files/properties/${id}/images/${cover}`,
    data: names.map(content => ({ type, content, entityId: id })),
  });
  const [front, inside = front] = media.images;
  const brochure = (at: number) => section(BROCHURE, 'pdf-file', brochures.slice(at, at + 1), front);
  return {
    images: section(MEDIA_FILE_IMAGE, 'gallery', media.images, front),
    videos: section(MEDIA_FILE_VIDEO, 'youtube', videos, filmOf(media)[0]),
    links360: section(THREE_SIXTY_URL, 'view-360', tour ? [tour] : [], inside),
    floorPlan: section(FLOORPLAN, 'floor-plan', media.floorPlans, media.floorPlans[0]),
    brochure: brochure(0),
    ...(brochures.length > 1 && { brochure2: brochure(1) }),
  };
}

/** The same media as a detail response lists them. */
export function mediaFields(offer: Offer, reader: Reader): Partial<DetailRecord> {
  const { images, floorPlans } = offer.media;
  const { videos, brochures, tour = '' } = extrasOf(offer, reader);
  const gallery = [
    ...videos.map(content => ({ type: MEDIA_FILE_VIDEO, content })),
    ...images.map(content => ({ type: MEDIA_FILE_IMAGE, content })),
  ];
  return { external360Link: tour, propertyFiles: { images, gallery, floorPlans, brochure: brochures } };
}
