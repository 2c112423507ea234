import { act, render } from '@testing-library/react-native';
import { makePlace } from '#/domain/places/places';
import { setVerifiedFilterAction } from '#/features/filters/state/count';
import { searchActions } from '#/features/search/state/copyTable';
import { MAPBOX_PROPERTIES_FILTER_URL } from '#/services/endpoints/maps';
import { events } from '#/services/names/events';
import { start } from '#/testing/store';
import { collectionOf } from './state/pins';
import { useMapSearch } from './useMapSearch';

jest.mock('@react-navigation/native', () => {
  const { createContext, use } = require('react');
  const MockFocus = createContext(true);
  return { ...jest.requireActual('@react-navigation/native'), MockFocus, useIsFocused: () => use(MockFocus) };
});
const { MockFocus } = jest.requireMock('@react-navigation/native');

const mockTold: object[] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (name: string, told: object) => mockTold.push({ name, ...told }),
}));

const MAPS = [
  { copy: 'results', cityId: 1 },
  { copy: 'projects', cityId: 2 },
] as const;
function OneMap({ copy }: { copy: string }) {
  useMapSearch(copy === 'projects');
  return null;
}
const Maps = ({ inFront }: { inFront: string }) =>
  MAPS.map(({ copy }) => (
    <MockFocus key={copy} value={copy === inFront}>
      <OneMap copy={copy} />
    </MockFocus>
  ));

test('a covered map leaves the outlines to the one in front, and asks for its own when it comes back', () => {
  const { store, calls, inStore } = start();
  for (const { copy, cityId } of MAPS)
    for (const action of searchActions(copy, { places: [makePlace('city', { cityId })] }))
      store.dispatch(action);
  const asked = () => calls.flatMap(({ path }) => path.match(/\/(\d+)_\w+\.json$/)?.[1] ?? []);

  const { rerender } = render(<Maps inFront="projects" />, { wrapper: inStore });
  expect(asked()).toEqual(['2']);
  const outline = { type: 'Feature', properties: { city_id: 2 }, geometry: null } as never;
  act(() =>
    store.dispatch({ type: 'GET_ALL_CITIES_KML_SUCCESS', payload: { data: collectionOf([outline]) } }),
  );
  act(() => store.dispatch(setVerifiedFilterAction({ isVerifiedSRP: true })));
  expect(asked()).toEqual(['2']);
  rerender(<Maps inFront="results" />);
  expect(asked()).toEqual(['2', '1']);
});

test('the event about a search tells how many homes the map has found for it, once', async () => {
  const { store, calls, inStore } = start();
  const choose = (cityId: number) =>
    searchActions('results', { places: [makePlace('city', { cityId })] }).forEach(store.dispatch);
  choose(1);
  render(<OneMap copy="results" />, { wrapper: inStore });
  const answer = (count: number) =>
    calls
      .findLast(({ path }) => path.endsWith(MAPBOX_PROPERTIES_FILTER_URL))!
      .answer({ properties: [], count });
  const told = () => mockTold.filter(each => 'name' in each && each.name === events.SRP_LOADED_EVENT);
  expect(told()).toEqual([]);
  await answer(312);
  act(() => choose(2));
  await answer(20);
  expect(told()).toMatchObject([
    { city_id: 1, search_result_displayed: 312 },
    { city_id: 2, search_result_displayed: 20 },
  ]);
});
