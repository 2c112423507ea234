import type { Page } from '@playwright/test';
import { AUCTIONS, GROUPS, startAuctions } from '../../sandbox/areas/auctions/seeds';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { offerOf } from '../../sandbox/areas/listings/listings';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { PLACE_BID_URL } from '../../src/services/endpoints/auctions';
import { CALCULATOR_ZAVIVO_BANK_SUBMIT_URL as LOAN_URL } from '../../src/services/endpoints/financing';
import { NATIONAL_ID_REQUEST_URL } from '../../src/services/endpoints/identity';
import { MASTERPLAN_PAYMENT_CHECKOUT_URL } from '../../src/services/endpoints/payments';
import { PP_MEDIA_URL } from '../../src/services/endpoints/posting';
import {
  AGENT_CTA_URL,
  POST_ABANDON_FORM_DATA_API as DRAFT_URL,
} from '../../src/services/endpoints/requirements';
import { SAVE_FAV_URL, SAVE_LEAD_CONTACTED } from '../../src/services/endpoints/saved';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { followLink, opened } from '../support/door';
import { back, goTo, start } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

type App = { page: Page; backEnd: BackEnd };
type Name = string | RegExp;

/** The page of one subject. */
type Own = {
  /** As a card opens it, and as a link does. */
  at?: [route: string, params: object];
  link?: string;
  /** Where no link leads: the page from which a person goes on to it. */
  on?: Own;
  /** What is tapped on the way, and then typed. */
  taps?: Name[];
  types?: [field: string, text: string];
  /** What no other subject's page says. */
  says: string[];
  /** Uses the page, and sees that it acts for its own subject. */
  use?: (app: App) => Promise<unknown>;
};

const world = createWorld();
const { house } = startAuctions(world);
const offer = (id: number) => offerOf(world, id) as Listing;
const soldAt = (auction: number) => house.auctions.find(({ number }) => number === auction)!.home;
const priceOf = (id: number) => `${offer(id).price.toLocaleString('en')} SAR`;
/** A unit or plot is numbered after its project or plan. */
const parentOf = (id: number) => id - (id % 1000);

const home = (id: number): Own => ({
  at: [routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id } }],
  link: `/web/en/property/sale/home-${id}`,
  says: [offer(id).title.en, priceOf(id)],
  use: call(id),
});
const gallery = (id: number): Own => ({
  on: home(id),
  taps: [/^Open the gallery/],
  says: [offer(id).title.en, ` of ${offer(id).media.images.length}"`],
  use: call(id),
});
const loanForm = (id: number, fullName: string): Own => ({
  on: home(id),
  taps: ['Apply for a loan offer', 'No'],
  types: ['Full name', fullName],
  says: [fullName],
  async use(app) {
    await sends(['Continue'], LOAN_URL, { entityId: id, fullName })(app);
    // From the second step to the first.
    await back(app.page);
    await isOwn(app.page, [fullName]);
  },
});

const project = (id: number): Own => ({
  at: [routes.COMPOUND_DETAIL_PAGE_ROUTE, { params: { id } }],
  link: `/web/en/project/sale/homes-${id}`,
  says: [offer(id).title.en],
  use: call(id),
});
const unit = (id: number): Own => ({
  at: [routes.UNIT_DETAIL_PAGE_ROUTE, { params: { id, compoundId: parentOf(id) } }],
  link: `/web/en/project/sale/${parentOf(id)}/home-${id % 1000}`,
  says: [offer(id).title.en, priceOf(id)],
  use: call(id),
});
const plan = (id: number): Own => ({
  at: [routes.MUHAKATAT_DETAIL_PAGE, { param: { id } }],
  link: `/link/masterplan?masterplanId=${id}`,
  says: [offer(id).title.en],
  use: call(id),
});
const plot = (id: number): Own => ({
  at: [routes.PLOT_DETAIL_PAGE, { params: { id, compoundId: parentOf(id) } }],
  link: `/link/masterplan?masterplanId=${parentOf(id)}&plotId=${id}`,
  // The other plots in its list can be reserved too.
  says: [offer(id).title.en, priceOf(id), '- button "Call"\n- button "Reserve"'],
  use: call(id),
});
const payment = (id: number): Own => ({
  on: plot(id),
  taps: ['Reserve', 'Continue'],
  says: ['Payment method', offer(id).title.en],
  use: sends([/card/, 'Continue'], MASTERPLAN_PAYMENT_CHECKOUT_URL, { id }),
});

