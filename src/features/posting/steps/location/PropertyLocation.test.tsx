import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Kept } from '#/components/pages/Kept';
import type { Point } from '#/platform/mapTypes';
import { CITY_ZONE_URL } from '#/services/endpoints/places';
import { PP_DISTRICT_LIST_URL, PP_LOCATION_URL } from '#/services/endpoints/posting';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { savePPDataLocally } from '../../state/listing';
import { PropertyLocation } from './PropertyLocation';

let mockMove: (point: Point) => void;
let mockCentre: Point;
type MapProps = { handlelocationCords: typeof mockMove; centerCordinates: Point };
jest.mock('#/features/maps/widgets/picker/MapBoxMapComponent', () => ({
  MapBoxMapComponent({ handlelocationCords, centerCordinates }: MapProps) {
    mockMove = handlelocationCords;
    mockCentre = centerCordinates;
    return null;
  },
}));

afterEach(() => jest.useRealTimers());

/** The step of a draft whose pin was just moved, with Next pressed twice before the address has come. */
async function begin() {
  const { calls, onPage } = start();
  const step = (isShown: boolean) => (
    <Kept isShown={isShown}>
      <PropertyLocation propertyId="8" draftProperty />
    </Kept>
  );
  const { rerender } = render(step(true), { wrapper: onPage });
  await calls.find(({ path }) => path === PP_LOCATION_URL)?.answer({});
  jest.useFakeTimers();
  const move = (point: Point) => act(() => mockMove(point));
  const next = () => act(async () => fireEvent.press(screen.getByText(strings('postProperty.form.next'))));
  move([46.1, 24]);
  await next();
  await next();
  return {
    move,
    next,
    show: (isShown: boolean) => rerender(step(isShown)),
    lookups: () => calls.filter(({ path }) => path.includes('46.')),
    saved: () => calls.flatMap(({ path, body }) => (path === PP_LOCATION_URL && body.id ? [body] : [])),
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    answerSave: () => calls.at(-1)?.answer({}),
  };
}

test('Next waits for the address of the newest point, and not for long', async () => {
  const { move, lookups, saved, wait, answerSave } = await begin();
  wait(2000);
  move([46.2, 24]);
  wait(2000);
  expect(saved()).toEqual([]);
  wait(1000);
  expect(saved()).toMatchObject([{ long: 46.2, address: '' }]);
  expect(lookups()).toHaveLength(2);
  await answerSave();
});

test('whoever goes back while Next waits stays there, and an address that failed is looked up again', async () => {
  const { next, show, lookups, saved, wait } = await begin();
  show(false);
  wait(4000);
  show(true);
  wait(4000);
  expect(saved()).toEqual([]);
  await lookups().at(-1)?.fail();
  await next();
  expect(saved()).toEqual([]);
  await lookups().at(-1)?.fail();
  expect(saved()).toHaveLength(1);
  expect(lookups()).toHaveLength(3);
});

test('the map opens in the listing’s district, and in its city until the districts have come', async () => {
  const { store, calls, onPage } = start();
  const formData = { cityId: 5, districtId: 51 };
  store.dispatch(savePPDataLocally({ key: 'propertyBasicDetails', formData }));
  render(<PropertyLocation propertyId="9" draftProperty />, { wrapper: onPage });
  const answer = (path: string, data: unknown) => calls.find(call => call.path === path)?.answer(data);
  await answer(PP_LOCATION_URL, {});
  await answer(CITY_ZONE_URL, [{ id: 5, name: 'Tabuk', centerCoordinates: { lat: 28.4, lon: 36.6 } }]);
  expect(mockCentre).toEqual([36.6, 28.4]);
  await answer(PP_DISTRICT_LIST_URL, [{ id: 51, name: 'Al Muruj', lat: 28.42, lon: 36.53 }]);
  expect(mockCentre).toEqual([36.53, 28.42]);
});
