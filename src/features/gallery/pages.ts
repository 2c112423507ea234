import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { BigGallery } from './screens/BigGallery';
import { Gallery } from './screens/Gallery';
import { GridGallery } from './screens/GridGallery';
import type { GalleryParams, GridParams } from './useGallery';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.TABS_GALLERY]: GalleryParams;
    [routes.PROPERTY_GRID_GALLERY_ROUTE]: GridParams;
    /** `selectedIndex` counts through the grid's videos and then its images. */
    [routes.PROPERTY_BIG_GALLERY_ROUTE]: GridParams & { selectedIndex: number };
  }
}

export const galleryPages = screenTable({
  [routes.TABS_GALLERY]: () => Gallery,
  [routes.PROPERTY_GRID_GALLERY_ROUTE]: () => GridGallery,
  [routes.PROPERTY_BIG_GALLERY_ROUTE]: () => BigGallery,
});
