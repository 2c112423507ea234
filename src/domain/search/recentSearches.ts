import type { Id } from '#/domain/listing/listingRecord';
import {
  commaIn,
  isArabic,
  isWholeCountry,
  locationTypes,
  makePlace,
  nameOf,
  type Place,
  type Places,
  readPlaces,
} from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL, strings, type TextKey } from '#/services/texts';
import { entryOf, getPropertyTitle } from './filters';
import { commercialPropertyTypeData, purchaseOption, typeWord } from './filterTables';
import { type Search, searchOf } from './search';

/** A search as the back end keeps it; the lists of names and ids run side by side. */
export type StoredSearch = {
  id?: Id;
  countryId?: readonly Id[];
  country?: readonly string[];
  cityId?: readonly Id[];
  city?: readonly string[];
  districtId?: readonly Id[];
  district?: readonly string[];
  /** The purpose as it shows, and as searches carry it. */
  propertyFor?: string;
  propertyForSlug?: string;
  /** The types as they show, and their ids. */
  propertySubType?: readonly string[];
  propertySubTypeSlug?: readonly string[];
  searchTimestamp?: Id;
};

/** A stored search for homes to buy in the whole country. */
export const countryItem = (country: TextKey, purpose: TextKey): StoredSearch => ({
  cityId: [],
  country: [strings(country)],
  countryId: [1],
  districtId: [],
  propertyFor: strings(purpose),
  propertyForSlug: consts.PROPERTY_BUY,
  propertySubTypeSlug: [],
});

/** The places of a stored search. */
export function manageDistrictCityCountry(stored: StoredSearch): Place[] {
  const { districtId = [], district = [], country = [], propertyForSlug: propertyFor } = stored;
  const [cityId = null] = stored.cityId ?? [];
  const [countryId = null] = stored.countryId ?? [];
  const [city] = stored.city ?? [];
  const ids = { cityId, countryId, propertyFor };
  if (districtId.length)
    return districtId.map((id, i) =>
      makePlace(locationTypes.DISTRICT, { ...ids, districtId: id, name: district[i], city }),
    );
  return cityId === null
    ? [makePlace(locationTypes.COUNTRY, { ...ids, districtId: null, name: country[0] })]
    : [makePlace(locationTypes.CITY, { ...ids, districtId: null, name: city, city })];
}

const COMMERCIAL_TYPES = commercialPropertyTypeData.map(({ id }) => String(id));

/** A stored search to search again: its places, purpose, category and types; all other filters are dropped. */
export function openStored(stored: StoredSearch) {
  const types = (stored.propertySubTypeSlug ?? []).map(slug => String(typeWord(slug)));
  const isCommercial = types.some(id => COMMERCIAL_TYPES.includes(id));
  const isWholeCategory = COMMERCIAL_TYPES.every(id => types.includes(id));
  return searchOf({
    places: manageDistrictCityCountry(stored),
    propertyFor: stored.propertyForSlug,
    type: isCommercial ? consts.COMMERCIAL : consts.RESIDENTIAL,
    propertyTypeData: isWholeCategory ? [] : types,
  });
}

const given = <T>(values: readonly (T | null | undefined)[] = []) =>
  values.filter(value => value != null) as T[];

/** Where a stored search looked: its first district and how many more, else its city or country. */
export function storedTitle({ district, city = [], country = [] }: StoredSearch) {
  const [first, ...others] = given(district);
  if (!first) return city[0] ?? country[0] ?? '';
  if (others.length) return `${first}${commaIn(first)}... +${others.length}`;
  return [first, city[0]].filter(Boolean).join(`${commaIn(first)} `);
}

const MOST_TYPES = 3;
/** The types that a stored search looked for, the first three by name. */
export function storedTypes({ propertySubType }: StoredSearch) {
  const types = given(propertySubType);
  const more = types.length - MOST_TYPES;
  return [...types.slice(0, MOST_TYPES), ...(more > 0 ? [`...+${more}`] : [])].join(`${commaIn(types[0])} `);
}

/** The first of some names, and how many more there are. */
const andMore = ([first = '', ...others]: readonly string[]) =>
  others.length ? `${first}${commaIn(first)} ...+${others.length}` : first;
const pairOf = (first = '', second = '') => `${first}${commaIn(first)} ${second}`;

/** The country in today's language: it may have been searched in the other one. */
const countryOf = ({ countryId: [countryId] = [], country: [name] = [] }: StoredSearch) =>
  name && nameOf(makePlace(locationTypes.COUNTRY, { countryId, name }));

