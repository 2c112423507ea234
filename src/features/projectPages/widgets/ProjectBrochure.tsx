import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { GallerySection } from '#/domain/listing/detailRecord';
import { itemsOf } from '#/domain/listing/gallery';
import { isPdf } from '#/domain/listing/galleryFiles';
import { useDetailScroll } from '#/features/detail/scroll';
import { PdfViewer } from '#/features/gallery/widgets/pdf/PdfViewer';
import type { BlockProps } from '#/features/listings/openListing';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';

/** The brochure page by page, and the master plan. They are large, so they load once the block is less than a screen away. */
export function ProjectBrochure({ listing: { view, gallery } }: BlockProps) {
  const box = useRef<View>(null);
  const [isNear, setIsNear] = useState(false);
  useDetailScroll(() => {
    if (isNear) return;
    box.current?.measureInWindow((_x, top) => setIsNear(top < device.size.height * 2));
  });
  const documentsOf = (section?: GallerySection) =>
    itemsOf(section)
      .filter(({ content }) => isPdf(content))
      .map(({ entityId = view.id, content }) => ({ entityId, name: content }));
  const brochure = documentsOf(gallery.brochure);
  const masterPlan = documentsOf(gallery.floorPlan);
  if (!brochure.length && !masterPlan.length) return null;
  return (
    <View ref={box} collapsable={false}>
      {isNear ? (
        <PdfViewer
          // The plan's own card is titled.
          text={brochure.length ? strings('bigGallery.brochure') : undefined}
          brochure={brochure}
          masterPlan={masterPlan}
        />
      ) : null}
    </View>
  );
}
