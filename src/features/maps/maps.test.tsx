/*
 * Renders the map pages and widgets against a real store and held requests, then checks what a
 * user sees, hears or sends on. `show` mounts an element and hands back the list of its requests,
 * which a test answers or fails in the order it needs. Navigation and event tracking are mocked,
 * so their calls can be read. Map movements are simulated by firing the native map's own event.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { holdRequests } from '#/testing/outsideServices';
import { start } from '#/testing/store';
import { MapLocation } from './kit/MapLocation';
import { PropertyDetailPageBigMapApprox } from './screens/BigMap';
import { SurroundingArea } from './screens/SurroundingArea';
import { ListingMap } from './widgets/location/ListingMap';
import { LocationAndNearbyWidget } from './widgets/nearby/LocationAndNearbyWidget';
import { ExpandMapLocation } from './widgets/picker/ExpandMapLocation';

/**
 * The name must begin with `mock`, or Jest refuses its use inside the hoisted factory below.
 */
const mockNavigate = jest.fn();
jest.mock('#/services/navigation', () => ({ useAppNavigation: () => ({ navigate: mockNavigate }) }));
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: jest.fn(),
}));
// The real flags are kept except for two, which are switched on so that the search field and the
// points of interest are rendered.
jest.mock('#/services/flags', () => {
  const real = jest.requireActual('#/services/flags');
  return {
    ...real,
    flags: { ...real.flags, MAP_NEARBY_INPUT_ENABLED: true, IS_AMENITIES_MAPBOX_ENABLED: true },
  };
});
// Puts `fetch` back after each test, so that one test's held requests can't reach the next.
afterEach(() => jest.mocked(fetch).mockRestore());

const home = { id: 1, location: { lat: 24.8, lon: 46.6 } };
const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

/**
 * Requests are held before the render, because a component may send one as it mounts. The empty
 * `act` then lets effects and settled promises finish. The returned list keeps growing, so
 * `calls.at(-1)` is the newest request at the moment it is read.
 */
async function show(element: ReactElement) {
  const { inStore } = start();
  const calls = holdRequests(act);
  render(element, { wrapper: inStore });
  await act(async () => {});
  return calls;
}

/**
 * The centre is longitude first. `userInteraction` marks the move as the user's own rather than a
 * flight of the camera.
 */
const moveMap = (center: number[], zoom: number) =>
  fireEvent(screen.getByTestId('map'), 'regionDidChange', {
    nativeEvent: { center, zoom, userInteraction: true },
  });

test('the block and its full-screen map share one request and one choice', async () => {
  const block = <LocationAndNearbyWidget data={home} />;
  const calls = await show(block);
  press(strings('surrounding.openMap'));
  // Navigation is mocked, so the page never opens by itself: its params are taken from the second
  // argument of the call and given to the page by hand.
  const params = mockNavigate.mock.lastCall[1];
  screen.rerender(<SurroundingArea route={{ params }} />);
  await calls[0]!.answer({
    results: [{ name: 'Shop', geometry: { location: { lat: 24.81, lng: 46.6 } } }, {}],
  });
  // The places have arrived but no category is chosen, so no marker may show. After the press
  // there is one marker for two results, as the empty result has no position.
  expect(screen.queryByTestId('place-store')).toBeNull();
  press(strings('surrounding.shopping'), 'checkbox');
  expect(screen.getAllByTestId('place-store')).toHaveLength(1);
  expect(calls).toHaveLength(1);
});

test('the exact map offers the categories that have places, and tracks only switching one on', async () => {
  const calls = await show(<ListingMap propertyData={home} exact />);
  // The categories are requested one after another, so each answer is needed before the next
  // request exists. Only index 3, the mosques, gets a place, which leaves a single checkbox for
  // `getByRole` to find.
  for (const index of [0, 1, 2, 3, 4])
    await calls[index]!.answer({ features: index === 3 ? [{ center: [46.61, 24.8] }] : [] });
  // Events sent while the map was loading are forgotten, so that only the two presses count. The
  // first shows one marker and the second none, yet one event is expected.
  jest.mocked(trackEventName).mockClear();
  for (const count of [1, 0]) {
    await act(async () => fireEvent.press(screen.getByRole('checkbox')));
    expect(screen.queryAllByTestId('place-mosque')).toHaveLength(count);
  }
  expect(jest.mocked(trackEventName).mock.calls.map(call => [call[0], call.at(-1)])).toEqual([
    [events.AMENITY_OPTIONS, { amenity_name: 'mosque' }],
  ]);
});

