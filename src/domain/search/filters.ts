import type { Id } from '#/domain/listing/listingRecord';
import { isRTL } from '#/platform/direction';
import { priceConverter, same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import {
  bathroomsData,
  bedroomsData,
  commercialPropertyTypeData,
  type FilterOption,
  furnishingsData,
  type Options,
  parkingData,
  projectPriceDataForRent,
  propertyAgeData,
  propertyPriceData,
  propertySizeData,
  propertyTypeData,
  type Steps,
  typeWord,
} from './filterTables';

export type { FilterOption, Options } from './filterTables';

/** What is chosen of one filter: all its options with their marks, or one `{min, max}`. */
export type FilterEntry = { name: string; data: Options };
/** Everything that is chosen, each filter once, in the order of choosing. */
export type Selection = readonly FilterEntry[];
export type Range = [min: number, max: number];

const said = (text = '') => strings(text as TextKey) || text;
/** Keys become texts, numbers stay. */
const titled = ({ propertyTitle }: FilterOption) => said(propertyTitle);

const chosenIds = (data: Options) =>
  data.flatMap(({ id, selected }) => (selected && id !== undefined ? id : []));
const someIds = (data: Options) => (chosenIds(data).length ? chosenIds(data) : undefined);

/** What is chosen in a search with everything that could be: all options with their marks, both ends of a range. */
export type Choice = {
  propertyType: Options;
  furnishings: Options;
  bedrooms: Options;
  bathrooms: Options;
  parkingCount: Options;
  propertyAge: Options;
  neighbourhood: Options;
  propertySize: Range;
  propertyPrice: Range;
};

/** One filter. */
type Filter = {
  /** Its place in a choice. */
  key?: keyof Choice;
  /** The only category in which it makes sense. */
  category?: string;
  options: Options;
  /** The values that a range can have, which may depend on the purpose. */
  steps?: (purpose?: string) => Steps;
  /** How an option reads on its chip. */
  label: (option: FilterOption) => string | undefined;
  /** Its field in a search for listings, or for the units of a project, and what that holds. */
  field: string;
  send: (data: Options) => unknown;
};
const listed = (key: keyof Choice, options: Options, field: string, send: Filter['send'] = chosenIds) => ({
  key,
  options,
  label: titled,
  field,
  send,
});
const ranged = (key: keyof Choice, steps: (purpose?: string) => Steps, field: string) => ({
  ...listed(key, [], field, data => data),
  steps,
});

/** The steps of a price. */
export const priceSteps = (purpose?: string) =>
  purpose === consts.PROPERTY_RENT ? projectPriceDataForRent : propertyPriceData;

/** The one table of filters, by the name that their entries bear. */
export const FILTERS = {
  // A search that was stored may hold older names.
  [consts.PROPPERTY_TYPE]: listed('propertyType', propertyTypeData, 'propertyTypeData', data =>
    chosenIds(data).map(typeWord),
  ),
  [consts.BEDROOMS]: {
    ...listed('bedrooms', bedroomsData, 'bedroomsCount'),
    category: consts.RESIDENTIAL,
  },
  [consts.BATHROOMS]: listed('bathrooms', bathroomsData, 'bathroomsCount'),
  [consts.PROPERTY_PRICE]: ranged('propertyPrice', priceSteps, 'priceRange'),
  [consts.PROPERTY_SIZE]: ranged('propertySize', () => propertySizeData, 'propertySizeRange'),
  [consts.PROPERTY_AGE]: listed('propertyAge', propertyAgeData, 'propertyAgeArray', someIds),
  [consts.FURNISHINGS]: listed(
    'furnishings',
    furnishingsData,
    'furnishingTypeId',
    data => chosenIds(data)[0],
  ),
  [consts.PARKING_COUNT]: {
    ...listed('parkingCount', parkingData, 'parkingCount', data => someIds(data)?.join(',')),
    category: consts.COMMERCIAL,
  },
  [consts.NEIGHBORHOODS]: {
    ...listed('neighbourhood', [], 'neighborhoodsData', someIds),
    label: ({ ar, en }: FilterOption) => (isRTL() ? ar : en)?.title,
  },
  [consts.RENT_FREQUENCY]: {
    options: [],
    label: titled,
    field: 'priceFrequency',
    send: (data: Options) => data,
  },
} satisfies Record<string, Filter>;

export type FilterName = keyof typeof FILTERS;
const filterOf = (name: string): Filter | undefined =>
  Object.hasOwn(FILTERS, name) ? FILTERS[name as FilterName] : undefined;

// Options

/** The options with exactly these marked: copies, because the tables are shared and frozen. */
export const chooseOnly = (options: Options, ids: readonly (Id | null | undefined)[] = []) =>
  options.map(option => ({ ...option, selected: ids.some(id => same(id, option.id)) }));

/** The options after a tap on one: any number may be marked, always one, or at most one. */
export const choose = (options: Options, id: Id | undefined, mode: 'many' | 'one' | 'atMostOne') =>
  options.map(option => {
    const isTapped = same(option.id, id);
    if (mode === 'many') return { ...option, selected: isTapped !== Boolean(option.selected) };
    return { ...option, selected: isTapped && (mode === 'one' || !option.selected) };
  });

const isCommercial = (category?: string) => category === consts.COMMERCIAL;

/** The types of a category with the marks that are held. */
export const typesOf = (category?: string, held: Options = []) =>
  chooseOnly(
    isCommercial(category) ? commercialPropertyTypeData : propertyTypeData,
    chosenIds(held).map(typeWord),
  );

/** Today's options with the marks that are held: an app before the last update may have stored them. */
export const readBack = (options: Options, held: Options = []) => chooseOnly(options, chosenIds(held));

/** The same for a filter. Its types tell their category; neighbourhoods come with the choice. */
function optionsOf(name: string, options: Options, held: Options) {
  if (name !== consts.PROPPERTY_TYPE) return options.length ? readBack(options, held) : held;
  const shops = typesOf(consts.COMMERCIAL, held);
  return shops.some(({ selected }) => selected) ? shops : typesOf(consts.RESIDENTIAL, held);
}

// Ranges

/** The first and the last value of a scale. */
export const wholeRange = (steps: Steps): Range => [steps.at(0)?.val ?? 0, steps.at(-1)?.val ?? 0];
/** All prices of a purpose. */
export const getPriceBuyRent = (purpose?: string) => wholeRange(priceSteps(purpose));
export const getDefaultPrice = getPriceBuyRent;

type Ends = { min?: Id; max?: Id } | undefined;
/** The ends of a price or a size as they were chosen. */
export const rangeOf = (entry?: Pick<FilterEntry, 'data'>): Ends => entry?.data[0];
/** The same with the ends of the scale where none, or 0, is chosen. */
export const endsWithin = (ends: Ends, [first, last]: Range): Range => [
  Number(ends?.min) || first,
  Number(ends?.max) || last,
];

/** Whether a range leaves nothing out, and so is no filter. */
export const isWhole = (ends: Ends | Range, steps: Steps) => {
  const [min, max] = Array.isArray(ends) ? ends : [ends?.min, ends?.max];
  const [first, last] = wholeRange(steps);
  return Number(min) === first && Number(max) === last;
};

// Selections

/** The selection with one filter chosen anew; its place is kept. */
export function updateFilter(name: string, selection: Selection = [], data: Options = []): FilterEntry[] {
  const entry = { name, data: [...data] };
  return selection.some(held => held?.name === name)
    ? selection.map(held => (held?.name === name ? entry : held))
    : [...selection, entry];
}

export const entryOf = (selection: Selection = [], name: string) =>
  selection.findLast(entry => entry?.name === name);

/** Whether a filter makes sense in a category. */
export const isOffered = (name: string, category?: string) => {
  const only = filterOf(name)?.category;
  return !only || isCommercial(only) === isCommercial(category);
};

/** What a selection still means in another category: no office is a villa, or has bedrooms. */
export const inCategory = (selection: Selection, category?: string) =>
  selection
    .filter(({ name }) => isOffered(name, category))
    .map(entry =>
      entry.name === consts.PROPPERTY_TYPE ? { ...entry, data: typesOf(category, entry.data) } : entry,
    );

/** How many filters leave something out. A range that is not there counts only with `emptyCounts`. */
export const countSet = (
  entries: Selection = [],
  { purpose, emptyCounts = false }: { purpose?: string; emptyCounts?: boolean } = {},
) =>
  entries.filter(entry => {
    const steps = filterOf(entry.name)?.steps?.(purpose);
    if (!steps) return entry.data.some(option => option.selected && !option.ploygonClickedDistrict);
    return rangeOf(entry) ? !isWhole(rangeOf(entry), steps) : emptyCounts;
  }).length;

/** All that can be chosen, marked as the selection says; a filter without an entry stands as at the start. */
export function deriveChoice(selection: Selection = [], purpose?: string): Choice {
  const choice: Record<string, Options | Range> = {};
  for (const [name, filter] of Object.entries<Filter>(FILTERS)) {
    if (!filter.key) continue;
    const entry = entryOf(selection, name);
    choice[filter.key] = filter.steps
      ? endsWithin(rangeOf(entry), wholeRange(filter.steps(purpose)))
      : optionsOf(name, filter.options, entry?.data ?? []);
  }
  return choice as Choice;
}

/** The way back: these filters of a choice as a selection, in this order. */
export const selectionOf = (choice: Choice, names: readonly FilterName[]) =>
  names.flatMap((name): FilterEntry[] => {
    const { key, steps }: Filter = FILTERS[name];
    if (!key) return [];
    const [min, max] = choice[key] as Range;
    return [{ name, data: steps ? [{ min, max }] : [...(choice[key] as Options)] }];
  });

/** The last part of a text's key, in lower case; numbers stay. */
const wordOf = ({ propertyTitle = '' }: FilterOption) =>
  propertyTitle.includes('.') ? propertyTitle.split('.')[1]?.toLowerCase() : propertyTitle;

/** What is chosen, told in short; events carry it. */
export function summaryOf(choice: Choice) {
  const told = <T>(options: Options, tell: (option: FilterOption) => T) =>
    options.filter(({ selected }) => selected).map(tell);
  return {
    propertyType: told(choice.propertyType, ({ id }) => id),
    furnishings: told(choice.furnishings, option =>
      option.propertyTitle?.includes('.') ? wordOf(option) : '',
    ),
    bedrooms: told(choice.bedrooms, wordOf),
    bathrooms: told(choice.bathrooms, ({ propertyTitle }) => propertyTitle),
    parkingCount: told(choice.parkingCount, ({ propertyTitle }) => propertyTitle),
    propertyAge: told(choice.propertyAge, wordOf),
    propertySize: choice.propertySize,
    propertyPrice: choice.propertyPrice,
    neighbourhood: told(choice.neighbourhood, ({ salePrice }) => salePrice),
  };
}
export type Summary = ReturnType<typeof summaryOf>;

/** The fields of a request that a selection makes. */
export const filterPropertiesPayload = (selection: Selection = []): Record<string, unknown> =>
  Object.fromEntries(
    selection.flatMap(entry => {
      const filter = filterOf(entry?.name);
      const value = filter?.send(entry.data ?? []);
      return filter && value !== undefined ? [[filter.field, value]] : [];
    }),
  );

// Texts

export const optionLabel = (option: FilterOption, name: string) =>
  name === consts.PROPPERTY_STATUS ? titled(option) : filterOf(name)?.label(option);

const UNTITLED: readonly string[] = [consts.PARKING_COUNT, consts.RENT_FREQUENCY];
const isNumber = ({ propertyTitle = '' }: FilterOption) => /^\d/.test(propertyTitle);

/** How an option reads with what it counts: 3 beds. Options of other filters have titles of their own. */
export function getPropertyTitle(option: FilterOption, name: string) {
  if (UNTITLED.includes(name)) return undefined;
  if (option.id === '0_1') return said(option.fullName);
  const label = name === consts.PROPERTY_SIZE ? titled(option) : optionLabel(option, name);
  return label && isNumber(option) && option.fullName ? `${label} ${said(option.fullName)}` : label;
}

const rangeText = ({ min, max }: NonNullable<Ends>) => `${priceConverter(min)} - ${priceConverter(max)}`;

/** What is chosen of one filter, as events tell it; a blank follows each number. */
export function getPremiumFilterData(selection: Selection | undefined, name: string) {
  const entry = entryOf(selection, name);
  if (!entry || UNTITLED.includes(name)) return '';
  if (filterOf(name)?.steps) return entry.data[0] ? rangeText(entry.data[0]) : '';
  return entry.data
    .filter(({ selected }) => selected)
    .map(option => `${optionLabel(option, name) ?? ''}${isNumber(option) ? ' ' : ''}`)
    .join(', ');
}

/** All that events tell of a selection at once. */
export const returnAllFilterString = (selection?: Selection, isVerified?: boolean | null) => {
  const text = (name: string) => getPremiumFilterData(selection, name);
  return [
    `property_type: ${text(consts.PROPPERTY_TYPE)}, bedroom: ${text(consts.BEDROOMS)}`,
    `,bathroom: ${text(consts.BATHROOMS)}, budget: ${text(consts.PROPERTY_PRICE)}`,
    `, property_size: ${text(consts.PROPERTY_SIZE)}, furnishment: ${text(consts.FURNISHINGS)}`,
    `, is_verified: ${isVerified}`,
  ].join('');
};

function entryText({ name, data }: FilterEntry) {
  if (filterOf(name)?.steps) return data[0] ? rangeText(data[0]) : '';
  return data
    .filter(({ selected }) => selected)
    .map(option => getPropertyTitle(option, name) ?? titled(option))
    .join(', ');
}

/** All that is chosen as one text for events, the last filter first, each followed by a comma. */
export const selectedChipAsText = (entries: Selection = []) =>
  entries
    .map(entryText)
    .filter(Boolean)
    .reduceRight((text, entry) => `${text}${entry},`, '');

/** A filter record with every value as text, for events. */
export const getfilterData = (filters: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(filters).map(([name, value]) => [name, value === undefined ? value : String(value)]),
  );
