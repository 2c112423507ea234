import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { type City, returnSaudiRegionSelected } from '#/domain/places/places';
import { selectCities } from '#/features/search/selectors';
import {
  type CityAnswer,
  fetchNearbyDistricts,
  fetchSearchCityList,
  type Suggestion,
} from '#/features/search/state/cityLists';
import { findPopularDistrictsForCity } from '#/features/search/state/placeSearch';
import { same } from '#/services/formats';
import { type AnswerOf, type AppActions, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useBackOnline } from '#/state/useBackOnline';

// The lists to choose places from. Each is asked for again when its question changes; what it held stays until then.

type ListType = 'SEARCH_CITY_LIST_REQUEST' | 'POPULAR_DISTRICT_FOR_CITY_REQUEST';

/** Sends a question whenever it is a new one, and again on `retry`. */
function useList<T extends ListType, Question extends object>(
  type: T,
  question: Question | undefined,
  payload: (question: Question) => AppActions[T],
  ok: (body: AnswerOf<T>) => void,
  failed?: () => void,
) {
  const [hasFailed, setHasFailed] = useState(false);
  const { send, busy } = useAnswer(type, {
    // A long list is drawn bit by bit, so that letters typed meanwhile appear at once.
    ok: body => startTransition(() => ok(body)),
    failed() {
      setHasFailed(true);
      failed?.();
    },
  });
  const ask = () => {
    setHasFailed(false);
    if (question) (send as (payload: AppActions[T]) => void)(payload(question));
  };
  const begin = useEffectEvent(ask);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new question is asked anew
  useEffect(() => begin(), [JSON.stringify(question)]);
  useBackOnline(() => {
    if (hasFailed) ask();
  });
  return { busy, hasFailed, retry: ask };
}

const SIZE = { pageSize: 15, newAutoSuggest: true };
/** A keyboard leaves room for no more. */
const MATCHES = { ...SIZE, pageSize: 10 };

type Search = {
  text: string;
  propertyFor: string;
  /** Finds only districts of this city. */
  cityId?: Id | null;
};

/** The places, and the listings by their number, that a typed text finds. */
export function useFoundPlaces({ text, propertyFor, cityId }: Search) {
  const [held, setHeld] = useState<{ find: string; found: readonly Suggestion[] }>();
  const searchText = text.trim();
  const list = useList(
    fetchSearchCityList.type,
    searchText ? { searchText, propertyFor, ...MATCHES, ...(cityId && { cityId }) } : undefined,
    searchData => ({ data: { suggest: true, searchData } }),
    ({ data }) => setHeld({ find: searchText, found: data ?? [] }),
    () => setHeld(undefined),
  );
  /** `find` is the text that was answered last. */
  return { ...list, find: held?.find, found: searchText ? held?.found : undefined };
}

/** The whole country and its popular cities. */
export function useTopLocations(propertyFor: string) {
  const cities = useApp(selectCities);
  const list = useList(
    fetchSearchCityList.type,
    { propertyFor },
    searchData => ({ data: { searchData } }),
    () => {},
  );
  const popular = cities?.filter(({ popular }: City) => popular);
  // Cities that are held stay when the next answer fails.
  return {
    ...list,
    hasFailed: list.hasFailed && !popular,
    found: popular && [...returnSaudiRegionSelected(), ...popular],
  };
}

type Around = {
  /** Nothing is asked without a city. */
  cityId?: Id | null;
  /** Ids of the districts chosen so far. */
  chosen: readonly (Id | null | undefined)[];
  propertyFor: string;
};

/** The districts to offer next: those near the chosen ones, or the popular ones of the city while none is chosen. */
export function useNextDistricts({ cityId, chosen, propertyFor }: Around) {
  const [held, setHeld] = useState<{ cityId?: Id | null; found: readonly Suggestion[] }>();
  const take = ({ data }: CityAnswer) => setHeld({ cityId, found: data?.allCities ?? [] });
  const districtId = chosen.filter(id => id != null);
  const popular = useList(
    findPopularDistrictsForCity.type,
    cityId && !districtId.length ? { propertyFor, cityId, searchText: '', ...SIZE } : undefined,
    bodyData => ({ data: { bodyData } }),
    take,
  );
  const nearby = useList(
    fetchSearchCityList.type,
    cityId && districtId.length ? { propertyStatus: propertyFor, cityId, districtId } : undefined,
    question => fetchNearbyDistricts(question).payload,
    take,
  );
  const isFree = (district: Suggestion) => !districtId.some(id => same(id, district.districtId));
  return {
    ...(districtId.length ? nearby : popular),
    found: held && same(held.cityId, cityId) ? held.found.filter(isFree) : undefined,
  };
}
