import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { makePlace } from '#/domain/places/places';
import { updateLocation } from '#/features/search/state/context';
import { readCopy } from '#/features/search/state/copies';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { recorder } from '#/services/analytics';
import { findPosition } from '#/services/position';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { NewSearchProperty } from '../kit/NewSearchProperty';
import { LocationCard, ZoneTile } from '../kit/placeCards';
import { SearchField } from '../kit/SearchField';
import { MyCurrentLocation } from '../widgets/MyCurrentLocation';
import { PlaceInput } from '../widgets/PlaceInput';
import { RecentSearch } from '../widgets/RecentSearch';
import { LocationPage } from './LocationPage';

jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  isRTL: () => false,
}));
jest.mock('#/services/position');
beforeEach(() => {
  jest.useFakeTimers();
  setI18nConfig('en');
});
afterEach(() => jest.restoreAllMocks());

const riyadh = { ...makePlace('city', { cityId: 1, city: 'Riyadh', name: 'Riyadh' }), popular: true };
const districts = ['Olaya', 'Malqa'].map((name, i) =>
  makePlace('district', { cityId: 1, city: 'Riyadh', districtId: i + 1, name }),
);
const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

function show(page: ReactElement) {
  const world = start();
  const navigation = {
    navigate: jest.fn(),
    goBack: jest.fn(),
    isFocused: () => true,
    addListener: () => () => {},
  };
  const shown = render(<NavigationContext value={navigation as never}>{page}</NavigationContext>, {
    wrapper: world.inStore,
  });
  return { ...world, ...shown, navigation };
}

describe('the page of places', () => {
  /** The page with two chosen districts, as the first run opens it. */
  async function choose() {
    const page = show(<LocationPage route={{ params: { parentScreen: 'SRP List' } }} />);
    const { store, calls } = page;
    act(() => {
      store.dispatch(onBoardingScreenRender(true));
      store.dispatch({ type: 'SET_PROPERTY_SERACH_CRITERIA', payload: true });
    });
    await calls.at(-1)!.answer({ allCities: [riyadh] });
    expect(screen.queryByText('Show homes')).toBeNull();
    press(/^Riyadh/);
    await calls.at(-1)!.answer({ allCities: districts });
    press(/^Malqa/);
    await calls.at(-1)!.answer({ allCities: [districts[0]] });
    press(/^Olaya/);
    return page;
  }

  test('a confirmed choice is searched and remembered, and ends the first run', async () => {
    const { store, calls, navigation } = await choose();
    await calls.at(-1)!.answer({ allCities: [] });
    expect(screen.queryByText('No match found')).toBeNull();
    press('Show homes');
    const { searchRevamapReducer, recentSearchReducer, appConfigReducer, userInfoReducer } = store.getState();
    expect(searchRevamapReducer.srpSelectedLocationList).toEqual([districts[1], districts[0]]);
    expect(recentSearchReducer.recentSearchCityData).toMatchObject([
      { cityId: 1, title: 'Riyadh', districtData: [{ districtId: 2 }, { districtId: 1 }] },
    ]);
    expect(appConfigReducer.isPropertySerachCriteria).toBe(false);
    expect(userInfoReducer.isOnBoardingScreenRender).toBe(false);
    expect(navigation.navigate).toHaveBeenCalledWith('SRP_PAGE_ROUTE');
  });

  test('a choice that is left is dropped', async () => {
    const { store, navigation } = await choose();
    press('Back');
    expect(store.getState().searchRevamapReducer.srpSelectedLocationList).toBeUndefined();
    expect(store.getState().recentSearchReducer.recentSearchCityData).toBeNull();
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });

  test('from home a place is searched at once, for the purpose chosen above it', async () => {
    const { store, calls } = show(<LocationPage route={{ params: { parentScreen: 'HomePage' } }} />);
    press('Commercial', 'tab');
    press('Rent', 'radio');
    await calls.at(-1)!.answer({ allCities: [riyadh] });
    press(/^Riyadh/);
    const { searchRevamapReducer: places, userInfoReducer: user } = store.getState();
    expect([places.selectedLocationList, places.srpSelectedLocationList]).toEqual([[], [riyadh]]);
    expect([user.srpPropertyStatus, user.srpPropertyCategory]).toEqual(['rent', 'commercial']);
  });
});

test('typing asks once it pauses, and clearing at once', () => {
  const onSearch = jest.fn();
  show(<PlaceInput onSearch={onSearch} />);
  const input = screen.getByLabelText('Search');
  for (const text of [' ', 'r', 'ri']) fireEvent.changeText(input, text);
  expect(onSearch).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  fireEvent.changeText(input, 'riy');
  press('Clear');
  act(() => jest.advanceTimersByTime(400));
  expect(onSearch.mock.calls).toEqual([['ri'], ['']]);
});

