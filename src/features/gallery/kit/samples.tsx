import { HOME, type Sample } from '#/components/samples';
import type { Gallery } from '#/domain/listing/detailRecord';
import { IMAGE, VIDEO } from '#/domain/listing/gallery';
import { getImageUrl } from '#/domain/listing/media';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { listingOf } from '../useGallery';
import { ImgsAndMediaWidget } from '../widgets/page/ImgsAndMediaWidget';
import { MediaBlock } from '../widgets/page/MediaBlock';
import { ItemWidgetGallery } from '../widgets/page/tiles';
import { PdfViewer } from '../widgets/pdf/PdfViewer';

const id = 100_006;
const section = (type: string, iconClass: string, ...names: string[]) => ({
  type,
  iconClass,
  thumbnail: getImageUrl(id, 'living-1-day.jpg'),
  data: names.map(content => ({ type, content })),
});
const images = section(IMAGE, 'gallery', 'villa-2-dusk.jpg', 'living-1-day.jpg', 'kitchen-2-noon.jpg');
const galleryState: Gallery = {
  images,
  videos: section(VIDEO, 'youtube', `https://youtu.be/${id}-1`),
  brochure: section(consts.BROCHURE, 'pdf-file', 'brochure-1.pdf'),
};
const listing = listingOf({
  data: { id, propertyInfo: { title: HOME }, propertyFiles: { gallery: images.data } },
});
const props = { listing, galleryState };
const documents = [{ entityId: id, name: 'brochure-1.pdf' }];
const auction = { auctionId: 1, status: consts.CANCEL };

export const samples: Sample[] = Object.entries({
  'MediaBlock: opens the grid': <MediaBlock {...props} isRevampGallery={false} />,
  'MediaBlock: cancelled auction': <MediaBlock {...props} auction={auction} />,
  ImgsAndMediaWidget: <ImgsAndMediaWidget {...props} />,
  ItemWidgetGallery: <ItemWidgetGallery {...props} />,
  PdfViewer: <PdfViewer text={strings('bigGallery.brochure')} brochure={documents} masterPlan={documents} />,
}).map(([name, element]) => ({ name, element, isWide: true }));
