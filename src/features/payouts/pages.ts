import type { Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CreateWallet } from './screens/CreateWallet';
import { EWalletFailed, EWalletSuccess } from './screens/paymentSamples';
import { RaduzWithdraw } from './screens/RaduzWithdraw';
import { SuccessRegistration } from './screens/SuccessRegistration';
import { SuccessWallet } from './screens/SuccessWallet';
import { WalletProofImage } from './screens/WalletProofImage';
import { WalletWithdraw } from './screens/WalletWithdraw';
import { WalletWithdrawRequestPage } from './screens/WalletWithdrawRequestPage';
import type { SuccessParams } from './success';

declare module '#/services/names/routes' {
  interface RouteParams {
    WALLET_WITHDRAW_PAGE_ROUTE: undefined;
    /** The form reads the balance anew, whatever `currentBalance` says. */
    WALLET_WITHDRAW_REQUEST_PAGE: { isEditRequested?: boolean; currentBalance?: Amount } | undefined;
    WALLET_PROOF_IMAGE_ROUTE: { image: string; isPdf?: boolean };
    RADUZ_WITHDRAW_PAGE_ROUTE: undefined;
    CREATE_WALLET_PAGE_ROUTE:
      | { parentRoute?: string; accountName?: string; bidDeposit?: Amount; auctionId?: Id }
      | undefined;
    SUCCESS_WALLET_PAGE_ROUTE: { navigateFrom?: string } | undefined;
    SUCCESS_EWALLET_PAYMENT_PAGE_ROUTE: { IBANNO?: string } | undefined;
    FAILED_EWALLET_PAYMENT_PAGE_ROUTE: undefined;
    SUCCESS_REGISTRATION: SuccessParams;
  }
}

export const payoutsPages = screenTable({
  [routes.WALLET_WITHDRAW_PAGE_ROUTE]: () => WalletWithdraw,
  [routes.WALLET_WITHDRAW_REQUEST_PAGE]: () => WalletWithdrawRequestPage,
  [routes.WALLET_PROOF_IMAGE_ROUTE]: () => WalletProofImage,
  [routes.RADUZ_WITHDRAW_PAGE_ROUTE]: () => RaduzWithdraw,
  [routes.CREATE_WALLET_PAGE_ROUTE]: () => CreateWallet,
  [routes.SUCCESS_WALLET_PAGE_ROUTE]: () => SuccessWallet,
  [routes.SUCCESS_EWALLET_PAYMENT_PAGE_ROUTE]: () => EWalletSuccess,
  [routes.FAILED_EWALLET_PAYMENT_PAGE_ROUTE]: () => EWalletFailed,
  [routes.SUCCESS_REGISTRATION]: () => SuccessRegistration,
});
