import { unwrapGallery } from '#/domain/listing/detailRecord';
import type { AppState } from '#/state/actions';
import type { ListingData } from './actions';

/** The responses about the page's listing. Select with `shallowEqual`. */
export function selectListingData({
  propertyDetailReducer: held,
  detailSimilarPropertyReducer: similar,
}: AppState): ListingData {
  // Opening a picture early puts the card's photos there, which are no response.
  const isPreview = unwrapGallery(held.galleryDetail)?.isPreview;
  return {
    detail: similar.propertyDetailData ?? held.propertyDetailData,
    gallery: isPreview ? null : held.galleryDetail,
    chart: held.propertyDetailChartData,
    additional: held.propertyAdditionalData,
    amenities: held.propertyAmenityData,
  };
}

/** The media for the full-screen gallery: its images start with the one that was opened. */
export const selectGallery = ({ propertyDetailReducer: held }: AppState) =>
  unwrapGallery(held.galleryDetail) ?? held.shownListing?.gallery;
export const selectGalleryTab = (state: AppState) => state.propertyDetailReducer.currentGalleryTabIndex;
export const selectIsImageZoomed = (state: AppState) => state.propertyDetailReducer.isImageZoomed;
export const selectIsSimilarLink = (state: AppState) =>
  state.propertyDetailReducer.showSimilarPropertyDeeplink;
