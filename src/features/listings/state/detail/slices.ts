import { unwrapGallery, withAmenities } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import { outcome, slice } from '#/state/slice';
import type { OpenListing } from '../../openListing';
import type { ListingData } from './actions';

type RecordState = {
  isFetching: boolean;
  propertyDetailData: ListingData['detail'];
  propertyDetailSuccess?: boolean;
  propertyDetailFail?: boolean;
  propertyDetailErrorData?: unknown;
};

/**
 * The data of the detail page that had focus last. Four requests write `isFetching` and the chart's rewrites the
 * detail's flags, so "loaded" is judged by the record held. Financing keeps its own fields in this slice.
 */
export interface PropertyDetailState extends RecordState {
  /** The key of the page that the data belongs to. */
  focusedPage: string | null;
  shownListing: OpenListing | null;
  /** Where the focused page's record is: 0 in this slice, otherwise in the similar listing's. */
  currentScreenType: number;
  galleryDetail: ListingData['gallery'];
  isGalleryFetching: boolean;
  galleryDetailSuccess?: boolean;
  galleryDetailFail?: boolean;
  galleryDetailErrorData?: unknown;
  isGroupAuctionCalled?: boolean;
  /** The key of the section that is open in the full-screen gallery. */
  currentGalleryTabIndex: string;
  isImageZoomed: boolean;
  propertyDetailChartData?: ListingData['chart'];
  propertyChartDetailErrorData?: unknown;
  propertyAdditionalData?: ListingData['additional'];
  propertyAdditionalDetailSuccess?: boolean;
  propertyAdditionalDetailFail?: boolean;
  propertyAdditionalDetailErrorData?: unknown;
  isAmenitiesFetching?: boolean;
  propertyAmenityData?: ListingData['amenities'];
  auctionId: Id | null;
  rentFreqPDPObject: Record<string, unknown>;
  headerHeight?: number;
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

const RECORD = {
  busy: 'isFetching',
  ok: 'propertyDetailSuccess',
  fail: 'propertyDetailFail',
  error: 'propertyDetailErrorData',
  data: 'propertyDetailData',
  keep: true,
} as const;
const detail = outcome('PROPERTY_DETAIL', RECORD);
const noRecord = () => ({ propertyDetailData: null });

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
    isFetching: false,
    focusedPage: null,
    shownListing: null,
    currentScreenType: 0,
    propertyDetailData: null,
    galleryDetail: null,
    isGalleryFetching: false,
    currentGalleryTabIndex: 'images',
    isImageZoomed: false,
    auctionId: null,
    rentFreqPDPObject: {},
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

    ...detail,
    PROPERTY_DETAIL_ERROR: payload => ({
      ...detail.PROPERTY_DETAIL_ERROR(payload),
      isGalleryFetching: false,
    }),
    RESET_DETAIL_PAGE_DATA: noRecord,
    RESET_PROPERTY_DATA: noRecord,

    GROUP_PROPERTY_GALLERY_REQUEST: payload => ({
      isGalleryFetching: !payload?.data?.noLoader,
      propertyDetailSuccess: false,
      propertyDetailFail: false,
      propertyDetailErrorData: null,
      galleryDetail: null,
    }),
    PROPERTY_GALLERY_REQUEST: () => ({ isGalleryFetching: true }),
    PROPERTY_GALLERY_SUCCESS: ({ galleryData, isGroupAuction }) => ({
      isFetching: false,
      isGalleryFetching: false,
      galleryDetailSuccess: true,
      galleryDetailFail: false,
      galleryDetailErrorData: null,
      galleryDetail: galleryData.data,
      isGroupAuctionCalled: isGroupAuction,
    }),
    PROPERTY_GALLERY_ERROR: payload => ({
      isGalleryFetching: false,
      galleryDetailSuccess: false,
      galleryDetailFail: true,
      galleryDetailErrorData: payload?.error,
    }),
    GALLERY_DETAIL_ACTION: galleryDetail => ({ isFetching: false, isGalleryFetching: false, galleryDetail }),
    CURRENT_GALLERY_TAB_INDEX: ({ data }) => ({ currentGalleryTabIndex: data }),
    CURRENT_GALLERY_ITEM_OPENED: ({ data }, { galleryDetail, shownListing }) => ({
      galleryDetail: startingAt(galleryDetail ?? shownListing?.gallery, data.content),
    }),
    IS_IMAGE_ZOOMED: ({ data }) => ({ isImageZoomed: data }),

    ...outcome('PROPERTY_ADDITIONAL_INFO_', {
      busy: 'isFetching',
      ok: 'propertyAdditionalDetailSuccess',
      fail: 'propertyAdditionalDetailFail',
      error: 'propertyAdditionalDetailErrorData',
      data: 'propertyAdditionalData',
      keep: true,
    }),

    PROPERTY_AMENITIES_REQUEST: () => ({ isAmenitiesFetching: true, propertyAmenityData: null }),
    PROPERTY_AMENITIES_SUCCESS: (
      { propertyAmenityData },
      { propertyDetailData: held, currentScreenType },
    ) => ({
      isAmenitiesFetching: false,
      propertyAmenityData,
      // A similar listing's amenities must not land in the record of the page underneath.
      ...(held?.data &&
        currentScreenType === 0 && {
          propertyDetailData: { ...held, data: withAmenities(held.data, propertyAmenityData ?? {}) },
        }),
    }),
    PROPERTY_AMENITIES_ERROR: () => ({ isAmenitiesFetching: false }),
    RESET_AMENITIES_DATA: () => ({ propertyAmenityData: null }),

    PROPERTY_CHART_DETAIL_SUCCESS: ({ propertyDetailChartData }) => ({
      isFetching: false,
      propertyDetailSuccess: true,
      propertyDetailFail: false,
      propertyDetailErrorData: null,
      propertyDetailChartData,
    }),
    PROPERTY_CHART_DETAIL_ERROR: payload => ({
      isFetching: false,
      isGalleryFetching: false,
      propertyDetailSuccess: false,
      propertyDetailFail: true,
      propertyChartDetailErrorData: payload?.error,
    }),

    SET_CURRENT_SCREEN_TYPE: ({ data }) => ({ currentScreenType: data }),
    SELECTED_RENT_FREQ_PDP: ({ data }) => ({ rentFreqPDPObject: data }),
    PDP_SCREEN_HEADER_HEIGHT: ({ data }) => ({ headerHeight: data }),
    SHOW_SIMILAR_PROPERTY_DEEPLINK_ACTION: ({ data }) => ({
      showSimilarPropertyDeeplink: data.isSimilar ?? false,
    }),
    SET_AUCTION_ID: ({ data }) => ({ auctionId: data }),
  },
);

export const detailSimilarPropertyReducer = slice(
  { isFetching: false, propertyDetailData: null } as RecordState,
  {
    DETAIL_PAGE_FOCUSED: ({ data }) =>
      data.isSimilar ? { propertyDetailData: data.detail ?? null } : undefined,
    ...outcome(
      { request: 'DETAIL_SIMILAR_REQUEST', success: 'DETAIL_SIMILAR_SUCESS', error: 'DETAIL_SIMILAR_ERROR' },
      RECORD,
    ),
  },
);
