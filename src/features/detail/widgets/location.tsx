import { toPoint } from '#/domain/places/geo';
import { type BlockProps, type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { withLocationRecord } from '#/features/maps/location';
import { ListingMap } from '#/features/maps/widgets/location/ListingMap';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { PropertyAmenity } from './facts/PropertyAmenity';

export const LocationBlock = ({ listing: { record } }: BlockProps) => (
  <ListingMap propertyData={record} isZoziProp={record.isZoziProp} zoziMojDesc={record.zoziMojDesc} />
);

/** Opens the full-screen map of a listing; undefined where its position is not known. */
function useBigMap({ record, kind, ready }: OpenListing) {
  const navigation = useAppNavigation();
  const isADP = kind === 'auction';
  const route = isADP ? routes.PROPERTY_DETAIL_PAGE_BIG_MAP : routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX;
  if (!toPoint(record.location)) return undefined;
  // Only the whole record tells whether the position is approximate.
  return () => void (ready && navigation.navigate(route, { data: withLocationRecord(record), isADP }));
}

/** The same for an address, whose link reports the press; `event` is that of the page's kind. */
export function useMapLink(listing: OpenListing, event: string) {
  const trackDetail = useTrackDetail();
  const openMap = useBigMap(listing);
  const press = () => {
    if (!listing.ready) return;
    openMap?.();
    for (const name of [events.SEE_ON_MAP_EVENT, events.STATIC_MAP_IMAGE_CLICKED_EVENT, event])
      trackDetail(name);
  };
  return openMap && press;
}

/** The information block, whose address links to the full-screen map. */
export const InfoWithMapLink = ({ listing }: BlockProps) => (
  <PropertyAmenity listing={listing} onPress={useBigMap(listing)} />
);
