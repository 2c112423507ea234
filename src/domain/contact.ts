import { consts } from '#/services/names/consts';
import { listingView } from './listing';
import type { ListingRecord } from './listingRecord';

/** Whether the advertiser can be called, or written to; nothing where that is not so. */
export function hasPhoneAndWhatsappNumber(listing?: ListingRecord | null, wantsPhone = false) {
  const { phone, whatsApp } = listing ? listingView(listing).contact : {};
  if (wantsPhone) return phone ? consts.HAS_PHONE_NUM : undefined;
  return whatsApp ? consts.HAS_WHATSAPP_NUM : undefined;
}
