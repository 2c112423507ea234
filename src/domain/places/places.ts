import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { isRTL, strings } from '#/services/texts';
import { findRows } from '../typing/find';

/** The kinds of a place that can be chosen. */
export const locationTypes = {
  COUNTRY: consts.LOCATION_COUNTRY,
  CITY: consts.LOCATION_CITY,
  DISTRICT: consts.LOCATION_DISTRICT,
  ZONE: consts.ZONE,
} as const;
type Kind = (typeof locationTypes)[keyof typeof locationTypes];

/** A place that a search looks in. */
export type Place = {
  locationType: Kind;
  title: string;
  /** As the results call it. */
  srpTitle?: string;
  city?: string;
  countryId?: Id | null;
  cityId?: Id | null;
  districtId?: Id | null;
  /** The part of the city that a search for the city keeps to. */
  zoneId?: Id | null;
  propertyFor?: string;
  category?: string;
  /** How many listings it has. */
  propertyCount?: number;
  center?: { lat?: Id; lon?: Id };
  key?: string;
};
export type Places = readonly Place[];

/** The most districts that one search looks in. */
export const MAX_DISTRICT = 5;

export const isArabic = (name: string) => /\p{Script=Arabic}/u.test(name);
/** The comma of the language that a name is in. */
export const commaIn = (name = '') => (isArabic(name) ? '،' : ',');

type Fields = Omit<Partial<Place>, 'locationType' | 'title' | 'srpTitle'> & { name?: string };
/** A place by its name; a district's title tells its city too. */
export const makePlace = (locationType: Kind, { name = '', city, ...ids }: Fields): Place => ({
  ...ids,
  ...(city && { city }),
  locationType,
  title:
    [name, locationType === locationTypes.DISTRICT && city].filter(Boolean).join(`${commaIn(name)} `) ||
    (city ?? ''),
  srpTitle: name,
});

/** A zone is searched as its city, kept to that part: requests name no zone by itself. */
export const searchedAs = (place: Place): Place =>
  place.locationType === locationTypes.ZONE ? { ...place, locationType: locationTypes.CITY } : place;

/** The whole country, which a search looks in until a place is chosen. */
export const returnSaudiRegionSelected = (): Place[] => [
  {
    ...makePlace(locationTypes.COUNTRY, { name: strings('search.allSaudi'), countryId: consts.COUNTRY_ID }),
    propertyFor: consts.PROPERTY_BUY,
    category: consts.RESIDENTIAL,
    key: 'AllSaudi',
  },
];
export const isWholeCountry = ({ locationType, countryId, key }: Place) =>
  key === 'AllSaudi' || (locationType === locationTypes.COUNTRY && same(countryId, consts.COUNTRY_ID));

/** Chosen places by their kind, and the ids that they stand for; the last city or district tells the city. */
export function readPlaces(places: Places = []) {
  const ofKind = (kind: Kind) => places.filter(place => place?.locationType === kind);
  const countries = ofKind(locationTypes.COUNTRY);
  const cities = ofKind(locationTypes.CITY);
  const districts = ofKind(locationTypes.DISTRICT);
  const inCity = places.findLast(place => cities.includes(place) || districts.includes(place));
  return {
    countries,
    cities,
    districts,
    countryId: countries.at(-1)?.countryId,
    cityId: inCity?.cityId,
    zoneId: inCity?.zoneId,
    districtIds: districts.map(({ districtId }) => districtId),
  };
}

/** The chosen places as requests name them. */
export function getLocationIds(places?: Places) {
  const { countries, cities, districts, countryId, cityId, zoneId, districtIds } = readPlaces(places);
  return {
    ...(countries.length && { countryId }),
    ...((cities.length || districts.length) && { cityId }),
    ...(zoneId && { zoneId, kmlFor: consts.DISTRICT }),
    ...(districts.length && { districtId: districtIds }),
  };
}

/** The choice after a tap on a place: districts of one city gather, anything else replaces what was chosen. */
export function chooseDistrict(places: Places, tapped: Place, limit = MAX_DISTRICT): Places {
  const isHeld = places.some(place =>
    tapped.districtId ? same(place.districtId, tapped.districtId) : place.title === tapped.title,
  );
  if (isHeld) return places;
  const isBeside = (place: Place) =>
    place.locationType === locationTypes.DISTRICT && same(place.cityId, tapped.cityId);
  if (tapped.locationType !== locationTypes.DISTRICT || !places.every(isBeside)) return [tapped];
  return places.length >= limit ? places : [...places, tapped];
}

// Texts

const short = ({ title = '' }: Place) => title.split(/[,،]/)[0];

/** Chosen places in one line: the first one and how many more, "" for the whole country. */
export function placeLabel(places: Places = []) {
  const { countries, cities, districts } = readPlaces(places);
  const [leading = []] = [countries, cities, districts].filter(kind => kind.length);
  const shown = (places.length > 1 ? leading : places).filter(place => !isWholeCountry(place));
  const [first, ...others] = shown;
  if (!first) return '';
  if (!others.length) return first.title;
  const more = leading === districts ? 'srp.andDistricts' : 'srp.andPlaces';
  return `${short(first)} ${strings(more, { count: others.length })}`;
}

/** The whole country is named in today's language, also where it was chosen in the other one. */
export const nameOf = (place: Place, name = place.title) =>
  isWholeCountry(place) ? strings('search.allSaudi') : name;

