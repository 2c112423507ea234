import { getFormattedPhoneNumber } from '#/domain/reservation/texts';
import type { AuctionEntry } from '#/features/auctions/state/support';
import { consts } from '#/services/names/consts';

const numberOf = (entries: readonly AuctionEntry[], kind: string) =>
  entries.find(({ entity_name }) => entity_name === kind)?.entity_exfield1;

/** The government centre's numbers: to show, to write to and to call. */
export const centreNumbers = (entries: readonly AuctionEntry[]) => ({
  enquiries: numberOf(entries, 'other_enquiry'),
  chat: numberOf(entries, 'chat_now'),
  call: numberOf(entries, 'call_us'),
});

/** A number without the country code, its ten digits in groups. */
export const groupedNumber = (number: string) =>
  getFormattedPhoneNumber(String(number).replace(consts.COUNTRY_CODE, ''));
