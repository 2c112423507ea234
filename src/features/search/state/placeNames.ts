import type { Id } from '#/domain/listing/listingRecord';
import {
  isArabic,
  isWholeCountry,
  locationTypes,
  makePlace,
  type Place,
  type Places,
} from '#/domain/places/places';
import { createApi } from '#/services/api';
import { SEARCH_CITY_LIST_URL } from '#/services/endpoints/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import type { AppStore } from '#/state/store';
import type { CityAnswer, SuggestAnswer } from './cityLists';
import { readCopy } from './copies';
import { searchActions } from './copyTable';

const isForeign = (place: Place) => !isWholeCountry(place) && isArabic(place.title) !== isRTL();

async function ask<Body>(question: object) {
  const { data } = await createApi('plain').ask<Body>(SEARCH_CITY_LIST_URL, {
    propertyFor: consts.PROPERTY_BUY,
    ...question,
  });
  return data;
}

const isOne = (id?: Id | null, other?: Id | null) => same(id ?? '', other ?? '');

/** Districts are found by the name that they have; cities and their zones stand in the list of all. */
async function renamed(place: Place): Promise<Place> {
  const { locationType, title, srpTitle, cityId } = place;
  if (locationType === locationTypes.DISTRICT) {
    const question = { searchText: srpTitle || title, cityId, pageSize: 15, newAutoSuggest: true };
    const { data } = (await ask<SuggestAnswer>(question)) ?? {};
    const found = data?.find(({ districtId }) => isOne(districtId, place.districtId));
    return found ? { ...place, title: found.title, srpTitle: found.srpTitle, city: found.city } : place;
  }
  const { data } = (await ask<CityAnswer>({})) ?? {};
  const city = data?.allCities?.find(each => isOne(each.cityId, cityId));
  const zone = city?.zones?.find(({ id }) => isOne(id, place.zoneId));
  if (!city || (place.zoneId && !zone)) return place;
  return makePlace(locationType, { ...place, name: zone?.name ?? city.title, city: city.title });
}

async function renameIn({ getState, dispatch }: AppStore, copy: 'results' | 'projects') {
  const places: Places = readCopy(getState(), copy).places ?? [];
  if (!places.some(isForeign)) return;
  const named = await Promise.all(places.map(place => renamed(place).catch(() => place)));
  // Others may have been chosen meanwhile.
  if (readCopy(getState(), copy).places !== places) return;
  for (const action of searchActions(copy, { places: named })) dispatch(action);
}

/** Names the chosen places in the language of the app, as after a switch that keeps the search. */
export function renamePlaces(store: AppStore) {
  renameIn(store, 'results');
  renameIn(store, 'projects');
}
