import { unwrapGallery, withAmenities } from '#/domain/listing/detailRecord';
import { slice } from '#/state/slice';
import type { OpenListing } from '../../openListing';
import type { ListingData } from './actions';

type RecordState = {
  propertyDetailData: ListingData['detail'];
};

/**
 * The data of the detail page that had focus last. Financing keeps its own fields in this slice.
 */
export interface PropertyDetailState extends RecordState {
  /** The key of the page that the data belongs to. */
  focusedPage: string | null;
  shownListing: OpenListing | null;
  /** Where the focused page's record is: 0 in this slice, otherwise in the similar listing's. */
  currentScreenType: number;
  galleryDetail: ListingData['gallery'];
  /** The key of the section that is open in the full-screen gallery. */
  currentGalleryTabIndex: string;
  isImageZoomed: boolean;
  propertyDetailChartData?: ListingData['chart'];
  propertyAdditionalData?: ListingData['additional'];
  propertyAmenityData?: ListingData['amenities'];
  /** A link asked for the similar listings of the one that it opens. */
  showSimilarPropertyDeeplink?: boolean;
}

declare module '#/state/actions' {
  interface AppState {
    propertyDetailReducer: PropertyDetailState;
    /** A listing opened from another's page, so that the record of the page underneath stays. */
    detailSimilarPropertyReducer: RecordState;
  }
}

/** The gallery with its images rotated so that the one with this `content` comes first. */
function startingAt(held: ListingData['gallery'], content?: string) {
  const gallery = unwrapGallery(held);
  const images = gallery?.images?.data ?? [];
  const at = images.findIndex(image => image.content === content);
  if (at < 1) return gallery ?? null;
  return { ...gallery, images: { ...gallery?.images, data: [...images.slice(at), ...images.slice(0, at)] } };
}

export const propertyDetailReducer = slice(
  {
    focusedPage: null,
    shownListing: null,
    currentScreenType: 0,
    propertyDetailData: null,
    galleryDetail: null,
    currentGalleryTabIndex: 'images',
    isImageZoomed: false,
  } as PropertyDetailState,
  {
    DETAIL_PAGE_FOCUSED: ({ data }) => ({
      focusedPage: data.page,
      shownListing: null,
      currentScreenType: data.isSimilar ? 1 : 0,
      ...(!data.isSimilar && { propertyDetailData: data.detail ?? null }),
      galleryDetail: data.gallery ?? null,
      propertyDetailChartData: data.chart,
      propertyAdditionalData: data.additional,
      propertyAmenityData: data.amenities ?? null,
    }),
    DETAIL_LISTING_SHOWN: ({ data }) => ({ shownListing: data }),

    PROPERTY_DETAIL_SUCCESS: ({ propertyDetailData }) => ({ propertyDetailData }),

    GROUP_PROPERTY_GALLERY_REQUEST: () => ({ galleryDetail: null }),
    PROPERTY_GALLERY_SUCCESS: ({ galleryData }) => ({ galleryDetail: galleryData.data }),
    GALLERY_DETAIL_ACTION: galleryDetail => ({ galleryDetail }),
    CURRENT_GALLERY_TAB_INDEX: ({ data }) => ({ currentGalleryTabIndex: data }),
    CURRENT_GALLERY_ITEM_OPENED: ({ data }, { galleryDetail, shownListing }) => ({
      galleryDetail: startingAt(galleryDetail ?? shownListing?.gallery, data.content),
    }),
    IS_IMAGE_ZOOMED: ({ data }) => ({ isImageZoomed: data }),

    PROPERTY_ADDITIONAL_INFO__SUCCESS: ({ propertyAdditionalData }) => ({ propertyAdditionalData }),

    PROPERTY_AMENITIES_REQUEST: () => ({ propertyAmenityData: null }),
    PROPERTY_AMENITIES_SUCCESS: (
      { propertyAmenityData },
      { propertyDetailData: held, currentScreenType },
    ) => ({
      propertyAmenityData,
      // A similar listing's amenities must not land in the record of the page underneath.
      ...(held?.data &&
        currentScreenType === 0 && {
          propertyDetailData: { ...held, data: withAmenities(held.data, propertyAmenityData ?? {}) },
        }),
    }),

    PROPERTY_CHART_DETAIL_SUCCESS: ({ propertyDetailChartData }) => ({ propertyDetailChartData }),

    SHOW_SIMILAR_PROPERTY_DEEPLINK_ACTION: ({ data }) => ({
      showSimilarPropertyDeeplink: data.isSimilar ?? false,
    }),
  },
);

export const detailSimilarPropertyReducer = slice({ propertyDetailData: null } as RecordState, {
  DETAIL_PAGE_FOCUSED: ({ data }) =>
    data.isSimilar ? { propertyDetailData: data.detail ?? null } : undefined,
  DETAIL_SIMILAR_SUCESS: ({ propertyDetailData }) => ({ propertyDetailData }),
});
