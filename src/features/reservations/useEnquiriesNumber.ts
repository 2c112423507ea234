import { supportOf } from '#/domain/content/content';
import { selectWalletContent } from '#/features/wallet/state/content';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';

/** The support number for bookings, without its country code; `walletHelpSupport` fetches it. */
export const useEnquiriesNumber = () =>
  useApp(
    state => supportOf(selectWalletContent(state).walletHelpInfo?.data, consts.OTHER_ENQUIRES)?.phoneNumber,
  );
