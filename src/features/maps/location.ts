import { getEventsInfoFromAPI } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { Point } from '#/platform/mapTypes';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** A listing as its maps read it. */
export type MapListing = ListingRecord & { isApproxLocation?: boolean };

export const DEFAULT_POINT: Point = [consts.DEFAULT_LOCATION.lon, consts.DEFAULT_LOCATION.lat];

export const ZOOM_LEVEL = 15;
/** Also the closest that an approximate position may be seen from. */
export const ZOOM_LEVEL_APPROX = 13;
/** Shows about as far as nearby places are searched. */
export const SURROUNDINGS_ZOOM = 13;

/** Some records give their position as a list, longitude first. */
export function withLocationRecord(listing: MapListing): MapListing {
  if (!Array.isArray(listing.location)) return listing;
  const [lon, lat] = listing.location.map(String);
  return { ...listing, location: { lon, lat } };
}

const isApproxOrExactLoc = (isApprox?: boolean) => (isApprox ? 'Approximate_Loc' : 'Exact_Loc');

/** What the events of a map that may be approximate say about its listing. */
export const locationFacts = (listing?: MapListing) => ({
  ...getEventsInfoFromAPI(listing),
  location_type: isApproxOrExactLoc(listing?.isApproxLocation),
});

/** A driving time in whole hours and minutes; empty below a minute. */
export function secondsToHms(seconds: number) {
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60)];
  const hoursPart = hours > 0 ? `${hours}${strings('timeShortFormHM.timHrs')} ` : '';
  return hoursPart + (minutes > 0 ? `${minutes}${strings('timeShortFormHM.timeMin')}` : '');
}

/** The map service joins the parts of a name with a hyphen. */
export const readableName = (name = '') => name.replace('-', ' ');

const ARABIC = /[\u0591-\u07FF\uFB1D-\uFDFD\uFE70-\uFEFC]/;

/** The start of a deed's text. Its numbers keep their order within Arabic. */
export function shortDeedText(text: string, limit: number) {
  if (text.length <= limit) return text;
  const start = text.slice(0, limit).trim();
  return ARABIC.test(start) ? `${start.replace(/\d+/g, '\u202A$&\u202C')}...` : `...${start}`;
}
