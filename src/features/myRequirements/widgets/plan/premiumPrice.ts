import type { Id } from '#/domain/listing/listingRecord';
import { fill } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** An amount in whole riyals; empty when it is not known. */
export const wholeAmount = (amount?: Id) => (Number(amount) >= 0 ? String(Math.round(Number(amount))) : '');

export const premiumPrice = (amount?: Id) =>
  wholeAmount(amount) &&
  fill(strings('lite.postRequirement.100SAR'), { [consts.HUNDRED]: wholeAmount(amount) });
