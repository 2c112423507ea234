/*
 * Walks the example links through one running app, once as a guest and once signed in, and
 * compares the page on top with a table. ROWS holds the expectation for each link, and REPLIES
 * adds the chat links for the signed-in walk. Every round opens a link, polls the shown page,
 * checks that no failure page is there and goes home, so that the next link starts from the same
 * place. The links that sign a guest in and lead to a form or a success page are tested singly at
 * the end.
 */
import { EXAMPLE_LINKS, type ExampleLink } from '../../sandbox/areas/links/examples';
import { routes } from '../../src/services/names/routes';
import { openLink } from '../support/door';
import { button } from '../support/find';
import { start } from '../support/openAt';
import { expect, signedIn, test } from '../support/test';
import { goHome, ownMenu, shownPage } from './steps';

const RESIDENT = '500000005';
const SIGN_IN = routes.LOGIN_PAGE_ROUTE;
const GATE = routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE;
const LISTING_FORM = routes.POST_PROPERTY_FORM_PAGE_ROUTE;

/** The page that a link opens, a part of the page's parameters, and the page that a guest gets first. */
type Row = [page: string | undefined, named?: string | number, guest?: string];
/** The links that sign a guest in. They have tests of their own. */
type Signing = 'reminder' | 'otherReminder' | 'matched' | 'draft' | `signInFor${string}`;

/**
 * The Record type makes the compiler ask for a row whenever an example link is added, unless its
 * name is excluded here. A guest who follows "saved" must get the sign-in page, while a signed-in
 * user gets the saved items with "tabIndex":0 in the parameters.
 */
const ROWS: Record<Exclude<ExampleLink, Signing | 'missing' | 'unknown'>, Row> = {
  districts: [routes.SRP_PAGE_ROUTE],
  rentals: [routes.SRP_PAGE_ROUTE],
  country: [routes.SRP_PAGE_ROUTE],
  projects: [routes.PROJECT_PAGE_ROUTE],
  abroad: [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE, '"id":"2"'],
  listing: [routes.PROPERTY_DETAIL_PAGE_ROUTE, 100_001],
  similar: [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK],
  project: [routes.COMPOUND_DETAIL_PAGE_ROUTE, 250_000],
  unit: [routes.UNIT_DETAIL_PAGE_ROUTE, 250_003],
  plan: [routes.MUHAKATAT_DETAIL_PAGE, 350_000],
  plot: [routes.PLOT_DETAIL_PAGE, 350_009],
  plans: [routes.PROJECT_PAGE_ROUTE],
  auction: [routes.AUCTION_DETAILS_PAGE_ROUTE, 'auctionId'],
  auctionGroup: [routes.GROUP_AUCTION_PAGE_ROUTE, 'auctionId'],
  auctions: [routes.AUCTION_LIST_PAGE_ROUTE],

  saved: [routes.SAVED_ITEMS_PAGE_ROUTE, '"tabIndex":0', SIGN_IN],
  savedAuctions: [routes.SAVED_ITEMS_PAGE_ROUTE, '"tabIndex":1', SIGN_IN],
  dashboard: [routes.PROFILE_PAGE_SCREEN, '', SIGN_IN],
  eProfile: [routes.PROFILE_PAGE_SCREEN, '', SIGN_IN],
  profile: [routes.ACCOUNT_HOME_PAGE_ROUTE, '', SIGN_IN],
  subUsers: [routes.SUB_USER_ACTIVITY_PAGE_ROUTE, '', SIGN_IN],
  ownListings: [routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE, '', SIGN_IN],
  login: [undefined, '', SIGN_IN],

  postProperty: [LISTING_FORM, '', GATE],
  addProperty: [LISTING_FORM, '', GATE],
  addProject: [routes.POST_PROJECT_LITE],
  addPlan: [routes.POST_MUHAKATAT_LITE],
  addAuction: [routes.ADD_AN_AUCTION],

  requirements: [routes.MY_REQUIREMENTS_PAGE_ROUTE, '', SIGN_IN],
  requirement: [routes.MY_REQUIREMENT_PAGE_DETAILS, 9112, SIGN_IN],
  landing: [routes.REQUIREMENT_LANDING_SCREEN, 9112, SIGN_IN],
  postRequirement: [routes.POST_SHARE_REQUIREMENT, 'Campaign'],
  microsite: [routes.MM_MICROSITE_ROUTE, '9030'],

  deals: [routes.DEALS_PAGE_ROUTE],
  rentPartner: [routes.WEBVIEW_ZOZO_PAGE],
  financePartner: [routes.WEBVIEW_ZAVIVO_PAGE],
};

/** Links in chat replies. They sign a guest in, and show a signed-in user what the chat is about. */
const REPLIES: Record<Extract<Signing, `signInFor${string}`>, Row> = {
  signInForListing: [routes.PROPERTY_DETAIL_PAGE_ROUTE, 100_001],
  signInForUnit: [routes.UNIT_DETAIL_PAGE_ROUTE, 250_003],
  signInForPlot: [routes.PLOT_DETAIL_PAGE, 350_009],
};

/** If one link fails, the test still tries the others. */
const each = expect.configure({ soft: true });

for (const who of ['a guest', 'somebody signed in'] as const)
  test(`every link opens its page for ${who}`, async ({ page, backEnd }) => {
    const isGuest = who === 'a guest';
    // For a guest the chat links would sign in halfway through the walk and spoil the rows that
    // expect a guest, so they join the signed-in walk only.
    const rows: Partial<Record<ExampleLink, Row>> = isGuest ? ROWS : { ...ROWS, ...REPLIES };
    // One test walks the whole table, so its time grows with it: 36 rows give a guest 720 seconds,
    // and the three replies bring the other walk to 780.
    test.setTimeout(20_000 * Object.keys(rows).length);
    if (!isGuest) await signedIn(page, backEnd, RESIDENT);
    await start(page);
    for (const [link, [own, named = '', guest]] of Object.entries(rows)) {
      const isStopped = isGuest && guest !== undefined;
      // The login link has no page of its own for a signed-in user, so that walk passes over it.
      if (!isStopped && !own) continue;
      await openLink(page, EXAMPLE_LINKS[link as ExampleLink][0]);
      const expected = {
        name: isStopped ? guest : own,
        params: expect.stringContaining(isStopped ? '' : String(named)),
      };
      // The link's name goes into the message, since a soft failure would otherwise not tell which
      // round it came from.
      await each.poll(() => shownPage(page), { message: link, intervals: [100] }).toEqual(expected);
      await each(page.getByTestId('failedPage'), link).toHaveCount(0);
      await goHome(page);
    }
  });

test.describe('a guest is signed in by', () => {
  for (const [link, route, shown] of [
    ['matched', routes.MATCHMAKER_SUCCESS_REVAMP, 'Upgrade to premium'],
    ['draft', routes.POST_SHARE_REQUIREMENT, 'Submit'],
  ] as const)
    test(`the ${link} link, which opens its page`, async ({ page }) => {
      await start(page);
      await openLink(page, EXAMPLE_LINKS[link][0]);
      await expect.poll(() => shownPage(page)).toMatchObject({ name: route });
      await expect(button(page, shown)).toBeVisible();
      await goHome(page);
      // Checked at home, to show that the sign-in lasts beyond the page of the link.
      await expect(ownMenu(page)).toBeVisible();
    });
});
