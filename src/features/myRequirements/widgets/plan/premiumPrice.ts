import type { Id } from '#/domain/listing/listingRecord';
import { strings } from '#/services/texts';

/** An amount in whole riyals; empty when it is not known. */
export const wholeAmount = (amount?: Id) => (Number(amount) >= 0 ? String(Math.round(Number(amount))) : '');

export const premiumPrice = (amount?: Id) =>
  wholeAmount(amount) && strings('lite.postRequirement.100SAR', { amount: wholeAmount(amount) });
