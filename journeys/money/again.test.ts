// A payment or a form fails after the user has left its page, and a notice says so. Then the user tries again
// and succeeds: now the notice of the failure must be gone.
import type { Page } from '@playwright/test';
import { AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import { AUCTION_HISTORY_URL, PLACE_BID_URL } from '../../src/services/endpoints/auctions';
import {
  MASTERPLAN_PAYMENT_STATUS_URL,
  NEW_PAYMENT_STATUS_URL,
  PAYMENT_STATUS_API,
  PAYMENT_STATUS_URL,
  SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
} from '../../src/services/endpoints/payments';
import { UPDATE_USER_BANK_DETAILS } from '../../src/services/endpoints/payouts';
import { POST_REQUIREMENT_LITE } from '../../src/services/endpoints/requirements';
import {
  DEV_AUCTION_REGISTRATION_WALLET,
  WALLET_WITHDRAW_REQUEST_URL,
} from '../../src/services/endpoints/wallet';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { atCardPage } from '../payments/steps';
import { button, choose, field, press } from '../support/find';
import { FORMS, fillIn } from '../support/forms';
import { holdBack, leaveSlow } from '../support/moments';
import { goTo, start } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

type Thing = {
  person: keyof typeof PEOPLE;
  /** From the start of the app to the last press. */
  send: (page: Page) => Promise<unknown>;
  /** Calls `send`, and lets what it sends fail after the user has left the page. */
  fail: (page: Page, backEnd: BackEnd, send: Thing['send']) => Promise<unknown>;
  failed: string | RegExp;
  /** What is left to do after `send`, if anything. */
  finish?: (page: Page, backEnd: BackEnd) => Promise<unknown>;
  done: string | RegExp;
};

const enterCode = (page: Page) => field(page, 'Verification code').fill('1234');

/** The bank refuses the card, and the phone ends the app before the app learns of the refusal. */
const byCard = (status: string) => ({
  async fail(page: Page, _: BackEnd, send: Thing['send']) {
    await send(page);
    const letGo = await holdBack(page, status);
    const asked = page.waitForRequest(request => request.url().endsWith(status));
    await atCardPage(page, 'Let the bank refuse the card');
    await asked;
    // First the app closes the bank's page with a step back in the browser, which would interrupt a restart.
    await expect(page).not.toHaveURL(/web-?view/i);
    await start(page);
    letGo();
  },
  finish: (page: Page) => atCardPage(page, /^Pay/),
});

/** The server refuses the request after the user has pressed Back, and perhaps opened the page again. */
const refused =
  (url: string, openAgain?: (page: Page) => Promise<unknown>) =>
  async (page: Page, backEnd: BackEnd, send: Thing['send']) => {
    const body = { status: false, message: 'Refused' };
    for (const method of ['POST', 'PUT']) await backEnd.fault(url, { method, status: 400, body });
    const letGo = await holdBack(page, url);
    const sent = page.waitForRequest(request => request.url().endsWith(url));
    await send(page);
    await sent;
    await leaveSlow(page);
    await openAgain?.(page);
    letGo();
  };

const openRegistration = (page: Page) =>
  goTo(page, routes.CONFIRM_PAYMENT, { auctionId: AUCTIONS.upcoming, amount: 500 });

const registration: Thing = {
  person: 'owner',
  async send(page) {
    await openRegistration(page);
    await press(page, 'Register now');
    await enterCode(page);
  },
  fail: refused(DEV_AUCTION_REGISTRATION_WALLET),
  failed: 'Your deposit for the auction did not go through',
  done: 'You are registered',
};

const THINGS: Record<string, Thing> = {
  reservation: {
    ...byCard(MASTERPLAN_PAYMENT_STATUS_URL),
    person: 'plain',
    async send(page) {
      const compoundId = DEVELOPMENTS.masterPlan;
      await goTo(page, routes.PLOT_DETAIL_PAGE, { params: { id: compoundId + 9, compoundId } });
      await press(page, 'Reserve');
      await press(page, 'Continue');
      await page.getByRole('radio', { name: /card/i }).click();
      await press(page, 'Continue');
    },
    failed: 'Your payment for the reservation did not go through',
    done: 'Go to my bookings',
  },
  deposit: {
    ...byCard(PAYMENT_STATUS_URL),
    person: 'resident',
    async send(page) {
      await goTo(page, routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: AUCTIONS.live });
      await press(page, 'Place a bid');
      await press(page, 'Hold the deposit');
      await page.getByRole('radio', { name: /card/i }).click();
      await press(page, 'Continue to payment');
    },
    failed: 'Your deposit for the auction did not go through',
    done: 'Confirm your bid',
  },
  commission: {
    ...byCard(PAYMENT_STATUS_API),
    person: 'owner',
    async send(page) {
      await goTo(page, routes.PAYMENT_SECTION_SCREEN, { amount: '6250', postPropertyId: '700001' });
      await choose(page, 'Debit or credit card');
      await press(page, 'Pay now');
    },
    failed: 'The commission on your deal was not paid',
    done: 'Payment successful',
  },
  subscription: {
    ...byCard(SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API),
    person: 'resident',
    async send(page) {
      await goTo(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
      await page.getByRole('button', { name: 'Upgrade' }).first().click();
      await press(page, 'Upgrade to premium');
      await choose(page, 'Debit or credit card');
      await press(page, 'Pay now');
    },
    failed: 'Your payment for the premium plan did not go through',
    done: /is now active/,
  },
  insights: {
    ...byCard(NEW_PAYMENT_STATUS_URL),
    person: 'resident',
    async send(page) {
      await goTo(page, routes.PLAN_SCREEN, { propertyId: EXAMPLES.deal });
      await press(page, 'Continue to payment');
    },
    failed: 'Your payment for the price insights did not go through',
    done: 'Payment successful',
  },
  registration,
  'registration whose page is open again': {
    ...registration,
    fail: refused(DEV_AUCTION_REGISTRATION_WALLET, async page => {
      await openRegistration(page);
      await expect(button(page, 'Check the status')).toBeVisible();
    }),
  },
  bid: {
    person: 'owner',
    async send(page) {
      await goTo(page, routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: AUCTIONS.live });
      await press(page, 'Place a bid');
      await press(page, /^Bid \d/);
    },
    async fail(page, backEnd, send) {
      for (const url of [PLACE_BID_URL, AUCTION_HISTORY_URL]) await backEnd.fault(url, { status: 504 });
      await send(page);
      await press(page, 'Close');
    },
    failed: 'No confirmation yet',
    done: 'Your bid is in',
  },
  withdrawal: {
    person: 'owner',
    async send(page) {
      await goTo(page, routes.WALLET_WITHDRAW_PAGE_ROUTE);
      await field(page, 'Amount').fill('500');
      await press(page, 'Request withdrawal');
      await enterCode(page);
    },
    async fail(page, backEnd, send) {
      await backEnd.fault(WALLET_WITHDRAW_REQUEST_URL, { status: 504, times: 1 });
      await send(page);
      await expect(page.getByText('We couldn’t confirm your withdrawal')).toBeVisible();
      await press(page, 'Back');
      await page.clock.runFor(130_000);
    },
    failed: /500.* not /,
    done: 'Withdrawal requested',
  },
  'payout account': {
    person: 'owner',
    async send(page) {
      await goTo(page, routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
      await expect(field(page, 'IBAN')).toHaveValue(/4417$/);
      await page.getByRole('checkbox').click();
      await press(page, 'Save account');
      await enterCode(page);
    },
    fail: refused(UPDATE_USER_BANK_DETAILS),
    failed: 'Refused',
    done: 'Your payout account was saved',
  },
  identity: {
    person: 'plain',
    async send(page) {
      await goTo(page, routes.NID_VERIFICATION);
      await field(page, 'National ID').fill('1000000201');
      await press(page, 'Continue');
      await expect(page.getByRole('timer')).toBeVisible();
    },
    async fail(page, backEnd, send) {
      await send(page);
      await backEnd.steer('POST', 'identity', { status: 'failed' });
      await start(page);
    },
    failed: 'Verification Failed',
    finish: (_, backEnd) => backEnd.steer('POST', 'identity', { status: 'success' }),
    done: 'Verification Successful',
  },
  requirement: {
    person: 'plain',
    async send(page) {
      const form = FORMS.plain?.requirement;
      if (form) await fillIn(page, form);
      await press(page, 'Submit');
    },
    fail: refused(POST_REQUIREMENT_LITE),
    failed: 'Refused',
    done: /requirement.*submitted/i,
  },
};

for (const [name, { person, send, fail, failed, finish, done }] of Object.entries(THINGS))
  test(`nothing says that it has failed once it was done again: ${name}`, async ({ page, backEnd }) => {
    await page.clock.install();
    await signedIn(page, backEnd, PEOPLE[person]);
    await start(page);
    await fail(page, backEnd, send);
    const failure = page.getByText(failed);
    await expect(failure).toBeVisible();
    await backEnd.mend();
    await send(page);
    await finish?.(page, backEnd);
    await expect(button(page, done).or(page.getByText(done)).last()).toBeVisible();
    // Don't wait here: if the notice disappeared only some seconds later, the user would have read it.
    expect(await failure.count()).toBe(0);
  });
