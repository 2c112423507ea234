import type { Id } from '#/domain/listing/listingRecord';
import type { Places } from '#/domain/places/places';
import { consts } from '#/services/names/consts';
import { chooseOnly, FILTERS, type FilterEntry, type Selection, typesOf, wholeRange } from './filters';
import { propertyCategory, typeWord } from './filterTables';

/** What somebody looks for. No selection clears the filters, no place is the whole country. */
export type Search = {
  purpose?: string;
  category?: string;
  places?: Places;
  selection?: Selection | null;
};

// Searches that come from elsewhere: links, sentences, stored searches, requirements, deals.

type Ids = readonly Id[] | Id | null;
type Ends = { min?: Id | null; max?: Id | null };
/** A search by the field names of requests, which links and the back end use too. */
export type Criteria = {
  propertyFor?: string | null;
  type?: string | null;
  places?: Places;
  propertyTypeData?: Ids;
  bedroomsCount?: Ids;
  bathroomsCount?: Ids;
  parkingCount?: Ids;
  propertyAgeArray?: Ids;
  furnishingTypeId?: Ids;
  priceRange?: readonly Ends[] | readonly Id[] | null;
  propertySizeRange?: readonly Ends[] | readonly Id[] | null;
};

/** Types as requirements call them. */
const ALSO: Record<string, readonly string[]> = { [consts.BUILDING]: ['building-1'] };
const idsOf = (value: Ids) => (Array.isArray(value) ? value : String(value).split(','));
const typeIds = (value: Ids): Id[] =>
  idsOf(value)
    .flatMap((id: Id) => [id, ...(ALSO[id] ?? [])])
    .map(typeWord);

/** The ends as numbers; the whole scale where one is not told. */
function endsOf(value: readonly Ends[] | readonly Id[], [first, last]: readonly [number, number]) {
  const [head, tail] = value;
  const { min, max } = typeof head === 'object' ? head : { min: head, max: tail as Id | undefined };
  const told = (end: Id | null | undefined, other: number) => (end || end === 0 ? Number(end) : other);
  return [{ min: told(min, first), max: told(max, last) }];
}

/** The search that such criteria describe; its selection names the types and whatever else they tell. */
export function searchOf({ propertyFor, type, places = [], ...wanted }: Criteria): Required<Search> {
  const purpose = propertyFor || consts.PROPERTY_BUY;
  const category = type || propertyCategory[0].id;
  const entries = Object.entries(FILTERS).flatMap(([name, filter]): FilterEntry[] => {
    const isType = name === consts.PROPPERTY_TYPE;
    const value = wanted[filter.field as keyof typeof wanted] ?? (isType ? [] : undefined);
    if (value === undefined) return [];
    if ('steps' in filter)
      return [{ name, data: endsOf(value as readonly Ends[], wholeRange(filter.steps(purpose))) }];
    const ids = isType ? typeIds(value as Ids) : idsOf(value as Ids);
    return [{ name, data: chooseOnly(isType ? typesOf(category) : filter.options, ids) }];
  });
  return { purpose, category, places, selection: entries };
}
