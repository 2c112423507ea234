import { useRef } from 'react';
import { PreciseLocationPopup } from '#/components/sheets/PreciseLocationPopup';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { events } from '#/services/names/events';
import type { Place } from '#/services/placeService/client';
import { findPlaces } from '#/services/placeService/mapService';
import { findPosition } from '#/services/position';
import { strings } from '#/services/texts';
import { readableName } from '../../location';
import { useMapEvents } from '../../useMapEvents';
import { useNewest } from '../../useNewest';
import { usePlaceSearch } from '../../usePlaceSearch';
import { PlaceSearchCard } from './PlaceSearchCard';

type Props = {
  placeholder?: string;
  /** A search result, or the user's position without a name. */
  onDestination: (place: Place) => void;
  /** The host removes its route and destination. */
  onPressCloseCall: () => void;
};

/** Finds a route's destination: a place by its name, or where the user is. */
export function SearchBarWithCurrentLoc({
  placeholder = strings('searchInputMB.placeholderMB'),
  onDestination,
  onPressCloseCall,
}: Props) {
  const permissionSheet = useRef<SheetHandle>(null);
  const search = usePlaceSearch(findPlaces);
  const { track, mainType } = useMapEvents();
  const begin = useNewest();

  const locate = async () => {
    const isNewest = begin();
    const access = await findPosition(position => {
      // A position can take seconds, in which the user may have picked a place.
      if (!isNewest()) return;
      onPressCloseCall();
      if (position) onDestination({ point: [position.longitude, position.latitude] });
    }, locate);
    if (access === 'blocked') permissionSheet.current?.open();
  };

  return (
    <>
      <PlaceSearchCard
        search={search}
        placeholder={placeholder}
        tellsNoMatch
        onFocus={() => track(events.SEARCH_TAP, mainType())}
        onClear={onPressCloseCall}
        onUseMyLocation={locate}
        onPick={(place, { name }) => {
          begin();
          onDestination(place);
          search.setText(readableName(place.name));
          const own = { search_keyword: search.text, search_result_clicked: name };
          track(events.NEARBY_LANDMARK_SEARCH, mainType(), own);
        }}
      />
      <PreciseLocationPopup ref={permissionSheet} />
    </>
  );
}
