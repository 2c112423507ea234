/*
 * Pins down the rules for picking cities and districts, calling each helper with plain arrays and
 * comparing mostly ids. The helpers keep no state, so every case passes in the complete current
 * choice, and the cases can run in any order.
 */
import { handleCityData, toggleDistrict, viewModeOf, withRecentCity } from './places';

const places = (...ids: number[]) => ids.map(id => ({ id, name: `Place ${id}` }));
const idsOf = (list: readonly { id: unknown }[]) => list.map(({ id }) => id);

// Removal is tried before the limit of five is looked at, so a full list can still shrink. The id
// `'3'` matches the number 3, and id 77 matches by its name alone.
test.each([
  ['adds in front', places(1), { id: 2, name: 'Place 2' }, [2, 1]],
  ['refuses a sixth', places(1, 2, 3, 4, 5), { id: 6, name: 'Place 6' }, [1, 2, 3, 4, 5]],
  ['removes one of five, by its id as text', places(1, 2, 3, 4, 5), { id: '3', name: 'حي' }, [1, 2, 4, 5]],
  ['removes one that the map numbers differently', places(1, 2), { id: 77, name: 'Place 1' }, [2]],
])('a tap on a district %s', (_, chosen, district, expected) => {
  expect(idsOf(toggleDistrict(chosen, district))).toEqual(expected);
});

test.each([
  [[{ lat: 24 }], 'list_view'],
  [[{ mapSelection: true }], 'map_view'],
  [[{ mapSelection: true }, { lat: 24 }], 'map_and_list_views'],
])('districts %j were chosen in %s', (districts, mode) => {
  expect(viewModeOf(districts.map(own => ({ id: 1, name: '', ...own })))).toBe(mode);
});

test('the three cities chosen last are kept, each once', () => {
  // City 4 goes in front and the cut to three drops city 3, the oldest. Choosing 3 again only
  // moves it forward, so nothing is lost.
  expect(idsOf(withRecentCity(places(1, 2, 3), { id: 4, name: '' }))).toEqual([4, 1, 2]);
  expect(idsOf(withRecentCity(places(1, 2, 3), { id: 3, name: '' }))).toEqual([3, 1, 2]);
});

test('popular cities keep their own order and give way to recent ones', () => {
  const cities = [
    { id: 274, name: 'Jeddah' },
    { id: 273, name: 'Riyadh' },
    { id: 9, name: 'Abha' },
  ];
  const sections = (recent: typeof cities) => handleCityData(cities, recent).map(each => idsOf(each.cities));
  // Riyadh (273) leads because the fixed list of popular ids sets the order, not the input. The
  // second section sorts by name: Abha, Jeddah, Riyadh.
  expect(sections([])).toEqual([
    [273, 274],
    [9, 274, 273],
  ]);
  expect(sections(cities.slice(2))[0]).toEqual([9]);
});

test('a recent city is named in the language of the city list', () => {
  // The stored id is text and the list's is a number; they must still match, or the old Arabic
  // name would stay.
  const [recent] = handleCityData([{ id: 273, name: 'Riyadh' }], [{ id: '273', name: 'الرياض' }]);
  expect(recent?.cities).toEqual([{ id: 273, name: 'Riyadh' }]);
});
