import type { TextKey } from './keys';
import type { Counted } from './same';
import { type Content, isCounted, lookUp, mergeTexts } from './tables';

/** Puts the place of a value into a text that the content service writes without one. */
type Put = (text: string, place: string) => string;
const before: Put = (text, place) => `${place} ${text.trim()}`;
/** For words that open a line elsewhere. */
const beforeLowered: Put = (text, place) => before(text.toLowerCase(), place);
const after: Put = (text, place) => `${text.trim()} ${place}`;
const insteadOf =
  (marker: string | RegExp): Put =>
  (text, place) =>
    text.replace(marker, place);

type Form = {
  put?: Put;
  /** The service's key of the text for one thing. */
  one?: string;
  /** And for several, where it is not the text's own key. */
  many?: string;
};

/** How the service writes texts with a value, beyond a named place and a marker such as COUNT. */
const FORMS: Partial<Record<TextKey, Form>> = {
  'newfilter.results': { put: before },
  'nrp_lrp.results': { put: before },
  'nrp_lrp.resWithin': { put: before },
  'postProperty.item.property': {
    put: beforeLowered,
    one: 'postProperty.item.property',
    many: 'search.properties',
  },
  'postProperty.item.propertiesPosted': { put: before },
  'postProperty.paymentScreen.sarDeducted': { put: before },
  'deals.bedrooms': { put: beforeLowered, one: 'deals.bedroom' },
  'zaruva.srp_assets': { put: before, one: 'zaruva.srp_asset' },
  'rentalContract.years': { put: before, one: 'rentalContract.year' },
  'search.allZoneIn': { put: after },
  'compoundUnit.viewUnits': { one: 'compoundUnit.viewUnit' },
  'newfilter.viewPlots': { one: 'newfilter.viewPlot' },
  'auctionBid.withdrawDesc': { put: insteadOf('PROPERTY_SEQEUNCE') },
  'lite.postRequirement.morethan': { put: insteadOf(/10 ?(M|مليون)/) },
  'lite.postRequirement.100SAR': { put: insteadOf('100') },
  'lite.postRequirement.brokersMatched': { put: insteadOf('0') },
  'lite.postRequirement.bedrooms': { one: 'lite.postRequirement.bedroom' },
  'lite.postRequirement.selectionCount': { put: insteadOf('0') },
  'lite.postRequirement.sharedText': {
    put: insteadOf('0'),
    one: 'lite.postRequirement.sharedText1',
  },
};

/** A value's place: by name, or as one of the markers that some features fill themselves. */
const PLACE = /\{\{\w+\}\}|\b(COUNT|SIZE|TITLE|DAY|[A-Z]+_[A-Z_]+)\b/g;
export const placesOf = (text: string): string[] => text.match(PLACE) ?? [];

/** The service's marker for a place: `{{propertyCount}}` is PROPERTY_COUNT. */
function markerOf(place: string) {
  const name = place.replace(/\W/g, '').replace(/([a-z])([A-Z])/g, '$1_$2');
  return new RegExp(`\\{*\\b${name.toUpperCase()}\\b\\}*`);
}

/** A delivered text with the places of ours; undefined when one is lost, since its value would be missing. */
function withPlaces(delivered: string, ours: string, put?: Put) {
  let text = delivered.replace(/%?\{+(\w+)\}+/g, '{{$1}}');
  const places = placesOf(ours);
  for (const place of places) {
    text = text.replace(markerOf(place), place);
    if (!text.includes(place) && put) text = put(text, place);
  }
  return places.every(place => text.includes(place)) ? text : undefined;
}

const ENDS_WITH_NUMBER = /\}\}\)?$/;

/**
 * The service has one text for all numbers from two, with which English does. An Arabic noun changes with the number
 * before it, so there a delivered text only serves if the number ends it: "النتائج: 12".
 */
function countedForms(ours: Counted, key: string, all: Content): Partial<Counted> {
  const { put, one, many = key } = FORMS[key as TextKey] ?? {};
  const read = (from?: string) => {
    const text = from && lookUp(all, from);
    return typeof text === 'string' ? withPlaces(text, ours.other, put) : undefined;
  };
  const other = read(many) ?? ours.other;
  if (!ours.few) return { one: read(one) ?? ours.one, other };
  return ENDS_WITH_NUMBER.test(other) ? { one: other, two: other, few: other, many: other, other } : ours;
}

/**
 * Lays texts of the content service over others, in the form in which the app can fill them. Where they are only a part
 * of what was delivered, `group` leads there in `all`.
 */
export const mergeDelivered = (texts: Content, delivered: Content, group = '', all = delivered) =>
  mergeTexts(
    texts,
    delivered,
    (text, ours, key) => {
      if (typeof text !== 'string') return text;
      if (isCounted(ours)) return countedForms(ours, key, all);
      return withPlaces(text, typeof ours === 'string' ? ours : '', FORMS[key as TextKey]?.put) ?? ours;
    },
    group,
  );
