import type { Id } from '#/domain/listing/listingRecord';
import { largeCities } from '#/domain/places/geography';
import { locationTypes, makePlace, readPlaces } from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import type { Autofill } from './autofill';
import type { DealsSearch } from './deals';
import { entryOf, rangeOf, typesOf } from './filters';
import { type Search, searchOf } from './search';

// Searches that go from the results to the requirement form and back, and from the deals to the results.

/** What the requirement form starts with. */
export function toRequirement({
  purpose = consts.PROPERTY_BUY,
  category,
  places = [],
  selection,
}: Search): Autofill {
  const chosen = (name: string) =>
    (entryOf(selection ?? [], name)?.data ?? []).filter(({ selected }) => selected);
  const { min = consts.TWO_MILLION, max = consts.TEN_MILLION } =
    rangeOf(entryOf(selection ?? [], consts.PROPERTY_PRICE)) ?? {};
  return {
    propertyFor: purpose,
    purchaseType: '',
    propertyTypeData: chosen(consts.PROPPERTY_TYPE).map(({ id = '' }) => String(id)),
    // The form counts a studio as no bedroom, and ends at 10.
    bedroomsCount: chosen(consts.BEDROOMS).map(({ id }) => (same(id, 9) ? '10' : String(id))),
    min_price: min,
    max_price: max,
    cityId: places[0]?.cityId || largeCities[0].id,
    timeframe: '',
    distData: readPlaces(places).districts.map(({ districtId, srpTitle, title, center }) => ({
      id: districtId ?? '',
      name: srpTitle || title,
      lat: center?.lat,
      lon: center?.lon,
    })),
    propertyCategory: category,
  };
}

/** A requirement as its success pages hand it over. */
export type Requirement = {
  listingType?: string;
  purposeType?: readonly Id[];
  minPrice?: Id;
  maxPrice?: Id;
  cityId?: Id;
  city?: string;
  bedrooms?: readonly Id[];
  districtListData?: readonly { id?: Id; name?: string }[];
};

const REQ_RENT = 'req-rent';

/** The search for what a requirement describes; without districts it looks in the whole city. */
export function ofRequirement(requirement: Requirement = {}, category?: string) {
  const { minPrice: min, maxPrice: max, districtListData = [] } = requirement;
  const [capital] = largeCities;
  const propertyFor = requirement.listingType === REQ_RENT ? consts.PROPERTY_RENT : consts.PROPERTY_BUY;
  const city = requirement.city || (isRTL() ? capital.ar_name : capital.name);
  const ids = { cityId: requirement.cityId ?? capital.id, countryId: consts.COUNTRY_ID, propertyFor, city };
  const districts = districtListData.map(({ id, name }) =>
    id
      ? makePlace(locationTypes.DISTRICT, { ...ids, districtId: id, name })
      : makePlace(locationTypes.CITY, { ...ids, name: city }),
  );
  return searchOf({
    propertyFor,
    type: category,
    places: districts.length ? districts : [makePlace(locationTypes.CITY, { ...ids, name: city })],
    propertyTypeData: requirement.purposeType ?? [],
    bedroomsCount: requirement.bedrooms ?? [],
    priceRange: [{ min, max }],
  });
}

/** What somebody sees deals of, with the city's name. */
export type DealsPreset = DealsSearch & { cityName?: string };
const BEGINNING = 4;

/** The search for all listings like the deals; none until a city is known. Types match by how they begin. */
export function ofDeals({ cityId, cityName, propertyFor, type, propertyTypeData = [] }: DealsPreset) {
  if (!cityId || !cityName) return undefined;
  const wanted = propertyTypeData.map(id => id.slice(0, BEGINNING));
  const ids = { cityId, countryId: consts.COUNTRY_ID, propertyFor, city: cityName };
  return searchOf({
    propertyFor,
    type,
    places: [makePlace(locationTypes.CITY, { ...ids, name: cityName })],
    propertyTypeData: typesOf(type)
      .map(option => String(option.id))
      .filter(id => wanted.some(beginning => id.startsWith(beginning))),
  });
}
