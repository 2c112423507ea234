import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { useReconnect } from '#/platform/useReconnect';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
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

/** The districts of this city, requested when they aren't held yet. */
export function useDistricts(cityId: Id = '', headers?: HeaderKind) {
  const list = useApp(state => state.postPropertyReducer.districtLists?.[cityId]);
  const [failed, setFailed] = useState<Id>();
  const { send } = useAnswer(getDistrictList.type, {
    failed: (_, { payload }) => setFailed(payload.data.bodyData.city_id),
  });
  const retry = () => {
    if (!cityId || list) return;
    setFailed(undefined);
    send({ data: { bodyData: { city_id: cityId }, headers } });
  };
  const begin = useEffectEvent(retry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each city has its own
  useEffect(() => begin(), [cityId]);
  useReconnect(retry);
  return {
    list: list ?? NONE,
    isRead: Boolean(list),
    /** Only a city that is known to have no districts may go without one. */
    isEmpty: list?.length === 0,
    hasFailed: !list && same(failed, cityId),
    retry,
  };
}