test('a searched place gets its route; one without a position clears it, and one too far gets a message', async () => {
  const calls = await show(<PropertyDetailPageBigMapApprox route={{ params: { data: home } }} />);
  const field = screen.getByPlaceholderText(strings('searchInputMB.placeholderMB'));
  // Goes through a whole search: it types, answers with one suggestion, presses it by its readable
  // name and answers with the place. When the place has coordinates, the next newest request is
  // the one for its route.
  const choose = async (feature_name: string, coordinates = [46.7, 24.9]) => {
    fireEvent(field, 'focus', {});
    fireEvent.changeText(field, 'x');
    await calls.at(-1)!.answer({ suggestions: [{ feature_name }] });
    press(feature_name.replace('-', ' '));
    await calls.at(-1)!.answer({ features: [{ geometry: { coordinates }, properties: { feature_name } }] });
  };
  await choose('Al-Noor');
  const geometry = {
    coordinates: [
      [46.6, 24.8],
      [46.7, 24.9],
    ],
  };
  await calls.at(-1)!.answer({ routes: [{ geometry, distance: 950, duration: 40 }] });
  expect(screen.getByLabelText(`Al Noor, 0.95 ${strings('propertyDetail.km')}`)).toBeTruthy();

  // Empty coordinates give no point to drive to, so the earlier route's callout must go without a
  // further answer.
  await choose('Nowhere', []);
  expect(screen.queryByTestId('routeCallout')).toBeNull();

  // A request that fails without a status shows no message here, unlike the 422 below.
  await choose('Offline');
  await calls.at(-1)!.fail();
  expect(screen.queryByText(strings('app.somethingWentWrong'))).toBeNull();

  await choose('London');
  await calls.at(-1)!.answer({}, 422);
  expect(screen.queryByTestId('routeCallout')).toBeNull();
  expect(screen.getByText(strings('surrounding.distanceExceeded'))).toBeTruthy();
});

// The area appears 1500 ms after the map is ready, in real time. That is longer than the default
// second of a `find` query, hence the longer timeout.
test('the round area of an approximate listing waits for the opening flight', async () => {
  const data = { ...home, isApproxLocation: true };
  await show(<PropertyDetailPageBigMapApprox route={{ params: { data } }} />);
  const area = strings('surrounding.approximateArea');
  expect(screen.queryByLabelText(area)).toBeNull();
  await screen.findByLabelText(area, {}, { timeout: 4000 });
});

// All three presses reach `onPress`, but the first has no point to confirm. The second comes while
// the address is still awaited, so it passes the point with an empty name, and the third has both.
test('the picker confirms nothing until a point is chosen, then the point that the map rests on', async () => {
  const [confirmLocation, onPress] = [jest.fn(), jest.fn()];
  const calls = await show(<ExpandMapLocation visible onPress={onPress} confirmLocation={confirmLocation} />);
  const confirm = () => press(strings('postProperty.form.confirmLocation'));
  confirm();
  moveMap([46.5, 24.5], 14);
  confirm();
  await calls[0]!.answer({ features: [{ place_name: 'Irqah' }] });
  confirm();
  const point = { lat: 24.5, lng: 46.5 };
  expect(confirmLocation.mock.calls).toEqual([
    [point, ''],
    [point, 'Irqah'],
  ]);
  expect(onPress).toHaveBeenCalledTimes(3);
});

// The first move ends at zoom 14 and counts as a drag. The second ends at 15, and this change of
// zoom makes it a pinch, so its centre is not passed on.
test('in the embedded picker a drag moves the point, and a pinch does not', async () => {
  const pinSetLocation = jest.fn();
  await show(<MapLocation location={home.location} pinSetLocation={pinSetLocation} />);
  moveMap([46.61, 24.81], 14);
  await act(async () => moveMap([46.62, 24.82], 15));
  expect(pinSetLocation.mock.calls).toEqual([[{ lat: 24.81, lon: 46.61 }]]);
});
