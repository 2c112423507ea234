import { unwrapGallery } from '#/domain/listing/detailRecord';
import type { AppState } from '#/state/actions';
import type { ListingData } from './actions';

export const selectFocusedPage = (state: AppState) => state.propertyDetailReducer.focusedPage;

/** The responses held for the detail page that had focus last. Select with `shallowEqual`. */
export function selectListingData(state: AppState): ListingData {
  const held = state.propertyDetailReducer;
  // Opening a picture early puts the card's photos there, which are no response.
  const isPreview = unwrapGallery(held.galleryDetail)?.isPreview;
  return {
    detail: (held.currentScreenType ? state.detailSimilarPropertyReducer : held).propertyDetailData,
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
