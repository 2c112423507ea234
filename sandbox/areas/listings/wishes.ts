import type { Id } from '#/domain/listing/listingRecord';
import { priceSteps } from '#/domain/search/filters';
import {
  bathroomsData,
  bedroomsData,
  furnishingsData,
  type Options,
  parkingData,
  propertySizeData,
  type Steps,
  searchSlug,
} from '#/domain/search/filterTables';
import { consts } from '#/services/names/consts';
import type { Listing, Offer, Point } from '../../world/records';

type Many = Id | readonly Id[] | null;
type Ends = readonly { min?: Id | null; max?: Id | null }[] | null;
export interface Position {
  lat?: Id | null;
  lon?: Id | null;
}

/** What is looked for, as the app writes it: ids and numbers may come as texts, and what is empty is no filter. */
export interface Wish {
  propertyFor?: string | null;
  /** The category. */
  type?: string | null;
  propertyTypeData?: Many;
  priceRange?: Ends;
  priceFrequency?: Many;
  propertySizeRange?: Ends;
  bedroomsCount?: Many;
  bathroomsCount?: Many;
  parkingCount?: Many;
  propertyAgeArray?: Many;
  furnishingTypeId?: Many;

  isVerified?: boolean | null;
  regionId?: Id | null;
  countryId?: Id | null;
  cityId?: Id | null;
  zoneId?: Id | null;
  districtId?: Many;
  neighborhoodsData?: Many;
  geo_bounding_box?: { top_left: Position; bottom_right: Position } | null;

  /** Projects alone, or listings alone; otherwise both stand together. */
  project?: boolean | string | null;
  properties?: boolean | null;
  /** Land subdivision plans alone, or only those whose plots can be reserved. */
  plans?: 'all' | 'master';
  /** Exactly these, in this order. */
  fav?: readonly (Id | { id: Id })[];
  excludePropertiesId?: readonly Id[];
  /** What lies around a point, the nearest first; a position comes in several forms. */
  nearbySearch?: { distance?: Id; location?: Position | readonly (Id | null)[] | null } | null;

  sort?: string | null;
  page?: Id | null;
  pageSize?: Id | null;
}

export const isSet = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && (!Array.isArray(value) || value.length > 0);
/** Lists come as such, as a text with commas, or as their only element. */
const idsOf = (value: Many = []) =>
  (Array.isArray(value) ? value : String(value ?? '').split(',')).map(String);

// Filters of a home. A project or a plan fits when something in it that is still free does.

type Test<T> = (subject: T) => boolean;

const among =
  (read: (home: Listing) => string | undefined) =>
  (wanted: Many): Test<Listing> => {
    const ids = idsOf(wanted);
    return home => ids.includes(read(home) ?? '');
  };
/** The top step of a scale stands for everything above it, so it is no limit. */
const within =
  (read: (home: Listing) => number, scale: (home: Listing) => Steps) =>
  (ranges: Ends): Test<Listing> => {
    const [{ min, max } = {}] = ranges ?? [];
    const isOpen = (home: Listing) => !isSet(max) || Number(max) === scale(home).at(-1)?.val;
    return home => read(home) >= Number(min ?? 0) && (read(home) <= Number(max) || isOpen(home));
  };
/** The last option of a row of counts stands for all above it. */
const counted =
  (options: Options, read: (home: Listing) => number | undefined) =>
  (wanted: Many): Test<Listing> => {
    const counts = idsOf(wanted).map(Number);
    const last = Number(options.at(-1)?.id);
    return home => counts.includes(Math.min(read(home) ?? -1, last));
  };

const FURNISHINGS = ['furnished', 'partly', 'unfurnished'] as const;

const HOME_FILTERS = {
  propertyFor: among(home => home.purpose),
  type: among(home => home.kind.category),
  /** Searches name the types by their slugs, but those for deals by the words of a project's page. */
  propertyTypeData: (wanted: Many): Test<Listing> => {
    const types = idsOf(wanted);
    return ({ kind: { slug, name } }) =>
      [slug, searchSlug(slug), name.en.toLowerCase(), name.ar].some(word => types.includes(word));
  },
  priceRange: within(
    home => home.price,
    home => priceSteps(home.purpose),
  ),
  propertySizeRange: within(
    home => home.area,
    () => propertySizeData,
  ),
  bedroomsCount: counted(bedroomsData, home => home.bedrooms),
  bathroomsCount: counted(bathroomsData, home => home.bathrooms),
  parkingCount: counted(parkingData, home => home.parking),
  furnishingTypeId: among(
    home => home.furnishing && String(furnishingsData[FURNISHINGS.indexOf(home.furnishing)]?.id),
  ),
  /** Each id tells from which year up to, but not at, which other one. */
  propertyAgeArray: (wanted: Many): Test<Listing> => {
    const spans = idsOf(wanted).map(id => id.split('_').map(Number) as [number, number]);
    return ({ age = -1 }) => spans.some(([from, to]) => age >= from && age < to);
  },
  priceFrequency: (wanted: Many): Test<Listing> => {
    const ways = idsOf(wanted);
    return ({ rent }) => ways.some(way => Boolean(rent?.[way as 'yearly' | 'monthly']));
  },
} satisfies { [Name in keyof Wish]?: (wanted: never) => Test<Listing> };

/** Whether a home fits all filters of homes. */
export function homeTest(wish: Wish): Test<Listing> {
  const wanted = Object.entries(HOME_FILTERS).filter(([name]) => isSet(wish[name as keyof Wish]));
  const tests = wanted.map(([name, filter]) => filter(wish[name as keyof Wish] as never));
  return home => tests.every(test => test(home));
}

// Filters of a place

/** The districts that a search names, in its places and in its filters. */
export const districtsOf = ({ districtId, neighborhoodsData }: Wish) =>
  [districtId, neighborhoodsData].flatMap(ids => (isSet(ids) ? idsOf(ids) : []));

function areaTest(wish: Wish): Test<Offer['district']> {
  const { countryId, cityId, zoneId, regionId } = wish;
  const districts = districtsOf(wish);
  if (districts.length) return ({ id }) => districts.includes(String(id));
  const is = (id: Id | undefined, wanted?: Id | null) => !isSet(wanted) || String(id) === String(wanted);
  const isAbroad = String(regionId) === String(consts.INTERNATIONAL_REGION);
  const isNamed = isSet(cityId) || isSet(countryId);
  return ({ city, zone }) =>
    is(city.id, cityId) &&
    is(zone?.id, zoneId) &&
    is(city.country.id, countryId) &&
    (isNamed || (city.country.id !== 1) === isAbroad);
}

/** Whether something stands in the places that a search names, and in the part of the map that it shows. */
export function placeTest(wish: Wish): Test<Pick<Offer, 'district' | 'point'>> {
  const isIn = areaTest(wish);
  const { top_left, bottom_right } = wish.geo_bounding_box ?? {};
  const [west, north] = readPoint(top_left) ?? [-180, 90];
  const [east, south] = readPoint(bottom_right) ?? [180, -90];
  return ({ district, point: [lon, lat] }) =>
    isIn(district) && lon >= west && lon <= east && lat <= north && lat >= south;
}

/** A position comes as longitude and latitude or as a record; either may be missing. */
export function readPoint(position: Position | readonly (Id | null)[] | null | undefined): Point | undefined {
  if (!position) return undefined;
  const { lon, lat } = Array.isArray(position)
    ? { lon: position[0], lat: position[1] }
    : (position as Position);
  return isSet(lon) && isSet(lat) ? [Number(lon), Number(lat)] : undefined;
}
