/*
 * Runs the maps' state and hooks without any page, to check what happens when responses come late,
 * out of order or not at all. `holdRequests` collects each request in the order of sending, and
 * the tests answer them by index, often the newest first. The rule behind most cases is that an
 * older response must not replace the result of a newer request.
 */
import { act, renderHook } from '@testing-library/react-native';
import { findPlaces, mapServiceDirections } from '#/services/placeService/mapService';
import { strings } from '#/services/texts';
import { holdRequests } from '#/testing/outsideServices';
import { start } from '#/testing/store';
import { getAllPOIsAction, selectDeselectPoiBtnAction } from './state/pointsOfInterest';
import { ButtonList, createSurroundings } from './state/surroundings';
import { useDrivingRoute } from './useDrivingRoute';
import { usePickedPoint } from './usePickedPoint';
import { usePlaceSearch } from './usePlaceSearch';

const mockShown = jest.fn();
// The factory runs while the imports load, before `mockShown` has its value. The arrow function
// puts off reading it until a banner is shown.
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

afterEach(() => jest.restoreAllMocks());

/**
 * The longitude is a string with more decimals than are sent: the first test expects 46.12346 in
 * the request, and 24.7 without added zeros.
 */
const location = { lat: 24.7, lon: '46.123456789' };

test('points of interest keep the categories that have places, and one failure drops them all', async () => {
  const { store } = start();
  const calls = holdRequests(act);
  const state = () => store.getState().mapboxPropertyDetail;
  store.dispatch(getAllPOIsAction(location));
  // Indexes 0 to 2 have no places, so only ids 3 and 4 remain. The ids keep their first values and
  // aren't positions in the shortened list, so toggling 3 selects the mosques and toggling 0
  // matches nothing.
  for (const index of [0, 1, 2, 3, 4])
    await calls[index]!.answer({ features: index > 2 ? [{ text: 'A' }] : [] });
  expect(calls[0]!.url.searchParams.get('proximity')).toBe('46.12346,24.7');
  store.dispatch(selectDeselectPoiBtnAction({ id: 3 }));
  store.dispatch(selectDeselectPoiBtnAction({ id: 0 }));
  expect(state()).toMatchObject({
    nearbyPOIButtonList: [
      { id: 3, kind: 'mosque', isSelected: true },
      { id: 4, kind: 'school', isSelected: false },
    ],
    togglePoiMarker: false,
  });

  // The second load succeeds for one category and is refused for the next. The result is an empty
  // list, not a partial one, and no third request follows: 5 calls and 2 more make 7.
  store.dispatch(getAllPOIsAction(location));
  await calls[5]!.answer({ features: [{}] });
  await calls[6]!.answer({ message: 'Invalid token' }, 401);
  expect(state()).toMatchObject({ nearbyPOIButtonList: [] });
  expect(calls).toHaveLength(7);
});

// Opening twice sends one request for the first category, and each toggle adds one for its own.
// They are answered in reverse order, so each response must find its own category.
test('surroundings request each category once, retry a failed one, and never show another listing’s places', async () => {
  const calls = holdRequests(act);
  const first = createSurroundings(1, location);
  first.open();
  first.open();
  first.toggle(1);
  first.toggle(2);
  await calls[2]!.answer({ results: [{ name: 'Mosque' }] });
  await calls[1]!.fail();
  await calls[0]!.answer({ results: [{ name: 'Shop' }] });
  // By the time this toggle is done the failed restaurants have been requested again, as the
  // fourth call, while the categories that got an answer have not.
  first.toggle(0);
  expect(calls.map(({ url }) => url.searchParams.get('types'))).toEqual([
    'store',
    'restaurant',
    'mosque',
    'restaurant',
  ]);
  await calls[3]!.answer({ results: [] });
  // The retry succeeds with no places, so the lengths are 1 for the store, 0 for the restaurants
  // and 1 for the mosque.
  expect(first.entries().map(({ data }) => data.length)).toEqual([1, 0, 1, 0, 0]);

  // The entries passed in hold places of listing 1, so listing 2 must start without them.
  expect(
    createSurroundings(2, location, first.entries())
      .entries()
      .flatMap(({ data }) => data),
  ).toEqual([]);
  // The toggles above must not have changed the list that all listings start from.
  expect(ButtonList.some(({ isSelected }) => isSelected)).toBe(false);
});

