import type { City } from '#/domain/places/places';
import { selectCities, selectPickers } from '#/features/search/selectors';
import { fetchAuctionRegions } from '#/features/search/state/pickers';
import { selectSession } from '#/features/session/selectors';
import { same } from '#/services/formats';
import { isRTL, strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';

const ALL_CITIES = fetchAuctionRegions({});

/** The cities with the number of their auctions. */
export function useAuctionCities() {
  const dispatch = useAppDispatch();
  const found = useApp(state => selectPickers(state).auctionLocList);
  const hasFailed = useApp(state => selectPickers(state).auctionRegionFail === true) && !found;
  useAsk(ALL_CITIES);
  return { found, hasFailed, retry: () => dispatch(ALL_CITIES) };
}

/** The cities that the server finds for a text; undefined until it has found some for this very text. */
export function useFoundCities(text: string): readonly City[] | undefined {
  const searchText = text.trim();
  const body = { searchText };
  useAsk(searchText !== '' && fetchAuctionRegions({ body, autoSuggest: true }));
  const isOwn = useIsHeld(fetchAuctionRegions.type, body);
  const found = useApp(state => selectPickers(state).auctionSearchLocList);
  return isOwn && found?.length ? found : undefined;
}

/**
 * What the chosen place is called; a city without any auction left reads as the whole country. Undefined for the city of a
 * link until its name has come.
 */
export const useAuctionPlace = () =>
  useApp(state => {
    const { cityName, cityNameAr, cityId } = selectSession(state).auctionLocationInfo ?? {};
    const nameIn = (cities?: readonly City[]) => cities?.find(city => same(city.cityId, cityId))?.title;
    const { auctionLocList: cities, auctionRegionFail } = selectPickers(state);
    // It may have been chosen in the other language.
    const name = cities ? nameIn(cities) : (nameIn(selectCities(state)) ?? (isRTL() ? cityNameAr : cityName));
    const isAwaited = cityId && !cities && !auctionRegionFail;
    return name || (isAwaited ? undefined : strings('auctionList.allOfSaudi'));
  });
