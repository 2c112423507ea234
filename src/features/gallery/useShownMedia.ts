import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Media } from '#/domain/listing/gallery';
import { useShownListing } from '#/features/listings/openListing';
import { viewOf } from '#/features/listings/place';
import { selectGallery } from '#/features/listings/state/detail/selectors';
import { same } from '#/services/formats';
import { useApp } from '#/state/actions';
import type { GalleryParams } from './useGallery';

/**
 * The listing and media of the full-screen gallery. It keeps to the listing that it opened with, also when a link
 * opens another on top. Undefined after a reload in the browser.
 */
export function useShownMedia({ propertyData, galleryState, auction }: GalleryParams): Media | undefined {
  const shown = { view: useShownListing()?.view, gallery: useApp(selectGallery) };
  const [own, setOwn] = useState(shown);
  if (same(shown.view?.id, own.view?.id) && !shallowEqual(shown, own)) setOwn(shown);
  const view = propertyData ? viewOf(propertyData) : own.view;
  return view && { view, gallery: galleryState ?? own.gallery ?? {}, auction };
}
