import { isRTL } from '#/platform/direction';
import { currencyArabicFormatter, formatNumber, inReadingOrder } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { ListingView } from './listing';
import type { Fact } from './listingRecord';

const SIZES: readonly string[] = [
  consts.MASTERPLAN_AREA,
  consts.BUITL_UP_AREA,
  consts.CARPET_AREA,
  consts.PROPERTY_LENGTH,
  consts.PROPERTY_WIDTH,
];
/** The facts that may reach a thousand. */
const FIGURES: readonly string[] = [...SIZES, consts.NO_OF_HOMES];
const ROOMS: readonly string[] = [consts.BEDROOMS_NO, consts.BATHROOMS_NO];
const COUNTS: readonly string[] = [...ROOMS, consts.PARKINGS_NO];

/** Many servers send sizes as "350.00". */
const textOf = (value: Fact['value']) => formatNumber(String(value ?? ''));

/** A fact's value as it shows; sizes and the year of completion may name their unit. */
export function getAtributeTitle({ key, value }: Fact, unit?: string) {
  const text = textOf(value ?? (COUNTS.includes(key) ? 0 : ''));
  const withUnit = SIZES.includes(key) || key === consts.COMPLETIONYEAR;
  return (
    (FIGURES.includes(key) ? currencyArabicFormatter(text) : text) + (withUnit && unit ? ` ${unit}` : '')
  );
}

/** The same for a small card: of a list, only the first two. */
export function getAtributeTitleCompact({ key, value }: Partial<Fact> = {}) {
  if (Array.isArray(value)) return value.slice(0, 2).join(', ');
  const text = textOf(value);
  if (key && FIGURES.includes(key)) return currencyArabicFormatter(text);
  // Arabic lists have a comma of their own.
  const comma = text.includes('،') ? '،' : ',';
  const parts = text.split(comma).map(part => part.trim());
  return parts.slice(0, 2).join(`${comma} `) + (parts.length > 2 ? '...' : '');
}

/** The longest text of a fact on a card: with a unit, of the bedrooms, and of anything else. */
const LONGEST = { unit: 14, rooms: 7, other: 4 };

/** A fact as a result's card writes it: 1,250 m², 4-5, Resi… */
function briefly({ key, value, unit }: Fact) {
  const text = textOf(value);
  const figure = key === consts.COMPLETIONYEAR ? text : currencyArabicFormatter(text);
  const shown = unit ? `${figure} ${unit}` : text.replace(/ /g, '');
  const limit = unit ? LONGEST.unit : key === consts.BEDROOMS_NO ? LONGEST.rooms : LONGEST.other;
  if (shown.length <= limit) return FIGURES.includes(key) ? currencyArabicFormatter(shown) : shown;
  const start = shown.slice(0, limit);
  return isRTL() ? `...${start}` : `${start}...`;
}

const FORMS = {
  brief: briefly,
  whole: ({ unit, ...fact }: Fact) => getAtributeTitle(fact, unit),
  labelled: ({ unit = '', ...fact }: Fact) => `${getAtributeTitle(fact)} ${unit}`.trim(),
  compact: ({ unit = '', ...fact }: Fact) => `${getAtributeTitleCompact(fact)} ${unit.toLowerCase()}`.trim(),
};
export type FactForm = keyof typeof FORMS;

const isTold = ({ value }: Fact) => !['', '0'].includes(textOf(value));

export type CardFact = { key: string; icon?: string; name?: string; text: string };

/** The first facts of a listing that tell something, as the cards of a kind write them. */
export const cardFacts = (facts: readonly Fact[], form: FactForm, most = 3): CardFact[] =>
  facts
    .filter(isTold)
    .slice(0, most)
    .map(fact => ({
      key: fact.key,
      icon: fact.iconClass,
      name: fact.name,
      text: inReadingOrder(FORMS[form](fact)),
    }));

/** What kind of home it is, or which kinds a project has. */
function typeFact({ isWhole, info }: ListingView): CardFact {
  const types = isWhole ? (info.unitTypes ?? []).map(({ name }) => name) : [info.propertySubType];
  return { key: 'type', text: types.filter(Boolean).join(isRTL() ? '، ' : ', ') };
}

/** The first fact and the kind of home, for the smallest cards. */
export const firstFacts = (view: ListingView): CardFact[] =>
  [...cardFacts(view.facts, 'compact', 1), typeFact(view)].filter(({ text }) => text);

/** How many bedrooms there are, where that is told, and what kinds of homes: "4 bedrooms", "Villa". */
export function roomFacts(view: ListingView): CardFact[] {
  const rooms = view.facts.find(({ key }) => key === consts.BEDROOMS_NO);
  const value = rooms && isTold(rooms) ? inReadingOrder(getAtributeTitleCompact(rooms)) : '';
  // A studio is named, not counted; of a range the last number decides the form of the word.
  const count = value.match(/\d+/g)?.at(-1);
  return [
    {
      key: 'rooms',
      icon: rooms?.iconClass,
      text: count ? strings('deals.bedrooms', { count, value }) : value,
    },
    { ...typeFact(view), icon: value ? undefined : 'map-view-outline' },
  ].filter(({ text }) => text);
}