/** A stored search as a phrase in two parts, "Rent Villa in" and "Riyadh"; none where it tells no purpose or place. */
export function storedPhrase(stored: StoredSearch) {
  const { propertyFor, city = [] } = stored;
  // A place or a type that the back end no longer knows comes back without its name.
  const [types, district] = [given(stored.propertySubType), given(stored.district)];
  const kinds = types.length === 2 ? pairOf(...types) : andMore(types) || strings('homeRevamp.property');
  const where =
    district.length === 1 && city[0]
      ? pairOf(district[0], city[0])
      : andMore(district) || city[0] || countryOf(stored);
  return propertyFor && where
    ? { what: `${propertyFor} ${kinds.toLowerCase()} ${strings('app.in')}`, where }
    : undefined;
}

/** The searches for a purpose whose places are named in the language that shows. */
export const searchesFor = (purpose: string, searches: readonly StoredSearch[] = []) =>
  searches.filter(search => {
    const title = storedTitle(search);
    return search.propertyForSlug === purpose && title && isArabic(title) === isRTL();
  });

/** A search as it is stored; none where nothing was chosen. */
export function toStored(
  { places = [], purpose, category, selection }: Search,
  now = Date.now(),
): StoredSearch | undefined {
  const chosen =
    entryOf(selection ?? [], consts.PROPPERTY_TYPE)?.data.filter(({ selected }) => selected) ?? [];
  if (!chosen.length && places.every(isWholeCountry)) return undefined;
  // The back end's record has no field for the category, so the types must tell it.
  const types = !chosen.length && category === consts.COMMERCIAL ? commercialPropertyTypeData : chosen;
  const { countries, cities, districts, cityId } = readPlaces(places);
  const inCity = [...cities, ...districts].at(-1);
  const option = purchaseOption.find(({ id }) => id === purpose) ?? purchaseOption[0];
  return {
    countryId: given([places[0]?.countryId ?? consts.COUNTRY_ID]),
    country: countries.map(place => nameOf(place)),
    cityId: given([cityId]),
    city: given([inCity?.city ?? inCity?.title]),
    districtId: given(districts.map(({ districtId }) => districtId)),
    district: districts.map(({ srpTitle, title }) => srpTitle ?? title),
    propertyFor: strings(option.title),
    propertyForSlug: option.id,
    propertySubType: types.map(type => getPropertyTitle(type, consts.PROPPERTY_TYPE) ?? ''),
    propertySubTypeSlug: types.map(({ id }) => String(id)),
    searchTimestamp: now,
  };
}

/** As searches name the types today: two older ones may be one. */
const typesIn = ({ propertySubTypeSlug = [] }: StoredSearch) =>
  [...new Set(propertySubTypeSlug.map(typeWord))].join();
/** Two searches of one city, purpose and row of types are one; so are those that name no city. */
const isLike = (a: StoredSearch, b: StoredSearch) =>
  String(a.cityId?.[0] ?? '') === String(b.cityId?.[0] ?? '') &&
  a.propertyForSlug === b.propertyForSlug &&
  typesIn(a) === typesIn(b);

const timeOf = ({ searchTimestamp }: StoredSearch) => Number(searchTimestamp ?? 0);
/** Both lists as one, the newest first; of searches that are alike only the newest stays. */
export function mergeSearches(held: readonly StoredSearch[] = [], added: readonly StoredSearch[] = []) {
  const all = [...added, ...held].sort((a, b) => timeOf(b) - timeOf(a));
  return all.filter((search, i) => all.findIndex(other => isLike(other, search)) === i);
}

/** The searches with a new one, in whose place none like it stays. */
export const rememberSearch = (held: readonly StoredSearch[] = [], search: StoredSearch) =>
  mergeSearches(
    held.filter(other => !isLike(other, search)),
    [search],
  );

// Places that were searched in, kept on the device in each language.

/** A city with the districts last searched in it, newest first. */
export type RecentCity = Place & {
  timeStamp: number;
  districtData: readonly (Place & { timeStamp: number })[];
};

const MOST_DISTRICTS = 5;

/** What a search in a city, or in districts of it, changes in the list: all of it, a new city, its time, its districts. */
export function recentPlaceChange(
  list: readonly RecentCity[] | null | undefined,
  city: Place,
  districts: Places = [],
  now = Date.now(),
) {
  const stamped = districts.map(place => ({ ...place, timeStamp: now }));
  const entry: RecentCity = { ...city, timeStamp: now, districtData: stamped };
  const { cityId } = city;
  if (!list) return { change: 'list', data: [entry] } as const;
  const held = list.find(place => same(place.cityId, cityId));
  if (!held) return { change: 'city', data: entry } as const;
  if (!stamped.length) return { change: 'time', data: { cityId, newTimestamp: now } } as const;
  const older = held.districtData.filter(
    place => !districts.some(({ districtId }) => same(districtId, place.districtId)),
  );
  const disdata = held.districtData.length ? [...stamped, ...older].slice(0, MOST_DISTRICTS) : stamped;
  return { change: 'districts', data: [{ cityId, newTimestamp: now, disdata }] } as const;
}
