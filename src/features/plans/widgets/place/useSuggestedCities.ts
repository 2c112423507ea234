import { useEffect, useState } from 'react';
import type { City } from '#/domain/places/places';
import { fetchAutoSuggest } from '#/features/search/state/pickers';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { selectPlanPlaces } from '../../state/places';

const TYPING_PAUSE = 300;

/**
 * The cities that the server suggests for the typed text, which may be misspelt or in the other language. They are
 * taken from `cities`, because a suggestion has no zones. Empty until this text's response has arrived.
 */
export function useSuggestedCities(text: string, cities: readonly City[] = []) {
  const searchText = text.trim();
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(searchText), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [searchText]);

  const searchData = { propertyFor: consts.PROPERTY_BUY, searchText };
  useAsk(searchText !== '' && settled === searchText && fetchAutoSuggest({ searchData }));
  const isOwn = useIsHeld(fetchAutoSuggest.type, searchData);
  const suggestions = useApp(state => (isOwn ? selectPlanPlaces(state).autoSuggestList : undefined));
  return (suggestions ?? []).flatMap(({ cityId, districtId }) =>
    districtId ? [] : (cities.find(city => same(city.cityId, cityId)) ?? []),
  );
}
