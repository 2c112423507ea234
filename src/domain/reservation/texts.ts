import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { standingOf } from '#/domain/listing/statuses';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

export const withCapital = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

/** Replaces every placeholder that stands as a whole word. */
export function stringReplaceFunc(text = '', RESERVE_AMOUNT = '', DAY = '', CONTACT_NUM = '') {
  const values = new Map(Object.entries({ RESERVE_AMOUNT, DAY, CONTACT_NUM }));
  return text.replace(/\w+/g, word => values.get(word) ?? word);
}

/** Groups the first ten digits as 3, 3 and 4. */
export const getFormattedPhoneNumber = (phone: Id = '') =>
  String(phone).replace(/(\d{3})(\d{3})(\d{4})/, '$1 $2 $3');

function getReservedUnitTextForSoldRent(propertyFor: string = consts.PROPERTY_BUY, isOwn = false) {
  if (propertyFor !== consts.PROPERTY_BUY) return strings('unitReserved.unitRented');
  return strings(isOwn ? 'unitReserved.unitSold' : 'unitReserved.unitAlreadySold');
}

export type UnitStatus = { text: string; isOwn: boolean };

/** What a unit's page says once it is reserved, sold or rented. A hold that isn't paid yet is nobody's own. */
export function unitStatus(
  { propertyInfo, reservation }: PlotItem,
  userId?: Id | null,
): UnitStatus | undefined {
  const standing = standingOf(propertyInfo);
  const isHeld = standing === 'held';
  const isOwn = !isHeld && same(reservation?.userId, userId);
  if (isHeld || standing === 'reserved')
    return {
      isOwn,
      text: strings(isOwn ? 'unitReserved.unitReservedText' : 'unitReserved.unitAlreadyReserved'),
    };
  if (standing === 'sold')
    return { isOwn, text: getReservedUnitTextForSoldRent(propertyInfo?.propertyFor, isOwn) };
}
