import type { Feature } from 'geojson';
import { makePlace, type Places } from '#/domain/places/places';
import { readCopy } from '#/features/search/state/copies';
import { searchActions } from '#/features/search/state/copyTable';
import type { Region } from '#/platform/mapTypes';
import { MAPBOX_PROPERTIES_FILTER_URL } from '#/services/endpoints/maps';
import { start } from '#/testing/store';
import { collectionOf, makeGeoJSONOfMarker, type PropertyMarkerFeature } from '../pins';
import { countMarkers } from './countMarkers';
import { createMapSearch, type MapScene } from './mapSearch';
import { markDistricts } from './outlines';

/** An outline that reaches one degree east and north of its corner. */
const outline = (west: number, properties: object): Feature => ({
  type: 'Feature',
  properties: { city_id: 1, ...properties },
  geometry: {
    type: 'Polygon',
    coordinates: [
      [
        [west, 24],
        [west + 1, 25],
      ],
    ],
  },
});
const CITY = collectionOf([
  outline(46, { type: 'zone', zone_id: 1 }),
  outline(46, { type: 'district', zone_id: 1, district_id: 11 }),
  outline(47, { type: 'district', zone_id: 1, district_id: 12 }),
  outline(48, { type: 'district', zone_id: 2, district_id: 13 }),
]);
const city = [makePlace('city', { cityId: 1, name: 'Riyadh' })];
const districts = (...ids: number[]) =>
  ids.map(districtId => makePlace('district', { cityId: 1, districtId }));
const [PIN] = makeGeoJSONOfMarker([{ id: 5, location: { lat: 24.5, lon: 46.5 } }]).features;

function openMap(places: Places, copy: 'results' | 'projects' = 'results') {
  const { store, calls } = start();
  for (const action of searchActions(copy, { places, purpose: 'rent' })) store.dispatch(action);
  store.dispatch({ type: 'GET_ALL_CITIES_KML_SUCCESS', payload: { data: CITY } });
  let scene: MapScene = {};
  const camera = { fit: jest.fn(), flyTo: jest.fn() };
  const search = createMapSearch({
    copy,
    store,
    onChange: next => {
      scene = next;
    },
  });
  search.setCamera(camera);
  search.showChosenPlaces();
  return {
    store,
    search,
    camera,
    scene: () => scene,
    asked: () =>
      calls.filter(({ path }) => path.endsWith(MAPBOX_PROPERTIES_FILTER_URL)).map(({ body }) => body),
    move: (latitude: number, zoom: number, isUserInteraction = true) =>
      search.onRegionDidChange({
        center: [46, latitude],
        zoom,
        bounds: [45, 23, 47.123456, 25],
        isUserInteraction,
      }),
  };
}

// Requests stay unanswered here, and their time-outs would outlive the tests.
jest.useFakeTimers();
afterEach(() => jest.restoreAllMocks());

test.each(['results', 'projects'] as const)(
  'chosen districts are framed and searched with the %s copy',
  copy => {
    const { camera, asked, move } = openMap(districts(11, 12), copy);
    move(24.5, 11, false);
    expect(camera.fit).toHaveBeenCalledWith([46, 24, 48, 25], expect.objectContaining({ duration: 1000 }));
    expect(asked()).toMatchObject([
      {
        districtId: [11, 12],
        cityId: 1,
        geo_bounding_box: null,
        propertyFor: 'rent',
        pageSize: 50,
        zoomLevel: 13,
      },
    ]);
  },
);

test.each([
  ['a search that keeps to a part of its city shows that part alone', { zoneId: 2 }, [48, 24, 49, 25]],
  ['a search in a city shows all of it', {}, [46, 24, 49, 25]],
])('%s, until a part is tapped', (_, part, framed) => {
  const { search, camera, asked, move } = openMap([makePlace('city', { cityId: 1, ...part })]);
  expect(camera.fit).toHaveBeenCalledWith(framed, expect.anything());
  expect(asked().at(-1)).toMatchObject({ cityId: 1, ...part });
  search.onPressAreaPolygon({ city_id: 1, zone_id: 1 });
  move(24, 10, false);
  expect(asked().at(-1)).not.toHaveProperty('zoneId');
  expect(asked().at(-1)).toMatchObject({ geo_bounding_box: { top_left: { lat: '25.00000' } } });
});

test('a move by the user asks for the visible box and no place', () => {
  const { asked, move } = openMap(districts(11));
  move(24, 14.9);
  expect(asked()[1]).toMatchObject({
    districtId: [],
    cityId: null,
    zoomLevel: 14,
    geo_bounding_box: {
      top_left: { lat: '25.00000', lon: '45.00000' },
      bottom_right: { lat: '23.00000', lon: '47.12346' },
    },
  });
});

