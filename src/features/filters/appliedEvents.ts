import { getLocationInfoValue } from '#/domain/places/places';
import {
  entryOf,
  getPremiumFilterData,
  type Options,
  type Selection,
  selectedChipAsText,
} from '#/domain/search/filters';
import { readCopy } from '#/features/search/state/copies';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import type { AppState } from '#/state/actions';
import type { Draft } from './modes';
import { verifiedIn } from './state/count';

/** Whether other types are chosen than at first; a type that was chosen and taken back makes no difference. */
const isOther = (opened: Options, now: Options) =>
  opened.some(({ selected }, place) => Boolean(selected) !== Boolean(now[place]?.selected));

/** Each chosen filter as events name it. */
export function chosenTexts(selection: Selection) {
  const text = (name: string) => getPremiumFilterData(selection, name);
  return {
    propertyType: text(consts.PROPPERTY_TYPE),
    furnishings: text(consts.FURNISHINGS),
    bedrooms: text(consts.BEDROOMS),
    bathrooms: text(consts.BATHROOMS),
    propertySize: text(consts.PROPERTY_SIZE),
    popular_neighborhood: text(consts.NEIGHBORHOODS),
    price: text(consts.PROPERTY_PRICE),
  };
}

/** Tells which filters were applied, in the places and with the count from before. */
export function trackApplied(
  before: AppState,
  copy: 'projects' | 'results',
  { purpose, selection, category }: Draft,
  openedTypes: Options = [],
) {
  trackEventName(events.QUICK_FILTER_APPLIED, {
    ...getLocationInfoValue(readCopy(before, copy).places),
    filters_applied: selectedChipAsText(selection),
    service: purpose,
    ...chosenTexts(selection),
    show_verified: verifiedIn(before, copy),
    placement: params.FROM_FILTERTRAY,
    property_count: before.filterReducer.propertiesCount,
    property_sub_category: category,
    view_commercial_prop: category === consts.COMMERCIAL,
  });
  if (!isOther(openedTypes, entryOf(selection, consts.PROPPERTY_TYPE)?.data ?? [])) return;
  trackEventName(events.PROPERTY_TYPE_SELECTED, {
    screen_type: consts.SRP_LIST_PAGE,
    property_type: getPremiumFilterData(selection, consts.PROPPERTY_TYPE),
    placement: events.QUICK_FILTER_APPLIED,
  });
}
