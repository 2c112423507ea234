import { getUpdatedCarousel } from '#/domain/listing/gallery';
import { useOutlines } from '#/features/developments/useParent';
import { mediaOf } from '#/features/gallery/useGallery';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import type { BlockProps } from '#/features/listings/openListing';
import { MapboxKMLRect } from '#/features/plotsMap/widgets/previews';

/** The photos of a plan or plot; without any, the plan's map. */
export function PlanMedia({ listing }: BlockProps) {
  const outlines = useOutlines(listing.view.parent || listing.view.id);
  const hasPhotos = getUpdatedCarousel(mediaOf({ listing })).length > 0;
  return outlines && !hasPhotos ? <MapboxKMLRect listing={listing} /> : <MediaBlock listing={listing} />;
}
