// The back end does what was asked, and is slow to say so: nobody reads that it failed, or does it twice.
import type { Page } from '@playwright/test';
import { AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import * as account from '../../src/services/endpoints/account';
import * as auctions from '../../src/services/endpoints/auctions';
import * as detail from '../../src/services/endpoints/detail';
import * as financing from '../../src/services/endpoints/financing';
import * as identity from '../../src/services/endpoints/identity';
import * as insights from '../../src/services/endpoints/insights';
import * as leads from '../../src/services/endpoints/leads';
import * as myListings from '../../src/services/endpoints/myListings';
import * as payments from '../../src/services/endpoints/payments';
import * as payouts from '../../src/services/endpoints/payouts';
import * as places from '../../src/services/endpoints/places';
import * as posting from '../../src/services/endpoints/posting';
import * as projects from '../../src/services/endpoints/projects';
import * as requirements from '../../src/services/endpoints/requirements';
import * as reservations from '../../src/services/endpoints/reservations';
import * as saved from '../../src/services/endpoints/saved';
import * as session from '../../src/services/endpoints/session';
import * as subUsers from '../../src/services/endpoints/subUsers';
import * as wallet from '../../src/services/endpoints/wallet';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { openLocked } from '../insights/lock';
import { act, cards, chooseStatus, passOffer } from '../myListings/myListings';
import { openLink } from '../support/door';
import { button, choose, field, press } from '../support/find';
import { FORMS, fillIn } from '../support/forms';
import { signOnAs, switchToSignOn } from '../support/identity';
import { toListing } from '../support/listing';
import { goTo, start } from '../support/openAt';
import { type BackEnd, expect, signedIn } from '../support/test';
import { changes } from './changes';
import { test } from './test';

/** Longer than what only reads may take. */
const LATE_MS = 13_000;

/**
 * The IBAN that rows type in as a new one. It ends in 5523, so it differs from the stored account
 * ending in 4417 that the payout page loads first.
 */
const IBAN = 'SA0410000000000000005523';

/**
 * One change, cut in two at the moment the request leaves. The test empties the log and sets the
 * delay between `ready` and `send`, so `ready` must stop short of the request to `url`: one sent
 * there would get a prompt answer and be missing from the count.
 */
type Row = {
  url: string;
  /** A guest when left out. */
  person?: keyof typeof PEOPLE;
  /** All that comes before the last press. */
  ready: (page: Page, backEnd: BackEnd) => Promise<unknown>;
  /** That press, or what is typed. */
  send: string | RegExp | ((page: Page) => Promise<unknown>);
};

/**
 * Builds a `ready` step: it opens the route, then presses the named buttons. For 'left auction'
 * that is "More options" and then "Withdraw", which leaves "Yes" to `send`.
 */
const open =
  (route: string, params?: object, ...names: (string | RegExp)[]) =>
  async (page: Page) => {
    await goTo(page, route, params);
    // One at a time and in the order given, as a press may bring up the button that comes next.
    for (const name of names) await press(page, name);
  };
/**
 * No button follows the code. Where this is a row's `send`, filling the field must set off the
 * request by itself, or the wait for it runs out.
 */
const enterCode = (page: Page) => field(page, 'Verification code').fill('1234');
async function contact(page: Page) {
  await field(page, 'Full name').fill('Noura Saad');
  await field(page, 'Mobile number').fill('501234567');
}
/**
 * Takes the way to the page as `go`, so listings and projects share the steps after it. It ends at
 * "Confirm" and leaves "Send the report" to the row.
 */
const report = (name: string, go: (page: Page) => Promise<unknown>) => async (page: Page) => {
  await go(page);
  await press(page, 'More options');
  await press(page, name);
  await contact(page);
  // Matches by the start of the name, so any words after "Reason" don't matter.
  await press(page, /^Reason/);
  await page.getByRole('checkbox', { name: 'Wrong price' }).click();
  await press(page, 'Confirm');
};
/**
 * Who manages the listing goes together with the button to press: the viewing row passes the id
 * for Selvar with "Request a viewing", the chat row the one for brokers with "WhatsApp". Change
 * one only along with the other.
 */
const lead = (managedById: number, name: string) => async (page: Page) => {
  const propertyOwner = { phone: '501234567', whatsApp: '501234567' };
  // The gallery gets its listing from the route's parameters, so these few fields stand in for a
  // visit to the listing's own page.
  const data = {
    id: EXAMPLES.media,
    propIdentityTypeId: consts.PROPERTY_TYPE_ID,
    managedById,
    propertyOwner,
  };
  await goTo(page, routes.PROPERTY_GRID_GALLERY_ROUTE, { data });
  await press(page, name);
  await contact(page);
};
/**
 * Serves as `ready` for a sale, where "Yes" still follows, but as `send` for a refresh, where the
 * action itself is the change.
 */
const ownListing = (action: string, status?: string) => async (page: Page) => {
  await goTo(page, routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE);
  // Has to come before the action, which goes to whichever card is first: with "Expired" chosen,
  // that is the first of the expired ones.
  if (status) await chooseStatus(page, status);
  await act(cards(page).first(), action);
};
/**
 * Finds the person's row by name and presses the buttons in order. The confirming press belongs to
 * `send`: 'cancelled invitation' presses "Cancel Invite" here and "Yes" there.
 */
const subUser =
  (name: string, ...buttons: string[]) =>
  async (page: Page) => {
    await goTo(page, routes.SUB_USER_ACTIVITY_PAGE_ROUTE);
    await page.getByTestId('subUserRow').filter({ hasText: name }).click();
    for (const each of buttons) await press(page, each);
  };
/**
 * Two rows share these steps and the code typed after them. They differ only in which address is
 * late, so that one code has to lead to both requests.
 */
const withdraw = async (page: Page) => {
  await goTo(page, routes.WALLET_WITHDRAW_PAGE_ROUTE);
  await field(page, 'Amount').fill('500');
  await press(page, 'Request withdrawal');
};
/**
 * The plot's id is counted from its master plan's, so both follow when the seed's number changes.
 */
const plot = { id: DEVELOPMENTS.masterPlan + 9, compoundId: DEVELOPMENTS.masterPlan };

/**
 * Each key becomes a test's title. The loop below adds the forms to the same record, so a form
 * with a name used here would replace the row.
 */
const ROWS: Record<string, Row> = {
  'report of a listing': {
    url: detail.REPORT_SUBMIT_URL,
    person: 'owner',
    ready: report('Report the listing', page => toListing(page, EXAMPLES.detailed)),
    send: 'Send the report',
  },
  'report of a project': {
    url: projects.COMPOUND_REPORT_PROJECT_URL,
    person: 'owner',
    ready: report(
      'Report the project',
      open(routes.COMPOUND_DETAIL_PAGE_ROUTE, { params: { id: DEVELOPMENTS.mixedProject } }),
    ),
    send: 'Send the report',
  },
  viewing: {
    url: leads.PROPERTY_SCHEDULE_URL,
    ready: lead(consts.SELVAR_MANAGED_PROPERTY, 'Request a viewing'),
    send: 'Send the request',
  },
  'first chat': {
    url: leads.URL_WHATSAPP_CONNECT,
    ready: lead(consts.BROKER_MANAGED_PROPERTY, 'WhatsApp'),
    send: 'Start the chat',
  },
  'loan request': {
    url: financing.CALCULATOR_LEAD_SUBMIT_URL,
    // The row names no person, so a guest takes this way and has to leave a name and a number.
    async ready(page) {
      await toListing(page, EXAMPLES.mortgage);
      await press(page, 'Payment breakdown');
      await press(page, 'Apply now');
      await contact(page);
    },
    send: 'Send the request',
  },
  'more agents': {
    url: requirements.REQUEST_MORE_AGENTS,
    person: 'resident',
    ready: open(routes.MY_REQUIREMENT_PAGE_DETAILS, { data: { requirementId: 9112 } }),
    send: 'Request more agents',
  },
  'listing for a sub-user': {
    url: myListings.POST_PROPERTY_ASSIGN_SUBUSER,
    person: 'broker',
    async ready(page) {
      await goTo(page, routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE);
      // Comes before the cards are touched. `ownListing` opens the same page without this step.
      await passOffer(page);
      await act(cards(page).first(), 'Assign to a sub-user');
    },
    send: 'Abdullah Alzahrani (5)',
  },
  sale: {
    url: myListings.MARK_PROPERTY_AS_OCCUPIED,
    person: 'owner',
    ready: ownListing('Mark as sold', 'Active'),
    send: 'Yes',
  },
  'refreshed listing': {
    url: myListings.STATUS_LISTING_PROPERTY,
    person: 'owner',
    // Only opens the page. Choosing the status and refreshing happen in `send`, when the delay is
    // already set.
    ready: page => goTo(page, routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE),
    send: ownListing('Refresh', 'Expired'),
  },
  'left auction': {
    url: auctions.AUCTION_WITHDRAWAL_URL,
    person: 'owner',
    ready: open(
      routes.AUCTION_DETAILS_PAGE_ROUTE,
      { params: { auctionId: AUCTIONS.asset } },
      'More options',
      'Withdraw',
    ),
    send: 'Yes',
  },
  'notice of an auction': {
    url: auctions.NOTIFY_AUCTION__URL,
    person: 'owner',
    ready: open(routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: AUCTIONS.upcomingClosed } }),
    send: 'Notify me',
  },
  'deposit from the wallet': {
    url: wallet.DEV_AUCTION_REGISTRATION_WALLET,
    person: 'owner',
    ready: open(routes.CONFIRM_PAYMENT, { auctionId: AUCTIONS.upcoming, amount: 500 }, 'Register now'),
    send: enterCode,
  },
  'code for a payout': {
    url: wallet.WALLET_OTP_VERIFIACTION_URL,
    person: 'owner',
    ready: withdraw,
    send: enterCode,
  },
  payout: { url: wallet.WALLET_WITHDRAW_REQUEST_URL, person: 'owner', ready: withdraw, send: enterCode },
  'first payout': {
    url: payouts.FIRST_WALLET_WITHDRAW_INITIATE,
    person: 'broker',
    async ready(page, backEnd) {
      // The test has already signed the broker in. This second sign-in is for the token, with
      // which the wallet is created at the back end instead of through the pages.
      const { token } = (await backEnd.signIn(PEOPLE.broker)).data;
      await backEnd.ask(
        wallet.WALLET_CREATE_URL,
        { accountHolderName: 'Faisal', iban: IBAN, bankName: 'Orvane Bank' },
        token,
      );
      // 5000 covers the 500 asked for below. Wallet and balance are in place before the page
      // opens, so it finds them when it loads.
      await backEnd.steer('POST', `ledger/${PEOPLE.broker}`, { available: 5000 });
      await goTo(page, routes.WALLET_DESIGN);
      await press(page, 'Withdraw');
      await field(page, 'Amount').fill('500');
      await field(page, 'IBAN').fill(IBAN);
      await press(page, 'Verify');
      await page.getByRole('checkbox').click();
      await press(page, 'Request withdrawal');
    },
    send: enterCode,
  },
  'check of an IBAN': {
    url: payouts.VERIFY_IBAN_URL,
    person: 'owner',
    async ready(page) {
      await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
      // Waits for the stored account to arrive. Typed any earlier, the new IBAN could be
      // overwritten by the one still loading.
      await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
      await field(page, 'IBAN').fill(IBAN);
    },
    send: 'Verify',
  },
  'payout account': {
    url: payouts.UPDATE_USER_BANK_DETAILS,
    person: 'owner',
    async ready(page) {
      await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
      // The IBAN stays as it is here, so the form must hold the stored one before it is saved.
      await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
      await page.getByRole('checkbox').click();
      await press(page, 'Save account');
    },
    send: enterCode,
  },
  wallet: {
    url: wallet.RADUZ_WALLET_CREATE_URL,
    person: 'resident',
    async ready(page) {
      await goTo(page, routes.INTRO_EWALLET_PAGE_ROUTE);
      await page.getByRole('checkbox').click();
    },
    send: 'Create e-wallet',
  },
  reservation: {
    url: payments.MASTERPLAN_PAYMENT_CHECKOUT_URL,
    person: 'plain',
    async ready(page) {
      // `open` only returns a step, so it is called with the page at once, because the way of
      // paying still has to be chosen. The "Continue" pressed here is an earlier one than that in
      // `send`.
      await open(routes.PLOT_DETAIL_PAGE, { params: plot }, 'Reserve', 'Continue')(page);
      await page.getByRole('radio', { name: /card/i }).click();
    },
    send: 'Continue',
  },
  commission: {
    url: payments.UPDATE_PROPERTY_COMMISSION_URL,
    person: 'owner',
    async ready(page) {
      await goTo(page, routes.COMMISSION_PAGE_ROUTE, { id: '700001', RentedFlag: false });
      // Declining to pay is sent as well, to an address other than that of the payment in the next
      // row.
      await choose(page, 'I don’t wish to pay');
    },
    send: 'Continue',
  },
  'payment of a commission': {
    url: payments.PAYMENT_CHECKOUT_ID_GENERATE_API,
    person: 'owner',
    async ready(page) {
      await goTo(page, routes.PAYMENT_SECTION_SCREEN, { amount: '6250', postPropertyId: '700001' });
      await choose(page, 'Debit or credit card');
    },
    send: 'Pay now',
  },
  'payment of a plan': {
    url: payments.SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE,
    person: 'resident',
    async ready(page) {
      await goTo(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
      // Several buttons may have this name, and Playwright refuses to click when a locator matches
      // more than one.
      await page.getByRole('button', { name: 'Upgrade' }).first().click();
      await press(page, 'Upgrade to premium');
      await choose(page, 'Debit or credit card');
    },
    send: 'Pay now',
  },
  'payment of insights': {
    url: payments.INITIATE_CHECKOUT_URL,
    person: 'resident',
    ready: open(routes.PLAN_SCREEN, { propertyId: EXAMPLES.deal }),
    send: 'Continue to payment',
  },
  'unlocked insights': {
    url: insights.SAVE_INSIGHTS_URL,
    person: 'broker',
    ready: (page, backEnd) => openLocked(page, backEnd),
    send: 'Unlock insights',
  },
  'deleted sub-user': {
    url: subUsers.DELETE_SUB_USER_URL,
    person: 'broker',
    ready: subUser('Abdullah', 'Delete Subuser'),
    send: 'Delete',
  },
  'cancelled invitation': {
    url: subUsers.CANCEL_INVITATION,
    person: 'developer',
    ready: subUser('Badr', 'Cancel Invite'),
    send: 'Yes',
  },
  'deleted invitation': {
    url: subUsers.DELETE_INVITATION,
    person: 'developer',
    ready: subUser('Rakan', 'Delete Invite'),
    send: 'Yes',
  },
  'repeated invitation': {
    url: subUsers.RESEND_INVITATION,
    person: 'developer',
    ready: subUser('Rakan', 'Resend Invite'),
    send: 'Yes',
  },
  'deleted account': {
    url: account.DELETE_ACCOUNT_URL,
    person: 'plain',
    async ready(page) {
      await goTo(page, routes.DELETE_ACCOUNT_PAGE_ROUTE);
      await field(page, 'Why are you leaving?').fill('I found a home');
      // This press leads to the question, and "Delete my account" answers it and sends the
      // request.
      await press(page, 'Delete');
    },
    send: 'Delete my account',
  },
  'phone number': {
    url: session.LOGIN_URL,
    // Stops before "Continue", whose request is the late one here. The next row presses it in
    // `ready`, gets a prompt answer and has the check of the code delayed instead.
    async ready(page) {
      await press(page, 'Sign in');
      await field(page, 'Mobile number').fill(PEOPLE.plain);
    },
    send: 'Continue',
  },
  'sign-in': {
    url: session.OTP_VERIFY_URL,
    async ready(page) {
      await press(page, 'Sign in');
      await field(page, 'Mobile number').fill(PEOPLE.plain);
      await press(page, 'Continue');
    },
    send: enterCode,
  },
  'link that signs in': {
    url: session.TOKEN_VERIFY_URL,
    // Nothing to prepare: opening the link is itself what sends the request.
    ready: async () => {},
    send: page => openLink(page, EXAMPLE_LINKS.signInForListing[0]),
  },
  'national sign-on': {
    url: identity.ABSHER_USER_INFO_POST_URL,
    person: 'plain',
    async ready(page, backEnd) {
      await switchToSignOn(backEnd);
      // The test started the app before it called `ready`, thus before the switch, so it is
      // started once more.
      await start(page);
      await goTo(page, routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE);
      await press(page, 'Continue');
    },
    send: page => signOnAs(page, '1000000101'),
  },
};
// Every form becomes a row under its own name, filled in by the person it is listed under. This
// has to run before the loop that declares the tests, which goes through `ROWS` once while the
// file loads.
for (const [person, forms] of Object.entries(FORMS))
  for (const [name, form] of Object.entries(forms))
    ROWS[name] = {
      url: form.url,
      person: person as keyof typeof FORMS,
      // Fills in the form and leaves its button to `send`, so the request goes out only after the
      // delay is set.
      ready: page => fillIn(page, form),
      send: form.button,
    };

