import { act, renderHook } from '@testing-library/react-native';
import { updateAuctionLocation } from '#/features/session/state/user';
import { getLocale } from '#/services/texts';
import { start } from '#/testing/store';
import { useAuctionPlace } from './useAuctionCities';

test('a city that was chosen in the other language is called by its name in this one', () => {
  const { store, inStore } = start();
  store.dispatch(updateAuctionLocation({ cityId: 274, cityName: 'Other', cityNameAr: 'Other' }));
  const { result } = renderHook(useAuctionPlace, { wrapper: inStore });
  expect(result.current).toBe('Other');
  const type = getLocale() === 'ar' ? 'ALL_CITY_LIST_ARABIC_SUCCESS' : 'ALL_CITY_LIST_ENGLISH_SUCCESS';
  const allCities = [{ cityId: 274, title: 'Jeddah' }];
  act(() => void store.dispatch({ type, payload: { searchCityList: { data: { allCities } } } } as never));
  expect(result.current).toBe('Jeddah');
});