const auction = (number: number): Own => ({
  at: [routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: number } }],
  link: `/web/auctions/en/auction/${number}`,
  says: [soldAt(number).title.en, `Auction no. \u2066${number}\u2069`],
  use: sends(['Follow the auction'], SAVE_FAV_URL, { smallAuctionId: number }),
});
const bidPage = (number: number): Own => ({
  on: auction(number),
  taps: ['Place a bid'],
  says: ['Your next bid', soldAt(number).title.en],
  use: sends(['Place a bid', /^Bid /], PLACE_BID_URL, { tempAuctionId: number }),
});
const map = (number: number): Own => ({
  on: auction(number),
  taps: ['Map view'],
  says: ['Centre the map'],
  use: opens('Get directions', soldAt(number).point[1].toFixed(3)),
});
const identityCheck = (number: number, nationalId: string): Own => ({
  on: auction(number),
  taps: ['Register', 'Verify my identity', 'Verify Now'],
  types: ['National ID', nationalId],
  says: [nationalId],
  async use(app) {
    await sends(['Continue'], NATIONAL_ID_REQUEST_URL, { nationalId })(app);
    await app.backEnd.steer('POST', 'identity', { status: 'success' });
    // It closes by itself.
    await isOwn(app.page, ['Two steps to take part']);
  },
});
const group = (number: number): Own => ({
  at: [routes.GROUP_AUCTION_PAGE_ROUTE, { params: { auctionId: number } }],
  link: `/web/auctions/en/auction-group/${number}`,
  says: [house.groups.find(group => group.number === number)!.name.en],
  use: sends([/^Follow/], SAVE_FAV_URL, { groupId: number }),
});

const requirement = (id: string, kind: string): Own => ({
  at: [routes.MY_REQUIREMENT_PAGE_DETAILS, { data: { requirementId: id } }],
  link: `/link/myrequirements?id=${id}`,
  says: [kind],
  use: sends([/^Call /], AGENT_CTA_URL, { requirementId: id }),
});
const districtOf = (id: number) => world.districts.find(district => district.id === id)!.name.en;
const requirementForm = (district: number): Own => ({
  at: [routes.POST_SHARE_REQUIREMENT, { isHomePage: true }],
  link: '/link/post-requirement',
  taps: [/^City and districts/, 'Hail', districtOf(district), 'Continue'],
  says: [`Remove ${districtOf(district)}`],
  async use(app) {
    // Whoever leaves the form leaves a draft.
    await back(app.page);
    await sends([], DRAFT_URL, { districtId: [district] })(app);
  },
});
/** The form that the reminder of an unfinished one opens. */
const remindedForm: Own = {
  link: EXAMPLE_LINKS.draft[0],
  says: [`Remove ${districtOf(27301)}`, 'radio "Rent" [checked]'],
};
const listingForm = (params: object): Own => ({
  at: [routes.POST_PROPERTY_PAGE_ROUTE, { screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE, params }],
  says: [],
});
const newListing: Own = {
  ...listingForm({ freshProperty: true }),
  link: '/link/post-property',
  taps: ['For rent'],
  says: ['1/7', 'radio "For rent" [checked]'],
};
/** A listing with five photos, to which a video is added. */
const draft = (id: string, videoURL: string): Own => ({
  ...listingForm({ propertyId: id, draftProperty: true }),
  link: `/link/post-property?id=${id}`,
  taps: ['Back', 'Back'],
  types: ['YouTube video (optional)', videoURL],
  says: ['Photo 5', videoURL],
  use: sends(['Next'], PP_MEDIA_URL, { id, videoURL }),
});

const { deal, bargain } = EXAMPLES;
const { mixedProject, largeProject, masterPlan, largePlan } = DEVELOPMENTS;
const { live, liveWithoutBids, upcoming } = AUCTIONS;
const [video, otherVideo] = ['https://youtu.be/tour1', 'https://youtu.be/tour2'];

const ROWS: [kind: string, person: keyof typeof PEOPLE, own: Own, other: Own][] = [
  ['home', 'plain', home(deal), home(bargain)],
  ['gallery', 'plain', gallery(deal), gallery(bargain)],
  ['loan form', 'plain', loanForm(deal, 'Sara Ahmed'), loanForm(bargain, 'Omar Ali')],
  ['project', 'plain', project(mixedProject), project(largeProject)],
  ['unit', 'plain', unit(mixedProject + 4), unit(largeProject + 3)],
  ['plan', 'plain', plan(masterPlan), plan(largePlan)],
  ['plot', 'plain', plot(masterPlan + 2), plot(masterPlan + 9)],
  ['payment', 'plain', payment(masterPlan + 2), payment(masterPlan + 9)],
  ['auction', 'owner', auction(live), auction(liveWithoutBids)],
  ['bid page', 'owner', bidPage(live), bidPage(liveWithoutBids)],
  ['map', 'owner', map(live), map(liveWithoutBids)],
  ['identity check', 'plain', identityCheck(upcoming, '1000000201'), identityCheck(201, '1000000202')],
  ['group of auctions', 'owner', group(GROUPS.centre), group(GROUPS.own)],
  ['requirement', 'resident', requirement('9112', 'Villa'), requirement('9109', 'Apartment')],
  ['requirement form', 'plain', requirementForm(28501), remindedForm],
  ['new listing', 'owner', newListing, draft('700001', video)],
  ['draft of a listing', 'owner', draft('700001', video), draft('700002', otherVideo)],
];