/** Other changes, as `changes` names them, and why they have no row. */
const LEFT_OUT = {
  'nobody waits for it': [
    insights.SET_USER_FEEDBACK_API_URL,
    places.CREATE_RECENT_SEARCH,
    requirements.AGENT_CTA_URL,
    requirements.GET_NOTIFY_LEAD,
    requirements.PAYMENT_DROPOUT_API,
    requirements.POST_ABANDON_FORM_DATA_API,
    reservations.REMOVE_PRE_RESERVE_URL,
    saved.SAVE_LEAD_CONTACTED,
    session.POST_TOKEN_URL,
    'features/auctions/state/support.ts',
    'features/posting/state/generatedText.ts',
    'features/saved/state/watcher.ts',
    'features/units/state/rejection.ts',
  ],
  'it has a time of its own': [auctions.PLACE_BID_URL, auctions.AUCTION_TIME, 'services/files.ts'],
  'it is sent as one with a row is': [
    posting.PP_DETAILS_URL,
    posting.PP_MEDIA_URL,
    session.OTP_RESEND_URL,
    'features/payments/state/checkout.ts',
    'features/posting/state/listing.ts',
    'features/shortForms/state/requests.ts',
  ],
  'its page shows only before there are auctions': [auctions.AUCTION_URL],
  'no page sends it': [requirements.DEACTIVATE_REQ_API],
};

