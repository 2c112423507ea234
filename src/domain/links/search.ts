import { locationTypes, makePlace, type Place, returnSaudiRegionSelected } from '#/domain/places/places';
import {
  propertyCategory,
  propertySorting,
  purchaseOption,
  type SortOption,
} from '#/domain/search/filterTables';
import { type Search, searchOf } from '#/domain/search/search';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import { isTrue, type LinkRecord, listOf, numberOf, textOf, told } from './record';

type Parameters = Record<string, unknown>;

/** What a link searches for, and in which copy of the search: the results', that of projects, or that of homes abroad. */
export type LinkedSearch = {
  copy: 'results' | 'projects' | 'abroad';
  search: Search;
  sortBy: SortOption;
  isVerified: boolean;
  /** The country of a search abroad. */
  country?: { id: string; title?: string; countryName: { ar?: string; en?: string } };
};

const inLanguage = (parameters: Parameters, name: string) => parameters[name + (isRTL() ? 'Ar' : 'En')];

/** The places of a link: its districts, else its city, else the whole country. Projects have no districts. */
function placesOf(parameters: Parameters, propertyFor: string, isProjects: boolean): Place[] {
  const { locationType } = parameters;
  const cityId = told(parameters.cityid);
  if (!cityId || locationType === locationTypes.COUNTRY) return returnSaudiRegionSelected();
  const city = textOf(inLanguage(parameters, 'cityName'));
  const ids = { cityId, countryId: told(parameters.countryid) ?? consts.COUNTRY_ID, propertyFor, city };
  const names = inLanguage(parameters, 'districtName');
  const districts =
    isProjects || locationType !== locationTypes.DISTRICT ? [] : listOf(parameters.districtid);
  if (!districts.length) return [makePlace(locationTypes.CITY, { ...ids, name: city })];
  return districts.map((districtId, i) =>
    makePlace(locationTypes.DISTRICT, {
      ...ids,
      districtId,
      name: Array.isArray(names) ? textOf(names[i]) : undefined,
    }),
  );
}

/** The ends that a link names of a range; nothing when it names none. */
function rangeOf(from: unknown, to: unknown) {
  const [min, max] = [numberOf(from), numberOf(to)];
  return min === undefined && max === undefined ? undefined : [{ min, max }];
}

const some = (value: unknown) => (listOf(value).length ? listOf(value) : undefined);

/** The search that a link asks for; none when it names neither a city nor a country. */
export function searchOfLink({ type, parameters = {} }: LinkRecord): LinkedSearch | undefined {
  const countryId = textOf(parameters.countryid);
  if (!countryId && !told(parameters.cityid)) return undefined;
  const known = <T extends { id: string }>(rows: readonly T[], value: unknown) =>
    rows.find(({ id }) => same(id, told(value)));
  const { id: propertyFor } =
    known(purchaseOption, parameters.propertyFor) ?? known(purchaseOption, type) ?? purchaseOption[0];
  const isProjects = isTrue(parameters.project);
  const isAbroad = Number(countryId) > Number(consts.COUNTRY_ID);
  const search = searchOf({
    propertyFor,
    type: known(propertyCategory, parameters.type)?.id,
    places: isAbroad ? [] : placesOf(parameters, propertyFor, isProjects),
    propertyTypeData: listOf(parameters.propertyTypeData),
    bedroomsCount: some(parameters.bedroomsCount),
    bathroomsCount: some(parameters.bathroomsCount),
    priceRange: rangeOf(parameters.min_price, parameters.max_price),
    propertySizeRange: rangeOf(parameters.min_size, parameters.max_size),
    propertyAgeArray: some(parameters.propertyAge),
    furnishingTypeId: some(parameters.furnishingTypeId),
  });
  const sort = propertySorting.find(({ id }) => same(id, told(parameters.sort)));
  const asked = {
    search,
    sortBy: sort ? { ...sort, checked: true } : { ...propertySorting[0] },
    isVerified: parameters.isVerified === consts.TRUE,
  };
  if (!isAbroad || !countryId) return { ...asked, copy: isProjects ? 'projects' : 'results' };
  const countryName = { ar: textOf(parameters.countryNameAr), en: textOf(parameters.countryNameEn) };
  const title = textOf(inLanguage(parameters, 'countryName'));
  return { ...asked, copy: 'abroad', country: { id: countryId, title, countryName } };
}
