import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { makePlace } from '#/domain/places/places';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { CityDistrictSearchScreen } from './CityDistrictSearchScreen';
import { SearchFilterScreen } from './SearchFilterScreen';

jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  isRTL: () => false,
}));
beforeEach(() => {
  jest.useFakeTimers();
  setI18nConfig('en');
});
afterEach(() => jest.restoreAllMocks());

const riyadh = makePlace('city', { cityId: 1, city: 'Riyadh', name: 'Riyadh' });
const districts = ['Olaya', 'Malqa', 'Narjis', 'Sahafah', 'Aqiq', 'Yasmin'].map((name, i) =>
  makePlace('district', { cityId: 1, city: 'Riyadh', districtId: i + 1, name }),
);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function show(page: ReactElement) {
  const world = start();
  const navigation = {
    navigate: jest.fn(),
    goBack: jest.fn(),
    isFocused: () => true,
    addListener: () => () => {},
  };
  render(<NavigationContext value={navigation as never}>{page}</NavigationContext>, {
    wrapper: world.inStore,
  });
  return { ...world, navigation };
}

test('picked districts are searched in their order and by their own names, and their city is remembered', async () => {
  const { store, calls, navigation } = show(
    <SearchFilterScreen route={{ params: { isCommercialSelected: 'commercial' } }} />,
  );
  await calls.at(-1)?.answer({ allCities: [{ ...riyadh, popular: true }] });
  press('Riyadh');
  const [olaya, malqa] = districts;
  await calls.at(-1)?.answer({ allCities: [olaya, { ...malqa, disName: 'Al Malqa' }] });
  press('Malqa');
  press('Olaya');
  press('City, Riyadh');
  act(() => navigation.navigate.mock.lastCall?.[1].onCitySelect(riyadh));
  fireEvent.press(screen.getByRole('tab', { name: /In your words/ }));
  fireEvent.press(screen.getByRole('tab', { name: /By place/ }));
  press('Show homes');
  const { searchRevamapReducer, recentSearchReducer, userInfoReducer } = store.getState();
  expect(searchRevamapReducer.srpSelectedLocationList).toMatchObject([
    { title: 'Al Malqa', districtId: 2 },
    { title: 'Olaya, Riyadh', districtId: 1 },
  ]);
  expect(recentSearchReducer.recentSearchCityData).toMatchObject([
    { cityId: 1, districtData: [{ districtId: 2 }, { districtId: 1 }] },
  ]);
  expect(userInfoReducer.srpPropertyCategory).toBe('commercial');
});

test('no sixth district is offered, and only what is applied is handed back', async () => {
  const districtSelected = jest.fn();
  const params = { isDistrict: true, selectedCity: riyadh, districtSelected };
  const { calls, navigation } = show(<CityDistrictSearchScreen route={{ params }} />);
  await calls.at(-1)?.answer({ allCities: districts });
  for (const name of ['Olaya', 'Malqa', 'Narjis', 'Sahafah', 'Aqiq']) press(name);
  expect(screen.getByText(/up to 5 districts/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Yasmin' })).toBeNull();
  press('Remove Olaya, Riyadh');
  expect(districtSelected).not.toHaveBeenCalled();
  press('Apply');
  expect(districtSelected).toHaveBeenCalledWith(districts.slice(1, 5));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