/**
 * The test knows a failure only by these English phrases, so they must keep up with the app's
 * texts, down to the curly apostrophe.
 */
const FAILURE = /went wrong|No confirmation|couldn’t|could not|signed out/;

for (const [name, { url, person, ready, send }] of Object.entries(ROWS))
  test(`a late answer: ${name}`, async ({ page, backEnd }) => {
    // Comes before the start, so that the app opens with the person already signed in.
    if (person) await signedIn(page, backEnd, PEOPLE[person]);
    await start(page);
    await ready(page, backEnd);
    // Forgets what `ready` sent, so the count at the end covers only what follows.
    await backEnd.steer('DELETE', 'log');
    // Only the first request is late. A repeated one would be answered at once, but still stand in
    // the log and be counted.
    await backEnd.fault(url, { lateMs: LATE_MS, times: 1 });
    // Listens before the press, because the request may leave before the press has returned.
    const sent = page.waitForRequest(request => request.url().includes(url));
    if (typeof send === 'function') await send(page);
    else await press(page, send);
    const request = await sent;
    // Starts to watch without waiting, so the second press below falls within the delay. It
    // watches for 13,000 + 2,000 ms, and so also catches a failure shown just after the late
    // answer. Either way it ends in a text, which lets a failed test quote what the page said.
    const failure = page
      .getByText(FAILURE)
      .first()
      .waitFor({ timeout: LATE_MS + 2000 })
      .then(
        () => page.getByText(FAILURE).first().innerText(),
        () => 'nothing',
      );
    // Whoever waits so long presses once more, where that is possible.
    if (typeof send !== 'function')
      await button(page, send)
        .click({ timeout: 1000 })
        .catch(() => {});
    expect(await failure, 'told of a failure').toBe('nothing');
    // A request that the app gave up has no response, so the status would be undefined and the
    // test would fail.
    expect((await request.response())?.status()).toBe(200);
    const { pathname } = new URL(request.url());
    const all = await backEnd.requests(pathname);
    // Compares path and method exactly, so that other requests the log may return don't count. Two
    // entries would mean that the second press, or the app on its own, sent the change again.
    expect(all.filter(({ path, method }) => path === pathname && method === request.method())).toHaveLength(
      1,
    );
  });

// Needs no page: it compares the rows with what `changes` found in the sources. A new request that
// changes something fails here until it gets a row or a reason.
test('whatever changes something has a late answer here, or a reason why not', () => {
  const rows = Object.values(ROWS).map(({ url }) => url);
  // The reasons are for readers only. The entries are addresses or, where the address comes from a
  // variable, files, just as `changes` lists them.
  const leftOut = Object.values(LEFT_OUT).flat();
  expect([...changes].filter(each => !rows.includes(each) && !leftOut.includes(each))).toEqual([]);
  // The other way round: a reason must go once the sources no longer send its request.
  expect(leftOut.filter(each => !changes.has(each))).toEqual([]);
});
