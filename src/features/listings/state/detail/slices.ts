import { unwrapGallery, withAmenities } from '#/domain/listing/detailRecord';
import { slice } from '#/state/slice';
import type { OpenListing } from '../../openListing';
import type { ListingData } from './actions';

type RecordState = {
  propertyDetailData: ListingData['detail'];
};

/** What a detail page has loaded, and the gallery that it opens. Financing keeps its own fields in this slice. */
export interface PropertyDetailState extends RecordState {
  /** For the screens that the page opens. */
  shownListing: OpenListing | null;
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
    /** The record of a listing that was opened from another's page. */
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
    shownListing: null,
    propertyDetailData: null,
    galleryDetail: null,
    propertyAmenityData: null,
    currentGalleryTabIndex: 'images',
    isImageZoomed: false,
  } as PropertyDetailState,
  {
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
    PROPERTY_AMENITIES_SUCCESS: ({ propertyAmenityData }, { propertyDetailData: held }) => ({
      propertyAmenityData,
      ...(held?.data && {
        propertyDetailData: { ...held, data: withAmenities(held.data, propertyAmenityData ?? {}) },
      }),
    }),

    PROPERTY_CHART_DETAIL_SUCCESS: ({ propertyDetailChartData }) => ({ propertyDetailChartData }),

    SHOW_SIMILAR_PROPERTY_DEEPLINK_ACTION: ({ data }) => ({
      showSimilarPropertyDeeplink: data.isSimilar ?? false,
    }),
  },
  {
    // All but what a link leaves for the page that it is about to open.
    perSubject: [
      'shownListing',
      'propertyDetailData',
      'galleryDetail',
      'currentGalleryTabIndex',
      'isImageZoomed',
      'propertyDetailChartData',
      'propertyAdditionalData',
      'propertyAmenityData',
    ],
  },
);

export const detailSimilarPropertyReducer = slice(
  { propertyDetailData: null } as RecordState,
  { DETAIL_SIMILAR_SUCESS: ({ propertyDetailData }) => ({ propertyDetailData }) },
  { perSubject: true },
);
