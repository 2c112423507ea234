/*
 * Shows the places around a listing by category and draws the way to one of them. The categories
 * and their places live in a `Surroundings` object, either shared by the block that opened the
 * page or made here. `useSurroundings` turns it into entries for both the map and the chips, and a
 * chip's press goes back to the object through `toggle`. The search works beside this: a picked
 * place is sent to the map through its handle, and pressing a marker empties the search text.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import { trackEventName, trackScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { findPlacesAround } from '#/services/placeService/placeSearch';
import { openDirections } from '../handOff';
import { DEFAULT_POINT } from '../location';
import { createSurroundings, type Surroundings, type SurroundingsEntry } from '../state/surroundings';
import { useMapEvents } from '../useMapEvents';
import { usePlaceSearch } from '../usePlaceSearch';
import { useSurroundings } from '../useSurroundings';
import { MapHeader } from '../widgets/location/frames';
import { MultiSelectionBox } from '../widgets/nearby/chipRows';
import { SurroundMap, type SurroundMapHandle } from '../widgets/nearby/SurroundMap';
import { PlaceSearchCard } from '../widgets/search/PlaceSearchCard';

export type SurroundingAreaParams = {
  /**
   * The position, the ids and the event facts are read from here; without it the map centres on
   * the default point.
   */
  _apiData?: ListingRecord;
  /**
   * Read only when `surroundings` is absent, and only as the page first renders.
   */
  _buttonList?: readonly SurroundingsEntry[];
  /** Shared with the block that opened the map; without it the map starts from `_buttonList`. */
  surroundings?: Surroundings;
  /**
   * Decides only the name under which the page is tracked.
   */
  parentScreen?: string;
  /** Opened from a location block: the header has only a title and a close button. */
  isPDPRevamped?: boolean;
  isCompound?: boolean;
  isAuction?: boolean;
  auctionDetails?: object;
};

/**
 * The caller may supply its own header; otherwise the plain map header is used.
 */
type Props = { route?: { params?: SurroundingAreaParams }; header?: ReactNode };

/** A listing's surroundings on the whole screen, with the route to a nearby or searched place. */
export function SurroundingArea({ route, header = <MapHeader /> }: Props) {
  const {
    _apiData: listing,
    _buttonList,
    surroundings: shared,
    parentScreen,
    isAuction,
  } = route?.params ?? {};
  // A property's own facts come before those of a project. Either may be missing, so later reads
  // allow for neither.
  const info = listing?.propertyInfo ?? listing?.projectInfo;
  const point = toPoint(listing?.location) ?? DEFAULT_POINT;
  // The same position by name instead of by order, as the surroundings and the directions take it.
  const location = { lon: point[0], lat: point[1] };

  const map = useRef<SurroundMapHandle>(null);
  // The initialiser runs once, so choices and loaded places outlast each render. A shared object
  // is used as it is, which keeps the block's choices in step with this page. Otherwise the
  // listing's id goes along, so that places found for another listing can be told apart and
  // dropped.
  const [surroundings] = useState(
    () => shared ?? createSurroundings(listing?.id ?? '', location, _buttonList),
  );
  const entries = useSurroundings(surroundings, isAuction);
  // The search is tied to the listing's position, not to where the map has been moved.
  const search = usePlaceSearch(findPlacesAround(point));
  const { eventData } = useMapEvents();

  // Outside the international page the name ends in the listing's `propertyFor`, or in a bare
  // underscore when that is unknown.
  const screenName =
    parentScreen === consts.INTERNATIONAL_PAGE
      ? events.NEIGHBOURHOOD_MAP_INTERNATIONAL_SCREEN
      : `${events.NEIGHBOURHOOD_MAP_SCREEN}_${info?.propertyFor ?? ''}`;
  // `void` keeps the effect from returning a value, which React would take for a clean-up
  // function. The screen is tracked again only if its name changes.
  useEffect(() => void trackScreenName(screenName), [screenName]);

  const onNavigate = () => {
    const ids = { [params.PROPERTY_ID]: listing?.id, [params.DISTRICT_ID]: info?.districId };
    // One press sends two events with the same facts and ids.
    for (const event of [events.GOTO_LOCATION_MAP__EVENT, events.PROPERTY_DIRECTION_MAP_PDP_EVENT])
      trackEventName(event, getEventsInfoFromAPI(listing), ids, eventData());
    // Called after both events and not awaited, so nothing here depends on whether another app
    // opens.
    openDirections(location);
  };

  return (
    <View style={styles.page}>
      {header}
      <SurroundMap
        ref={map}
        point={point}
        buttonList={entries}
        pathFeatureEnabled
        markerClicked={() => search.setText('')}
        onNavigate={onNavigate}
      >
        <PlaceSearchCard search={search} tellsNoMatch onPick={place => map.current?.driveTo(place)} />
      </SurroundMap>
      <MultiSelectionBox buttonList={entries} onToggle={surroundings.toggle} neighbourhoodScreen />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.white } });