test('only the newest text’s response or failure counts', async () => {
  const calls = holdRequests(act);
  const { result } = renderHook(() => usePlaceSearch(findPlaces));
  // The blank text sends nothing, so `calls[2]` belongs to 'al m'. The older responses come after
  // it and must change nothing, whether they are empty or failures.
  for (const text of [' ', 'a', 'al', 'al m']) act(() => void result.current.type(text));
  await calls[2]!.answer({ suggestions: [{ feature_name: 'Al Malqa' }] });
  await calls[1]!.answer({ suggestions: [] });
  await calls[0]!.fail();
  expect(result.current).toMatchObject({
    text: 'al m',
    suggestions: [{ name: 'Al Malqa' }],
    hasNoMatch: false,
  });

  // When the newest request fails, the old suggestions go, but `hasNoMatch` stays false: a failure
  // doesn't prove that no place matches.
  act(() => void result.current.type('al ma'));
  await calls[3]!.fail();
  expect(result.current).toMatchObject({
    text: 'al ma',
    suggestions: [],
    isSearching: false,
    hasNoMatch: false,
  });
});

// The text and the suggestion must survive the failed request for the place, or the user would
// have to type again.
test('a suggestion whose place got no answer can be picked again', async () => {
  const calls = holdRequests(act);
  const { result } = renderHook(() => usePlaceSearch(findPlaces));
  act(() => void result.current.type('al m'));
  await calls[0]!.answer({ suggestions: [{ feature_name: 'Al Malqa', action: { body: {} } }] });
  const [suggestion] = result.current.suggestions;
  act(() => void result.current.pick(suggestion!));
  await calls[1]!.fail();
  expect(mockShown).toHaveBeenCalledWith(
    expect.objectContaining({ text: strings('app.somethingWentWrong') }),
  );
  expect(result.current).toMatchObject({ text: 'al m', suggestions: [suggestion], isSearching: false });
});

// The point changes without waiting for an address, and the saved name goes at once as it belongs
// to the old point. The address of the first move arrives last and is ignored.
test('a moved pin counts at once, and gets no earlier move’s address', async () => {
  const calls = holdRequests(act);
  const { result } = renderHook(() => usePickedPoint({ point: [46, 24], name: 'Saved' }));
  act(() => void result.current.follow([46.1, 24]));
  act(() => void result.current.follow([46.2, 24]));
  await calls[1]!.fail();
  await calls[0]!.answer({ features: [{ place_name: 'Earlier' }] });
  expect(result.current).toMatchObject({ point: [46.2, 24], name: '' });
});

// A response of status 200 with no routes is handled like a refusal: the route and the destination
// go, and `onFailed` gets the 200.
test.each([
  [422, { message: 'Too far' }],
  [200, { routes: [] }],
])('the newest destination decides the route, and status %d with %j clears it', async (status, body) => {
  const calls = holdRequests(act);
  const onFailed = jest.fn();
  const { result } = renderHook(() => useDrivingRoute([46, 24], mapServiceDirections, { onFailed }));
  const driveTo = (name: string) => act(() => void result.current.driveTo({ point: [47, 25], name }));
  // The distances tell the responses apart: 2 metres belong to B, the newest, and 1 to A, whose
  // response comes later and must be ignored.
  const route = (distance: number) => ({
    routes: [
      {
        distance,
        geometry: {
          coordinates: [
            [46, 24],
            [47, 25],
          ],
        },
      },
    ],
  });
  driveTo('A');
  driveTo('B');
  await calls[1]!.answer(route(2));
  await calls[0]!.answer(route(1));
  expect(result.current.route).toMatchObject({ metres: 2, to: { name: 'B' } });

  driveTo('C');
  await calls[2]!.answer(body, status);
  expect([result.current.route, result.current.destination]).toEqual([undefined, undefined]);
  expect(onFailed.mock.calls).toEqual([[status]]);
});
