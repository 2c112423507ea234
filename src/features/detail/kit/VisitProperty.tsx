import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import type { BlockProps } from '#/features/listings/openListing';
import type { SurroundingsEntry } from '#/features/maps/state/surroundings';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { DetailProperty } from './DetailProperty';

/** A compact summary of a listing, whose address links to its surroundings. */
export function VisitProperty({
  listing,
  buttonList,
}: BlockProps & { buttonList?: readonly SurroundingsEntry[] }) {
  const navigation = useAppNavigation();
  const { view, record, kind, isAbroad, place } = listing;
  // The pages of projects and units have a link of their own.
  const isLinked = kind !== 'project' && kind !== 'unit';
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
  return <DetailProperty listing={listing} onPress={isLinked ? open : undefined} />;
}
