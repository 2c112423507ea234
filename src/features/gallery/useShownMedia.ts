import type { Media } from '#/domain/listing/gallery';
import { useShownListing } from '#/features/listings/openListing';
import { viewOf } from '#/features/listings/place';
import { selectGallery } from '#/features/listings/state/detail/selectors';
import { useApp } from '#/state/actions';
import type { GalleryParams } from './useGallery';

/** The listing and media of the full-screen gallery. Undefined after a reload in the browser. */
export function useShownMedia({ propertyData, galleryState, auction }: GalleryParams): Media | undefined {
  const shown = useShownListing()?.view;
  const gallery = useApp(selectGallery);
  const view = propertyData ? viewOf(propertyData) : shown;
  return view && { view, gallery: galleryState ?? gallery ?? {}, auction };
}
