import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { cardRows, nearbyDistrictSearch } from '#/domain/search/resultCards';
import { selectPlaceSearch, selectSearch } from '#/features/search/selectors';
import { useApp } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { callNearbyListAPI } from './state/results';

type Cards = ReturnType<typeof cardRows>;
const NONE: Cards = { district: undefined, propertyType: undefined, budget: undefined };

/**
 * Below which two rows of the results each filter card stands, if at all. Held once by the list, it also asks for the
 * districts that the first card offers.
 */
export function useFilterSelection() {
  const { places, selection, propertyFor, nearbyList } = useApp(
    state => ({
      places: selectPlaceSearch(state).srpSelectedLocationList,
      selection: selectSearch(state).srpSelectedFilter,
      propertyFor: selectSearch(state).srpPropertyStatus,
      nearbyList: state.propertyListReducer.nearbyList,
    }),
    shallowEqual,
  );

  const searchData = nearbyDistrictSearch(places, propertyFor);
  // Asking empties the card: the homes below it would jump whenever the list comes back from beneath the map.
  const isHeld = useIsHeld(callNearbyListAPI.type, searchData);
  useAsk(!isHeld && searchData && callNearbyListAPI({ searchData }));

  // Updated in an effect, so that a card renders once with its applied choice before it is removed.
  const [filterCard, setFilterCard] = useState(NONE);
  useEffect(() => setFilterCard(cardRows(places, selection, nearbyList)), [places, selection, nearbyList]);
  return { filterCard, nearbyList };
}