test.slow();
// Pages with maps lie over each other here, which is much for a busy machine without a graphics card.
const patiently = expect.configure({ timeout: 60_000 });

for (const [kind, person, own, other] of ROWS)
  test(`a link opens the same ${kind} over it, then another: each stays its own`, async ({
    page,
    backEnd,
  }) => {
    const app = { page, backEnd };
    await signedIn(page, backEnd, PEOPLE[person]);
    await start(page);
    const close = await open(app, own, ({ at }) => goTo(page, ...at!));
    await test.step('the same', async () => {
      const uncover = await open(app, own, first => follow(page, first), !own.on);
      await uncover();
    });
    await isOwn(page, own.says);
    await test.step('another', async () => {
      const uncover = await open(app, other, first => follow(page, first));
      await uncover(other.use);
    });
    await close(own.use);
    await patiently(page.getByRole('tab', { name: 'More', selected: true })).toBeVisible();
  });

/**
 * Opens a page, and returns the way back: through the pages that led here, each of which must still be its own.
 * A link to the very page in front may leave that as it is.
 */
async function open(app: App, own: Own, enter: (first: Own) => Promise<unknown>, isInFront = false) {
  const { page } = app;
  const closeLower = own.on && (await open(app, own.on, enter));
  const beneath = await front(page);
  if (!own.on) {
    await enter(own);
    if (isInFront && (await front(page)) === beneath) return () => isOwn(page, own.says);
    await patiently.poll(() => front(page)).not.toBe(beneath);
  }
  // Back leads out of a form that has yet to load its draft.
  await patiently(page.getByRole('progressbar')).toHaveCount(0);
  for (const name of own.taps ?? []) await tap(page, name);
  if (own.types) await page.getByRole('textbox', { name: own.types[0] }).fill(own.types[1]);
  await isOwn(page, own.says);
  return async (use?: Own['use']) => {
    await isOwn(page, own.says);
    await use?.(app);
    await backTo(page, beneath);
    await closeLower?.();
  };
}

const follow = (page: Page, { link }: Own) => followLink(page, link!);

/** The page in front, as a screen reader finds it, says all this. */
async function isOwn(page: Page, says: string[]) {
  for (const text of says) await patiently.poll(() => page.locator('body').ariaSnapshot()).toContain(text);
}

/** The navigator's name for the page in front. */
const front = (page: Page) => page.evaluate(() => window.testDoor.route!()!.key);

async function backTo(page: Page, beneath: string) {
  // The requirement form asks first whether to leave it.
  const skip = page.getByRole('dialog').frameLocator('iframe').getByRole('button', { name: 'Skip' });
  for (let top = await front(page); top !== beneath; top = await front(page)) {
    if (!(await skip.isVisible())) await back(page);
    await expect(async () => {
      if (await skip.isVisible()) await skip.click();
      expect(await front(page)).not.toBe(top);
    }).toPass({ timeout: 60_000 });
  }
}

const tap = (page: Page, name: Name) =>
  (['button', 'link', 'radio', 'checkbox'] as const)
    .map(role => page.getByRole(role, { name, exact: true }))
    .reduce((one, other) => one.or(other))
    .last()
    .click();

/** Taps on the page, and finds its subject in the request that follows. */
function sends(taps: Name[], path: string, body: Record<string, unknown>) {
  return async ({ page, backEnd }: App) => {
    for (const name of taps) await tap(page, name);
    await patiently.poll(async () => (await backEnd.requests(path)).at(-1)?.body).toMatchObject(body);
    // The answer may open a page, and Back would close that alone.
    await patiently(page.getByRole('progressbar')).toHaveCount(0);
  };
}
/** The same for what the phone is given to open: a call, or a place on its map. */
function opens(name: Name, address: string) {
  return async ({ page }: App) => {
    await tap(page, name);
    await patiently.poll(async () => (await opened(page)).at(-1)).toContain(address);
  };
}
function call(id: number) {
  return async (app: App) => {
    await opens('Call', `tel:+966${offer(id).advertiser.phone}`)(app);
    await sends([], SAVE_LEAD_CONTACTED, { entityId: id })(app);
  };
}
