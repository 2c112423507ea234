import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { cardRows, nearbyDistrictSearch } from '#/domain/search/resultCards';
import { useApp, useAppDispatch } from '#/state/actions';
import { callNearbyListAPI } from './state/results';

type Cards = ReturnType<typeof cardRows>;
const NONE: Cards = { district: undefined, propertyType: undefined, budget: undefined };

/**
 * Below which two rows of the results each filter card stands, if at all. Held once by the list, it also asks for the
 * districts that the first card offers.
 */
export function useFilterSelection() {
  const dispatch = useAppDispatch();
  const { places, selection, propertyFor, nearbyList } = useApp(
    ({ searchRevamapReducer, userInfoReducer, propertyListReducer }) => ({
      places: searchRevamapReducer.srpSelectedLocationList,
      selection: userInfoReducer.srpSelectedFilter,
      propertyFor: userInfoReducer.purchaseOption,
      nearbyList: propertyListReducer.nearbyList,
    }),
    shallowEqual,
  );

  useEffect(() => {
    const searchData = nearbyDistrictSearch(places, propertyFor);
    if (searchData) dispatch(callNearbyListAPI({ searchData }));
  }, [places, propertyFor, dispatch]);

  // A card stands until it has seen what its own choice changed, and only then makes room.
  const [filterCard, setFilterCard] = useState(NONE);
  useEffect(() => setFilterCard(cardRows(places, selection, nearbyList)), [places, selection, nearbyList]);
  return { filterCard, nearbyList };
}
