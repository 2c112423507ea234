import { isRTL } from '#/platform/direction';
import { priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import type { Id } from './listingRecord';

/** An option of a filter; its texts are keys of the app's texts or plain numbers. */
export type FilterOption = {
  id?: Id;
  propertyTitle?: string;
  fullName?: string;
  en?: { title?: string };
  ar?: { title?: string };
  selected?: boolean;
  /** The ends of a price or a size. */
  min?: Id;
  max?: Id;
};
/** What is chosen of one filter. */
export type FilterEntry = { name: string; data: readonly FilterOption[] };

const said = (text = '') => strings(text as TextKey) || text;
const whole = ({ propertyTitle }: FilterOption) => said(propertyTitle);
/** 3 bedrooms: the number, then what it counts. */
const counted = ({ propertyTitle, fullName }: FilterOption) => `${propertyTitle} ${said(fullName)}`;

const TITLES: Record<string, (option: FilterOption) => string | undefined> = {
  [consts.PROPERTY_SIZE]: whole,
  [consts.PROPPERTY_TYPE]: whole,
  [consts.FURNISHINGS]: whole,
  [consts.BEDROOMS]: option => (Number(option.id) === 0 ? whole(option) : counted(option)),
  [consts.BATHROOMS]: counted,
  [consts.PROPERTY_AGE]: option => (option.id === '0_1' ? said(option.fullName) : counted(option)),
  [consts.NEIGHBORHOODS]: ({ ar, en }) => (isRTL() ? ar : en)?.title,
};

/** How an option reads; options of other filters have titles of their own. */
export const getPropertyTitle = (option: FilterOption, filter: string) => TITLES[filter]?.(option);

const RANGES: readonly string[] = [consts.PROPERTY_PRICE, consts.PROPERTY_SIZE];

function entryText({ name, data }: FilterEntry) {
  const [range] = data;
  if (RANGES.includes(name))
    return range ? `${priceConverter(range.min)} - ${priceConverter(range.max)}` : '';
  return data
    .filter(({ selected }) => selected)
    .map(option => getPropertyTitle(option, name) ?? whole(option))
    .join(', ');
}

/** All that is chosen as one text for events, the last filter first, each followed by a comma. */
export const selectedChipAsText = (entries: readonly FilterEntry[] = []) =>
  entries
    .map(entryText)
    .filter(Boolean)
    .reduceRight((text, entry) => `${text}${entry},`, '');

/** A filter record with every value as text, for events. */
export const getfilterData = (filters: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(filters).map(([name, value]) => [name, value === undefined ? value : String(value)]),
  );
