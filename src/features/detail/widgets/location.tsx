import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import { toPoint } from '#/domain/places/geo';
import type { BlockProps } from '#/features/listings/openListing';
import { withLocationRecord } from '#/features/maps/location';
import type { SurroundingsEntry } from '#/features/maps/state/surroundings';
import { ListingMap } from '#/features/maps/widgets/location/ListingMap';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { DetailProperty } from './facts/DetailProperty';
import { PropertyAmenity } from './facts/PropertyAmenity';

export const LocationBlock = ({ listing: { record } }: BlockProps) => (
  <ListingMap propertyData={record} isZoziProp={record.isZoziProp} zoziMojDesc={record.zoziMojDesc} />
);

/** The information block, whose address links to the full-screen map. */
export function InfoWithMapLink({ listing }: BlockProps) {
  const navigation = useAppNavigation();
  const { record, kind, ready } = listing;
  const isADP = kind === 'auction';
  const route = isADP ? routes.PROPERTY_DETAIL_PAGE_BIG_MAP : routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX;
  // Only the whole record tells whether the position is approximate.
  const open = () => ready && navigation.navigate(route, { data: withLocationRecord(record), isADP });
  return <PropertyAmenity listing={listing} hasTitle={isADP} onPress={toPoint(record.location) && open} />;
}

/** A compact summary of a listing, whose address links to its surroundings. */
export function VisitProperty({
  listing,
  buttonList,
}: BlockProps & { buttonList?: readonly SurroundingsEntry[] }) {
  const navigation = useAppNavigation();
  const { view, record, isAbroad, place } = listing;
  const open = () => {
    navigation.navigate(routes.SURROUND_AREA_MAP, {
      _apiData: record,
      _buttonList: buttonList,
      parentScreen: isAbroad ? consts.INTERNATIONAL_PAGE : place.previous,
      isCompound: view.isWhole,
    });
    trackEventName(
      isAbroad
        ? events.INTERNATIONAL_NEIGHBOURHOOD_MAP_PROP_OPEN_DETAILS_EVENT
        : events.NEIGHBOURHOOD_MAP_OPEN_PROP_DETAILS_EVENT,
      getEventsInfoFromAPI(record),
      { property_id: record.id, district_id: view.info.districId ?? '' },
    );
  };
  return <DetailProperty listing={listing} onPress={open} />;
}
