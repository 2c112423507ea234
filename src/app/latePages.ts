/*
 * Merges the page tables of the features into two records, the pages that may be recorded and the
 * full set, and passes on the late layers so that they come with the same module. The tables are
 * joined by spreading, so for a name found twice the later table wins without a warning. That
 * makes the order count: `otherNames` comes last among the recorded pages, and `webPages` last of
 * all. A new feature's table goes into `recordedPages` or straight into `latePages`, and that
 * choice decides whether its pages can be recorded.
 */
import { abroadPages } from '#/features/abroad/pages';
import { accountPages } from '#/features/account/pages';
import { auctionEntryPages } from '#/features/auctionEntry/pages';
import { auctionHelpPages } from '#/features/auctionHelp/pages';
import { auctionListsPages } from '#/features/auctionLists/pages';
import { auctionPagesPages } from '#/features/auctionPages/pages';
import { dealsPages } from '#/features/deals/pages';
import { detailPages } from '#/features/detail/pages';
import { financingPages } from '#/features/financing/pages';
import { galleryPages } from '#/features/gallery/pages';
import { groupAuctionsPages } from '#/features/groupAuctions/pages';
import { homePages } from '#/features/home/pages';
import { identityPages } from '#/features/identity/pages';
import { leadsPages } from '#/features/leads/pages';
import { mapsPages } from '#/features/maps/pages';
import { matchingPages } from '#/features/matching/pages';
import { myListingsPages } from '#/features/myListings/pages';
import { myRequirementsPages } from '#/features/myRequirements/pages';
import { paymentsPages } from '#/features/payments/pages';
import { payoutsPages } from '#/features/payouts/pages';
import { placesPages } from '#/features/places/pages';
import { plansPages } from '#/features/plans/pages';
import { plotsMapPages } from '#/features/plotsMap/pages';
import { postingPages } from '#/features/posting/pages';
import { projectPagesPages } from '#/features/projectPages/pages';
import { projectsPages } from '#/features/projects/pages';
import { requirementFormPages } from '#/features/requirementForm/pages';
import { reservationsPages } from '#/features/reservations/pages';
import { resultsMapPages } from '#/features/resultsMap/pages';
import { savedItemsPages } from '#/features/savedItems/pages';
import { sessionPages } from '#/features/session/pages';
import { shortFormsPages } from '#/features/shortForms/pages';
import { subUsersPages } from '#/features/subUsers/pages';
import { unitsPages } from '#/features/units/pages';
import { walletPages } from '#/features/wallet/pages';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { otherNames } from './pages/otherNames';
import {
  NewHeaderWebView,
  PaymentGatewayWebView,
  PaymentWebViewPage,
  WebViewHome,
  WebViewPage,
  ZoziLicenseScreen,
} from './pages/webPages';

/**
 * The web pages of the app itself, which belong to no feature. They join `latePages` directly and
 * so stay out of `recordedPages`, payment pages included. Each entry is a function returning the
 * component, so the component is looked up when the entry is called and not while the table is
 * being written.
 */
const webPages = screenTable({
  [routes.PAYMENT_WEBVIEW_PAGE_ROUTE]: () => PaymentWebViewPage,
  // Easily mixed up with the entry above: this route shows the gateway's web view, while the one
  // ending in `_PAGE_ROUTE` shows `PaymentWebViewPage`.
  [routes.PAYMENT_WEBVIEW]: () => PaymentGatewayWebView,
  [routes.WEBVIEW_PAGE_ROUTE]: () => WebViewPage,
  [routes.NEW_HEADER_WEBVIEW]: () => NewHeaderWebView,
  // Despite the likeness of the names, this route opens `WebViewHome`; `WebViewPage` belongs to
  // `WEBVIEW_PAGE_ROUTE`.
  [routes.WEBVIEW_PAGE]: () => WebViewHome,
  [routes.ZOZI_LICENSE_SCREEN]: () => ZoziLicenseScreen,
});

export { lateLayers } from './lateLayers';

/** The pages about the market. Only these are in session recordings: none may show a person's number, ID or IBAN. */
export const recordedPages = {
  ...mapsPages,
  ...galleryPages,
  ...placesPages,
  ...abroadPages,
  ...resultsMapPages,
  ...detailPages,
  ...plansPages,
  ...projectsPages,
  ...unitsPages,
  ...plotsMapPages,
  ...projectPagesPages,
  ...auctionHelpPages,
  ...auctionPagesPages,
  ...groupAuctionsPages,
  ...auctionListsPages,
  ...dealsPages,
  ...homePages,
  ...otherNames,
};

/**
 * Every page but the first screen, as one script. Only `navigation/useLatePages.ts` loads it: the bundler moves
 * whatever two `import()`s share into a script that loads at start.
 */
export const latePages = {
  ...recordedPages,
  ...sessionPages,
  ...identityPages,
  ...leadsPages,
  ...financingPages,
  ...postingPages,
  ...shortFormsPages,
  ...myListingsPages,
  ...subUsersPages,
  ...paymentsPages,
  ...walletPages,
  ...payoutsPages,
  ...reservationsPages,
  ...requirementFormPages,
  ...myRequirementsPages,
  ...matchingPages,
  ...auctionEntryPages,
  ...savedItemsPages,
  ...accountPages,
  ...webPages,
};
