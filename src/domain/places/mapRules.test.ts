import { setI18nConfig, strings } from '#/services/texts';
import { countMessage } from './mapMessage';
import {
  DEFAULT_ZOOM_CONFIG,
  isDistanceMoved,
  multiStringReplaceFunc,
  showTypeMarker,
  zoomLevelForDots,
} from './mapRules';
import { getScaleBarInfoFromZoomLevel } from './mapScale';

setI18nConfig('en');

test.each([
  [9, 0.3, false],
  [10, 0.3, true],
  [10, 0.1, false],
  [12, 0.05, true],
  [14, 0.002, false],
  [15, 0.002, true],
])('at zoom %d a move of %d km counts: %s', (zoom, distance, counts) =>
  expect(isDistanceMoved(zoom, distance)).toBe(counts),
);

test.each([
  [10, true, true, 'DISTRICT_MARKER'],
  [8, true, true, 'ZERO_COUNT_DISTRICT_MARKER'],
  [7, true, false, 'ZONE_MARKER'],
  [7, false, false, 'CITY_MARKER'],
  [6, true, false, 'CITY_MARKER'],
])('zoom %d, zones %s, dots %s: %s', (zoom, hasZones, hasDots, kind) =>
  expect(showTypeMarker(zoom, hasZones, DEFAULT_ZOOM_CONFIG, hasDots)).toBe(kind),
);

test('a city has its own zoom settings or the defaults', () => {
  const config = { zoomLevelConfig: [{ cityId: 273, dotMinZoom: 11 }] };
  expect(zoomLevelForDots(273, config).dotMinZoom).toBe(11);
  expect(zoomLevelForDots(274, config)).toBe(DEFAULT_ZOOM_CONFIG);
  expect(zoomLevelForDots(273)).toBe(DEFAULT_ZOOM_CONFIG);
});

test('placeholders are replaced as whole words, once', () => {
  const text = 'PROPERTY_COUNT/COUNT/NEARBY_PROPERTY_COUNT/NEARBY_COUNT/ACCOUNT';
  expect(multiStringReplaceFunc(text, 'COUNT', 0, 3)).toBe('COUNT/0/3//ACCOUNT');
});

test.each([
  [10, 24.7, ['10km', 144.0016193, '5mi', 115.8740673]],
  [15, 24.7, ['200m', 92.1610364, '500ft', 70.2267075]],
  [22, 24.7, ['5m', expect.closeTo(294.9, 1), '10ft', expect.any(Number)]],
  [0, 0, ['2000km', expect.any(Number), '1000mi', expect.any(Number)]],
])('the scale bar at zoom %d, latitude %d', (zoom, latitude, [metric, meters, imperial, feet]) =>
  expect(getScaleBarInfoFromZoomLevel(zoom, latitude, 390)).toEqual({
    scaleBarTextInMeters: metric,
    scaleBarSizeInMeters: meters,
    scaleBarTextInFeet: imperial,
    scaleBarSizeInFeet: feet,
  }),
);

describe('the count message', () => {
  const some = { propertyCount: 50, totalCount: 120 };
  const none = { propertyCount: 0, totalCount: 0 };
  const counts = expect.stringMatching(/50\D+120/);
  const zoomLevelConfig = DEFAULT_ZOOM_CONFIG;

  test.each([
    [{ zoomLevel: 4, ...some }, undefined],
    [{ zoomLevel: 5, ...some }, counts],
    [{ zoomLevel: 5, ...none }, strings('srp_map.noPropertyFilter')],
  ])('%j', (map, message) => expect(countMessage(map, true)).toEqual(message));

  test.each([
    [{ zoomLevel: 3, ...some }, strings('srp_map.zoomInCities')],
    [{ zoomLevel: 8, ...some, zoomLevelConfig }, strings('srp_map.zoomInDistrict')],
    [{ zoomLevel: 8, zoomLevelConfig, isCountryLevelLocation: true }, undefined],
    [{ zoomLevel: 11, ...some }, counts],
    [{ zoomLevel: 11, ...none, districtId: [4], selectDestrictId: 4 }, strings('srp_map.noPropertyFilter')],
    [{ zoomLevel: 11, ...none }, undefined],
  ])('on the older map: %j', (map, message) => expect(countMessage(map, false)).toEqual(message));
});