describe('the place of the phone', () => {
  test('that only the settings open explains the way there', async () => {
    jest.mocked(findPosition).mockResolvedValue('blocked');
    show(<MyCurrentLocation onFound={() => {}} />);
    await act(async () => press('Use my location'));
    expect(screen.getByRole('button', { name: 'Open settings' })).toBeOnTheScreen();
  });

  test('that is looked for again shows so', async () => {
    jest.mocked(findPosition).mockImplementation(() => new Promise(() => {}));
    show(<MyCurrentLocation onFound={() => {}} />);
    jest.mocked(findPosition).mockResolvedValueOnce('granted');
    await act(async () => press('Use my location'));
    const button = screen.getByRole('button', { name: 'Use my location' });
    expect(button).not.toBeBusy();
    const tryAgain = jest.mocked(findPosition).mock.lastCall?.[1];
    act(() => void tryAgain?.());
    expect(button).toBeBusy();
  });

  test('that is known only after the page was left changes nothing', async () => {
    let tell: Parameters<typeof findPosition>[0] = () => {};
    jest.mocked(findPosition).mockImplementation(async then => {
      tell = then;
      return 'granted';
    });
    const { calls, unmount } = show(<MyCurrentLocation onFound={() => {}} />);
    await act(async () => press('Use my location'));
    unmount();
    tell({ latitude: 24, longitude: 46 });
    expect(calls).toHaveLength(0);
  });
});

test.each([
  ['a new search starts in the city that is known', { cityId: 1, zoneId: 4, districtId: 2 }],
  ['a new search without a known city only changes the purpose', undefined],
])('%s', (_, locationInfo) => {
  const { store, navigation } = show(<NewSearchProperty hasAuctions={false} />);
  if (locationInfo) act(() => store.dispatch(updateLocation(locationInfo)));
  expect(screen.queryByText('Auctions')).toBeNull();
  press('Rent');
  const user = store.getState().userInfoReducer;
  expect(user.propertyStatus).toBe('rent');
  expect(user.locationInfo).toEqual(
    locationInfo && expect.objectContaining({ cityId: 1, zoneId: null, districtId: null, kmlFor: 'zone' }),
  );
  const params = { openLocationPoup: Boolean(locationInfo), previous_screen: 'HomePage' };
  expect(navigation.navigate).toHaveBeenCalledWith('HomePage', params);
});

test.each<[number | string | undefined, boolean, boolean]>([
  [12, true, true],
  ['0', true, false],
  [undefined, true, false],
  [0, false, true],
])('a city with %p homes, on the search page %p, can be chosen: %p', (property_count, isSearchPage, can) => {
  const onPress = jest.fn();
  show(
    <LocationCard
      item={{ cityName: 'Abha', property_count }}
      isSearchPage={isSearchPage}
      onPress={onPress}
    />,
  );
  press(/^Abha/);
  expect(onPress).toHaveBeenCalledTimes(can ? 1 : 0);
});

test('a zone is chosen only within its own city', () => {
  const zone = { zoneId: 5, slectedZoneId: '5', count: 3, title: 'North', onZoneClick: () => {} };
  const { rerender } = show(<ZoneTile {...zone} previousCityId={1} newSelectedCityId="1" />);
  expect(screen.getByRole('button')).toHaveProp('aria-pressed', true);
  rerender(<ZoneTile {...zone} previousCityId={1} newSelectedCityId={2} />);
  expect(screen.getByRole('button')).toHaveProp('aria-pressed', false);
});

test('the location bar asks for a zone where the city has some', () => {
  const bar = { zoneHint: 'Choose a zone', listSwitchButton: true };
  const { rerender } = show(<SearchField {...bar} locationInfo={{ cityName: 'Riyadh', hasZone: true }} />);
  expect(screen.getByText('Choose a zone in Riyadh')).toBeOnTheScreen();
  rerender(<SearchField {...bar} locationInfo={{ cityName: 'Abha', hasZone: false }} />);
  expect(screen.getByText('Abha')).toBeOnTheScreen();
});

test('a recent commercial search is replayed as one, and its event names the country', async () => {
  const { store } = show(<RecentSearch propertyFor="sale" onReplayed={() => {}} />);
  const place = { countryId: [1], cityId: [1], city: ['Riyadh'] };
  const data = { ...place, propertyForSlug: 'sale', propertySubTypeSlug: ['warehouse'] };
  act(() => store.dispatch({ type: 'RECENT_SEARCH_ITEM', payload: { data } }));
  await act(async () => press(/^Riyadh/));
  expect(readCopy(store.getState(), 'results').category).toBe('commercial');
  expect(recorder.findLast(({ params }) => params.recent_search_value)?.params.country_id).toBe('1');
});
