import type { FilterOption, Options } from '#/domain/search/filters';
import { optionLabel } from '#/domain/search/filters';
import { isRTL } from '#/platform/direction';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';

const chosen = (options: Options) => options.filter(({ selected }) => selected);
/** The first of them, and a sign that there are more. */
function brief(texts: readonly string[], most = 2) {
  const comma = isRTL() ? '،' : ',';
  return texts.slice(0, most).join(`${comma} `) + (texts.length > most ? `${comma}...` : '');
}

/** The chosen types: "Villa, Floor,...". */
export const typesText = (options: Options) =>
  brief(chosen(options).map(option => optionLabel(option, consts.PROPPERTY_TYPE) ?? '')) ||
  strings('newfilter.type');

const isStudio = ({ id }: FilterOption) => same(id, 0);

/** The chosen numbers of bedrooms, led by the word that goes with the highest: "Bedrooms 2, 3". */
export function chosenBedrooms(options: Options, wordFor: (highest: number) => TextKey) {
  const all = chosen(options);
  const texts = all.map(option => optionLabel(option, consts.BEDROOMS) ?? '');
  if (!all.length) return strings('search.no_beds');
  if (all.some(isStudio)) return brief(texts, 3);
  return `${strings(wordFor(Math.max(...all.map(({ id }) => Number(id)))))} ${brief(texts)}`;
}

/** "Bedroom" or "Bedrooms". */
export const bedroomWord = (highest: number): TextKey =>
  highest > 1 ? 'filter.bedroom2' : 'filter.bedroom1';

/** The same in good Arabic too, which has one word for a few and another for many. */
export function bedroomWordAbroad(highest: number): TextKey {
  if (!isRTL()) return bedroomWord(highest);
  if (highest > 9) return 'filter.bedroom3';
  return highest > 2 ? 'filter.bedroom2' : 'filter.bedroom1';
}
