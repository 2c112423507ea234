import { inReadingOrder, oneDecimal, withCount } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type CountKey, isRTL, strings, type TextKey } from '#/services/texts';
import {
  type Choice,
  deriveChoice,
  type FilterName,
  isWhole,
  type Options,
  optionLabel,
  priceSteps,
  type Range,
  type Selection,
} from './filters';
import { propertySizeData } from './filterTables';

/** What narrows a search down, to be taken back one by one. */
export type FilterPill = { name: FilterName; text: string };

/** Above these, a range is open. */
const CAPS: Record<string, number> = {
  [consts.PROPERTY_SIZE]: 35_000,
  [consts.PROPERTY_RENT]: 500_000,
  [consts.PROPERTY_BUY]: 10_000_000,
};

/** A number in thousands, so that 1500 isn't taken for 2000; `scale` is the size, or the purpose that a price is for. */
export function formatNumberToK(value: number, scale = '') {
  if (value < 1000) return String(value);
  return `${oneDecimal(value / 1000)}k${value > (CAPS[scale] ?? Number.POSITIVE_INFINITY) ? '+' : ''}`;
}

function rangeText(ends: Range, unit: TextKey, scale?: string) {
  // In Arabic the smaller number stands to the right, though both end with a Latin letter.
  const [line, number, end] = isRTL() ? ['\u200f', '\u2066', '\u2069'] : ['', '', ''];
  return `${line}${ends.map(value => number + formatNumberToK(value, scale) + end).join(' - ')} ${strings(unit)}`;
}

const SHOWN = 2;
function optionsText(name: FilterName, options: Options, unit?: CountKey) {
  const chosen = options.filter(({ selected }) => selected);
  if (!chosen.length) return '';
  const comma = isRTL() ? '، ' : ', ';
  const labels = chosen.slice(0, SHOWN).map(option => optionLabel(option, name));
  if (chosen.length > SHOWN) labels.push('...');
  const text = labels.map(label => inReadingOrder(label ?? '')).join(comma);
  // A studio alone has no number to count.
  if (!unit || !/\d/.test(text)) return text;
  // After a cut list the unit still agrees with the highest number.
  const highest = chosen.at(-1)?.propertyTitle?.split('-').at(-1) ?? '';
  return chosen.length > SHOWN
    ? `${text} ${strings(unit, { count: Math.max(Number.parseInt(highest, 10), 3) })}`
    : withCount(text, unit);
}

const ageText = (options: Options) => {
  const isNew = options.every(({ id, selected }) => !selected || id === '0_1');
  return optionsText(consts.PROPERTY_AGE, options, isNew ? undefined : 'calculator.years');
};

/** What the pill of each filter says, in the order in which they show; "" where it leaves nothing out. */
const PILLS: Record<FilterName, ((choice: Choice, purpose?: string) => string) | undefined> = {
  [consts.BEDROOMS]: ({ bedrooms }) => optionsText(consts.BEDROOMS, bedrooms, 'searchText.Beds'),
  [consts.PROPERTY_PRICE]: ({ propertyPrice }, purpose) =>
    isWhole(propertyPrice, priceSteps(purpose)) ? '' : rangeText(propertyPrice, 'app.currency', purpose),
  [consts.PROPERTY_SIZE]: ({ propertySize }) =>
    isWhole(propertySize, propertySizeData) ? '' : rangeText(propertySize, 'app.sqm', consts.PROPERTY_SIZE),
  [consts.BATHROOMS]: ({ bathrooms }) => optionsText(consts.BATHROOMS, bathrooms, 'searchText.Baths'),
  [consts.FURNISHINGS]: ({ furnishings }) => optionsText(consts.FURNISHINGS, furnishings),
  [consts.PROPERTY_AGE]: ({ propertyAge }) => ageText(propertyAge),
  [consts.PARKING_COUNT]: ({ parkingCount }) =>
    optionsText(consts.PARKING_COUNT, parkingCount, 'searchText.parking'),
  // The header of the results shows the types, and neighbourhoods go with any pill. No page offers the frequency.
  [consts.PROPPERTY_TYPE]: undefined,
  [consts.NEIGHBORHOODS]: undefined,
  [consts.RENT_FREQUENCY]: undefined,
};

/** The filters that leave something out, in the order in which they show. */
export function filterPills(selection: Selection | undefined, purpose?: string): FilterPill[] {
  const choice = deriveChoice(selection, purpose);
  return Object.entries(PILLS).flatMap(([name, read]) => {
    const text = read?.(choice, purpose);
    return text ? { name: name as FilterName, text } : [];
  });
}

/** The selection without a filter. Neighbourhoods go with any of them, as they have no pill of their own. */
export const withoutFilter = (selection: Selection = [], name: string) =>
  selection.filter(entry => entry.name !== name && entry.name !== consts.NEIGHBORHOODS);
