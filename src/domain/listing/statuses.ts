import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { strings, type TextKey } from '#/services/texts';
import type { Id, ListingInfo } from './listingRecord';

/** How a status shows; colours are names of the palette. */
export type Look = {
  text?: TextKey;
  glyph?: string;
  colour: string;
  /** Behind the text, and around it. */
  ground?: string;
  line?: string;
  /** In the medium face. */
  strong?: boolean;
};

const chip = (colour: string, ground: string, strong = false): Look => ({
  colour,
  ground,
  line: ground,
  strong,
});
/** What has no look of its own. */
const PLAIN: Look = { colour: 'COLOR_GRAY_70', ground: 'COLOR_TRANSPARENT', line: 'COLOR_GRAY_D2' };

const blue = chip('COLOR_BLUE_400', 'COLOR_BLUE_05');
const rejected = chip('COLOR_GRAY_70', 'COLOR_GRAY_D2_400');

/** Each row is found by the status as the back end sends it. */
const LOOKS = {
  /** The tags of units and plots. */
  tag: {
    available: chip('COLOR_GREEN_600', 'COLOR_GREEN_60', true),
    sold: chip('COLOR_RED_600', 'COLOR_RED_35', true),
    rented: chip('COLOR_GRAY_70', 'COLOR_GRAY_D2', true),
    reserved: chip('ORANGE_SELECTED_PLOT', 'COLOR_YELLOW_700'),
    rejected,
  },
  booking: {
    [consts.SOLD_RESEVED]: chip('COLOR_RED_600', 'COLOR_RED_35', true),
    [consts.RESERVE_BOOKING]: blue,
    [consts.RESERVE_BOOKING_TWO]: blue,
    [consts.REJECT_RESERVED]: rejected,
    [consts.REJECT_RESERVED_TWO]: rejected,
  },
} satisfies Record<string, Record<Id, Look>>;

export const lookOf = (kind: keyof typeof LOOKS, status?: Id | null): Look =>
  (LOOKS[kind] as Record<Id, Look>)[status ?? ''] ?? PLAIN;

/** The look of a unit's or plot's tag; a reservation of one's own is blue. */
export const getChipDynamicUI = (
  tag: string,
  { standing, isOwn, isBlue }: { standing?: Standing; isOwn?: boolean; isBlue?: boolean } = {},
) => (tag === 'reserved' && (isBlue || (isOwn && standing === 'reserved')) ? blue : lookOf('tag', tag));

const GONE = [
  listingStatus.TAB_TYPE_SOLD_RENTED,
  listingStatus.TAB_TYPE_SOLDID,
  listingStatus.TAB_TYPE_RENTEDID,
];
/** Whether a listing is sold or rented. */
export const getSoldRentProperty = (status?: Id | null) => GONE.some(gone => same(gone, status));

/** How a unit or plot stands. Somebody is about to pay for one that is `held`. */
export type Standing = 'free' | 'held' | 'reserved' | 'sold' | 'unknown';

/** By the words of its tags. */
const STANDINGS: Record<string, Standing | undefined> = {
  available: 'free',
  reserved: 'reserved',
  sold: 'sold',
  rented: 'sold',
};

function codedStanding(status?: Id): Standing {
  if (same(status, consts.STATUS_AVAILABLE)) return 'free';
  if (same(status, consts.PRE_RESERVED)) return 'held';
  if (same(status, consts.RESERVED)) return 'reserved';
  return getSoldRentProperty(status) ? 'sold' : 'unknown';
}

/** The tags say it in words; of one that is reserved only the code tells whether it is paid. */
export function standingOf({ tags, statusTypeId }: Pick<ListingInfo, 'tags' | 'statusTypeId'> = {}) {
  const coded = codedStanding(statusTypeId);
  const said = tags?.flatMap(({ type = '' }) => STANDINGS[type] ?? [])[0];
  return said === 'reserved' && coded === 'held' ? coded : (said ?? coded);
}

const GONE_TEXTS = {
  tag: ['detailCarousal.soldTag', 'detailCarousal.rentedTag'],
  listing: ['propertyDetail.itsSold', 'propertyDetail.itsRented'],
  unit: ['propertyDetail.unitSold', 'propertyDetail.unitRented'],
} as const;
/** Says that it is sold or rented: as a tag, or as a sentence about a listing or a project's unit. */
export const getTextForSoldRent = (purpose?: string, as: keyof typeof GONE_TEXTS = 'tag') =>
  strings(GONE_TEXTS[as][purpose === consts.PROPERTY_RENT ? 1 : 0]);
