import { boundsOf, polygonOf, toPoint } from './geo';

test.each([
  [{ lat: 24.7, lon: 46.6 }],
  [{ lat: '24.7', lng: '46.6' }],
  [{ lat: 24.7, long: 46.6 }],
  [{ latitude: 24.7, longitude: 46.6 }],
  [['46.6', 24.7]],
])('%j is a point', position => expect(toPoint(position)).toEqual([46.6, 24.7]));

test.each([
  [undefined],
  [{ lat: 24.7 }],
  [{ lat: '', lon: 46.6 }],
  [{ lat: null, lon: 46.6 }],
  [{ lat: 'north', lon: 46.6 }],
  [{ lat: 124.7, lon: 46.6 }],
  [[0, 0]],
])('%j is no point', position => expect(toPoint(position)).toBeUndefined());

test('bounds span all readable points of mixed shapes', () => {
  const area = polygonOf([[46, 24], { lat: 24, lon: 47 }, null, [47, 25]]);
  expect(area?.coordinates[0]?.map(String)).toEqual(['46,24', '47,24', '47,25', '46,24']);
  const features = [{ geometry: area }, { geometry: null }];
  expect(boundsOf([{ features }, { lat: 21, lng: 46.5 }])).toEqual([46, 21, 47, 25]);
  expect(boundsOf({ features: [] })).toBeUndefined();
});
