import { getStatus } from '#/domain/listing/ownListings';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import type { MyListing, TabHeaderEntry } from './records';

const { TAB_TYPE_ACTIVE, TAB_TYPE_EXPIRED, TAB_TYPE_INCOMPLETE, TAB_TYPE_REJECTED, TAB_TYPE_SOLD_RENTED } =
  listingStatus;

const asText = (value: unknown) => (typeof value === 'string' ? value : '');

export const isIncomplete = ({ general }: MyListing) =>
  same(general?.propertyStatusTypeId, TAB_TYPE_INCOMPLETE);
export const isRejected = ({ general }: MyListing) => same(general?.subStatusTypeId, TAB_TYPE_REJECTED);
/** Where the purpose isn't told, a rent alone tells it. */
export const isForRent = ({ general: { propertyFor, conversionPrice, expectedRent } = {} }: MyListing) =>
  propertyFor ? propertyFor === consts.PROPERTY_RENT : Boolean(expectedRent && !conversionPrice);

/** The name of a listing's status as the tabs spell it; a listing that is gone says whether it was sold or rented. */
export function statusLabel(tabs: readonly TabHeaderEntry[], { general }: MyListing) {
  const status = general?.subStatusTypeId;
  return getStatus(tabs, same(status, TAB_TYPE_SOLD_RENTED) ? general?.propertyStatusTypeId : status);
}

/** The status at the head of a listing's comments: there the tabs may also name sold and rented as one. */
export const commentsLabel = (tabs: readonly TabHeaderEntry[], { general = {} }: MyListing) =>
  tabs.findLast(
    ({ statusTypeId }) =>
      same(statusTypeId, general.subStatusTypeId) ||
      (same(general.subStatusTypeId, TAB_TYPE_SOLD_RENTED) &&
        same(statusTypeId, general.propertyStatusTypeId)),
  )?.statusType ?? '';

export const referenceOf = ({ general, postPropertyId }: MyListing) =>
  asText(general?.listingReference || postPropertyId);

/** The expiry date, for the listings that show it. */
export function expiryOf({ general, postPropertyId, expiredAt }: MyListing) {
  const status = general?.propertyStatusTypeId;
  const expires = same(status, TAB_TYPE_ACTIVE) || same(status, TAB_TYPE_EXPIRED);
  return (expires && asText(postPropertyId) && expiredAt) || undefined;
}

const LISTER_ROLES = [
  consts.PROPERTY_ADD_BY_BROKER,
  consts.PROPERTY_ADD_BY_OWNER,
  consts.PROPERTY_ADD_BY_DEVELOPER,
];

/** "Abd" is only half a name: عبد الله, Abdul Rahman, Abd Al Aziz. */
const FIRST_NAME = /^((عبد|abd(\s*[aeu]l)?)\s+)?\S+/i;

/** The lister's first name, and their role where the listing was posted under a lister type. */
export const advertiserOf = ({ userInfo, general }: MyListing) => ({
  name: userInfo?.fullName?.trim().match(FIRST_NAME)?.[0] ?? '',
  role: LISTER_ROLES.some(role => same(role, general?.postedAs)) ? (userInfo?.role ?? '') : undefined,
});

/** "Sold (after 12 days)" as its phrase and its bracketed detail. */
export function occupiedLines(note: string) {
  const [phrase = '', detail] = note.split('(');
  return [phrase, detail === undefined ? '' : `(${detail}`] as const;
}

/** Whether the comments view has a note to show. */
export const hasNote = ({ general, isExpiringAlert }: MyListing) =>
  Boolean(general?.status?.reason || general?.occupiedDays || isExpiringAlert);
