import type { Id } from '#/domain/listing/listingRecord';
import { routes, type TabRoute } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { HelpSupportPage } from './screens/help/HelpSupportPage';
import { PrivacyPage, WalletTerms } from './screens/help/legal';
import { IntroeWalletPage } from './screens/IntroeWalletPage';
import { RaduzInvoiceGenerated } from './screens/RaduzInvoiceGenerated';
import { SADADInvoices } from './screens/SADADInvoices';
import { WalletDesign } from './screens/WalletDesign';

/** The tab that the header's back button opens. */
type Back = { navigateBackSource?: TabRoute };

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.HELP_SUPPORT_PAGE_ROUTE]: undefined;
    [routes.WALLET_TERMS_PAGE_ROUTE]: undefined;
    [routes.PRIVACY_PAGE_ROUTE]: { Temppara?: string } | undefined;
    /** `isVerified`: the caller has checked the identity. `auctionId`: the wallet is for this registration. */
    [routes.INTRO_EWALLET_PAGE_ROUTE]: (Back & { isVerified?: boolean; auctionId?: Id }) | undefined;
    /** `showToast`: the wallet was just created. */
    [routes.WALLET_DESIGN]: (Back & { showToast?: boolean }) | undefined;
  }
}

export const walletPages = screenTable({
  [routes.HELP_SUPPORT_PAGE_ROUTE]: () => HelpSupportPage,
  [routes.WALLET_TERMS_PAGE_ROUTE]: () => WalletTerms,
  [routes.PRIVACY_PAGE_ROUTE]: () => PrivacyPage,
  [routes.INTRO_EWALLET_PAGE_ROUTE]: () => IntroeWalletPage,
  [routes.WALLET_DESIGN]: () => WalletDesign,
  [routes.SADAD_INVOICES]: () => SADADInvoices,
  [routes.RADUZ_INVOICE_GENERATED]: () => RaduzInvoiceGenerated,
});
