import type {
  AdditionalInfo,
  Amenities,
  DetailRecord,
  Gallery,
  PriceChart,
} from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import { dataAction, plainAction } from '#/state/actions';
import type { OpenListing } from '../../openListing';

export type Body<Data> = { status?: boolean; message?: string; data?: Data };

/** Which listing a request is for. With `auction`, detail and gallery are found by `auctionId`. */
export type DetailQuery = { propertyId?: Id; auction?: boolean; auctionId?: Id; isGroupAuction?: boolean };
type Query = { data: DetailQuery };

/** What a detail page has received about its listing. */
export type ListingData = {
  detail?: Body<DetailRecord> | null;
  gallery?: Gallery | Body<Gallery> | null;
  chart?: Body<PriceChart>;
  additional?: Body<AdditionalInfo>;
  amenities?: Amenities | null;
};

declare module '#/state/actions' {
  interface AppActions {
    DETAIL_LISTING_SHOWN: { data: OpenListing | null };
    /** Also requests the gallery. */
    PROPERTY_DETAIL_REQUEST: Query;
    PROPERTY_DETAIL_SUCCESS: { propertyDetailData: Body<DetailRecord> };
    /** Also requests the gallery. */
    DETAIL_SIMILAR_REQUEST: Query;
    DETAIL_SIMILAR_SUCESS: { propertyDetailData: Body<DetailRecord> };
    GROUP_PROPERTY_GALLERY_REQUEST: { data?: DetailQuery } | undefined;
    PROPERTY_DETAIL_GALLERY_AUCTION_REQUEST: Query;
    PROPERTY_GALLERY_SUCCESS: { galleryData: Body<Gallery> };
    GALLERY_DETAIL_ACTION: Gallery | Body<Gallery> | undefined;
    PROPERTY_ADDITIONAL_INFO__REQUEST: Query;
    PROPERTY_ADDITIONAL_INFO__SUCCESS: { propertyAdditionalData: Body<AdditionalInfo> };
    PROPERTY_AMENITIES_REQUEST: { data: DetailQuery & { signal?: AbortSignal } };
    PROPERTY_AMENITIES_SUCCESS: { propertyAmenityData?: Amenities };
    PROPERTY_DETAIL_CHART_DATA_REQUEST: Query;
    PROPERTY_CHART_DETAIL_SUCCESS: { propertyDetailChartData: Body<PriceChart> };
    CURRENT_GALLERY_TAB_INDEX: { data: string };
    CURRENT_GALLERY_ITEM_OPENED: { data: { content?: string } };
    IS_IMAGE_ZOOMED: { data: boolean };
    SHOW_SIMILAR_PROPERTY_DEEPLINK_ACTION: { data: { isSimilar?: boolean } };
  }
}

export const detailListingShown = dataAction('DETAIL_LISTING_SHOWN');
export const fetchPropertyDetail = dataAction('PROPERTY_DETAIL_REQUEST');
export const fetchSimilarDetail = dataAction('DETAIL_SIMILAR_REQUEST');
export const fetchGroupGallery = plainAction('GROUP_PROPERTY_GALLERY_REQUEST');
export const fetchAdditionalInfo = dataAction('PROPERTY_ADDITIONAL_INFO__REQUEST');
export const fetchAmenities = dataAction('PROPERTY_AMENITIES_REQUEST');
export const fetchPriceChart = dataAction('PROPERTY_DETAIL_CHART_DATA_REQUEST');
export const setCurrentGalleryTabIndex = dataAction('CURRENT_GALLERY_TAB_INDEX');
export const currentGalleryItemOpenedAction = dataAction('CURRENT_GALLERY_ITEM_OPENED');
export const isImageZoomedAction = dataAction('IS_IMAGE_ZOOMED');
export const showSimilarPropertyDeeplinkAction = dataAction('SHOW_SIMILAR_PROPERTY_DEEPLINK_ACTION');

// Projects, units, plans and plots have requests of their own, and put their responses here.
export const detailReceived = plainAction('PROPERTY_DETAIL_SUCCESS');
export const galleryReceived = plainAction('PROPERTY_GALLERY_SUCCESS');
export const amenitiesReceived = plainAction('PROPERTY_AMENITIES_SUCCESS');
export const galleryDetailAction = plainAction('GALLERY_DETAIL_ACTION');
