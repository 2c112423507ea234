import { supportNumber } from '#/domain/content/content';
import { selectWalletContent } from '#/features/wallet/state/content';
import { consts } from '#/services/names/consts';
import { phoneOf } from '#/services/phone';
import { SUPPORT_PHONE } from '#/services/texts/support';
import { useApp } from '#/state/actions';

/** The support number for bookings, without its country code; `walletHelpSupport` fetches it. */
export function useEnquiriesNumber() {
  const contacts = useApp(state => selectWalletContent(state).walletHelpInfo?.data);
  const number = supportNumber(contacts, consts.OTHER_ENQUIRES) ?? SUPPORT_PHONE;
  return phoneOf(number)?.dialled.replace(consts.COUNTRY_CODE, '');
}