test('after a look at the list the map shows the same area, until places are chosen', () => {
  const { store, move, asked, search: before } = openMap(city);
  move(24.1, 14);
  before.onPressSelectedPropertyMarker(PIN as PropertyMarkerFeature);
  move(24, 14);
  const camera = { fit: jest.fn(), flyTo: jest.fn() };
  const search = createMapSearch({ copy: 'results', store, onChange: () => {} });
  search.setCamera(camera);
  const begin = () => {
    search.showChosenPlaces();
    return [search.overview(), asked().at(-1), camera.fit.mock.calls.length];
  };
  const inBox = { cityId: null, zoomLevel: 14, geo_bounding_box: { top_left: { lon: '45.00000' } } };
  expect(begin()).toMatchObject([{ center: [46, 24], zoom: 14 }, inBox, 0]);
  for (const action of searchActions('results', { places: [...city] })) store.dispatch(action);
  expect(begin()).toMatchObject([undefined, { cityId: 1, geo_bounding_box: null }, 1]);
});

test.each([
  ['far at zoom 4', 4, 4, 1, 0],
  ['far at zoom 5', 5, 5, 1, 1],
  ['50 m at zoom 9', 9, 9, 0.00045, 0],
  ['50 m at zoom 12', 12, 12, 0.00045, 1],
  ['zooming on the spot', 12.2, 12.7, 0, 1],
])('a move of the whole-country map: %s', (_, before, zoom, degrees, requests) => {
  const { asked, move } = openMap([]);
  move(24, before, false);
  move(24 + degrees, zoom);
  expect(asked()).toHaveLength(requests);
});

test('a card survives moves for five seconds; the next move closes it, and the one after asks for pins', () => {
  const { search, camera, scene, asked, move } = openMap(city);
  search.onPressSelectedPropertyMarker(PIN as PropertyMarkerFeature);
  expect(camera.flyTo).toHaveBeenCalledWith([46.5, 24.5], { padding: { bottom: 300 }, duration: 500 });
  move(24.1, 12);
  expect(scene().card?.pin).toBe(PIN);
  jest.advanceTimersByTime(5000);
  move(24.2, 12);
  expect([scene().card, asked().length]).toEqual([undefined, 1]);
  move(24.3, 12);
  expect(asked()).toHaveLength(2);
});

test('a tap beside an open card closes it, and the next one chooses the place', () => {
  const { search, store, scene } = openMap(city);
  const places = () => readCopy(store.getState(), 'results').places;
  for (const tap of [
    () => search.onPressAreaPolygon({ city_id: 1, zone_id: 2, district_id: 13 }),
    () => search.onPressCityPolygon({ city_id: 2 }),
  ]) {
    const before = places();
    search.onPressSelectedPropertyMarker(PIN as PropertyMarkerFeature);
    tap();
    expect([scene().card, places()]).toEqual([undefined, before]);
    tap();
    expect(places()).not.toEqual(before);
  }
});

test('a tapped zone is framed, and a tapped district becomes the only place', () => {
  const { search, store, camera, asked } = openMap([...city, ...districts(11)]);
  search.onPressAreaPolygon({ city_id: 1, zone_id: 1 });
  expect(camera.fit.mock.lastCall[0]).toEqual([46, 24, 48, 25]);
  search.onPressAreaPolygon({
    city_id: 1,
    zone_id: 2,
    district_id: 13,
    name_ar: 'الملقا',
    name_en: 'الملقا',
  });
  const { places } = readCopy(store.getState(), 'results');
  expect(places).toMatchObject([{ districtId: 13, cityId: 1, srpTitle: 'الملقا', propertyFor: 'rent' }]);
  // The screen follows it.
  search.showChosenPlaces();
  expect(camera.fit.mock.lastCall[0]).toEqual([48, 24, 49, 25]);
  expect(asked().at(-1)).toMatchObject({ districtId: [13], cityId: 1, geo_bounding_box: null });
});

test('a tapped city becomes the only place; one without an id changes nothing', () => {
  const { search, store } = openMap(districts(11));
  const places = () => readCopy(store.getState(), 'results').places;
  search.onPressCount({ type: 'city' });
  expect(places()).toMatchObject([{ districtId: 11 }]);
  search.onPressCount({ type: 'city', cityId: 2, name_ar: 'جدة', name_en: 'جدة' });
  expect(places()).toMatchObject([{ cityId: 2, locationType: 'city', title: 'جدة', propertyFor: 'rent' }]);
});

test('chosen districts are retyped in a copy of the outlines', () => {
  const types = (outlines?: typeof CITY) => outlines?.features.map(({ properties }) => properties?.type);
  expect(types(markDistricts(CITY, ['12']))).toEqual(['zone', 'district', 'districtSelected', 'district']);
  expect(types(CITY)).not.toContain('districtSelected');
});

test.each([
  [4, [90]],
  [6.5, [90, 10]],
])('at zoom %s, of overlapping city markers the larger stays', (zoom, counts) => {
  const cities = [
    { count: 10, centerCoordinates: [21.4, 40.2] },
    { count: 90, centerCoordinates: [21.5, 39.2] },
  ];
  const shown = countMarkers({ cities }, { zoom } as Region, { hasChosenDistricts: false, settings: {} });
  expect(shown.map(({ count }) => count)).toEqual(counts);
});
