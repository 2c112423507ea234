import type { Id } from '#/domain/listing/listingRecord';
import { largeCities } from '#/domain/places/geography';
import { locationTypes, makePlace, readPlaces, returnSaudiRegionSelected } from '#/domain/places/places';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { type Autofill, usualBudget } from './autofill';
import type { DealsSearch } from './deals';
import { entryOf, isWhole, priceSteps, rangeOf, type Selection, typesOf } from './filters';
import { typeWord } from './filterTables';
import { type Search, searchOf } from './search';

// Searches that go from the results to the requirement form and back, and from the deals to the results.

/** The last number of bedrooms stands for all above it: here in the results, there in the requirement form. */
const LAST_ROOMS = 9;
const MOST_ROOMS = 10;

/** What was chosen of a budget. Its open top says no more than none, unless the budget begins right below it. */
function budgetOf(purpose: string, selection: Selection) {
  const steps = priceSteps(purpose);
  const usual = usualBudget(purpose);
  const chosen = rangeOf(entryOf(selection, consts.PROPERTY_PRICE));
  if (!chosen || isWhole(chosen, steps)) return usual;
  const { min = usual.min, max = usual.max } = chosen;
  const [last, open] = steps.slice(-2);
  return { min, max: same(max, open?.val) && Number(min) < Number(last?.val) ? usual.max : max };
}

/** What the requirement form starts with. */
export function toRequirement({
  purpose = consts.PROPERTY_BUY,
  category,
  places = [],
  selection,
}: Search): Autofill {
  const chosen = (name: string) =>
    (entryOf(selection ?? [], name)?.data ?? []).filter(({ selected }) => selected);
  const { min, max } = budgetOf(purpose, selection ?? []);
  return {
    propertyFor: purpose,
    purchaseType: '',
    propertyTypeData: chosen(consts.PROPPERTY_TYPE).map(({ id = '' }) =>
      same(id, typeWord(consts.VILLA)) ? consts.VILLA : String(id),
    ),
    bedroomsCount: chosen(consts.BEDROOMS).map(({ id }) => String(same(id, LAST_ROOMS) ? MOST_ROOMS : id)),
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
  /** The category. */
  mainType?: string;
  purposeType?: readonly Id[];
  minPrice?: Id;
  maxPrice?: Id;
  cityId?: Id;
  city?: string;
  bedrooms?: readonly Id[];
  districtListData?: readonly { id?: Id; name?: string }[];
};

const REQ_RENT = 'req-rent';

/** The id and the name of one city: what the requirement leaves out is known of large ones alone. */
function cityOf({ cityId, city }: Requirement) {
  const isMeant = ({ id, name, ar_name }: (typeof largeCities)[number]) =>
    cityId ? same(id, cityId) : !city || city === name || city === ar_name;
  const known = largeCities.find(isMeant);
  return { cityId: cityId || known?.id, city: city || (isRTL() ? known?.ar_name : known?.name) };
}

/** The search for what a requirement describes; it looks in the whole city, or country, if no smaller place is known. */
export function ofRequirement(requirement: Requirement = {}, category?: string) {
  const { minPrice: min, maxPrice: max, districtListData = [] } = requirement;
  const propertyFor = requirement.listingType === REQ_RENT ? consts.PROPERTY_RENT : consts.PROPERTY_BUY;
  const { cityId, city } = cityOf(requirement);
  const ids = { cityId, countryId: consts.COUNTRY_ID, propertyFor, city };
  const whole = cityId
    ? [makePlace(locationTypes.CITY, { ...ids, name: city })]
    : returnSaudiRegionSelected();
  const districts = districtListData.flatMap(({ id, name }) =>
    id ? makePlace(locationTypes.DISTRICT, { ...ids, districtId: id, name }) : whole,
  );
  return searchOf({
    propertyFor,
    type: requirement.mainType || category,
    places: districts.length ? districts : whole,
    propertyTypeData: requirement.purposeType ?? [],
    bedroomsCount: requirement.bedrooms?.map(id => (same(id, MOST_ROOMS) ? LAST_ROOMS : id)) ?? [],
    priceRange: [{ min, max }],
  });
}

/** What somebody sees deals of, with the city's name. */
export type DealsPreset = DealsSearch & { cityName?: string };
const BEGINNING = 4;

/** The search for all listings like the deals; none until a city is known. Types match by how they begin. */
export function ofDeals({ cityId, cityName, propertyFor, type, propertyTypeData = [] }: DealsPreset) {
  if (!cityId || !cityName) return undefined;
  const wanted = propertyTypeData.map(id => String(typeWord(id)).slice(0, BEGINNING));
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
