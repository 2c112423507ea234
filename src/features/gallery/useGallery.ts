import { useDispatch, useStore } from 'react-redux';
import type { DetailRecord, Gallery } from '#/domain/listing/detailRecord';
import type { AuctionMedia } from '#/domain/listing/gallery';
import { type ListingView, listingView } from '#/domain/listing/listing';
import type { Id } from '#/domain/listing/listingRecord';
import type { MediaEntry } from '#/domain/listing/media';
import { type BlockProps, type OpenListing, selectEventData } from '#/features/listings/openListing';
import {
  currentGalleryItemOpenedAction,
  setCurrentGalleryTabIndex,
} from '#/features/listings/state/detail/actions';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { AppState } from '#/state/actions';
import type { AppStore } from '#/state/store';

/** The props of the gallery's blocks on a detail page. */
export type MediaProps = BlockProps & {
  auction?: AuctionMedia;
  /** What changes with every bid: the open gallery follows it, and the page draws nothing of it. */
  bidding?: (state: AppState) => Pick<AuctionMedia, 'highestBid' | 'bidStartingPrice'>;
  /** A gallery that the page holds itself, in place of the detail slice's. */
  galleryState?: Gallery;
};

/** Without `propertyData` and `galleryState`, the gallery shows the listing of the detail page underneath. */
export type GalleryParams = Pick<MediaProps, 'auction' | 'bidding' | 'galleryState'> & {
  propertyData?: DetailRecord;
  /** The `content` of the image or video to start with. */
  opened?: string;
  /** The page that opened the gallery, and its code in leads. */
  parentScreen?: string;
  screen?: string;
};

export const mediaOf = ({ listing, auction, galleryState }: MediaProps) => ({
  view: listing.view,
  gallery: galleryState ?? listing.gallery,
  auction,
});

/** Sends an event with the detail page's properties, which win over `own`; `last` wins over both. */
export function useGalleryEvent() {
  const store = useStore() as AppStore;
  return (name: string, own?: EventParams, last?: EventParams) =>
    trackEventName(name, own, selectEventData(store.getState()), last);
}

/** Opens the full-screen gallery on the section with this key. */
export function useOpenGallery({ listing: { place }, auction, bidding, galleryState }: MediaProps) {
  const dispatch = useDispatch();
  const navigation = useAppNavigation();
  return (key: string, item?: MediaEntry) => {
    dispatch(setCurrentGalleryTabIndex(key));
    dispatch(currentGalleryItemOpenedAction(item ?? {}));
    navigation.navigate(routes.TABS_GALLERY, {
      auction,
      bidding,
      galleryState,
      opened: item?.content,
      parentScreen: place.screen,
      screen: place.source,
    });
  };
}

/** The parameters of the grid gallery and its viewer. */
export type GridParams = {
  data: DetailRecord;
  type?: ListingView['kind'];
  /** The project of a unit, the plan of a plot or the auction of a home. */
  parent?: Id;
  parentScreen?: string;
};

export const gridParams = ({ record, kind, view, place }: OpenListing): GridParams => ({
  data: record,
  type: kind,
  parent: view.parent,
  parentScreen: place.screen,
});

/** The listing that these parameters describe. */
export function listingOf({
  data,
  type,
  parent = '',
  parentScreen = consts.PDP_PAGE,
}: GridParams): OpenListing {
  const isPart = type === 'unit' || type === 'plot' || type === 'auction';
  const view = listingView(data, isPart ? { kind: type, parent } : undefined);
  return {
    view,
    record: data,
    kind: view.kind,
    place: { screen: parentScreen, source: consts.PDP },
    ready: true,
    isAbroad: same(data.propertyRegionId, consts.INTERNATIONAL_REGION),
    isSimilar: false,
    gallery: {},
  };
}
