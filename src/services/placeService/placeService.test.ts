import { holdRequests } from '#/testing/outsideServices';
import { findPlaces, suggestAddressList } from './mapService';
import { fetchNearestPlacesFromGoogle } from './placeSearch';

afterEach(() => jest.restoreAllMocks());

const shop = { name: 'Shop', place_id: 'a', geometry: { location: { lat: 24, lng: 46 } } };

test.each([
  [
    201,
    { results: [shop] },
    { status: 200, data: [{ placeName: 'Shop', coordinate: { latitude: 24, longitude: 46 } }] },
  ],
  [200, { status: 'ZERO_RESULTS', results: [] }, { status: 200, data: [] }],
  [200, { status: 'REQUEST_DENIED', results: [] }, { status: 'REQUEST_DENIED' }],
  [403, { message: 'No' }, { status: 403, message: 'No' }],
  [200, {}, { status: 500 }],
])('nearby places: status %d with %j', async (status, body, expected) => {
  const calls = holdRequests();
  const result = fetchNearestPlacesFromGoogle({ location: { lat: 24, lon: '46' }, type: 'store' });
  expect(calls[0]!.url.search).toMatch(/^\?location=24,46&radius=\d+&types=store&/);
  await calls[0]!.answer(body, status);
  expect(await result).toMatchObject(expected);
});

test('typed text cannot change an address', async () => {
  const calls = holdRequests();
  const result = suggestAddressList('a/b?limit=1#', [46.7, 24.7]);
  expect(calls[0]!.url.searchParams.getAll('limit')).toEqual(['10']);
  expect(calls[0]!.url.searchParams.get('proximity')).toBe('46.7,24.7');
  await calls[0]!.answer({ suggestions: [] });
  expect(await result).toBeNull();
});

test('the position of a suggestion is asked for with what the suggestion says', async () => {
  const calls = holdRequests();
  const places = findPlaces('Riyadh');
  await calls[0]!.answer({ suggestions: [{ feature_name: 'Riyadh', action: { body: { id: 1 } } }, {}] });
  const position = (await places)[0]!.retrieve();
  expect(jest.mocked(fetch).mock.calls[1]![1]).toMatchObject({ method: 'POST', body: '{"id":1}' });
  await calls[1]!.answer({ features: [{ geometry: { coordinates: [46, 24] } }] });
  expect(await position).toMatchObject({ point: [46, 24] });
});
