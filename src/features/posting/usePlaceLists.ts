import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import type { HeaderKind } from '#/state/api';
import { useAsk } from '#/state/useAsk';
import { getCitiesList, getDistrictList, type PlaceEntry } from './state/masters';

const NONE: PlaceEntry[] = [];

/** The cities in which a listing can be posted. */
export function useCities(headers?: HeaderKind) {
  const dispatch = useAppDispatch();
  const action = getCitiesList({ bodyData: { country_id: consts.COUNTRY_ID }, headers });
  const list = useApp(state => state.postPropertyReducer.citiesList?.data);
  const hasFailed = useApp(state => state.postPropertyReducer.isCitiesListError === true);
  useAsk(!list && action);
  return { list: list ?? NONE, isRead: Boolean(list), hasFailed, retry: () => dispatch(action) };
}

/** The districts of this city, never those of one chosen before. */
export function useDistricts(cityId?: Id, headers?: HeaderKind) {
  const dispatch = useAppDispatch();
  const action = getDistrictList({ bodyData: { city_id: cityId ?? '' }, headers });
  const isOwn = useIsHeld(action.type, String(cityId));
  const list = useApp(state => (isOwn ? state.postPropertyReducer.districtList?.data : undefined));
  const hasFailed = useApp(state => state.postPropertyReducer.isDistrictListError === true);
  useAsk(Boolean(cityId) && action);
  return {
    list: list ?? NONE,
    isRead: Boolean(list),
    /** Only a city that is known to have no districts may go without one. */
    isEmpty: list?.length === 0,
    hasFailed: Boolean(cityId) && hasFailed,
    retry: () => dispatch(action),
  };
}
