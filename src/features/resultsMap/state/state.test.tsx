import { getAllCitiesKML, mapBoxPolygonActions, mapBoxPropertiesActions } from '#/features/search/state/map';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { fetchSingleProperty } from './map';
import { selectDistrictOutlines } from './mapbox';
import { makeGeoJSONOfMarker, withPinOnTop } from './pins';

const location = { lat: '24.7', lon: '46.6' };
const home = (id: number, propertyInfo: object, more?: object) => ({ id, location, propertyInfo, ...more });
const project = (id: number, projectInfo: object, more?: object) => ({
  id,
  location,
  propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
  projectInfo,
  ...more,
});

afterEach(() => jest.restoreAllMocks());

test('premium pins are drawn last, one that comes twice once, and an unplaced or unreadable one not at all', () => {
  const noted = jest.spyOn(console, 'debug').mockReturnValue();
  const pins = makeGeoJSONOfMarker([
    project(1, { conversionPriceMin: 1_200_000 }, { packageData: { subsPkg: 'premium-project' } }),
    home(2, { conversionPrice: 2_000_000 }, { packageData: { subsPkg: 'premium-listing' } }),
    home(3, { conversionPrice: 950_000, conversionPriceMin: 1, conversionPriceMax: 2 }),
    home(4, { propertySubType: 'Villa' }),
    project(5, { unitTypes: [{ name: 'Flat' }] }),
    home(6, {}),
    home(6, {}),
    home(7, { conversionPrice: 1 }, { location: { lat: 24.7, lon: 0 } }),
    null as never,
  ]);
  expect(noted).toHaveBeenCalledTimes(1);
  expect(pins.features.map(({ properties: pin }) => [pin.id, pin.showPropertyType, pin.showMarker])).toEqual([
    [3, false, true],
    [4, 'Villa', true],
    [5, 'Flat', true],
    [6, false, false],
    [2, false, true],
    [1, false, true],
  ]);
  expect(pins.features[0]).toMatchObject({
    geometry: { coordinates: [46.6, 24.7] },
    properties: { price: expect.stringMatching(`^950 ?${strings('app.k', { count: 950 }).trim()}$`) },
  });
  expect(withPinOnTop(pins, 4)?.features.at(-1)?.properties.id).toBe(4);
  expect(withPinOnTop(pins, 99)).toBe(pins);
});

test('only the newest pins response counts, and one without a list clears the pins', async () => {
  const { store, calls } = start();
  const map = () => store.getState().mapboxReducer;
  for (let i = 0; i < 2; i++) store.dispatch(mapBoxPropertiesActions({}));
  await calls[1]?.answer({ properties: [home(2, {})], count: 120 });
  await calls[0]?.answer({ properties: [], count: 0 });
  expect(map()).toMatchObject({ propertyCount: 1, totalCount: 120, isFetchingMB: false });

  store.dispatch(mapBoxPropertiesActions({}));
  await calls[2]?.answer({});
  expect(map()).toMatchObject({ geoJSONPropertiesData: null, isFetchingPropertyPins: false });
});

test('district outlines are joined into one collection', async () => {
  const { store, calls } = start();
  store.dispatch(mapBoxPolygonActions({ body: { regionId: 1, cityId: '2/3', kmlFor: 'district' } }));
  expect(calls[0]?.path).toMatch(/\/true\/polygon\/1\/2%2F3\/\/district\/\/$/);
  await calls[0]?.answer(
    [{ zoneId: null }, { zoneId: 2 }, {}].map(properties => ({ features: [{ properties }] })),
  );
  const outlines = store.getState().mapboxReducer.polygonGeoJSON?.features;
  expect(outlines?.map(({ properties }) => properties)).toEqual([{ zoneId: '' }, { zoneId: 2 }, {}]);
});

test('each requirement has the districts of its own city', async () => {
  const { store, calls } = start();
  const forms = ['first', 'second'].map(subject => {
    const form = store.of(subject);
    form.hold();
    return form;
  });
  for (const [at, form] of forms.entries()) form.dispatch(mapBoxPolygonActions({ body: { cityId: at } }));
  for (const [at, call] of calls.entries()) await call.answer([{ features: [{ properties: { id: at } }] }]);
  const seen = forms.map(form => selectDistrictOutlines(form.getState())?.features[0]?.properties?.id);
  expect(seen).toEqual([0, 1]);
});

test('a city file that fails to download ends the loader', async () => {
  const { store, calls } = start();
  store.dispatch(getAllCitiesKML({ cityID: 7 }));
  await calls[0]?.fail();
  expect(store.getState().mapboxReducer).toMatchObject({ isFetchingMB: false, kmlCitiesData: null });
});

test('a slow card response does not replace a newer one', async () => {
  const { store, calls } = start();
  for (const id of [1, 2]) store.dispatch(fetchSingleProperty({ id }));
  await calls[1]?.answer({ id: 2 });
  await calls[0]?.answer({ id: 1 });
  expect(store.getState().mapReducer.singlePropData).toEqual({ id: 2 });

  // A broker's page that a link has laid over the map asks for the homes that are saved there.
  const above = store.of('microsite');
  above.hold();
  above.dispatch(fetchSingleProperty({ id: 3 }));
  await calls[2]?.answer({ id: 3 });
  expect(store.getState().mapReducer.singlePropData).toEqual({ id: 2 });
});
