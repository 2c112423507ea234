import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { City } from './places';

/** A row without a city is the whole country. */
type Row = { id: Id; text: string; city?: City };
type Section = { title?: string; rows: Row[]; isFound: true };

/**
 * The sections of the projects tab's city picker: the whole country, then the popular and the other cities that have
 * projects of the category. While searching, only the cities that match and have residential projects.
 */
export function projectCitySections(
  cities: readonly City[],
  category: string,
  matches?: (title: string) => boolean,
): Section[] {
  const count = (city: City) =>
    (category === consts.COMMERCIAL ? city.commercialCompoundCount : city.compoundCount) ?? 0;
  const section = (held: readonly City[], title?: string): Section => ({
    title,
    rows: held.map(city => ({ id: city.cityId, text: `${city.title} (${count(city)})`, city })),
    isFound: true,
  });
  const named = cities.filter(({ title }) => title);
  if (matches)
    return [section(named.filter(({ title, compoundCount = 0 }) => compoundCount > 0 && matches(title)))];
  const offered = named.filter(city => count(city) > 0);
  return [
    { rows: [{ id: 'country', text: strings('search.allSaudi') }], isFound: true },
    section(
      offered.filter(({ popular }) => popular),
      strings('search.popularCities'),
    ),
    section(
      offered.filter(({ popular }) => !popular),
      strings('search.allCities'),
    ),
  ];
}
