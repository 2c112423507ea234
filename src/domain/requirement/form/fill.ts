import type { Id } from '#/domain/listing/listingRecord';
import type { Autofill } from '#/domain/search/autofill';
import { searchSlug } from '#/domain/search/filterTables';
import { toRequirement } from '#/domain/search/handOver';
import type { Search } from '#/domain/search/search';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type ChosenCity, MAX_DISTRICT_LIST } from '../places';
import type { RequirementDraft } from '../records';
import { bandFor } from './bands';
import {
  BEDROOMS,
  DEFAULT_BEDROOMS,
  type Entry,
  type FormLists,
  type FormPlaces,
  type FormValues,
  hasBedrooms,
  typeList,
} from './values';

type Filled = Pick<
  FormValues,
  | 'listingTypeId'
  | 'buyTypeId'
  | 'propertyCategoryId'
  | 'propertyTypeId'
  | 'bedRoom'
  | 'budgetSarMinMaxPrice'
  | 'iAmTypeId'
>;
/** What a listing, a search or a draft puts into the form. */
export type Fill = FormPlaces & {
  values: Filled;
  /** The record named no type, or no bedrooms, so the defaults stand in. */
  lacksTypes?: boolean;
  lacksBedrooms?: boolean;
};

const idOf = (entry?: Entry) => String(entry?.id ?? '');

const namesOf = ({ slug = '', name }: Entry) =>
  [slug, name, searchSlug(slug)].flatMap(each => each?.toLowerCase() || []);

export function defaultTypes(categoryId: string, isRent: boolean, lists: FormLists) {
  const [toBuy, toRent] = same(categoryId, consts.COMMERCIAL_ID)
    ? ['commercial-land', 'showroom']
    : ['villa', 'apartment'];
  return typeList(categoryId, lists).filter(({ slug }) => slug === (isRent ? toRent : toBuy));
}

/** The types whose slug or name is among the wanted ones; the default when none is wanted. */
function pickTypes(wanted: readonly string[], categoryId: string, listingTypeId: string, lists: FormLists) {
  if (!wanted.length) return defaultTypes(categoryId, listingTypeId === consts.RENT_ID, lists);
  const words = wanted.map(word => word.toLowerCase());
  return typeList(categoryId, lists).filter(type => namesOf(type).some(name => words.includes(name)));
}

const BEDROOM_IDS: Record<string, number> = { 'filter.studio': 0, studio: 0, '9+': 10, '+9': 10 };

/** Bedrooms come as ids from searches and as names from drafts. */
function pickBedrooms(wanted: readonly string[], types: readonly Entry[]) {
  if (!hasBedrooms(types)) return [];
  if (!wanted.length) return DEFAULT_BEDROOMS;
  return BEDROOMS.filter(id => wanted.some(word => same(BEDROOM_IDS[word.toLowerCase()] ?? word, id)));
}

function pickPlaces(
  cityId: Id | undefined,
  districts: FormPlaces['districts'],
  cities: readonly ChosenCity[],
) {
  const city = cities.find(({ id }) => same(id, cityId));
  return city
    ? {
        city: { id: city.id, name: city.name },
        districts: districts.filter(({ id, name }) => id && name).slice(0, MAX_DISTRICT_LIST),
      }
    : { districts: [] };
}

/** The entry that a record names by its slug, with or without "req-", or by its name. */
function entryOf(list: readonly Entry[], word = '') {
  const bare = (text = '') => text.toLowerCase().replace(/^req-/, '').replace('-', ' ');
  return word ? list.find(({ slug, name }) => [bare(slug), bare(name)].includes(bare(word))) : undefined;
}
/** To buy, unless the record says otherwise. */
const purposeOf = ({ requirement_listing_type: purposes }: FormLists, word?: string) =>
  idOf(entryOf(purposes, word) ?? purposes[0]);

/** Smart fill from a listing or a search. It always starts with the second way to pay. */
export function autoFillFn(record: Autofill, lists: FormLists, cities: readonly ChosenCity[]): Fill {
  const listingTypeId = purposeOf(lists, record.propertyFor);
  const isCommercial = record.propertyCategory === consts.COMMERCIAL;
  const propertyCategoryId = idOf(lists.property_main_type[isCommercial ? 0 : 1]);
  const types = pickTypes(record.propertyTypeData, propertyCategoryId, listingTypeId, lists);
  const districts = record.distData.map(({ id, name, lat }) => ({
    id,
    name,
    ...(lat !== undefined && { lat: Number(lat) }),
  }));
  return {
    values: {
      listingTypeId,
      buyTypeId: idOf(lists.requirement_purchase_type[1]),
      propertyCategoryId,
      propertyTypeId: types,
      bedRoom: pickBedrooms(record.bedroomsCount, types),
      budgetSarMinMaxPrice: bandFor(listingTypeId, record.max_price)?.id ?? '',
      iAmTypeId: lists.requirement_iam[0]?.slug ?? '',
    },
    ...pickPlaces(record.cityId, districts, cities),
    lacksTypes: !record.propertyTypeData.length,
    lacksBedrooms: !record.bedroomsCount.length,
  };
}

const wordsOf = (list = '') => list.split(/[,،]/).flatMap(word => word.trim() || []);

/** The answers of a saved draft, and no others: nobody would notice those. `districts` are those of its city. */
export function autoFillFunc(
  draft: RequirementDraft,
  lists: FormLists,
  cities: readonly ChosenCity[],
  districts: FormPlaces['districts'],
): Fill {
  const listingTypeId = idOf(entryOf(lists.requirement_listing_type, draft.purpose));
  const propertyCategoryId = idOf(entryOf(lists.property_main_type, draft.lookingFor));
  const [wanted, bedrooms] = [wordsOf(draft.propertyType), wordsOf(draft.bedrooms)];
  const types = wanted.length ? pickTypes(wanted, propertyCategoryId, listingTypeId, lists) : [];
  const chosen = districts.filter(({ id }) => draft.districtIds?.some(each => same(each, id)));
  return {
    values: {
      listingTypeId,
      buyTypeId: idOf(entryOf(lists.requirement_purchase_type, draft.purchaseType)),
      propertyCategoryId,
      propertyTypeId: types,
      bedRoom: bedrooms.length ? pickBedrooms(bedrooms, types) : [],
      budgetSarMinMaxPrice: bandFor(listingTypeId, draft.max)?.id ?? '',
      iAmTypeId: entryOf(lists.requirement_iam, draft.iam)?.slug ?? '',
    },
    ...pickPlaces(draft.city, chosen, cities),
  };
}

/**
 * The record of a form that no listing or list led to: the last search, whose filters count in its own category only.
 * `isTopCta` leaves out its places.
 */
export function getDefaultData(
  isTopCta: boolean | undefined,
  { places, selection, ...last }: Search = {},
  category = last.category,
): Autofill {
  return toRequirement({
    purpose: last.purpose,
    category,
    places: isTopCta ? [] : places,
    selection: category === last.category ? selection : [],
  });
}
