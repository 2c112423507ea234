import type { World } from '../world/records';
import { abroad } from './abroad/abroad';
import { profile } from './account/profile';
import { auctions } from './auctions/auctions';
import { startAuctions } from './auctions/seeds';
import { content, startContent } from './content/content';
import { files } from './content/files';
import { pages } from './content/pages';
import { web } from './content/web';
import { deals } from './deals/deals';
import { detail } from './detail/detail';
import { startReports } from './detail/reports';
import { startUploads, uploads } from './files/uploads';
import { videos } from './files/videos';
import { financing, startFinancing } from './financing/financing';
import { partnerSites } from './financing/partners';
import { gallery } from './gallery/gallery';
import { market } from './home/market';
import { lister } from './identity/lister';
import { nationalId, startNationalId } from './identity/nationalId';
import { insights, startInsights } from './insights/insights';
import { leads } from './leads/leads';
import { links } from './links/links';
import { lists } from './listings/lists';
import { atlas, startAtlas } from './maps/atlas/atlas';
import { map } from './maps/map';
import { mapService } from './maps/services/mapService';
import { placeSearch } from './maps/services/placeSearch';
import { myListings } from './myListings/myListings';
import { payments, startPayments } from './payments/payments';
import { places } from './places/places';
import { searches, startSearches } from './places/searches';
import { sentences } from './places/sentences';
import { plans } from './plans/plans';
import { drafts } from './posting/drafts';
import { lookups } from './posting/lookups';
import { masters } from './posting/masters';
import { startPostings } from './posting/postings';
import { requirementDrafts } from './requirements/drafts';
import { requirementFeedback } from './requirements/feedback';
import { microsite } from './requirements/pages';
import { premiumPlan } from './requirements/plan';
import { requirements } from './requirements/requirements';
import { startRequirements } from './requirements/seeds';
import { bookings } from './reservations/bookings';
import { checkout } from './reservations/checkout';
import { startBookingPayments } from './reservations/money';
import { marks, startMarks } from './saved/marks';
import { startAccounts } from './session/accounts';
import { session } from './session/session';
import { settings, startSettings } from './shell/settings';
import { shortForms, startShortForms } from './shortForms/shortForms';
import { subUsers } from './subUsers/subUsers';
import { startTeams } from './subUsers/team';
import { units } from './units/lists';
import { outlines } from './units/outlines';
import { startBookings } from './units/store';
import { help } from './wallet/help';
import { invoices, startInvoices } from './wallet/invoices';
import { startLedger } from './wallet/ledger';
import { payouts, startPayouts } from './wallet/payouts';
import { wallet } from './wallet/wallet';

/** The routes of every area, one line an area. */
export const areaRoutes = [
  settings,
  atlas,
  session,
  marks,
  [...nationalId, ...lister],
  map,
  [...mapService, ...placeSearch],
  lists,
  plans,
  leads,
  detail,
  insights,
  [...places, ...searches, ...sentences],
  gallery,
  [...uploads, ...videos],
  shortForms,
  [...financing, ...partnerSites],
  abroad,
  [...masters, ...lookups],
  myListings,
  drafts,
  subUsers,
  [...units, ...outlines],
  [...wallet, ...invoices, ...payouts],
  [...requirements, ...requirementDrafts, ...requirementFeedback, ...premiumPlan, ...microsite],
  help,
  auctions,
  payments,
  [...checkout, ...bookings],
  market,
  deals,
  profile,
  links,
  [...content, ...files, ...pages, ...web],
].flat();

/** What the areas keep while the server runs, as it is at the start. */
export const startAreas = (world: World, isBusy?: boolean) => ({
  ...startAccounts(),
  ...startAtlas(),
  ...startAuctions(world, isBusy),
  ...startBookings(),
  ...startContent(),
  ...startInsights(),
  ...startFinancing(),
  ...startUploads(),
  ...startShortForms(),
  ...startInvoices(),
  ...startLedger(),
  ...startPayouts(),
  ...startMarks(),
  ...startNationalId(),
  ...startPostings(),
  ...startPayments(),
  ...startBookingPayments(),
  ...startReports(),
  ...startRequirements(world),
  ...startSearches(),
  ...startSettings(),
  ...startTeams(),
});