/** The one place that a header names: the last country, else the last place's city. */
export const getHeaderTitle = (places: Places = []) => {
  const last = places.at(-1);
  if (!last) return '';
  return nameOf(last, (last.locationType !== locationTypes.COUNTRY && last.city) || last.title);
};

/** Places one after another, with the comma of the language. */
export const placeNames = (places: Places = []) =>
  places.map(place => nameOf(place, place.srpTitle || place.title)).join(isRTL() ? '، ' : ', ');

// Cities to choose from

type Zone = { id: Id; name: string; propertyCount?: number; muhakatatCount?: Id };
/** A city as the back end lists it, with how much it offers of each kind. */
export type City = Omit<Place, 'locationType'> & {
  locationType?: Kind;
  cityId: Id;
  popular?: boolean;
  zones?: readonly Zone[];
  muhakatatCount?: Id;
  auctionCount?: number;
  compoundCount?: number;
  commercialCompoundCount?: number;
  /** In the list of cities and zones: the city's id again, whether it has district outlines, and its centre. */
  id?: Id;
  isKmlAvailable?: boolean;
  centerCoordinates?: { lat?: number | string; lon?: number | string };
  zoomLevel?: number;
};

export type PlaceRow =
  | { kind: 'title' | 'country'; title: string }
  /** A city, all zones of a city, or one of them. */
  | { kind: 'city' | 'zones' | 'zone'; title: string; count: number; city: City; zone?: Zone };

/**
 * The rows of a city picker: the popular cities, then the others; the zones of the city that is opened;
 * or the cities that the typed text finds.
 */
export function placeRows(
  cities: readonly City[] = [],
  opened?: City | null,
  text = '',
  {
    countOf = ({ propertyCount }) => propertyCount,
    hidesEmpty = false,
    startsWithCountry = false,
  }: {
    countOf?: (place: City | Zone) => Id | undefined;
    hidesEmpty?: boolean;
    startsWithCountry?: boolean;
  } = {},
): PlaceRow[] {
  const count = (place: City | Zone) => Number(countOf(place) ?? 0);
  const row = (city: City): PlaceRow => ({ kind: 'city', title: city.title, count: count(city), city });
  const title = (key: 'search.popularCities' | 'search.allCities', rows: PlaceRow[]): PlaceRow[] =>
    rows.length ? [{ kind: 'title', title: strings(key) }, ...rows] : [];

  if (opened?.zones?.length)
    return [
      {
        kind: 'zones',
        title: strings('search.allZoneIn', { city: opened.title }),
        count: count(opened),
        city: opened,
      },
      ...opened.zones.map(
        (zone): PlaceRow => ({ kind: 'zone', title: zone.name, count: count(zone), city: opened, zone }),
      ),
    ];
  const offered = cities.filter(city => !hidesEmpty || count(city) > 0);
  if (text.trim()) return findRows(offered, text, city => city.title).map(row);
  const popular = offered.filter(city => city.popular).sort((a, b) => Number(a.cityId) - Number(b.cityId));
  return [
    ...(startsWithCountry ? [{ kind: 'country', title: strings('search.allSaudi') } as const] : []),
    ...title('search.popularCities', popular.map(row)),
    ...title('search.allCities', offered.filter(city => !city.popular).map(row)),
  ];
}

// Events

/** The chosen places as events tell them. */
export function getLocationInfoValue(places?: Places): EventParams {
  const { countries, cities, districts } = readPlaces(places);
  return {
    ...(countries.length && { selected_country: countries.at(-1)?.title }),
    ...(cities.length && { selected_city: cities.at(-1)?.title }),
    ...(districts.length && { selected_districts: districts.map(({ title }) => title).join(',') }),
  };
}

/** The chosen places as the events of the place search tell them. */
export function getEventParam(places: Places = []): EventParams {
  const params: EventParams = {};
  for (const { locationType, countryId, cityId, city = '', propertyCount } of places) {
    params.search_result_displayed = propertyCount;
    if (locationType === locationTypes.ZONE) continue;
    params.search_type = locationType;
    Object.assign(params, locationType === locationTypes.COUNTRY ? { countryId } : { city_id: cityId, city });
  }
  const { districts, districtIds } = readPlaces(places);
  if (!districts.length) return params;
  return {
    ...params,
    district_id: districtIds.join(','),
    district_list: districts.map(({ srpTitle }) => srpTitle).join(','),
    district_count: districts.length,
  };
}

/** The chosen places in short, for events about the results; a city search names no district. */
export function locationData(places: Places = []) {
  const [first] = places;
  if (first?.locationType === locationTypes.CITY)
    return { cityName: first.title, cityId: first.cityId, district: '', districtId: '', districtCount: 0 };
  return {
    cityName: first?.city,
    cityId: first?.cityId,
    district: places.map(({ srpTitle }) => srpTitle),
    districtId: places.map(({ districtId }) => districtId),
    districtCount: places.length,
  };
}

/** Where a listing stands, as events tell it; places abroad have no zones. */
export const getLocationInfoAPIdata = (
  { country, city, territory }: { country?: string; city?: string; territory?: string },
  region?: Id,
) => ({
  selected_country: country ?? consts.SAUDI_ARABIA,
  selected_city: city,
  selected_zone: same(region, consts.INTERNATIONAL_REGION) ? 'NA' : territory,
});

/** The place of the map as events tell it. */
export const getLocationInfoObject = ({
  cityName,
  zoneName,
}: {
  cityName?: string;
  zoneName?: string;
} = {}) => ({
  selected_country: consts.SAUDI_ARABIA,
  selected_city: cityName,
  selected_zone: zoneName,
});
