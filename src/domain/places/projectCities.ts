import type { Id } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { findRows } from '../typing/find';
import type { City } from './places';

/** A row without a city is the whole country. */
type Row = { id: Id; text: string; city?: City };
type Section = { title?: string; rows: Row[]; isFound: true };

/**
 * The sections of the projects tab's city picker: the whole country, then the popular and the other cities that have
 * projects of the category. While searching, only those of them that match.
 */
export function projectCitySections(cities: readonly City[], category: string, text = ''): Section[] {
  const count = (city: City) =>
    (category === consts.COMMERCIAL ? city.commercialCompoundCount : city.compoundCount) ?? 0;
  const section = (held: readonly City[], title?: string): Section => ({
    title,
    rows: held.map(city => ({ id: city.cityId, text: `${city.title} (${count(city)})`, city })),
    isFound: true,
  });
  const offered = cities.filter(city => city.title && count(city) > 0);
  if (text.trim()) return [section(findRows(offered, text, ({ title }) => title))];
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
