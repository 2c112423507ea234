import { locationTypes, makePlace, type Place, type Places, readPlaces } from '#/domain/places/places';

/** A place as suggestions tell it: with its own name beside the longer title. */
export type Picked = Place & { cityName?: string; disName?: string };

/** Where somebody wants to search: in districts of a city, in all of it, or without one in the whole country. */
export type Pick = { city?: Place; districts: readonly Picked[] };

/** Keeps the places of one kind among what was found. */
export const isOfKind =
  (kind: Place['locationType']) =>
  (found: Partial<Place>): found is Place =>
    found.locationType === kind;

/** The city that a place is or lies in. */
export const cityOf = ({ countryId, cityId, city, cityName, title }: Picked) => {
  const name = cityName || city || title;
  return makePlace(locationTypes.CITY, { countryId, cityId, city: name, name });
};

/** The pick that led to these places. */
export function pickOf(places: Places): Pick {
  const { cities, districts } = readPlaces(places);
  const last = districts.at(-1) ?? cities.at(-1);
  return { city: last && cityOf(last), districts };
}

/** The places to search in; none is the whole country. */
export const placesToSearch = ({ city, districts }: Pick): Place[] =>
  districts.length
    ? districts.map(({ disName, ...place }) => (disName ? { ...place, title: disName } : place))
    : city
      ? [city]
      : [];
