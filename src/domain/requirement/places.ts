import type { Id } from '#/services/formats';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';

export type ChosenCity = { id: Id; name: string };
/** A district from the map has `mapSelection`; one from the list has `lat`. */
export type ChosenDistrict = { id: Id; name: string; slug?: string; lat?: number; mapSelection?: boolean };

export const MAX_DISTRICT_LIST = 5;
const MOST_RECENT_CITIES = 3;
const popularCitiesIds = ['273', '274', '275', '276', '277', '278', '281'];

/** Outlines and lists may number a district differently, so its name in either language counts too. */
export const sameDistrict = (chosen: ChosenDistrict, id: Id | undefined, ...names: (string | undefined)[]) =>
  same(chosen.id, id) || names.includes(chosen.name);

/** Adds a district in front, or removes it when it is chosen. At the limit the same list comes back. */
export function toggleDistrict(chosen: readonly ChosenDistrict[], district: ChosenDistrict) {
  const others = chosen.filter(each => !sameDistrict(each, district.id, district.name));
  if (others.length < chosen.length) return others;
  return chosen.length < MAX_DISTRICT_LIST ? [district, ...chosen] : chosen;
}

/** Where the districts were chosen, for analytics. */
export function viewModeOf(districts: readonly ChosenDistrict[]) {
  if (!districts.some(({ mapSelection }) => mapSelection)) return consts.LIST_VIEW;
  return districts.some(({ lat }) => lat !== undefined) ? consts.MAP_LIST_VIEW : consts.MAP_VIEW;
}

export const withRecentCity = (recent: readonly ChosenCity[], city: ChosenCity) =>
  [city, ...recent.filter(({ id }) => !same(id, city.id))].slice(0, MOST_RECENT_CITIES);

/** The city list's sections: the recent cities, or else the popular ones, and then all by name. */
export function handleCityData(cities: readonly ChosenCity[], recent: readonly ChosenCity[]) {
  const find = (id: Id) => cities.filter(city => same(city.id, id)).slice(0, 1);
  // A recent city was stored with its name in the language of that time.
  const renamed = recent.map(city => find(city.id)[0] ?? city);
  return [
    recent.length
      ? ({ title: 'postRequirement.recentlySearched', cities: renamed } as const)
      : ({ title: 'postProperty.form.Popular_Cities', cities: popularCitiesIds.flatMap(find) } as const),
    {
      title: 'postProperty.form.AllCities',
      cities: [...cities].sort((a, b) => (a.name ?? '').localeCompare(b.name ?? '')),
    } as const,
  ];
}
