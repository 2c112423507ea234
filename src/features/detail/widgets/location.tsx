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

/**
 * Opens the full-screen map of a listing, and reports the press; undefined where its position is not known. `event` is that of
 * the page's kind.
 */
export function useMapLink({ record, kind, ready }: OpenListing, event: string) {
  const navigation = useAppNavigation();
  const trackDetail = useTrackDetail();
  const isADP = kind === 'auction';
  const route = isADP ? routes.PROPERTY_DETAIL_PAGE_BIG_MAP : routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX;
  if (!toPoint(record.location)) return undefined;
  return () => {
    // Only the whole record tells whether the position is approximate.
    if (!ready) return;
    navigation.navigate(route, { data: withLocationRecord(record), isADP });
    for (const name of [events.SEE_ON_MAP_EVENT, events.STATIC_MAP_IMAGE_CLICKED_EVENT, event])
      trackDetail(name);
  };
}

/** The information block, whose address links to the full-screen map. */
export const InfoWithMapLink = ({ listing }: BlockProps) => (
  <PropertyAmenity listing={listing} onPress={useMapLink(listing, events.MAP_VIEW_EVENT)} />
);
