import { fetchOtherLangAllCityList, fetchSearchCityList } from '#/features/search/state/cityLists';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectPlanPlaces } from '../../state/places';

const searchData = { propertyFor: consts.PROPERTY_BUY };

/** The cities with their zones and plan counts, and the same in the other language, as a place is stored in both. */
export function usePlanCities() {
  const dispatch = useAppDispatch();
  const {
    allCitiesArabicList: arabic,
    allCitiesEnglishList: english,
    searchCityFail,
  } = useApp(selectPlanPlaces);
  const shown = fetchSearchCityList({ searchData });
  const other = fetchOtherLangAllCityList({ searchData, locale: isRTL() ? consts.EN : consts.AR });
  useAsk(shown);
  useAsk(other);
  return {
    cities: isRTL() ? arabic : english,
    translated: isRTL() ? english : arabic,
    hasFailed: searchCityFail,
    retry() {
      dispatch(shown);
      dispatch(other);
    },
  };
}
