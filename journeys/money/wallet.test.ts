import type { Page } from '@playwright/test';
import { AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import {
  AUCTION_HISTORY_URL,
  AUCTION_SPECIFIC_DATA_URL,
  PLACE_BID_URL,
} from '../../src/services/endpoints/auctions';
import { PAYMENT_STATUS_URL } from '../../src/services/endpoints/payments';
import { SADAD_CREATE_INVOICE, SADAD_INVOICE_LISTING } from '../../src/services/endpoints/payouts';
import { LOGOUT_API_URL } from '../../src/services/endpoints/session';
import {
  DEV_AUCTION_REGISTRATION_WALLET,
  WALLET_WITHDRAW_REQUEST_URL,
  WALLET_WITHDRAW_STATUS_URL,
} from '../../src/services/endpoints/wallet';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { atCardPage, bankPage, orders, payUnseen } from '../payments/steps';
import { button } from '../support/find';
import { pressBack } from '../support/moments';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

const OWNER = '500000001';
const RESIDENT = '500000005';

type Target = [route: string, params?: object];
type Press = { clickCount?: number };

const enterCode = (page: Page) => page.getByRole('textbox', { name: 'Verification code' }).fill('1234');

const isSignedOut = (backEnd: BackEnd) =>
  expect.poll(async () => (await backEnd.requests(LOGOUT_API_URL)).length).toBe(1);

async function signInAgain(page: Page, phone: string, name = 'Sign in') {
  await button(page, name).click();
  await page.getByLabel('Mobile number').fill(phone);
  await button(page, 'Continue').click();
  await enterCode(page);
}

/** One request that moves money or is binding for the user, such as a bid. */
interface Flow {
  page: Target;
  /** The first button that the user presses on the page. */
  first: string;
  send: (page: Page, press?: Press) => Promise<void>;
  request: string;
  /** The request by which the app learns the outcome. */
  status: string;
  /** What the user reads while the outcome is unknown, and the button that checks again. */
  doubt: string;
  check: string;
  done: string;
  /** What the page says at a later visit, if that differs from `done`. */
  later?: string;
  /** The back end's records of what the user did: there must be only one. */
  made: (backEnd: BackEnd) => Promise<unknown[]>;
}

const auction = (backEnd: BackEnd, id: number) => backEnd.steer('GET', `auction/${id}`);

const FLOWS: Record<string, Flow> = {
  'a withdrawal': {
    page: [routes.WALLET_WITHDRAW_PAGE_ROUTE],
    first: 'Request withdrawal',
    async send(page, press) {
      await page.getByRole('textbox', { name: 'Amount' }).fill('500');
      await button(page, 'Request withdrawal').click(press);
      await enterCode(page);
    },
    request: WALLET_WITHDRAW_REQUEST_URL,
    status: WALLET_WITHDRAW_STATUS_URL,
    doubt: 'We couldn’t confirm your withdrawal',
    check: 'Check the status',
    done: 'Withdrawal requested',
    async made(backEnd) {
      const { entries } = await backEnd.steer('GET', `ledger/${OWNER}`);
      return entries.filter(({ status }: { status: string }) => status === consts.WITHDRAW_INITIATE);
    },
  },
  'a deposit from the wallet': {
    page: [routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: AUCTIONS.upcoming } }],
    first: 'Register',
    async send(page, press) {
      await button(page, 'Register').click();
      await button(page, 'Register now').click(press);
      await enterCode(page);
    },
    request: DEV_AUCTION_REGISTRATION_WALLET,
    status: AUCTION_SPECIFIC_DATA_URL,
    doubt: 'We couldn’t confirm your registration',
    check: 'Check the status',
    done: 'You are registered',
    later: 'Registered',
    async made(backEnd) {
      const { entries } = await backEnd.steer('GET', `ledger/${OWNER}`);
      return entries.filter(({ productId }: { productId?: number }) => productId === AUCTIONS.upcoming);
    },
  },
  'a bid': {
    page: [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: AUCTIONS.live }],
    first: 'Place a bid',
    async send(page, press) {
      await button(page, 'Place a bid').click();
      await button(page, /^Bid \d/).click(press);
    },
    request: PLACE_BID_URL,
    status: AUCTION_HISTORY_URL,
    doubt: 'No confirmation yet',
    check: 'Place a bid',
    done: 'Your bid is in',
    async made(backEnd) {
      const { bids } = await auction(backEnd, AUCTIONS.live);
      return bids.filter(({ phoneNumber }: { phoneNumber: string }) => phoneNumber === OWNER);
    },
  },
};

/** Lets the server do its work, but keeps the answer back until `then` has ended. */
const holdAnswer = (page: Page, { request }: Flow, then: () => Promise<unknown>) =>
  page.route(
    `**${request}`,
    async route => {
      const response = await route.fetch();
      await then();
      await route.fulfill({ response });
    },
    { times: 1 },
  );

/** Each returns what the user reads in the end, if that differs from the flow's `done`. */
const TROUBLES: Record<string, (page: Page, backEnd: BackEnd, flow: Flow) => Promise<string | undefined>> = {
  async 'its answer is lost'(page, backEnd, flow) {
    await backEnd.fault(flow.request, { lost: true, times: 1 });
    await flow.send(page);
  },
  async 'nobody can tell for a while'(page, backEnd, flow) {
    await backEnd.fault(flow.request, { lost: true, times: 1 });
    const asked = async () => (await backEnd.requests(flow.status)).length;
    let before = Number.POSITIVE_INFINITY;
    // Status requests may fail only from now on: the app needs one before it can send a withdrawal.
    await page.route(
      `**${flow.request}`,
      async route => {
        await backEnd.fault(flow.status, { status: 500 });
        before = await asked();
        await route.continue();
      },
      { times: 1 },
    );
    await flow.send(page);
    await expect(page.getByText(flow.doubt).last()).toBeVisible();
    // First the app checks the outcome by itself.
    await expect.poll(asked).toBeGreaterThan(before);
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    await backEnd.mend();
    await button(page, flow.check).click();
  },
  async 'the app is ended meanwhile'(page, _, flow) {
    const isMade = new Promise<void>(resolve =>
      holdAnswer(page, flow, () => {
        resolve();
        return new Promise(() => {});
      }),
    );
    await flow.send(page);
    await isMade;
    await openAt(page, ...flow.page);
    return flow.later;
  },
  async 'the session ends meanwhile'(page, backEnd, flow) {
    await holdAnswer(page, flow, async () => {
      await backEnd.steer('POST', 'endSessions');
      // When the user returns to the app, it requests their marks, and so learns that the session has ended.
      await page.evaluate('document.dispatchEvent(new Event("visibilitychange"))');
      await isSignedOut(backEnd);
    });
    await flow.send(page);
    await signInAgain(page, OWNER);
  },
  async 'the button is pressed twice, and Back'(page, _, flow) {
    await holdAnswer(page, flow, () => pressBack(page));
    await flow.send(page, { clickCount: 2 });
  },
};

for (const [name, flow] of Object.entries(FLOWS))
  for (const [trouble, go] of Object.entries(TROUBLES))
    test(`${name} is made once and confirmed when ${trouble}`, async ({ page, backEnd }) => {
      await signedIn(page, backEnd, OWNER);
      await openAt(page, ...flow.page);
      await expect(button(page, flow.first)).toBeEnabled();
      const told = (await go(page, backEnd, flow)) ?? flow.done;
      await expect(page.getByText(told, { exact: true }).last()).toBeVisible();
      expect(await flow.made(backEnd)).toHaveLength(1);
    });

test('a withdrawal whose answer the app did not live to hear is told at the next start', async ({
  page,
  backEnd,
}) => {
  const flow = FLOWS['a withdrawal'] as Flow;
  await signedIn(page, backEnd, OWNER);
  await openAt(page, ...flow.page);
  await holdAnswer(page, flow, () => new Promise(() => {}));
  await flow.send(page);
  await expect.poll(() => flow.made(backEnd)).toHaveLength(1);
  await page.goto('/more');
  const news = page.getByRole('alert').filter({ hasText: flow.done });
  await news.getByRole('link').click();
  await expect(page.getByText('Current balance').first()).toBeVisible();
  expect(await flow.made(backEnd)).toHaveLength(1);
});

const BIDDING: Target = [routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: AUCTIONS.live }];

/** Goes from the page for bids to the bank's page. */
async function toBank(page: Page, press?: Press) {
  await button(page, 'Place a bid').click();
  await button(page, 'Hold the deposit').click();
  await page.getByRole('radio', { name: /card/i }).click();
  await button(page, 'Continue to payment').click(press);
  await bankPage(page).waitFor();
}

const AT_THE_BANK: Record<string, (page: Page, backEnd: BackEnd) => Promise<void>> = {
  async 'the bank’s page is closed too early, twice'(page, backEnd) {
    await toBank(page);
    await page.goBack();
    await toBank(page);
    await payUnseen(page, backEnd);
    await page.goBack();
  },
  async 'the app is ended meanwhile'(page, backEnd) {
    await toBank(page);
    await payUnseen(page, backEnd);
    await openAt(page, ...BIDDING);
  },
  async 'the session ends meanwhile'(page, backEnd) {
    await toBank(page);
    await payUnseen(page, backEnd);
    await backEnd.steer('POST', 'endSessions');
    await page.goBack();
    await isSignedOut(backEnd);
    await button(page, 'Place a bid').click();
    await signInAgain(page, RESIDENT, 'Sign in to continue');
  },
  async 'its status is refused'(page, backEnd) {
    await backEnd.fault(PAYMENT_STATUS_URL, {
      status: 400,
      body: { status: false, message: 'The service is busy' },
    });
    await toBank(page);
    await atCardPage(page, /^Pay/);
  },
  async 'nobody can tell for a while'(page, backEnd) {
    await backEnd.fault(PAYMENT_STATUS_URL, { drop: true });
    await toBank(page);
    await backEnd.fault(AUCTION_SPECIFIC_DATA_URL, { status: 500 });
    await atCardPage(page, /^Pay/);
    await expect(page.getByText(/couldn’t confirm your payment/)).toBeVisible();
    await backEnd.mend();
    await button(page, 'Check the status').click();
  },
  async 'the button is pressed twice'(page) {
    await toBank(page, { clickCount: 2 });
    await atCardPage(page, /^Pay/);
  },
};

for (const [trouble, go] of Object.entries(AT_THE_BANK))
  test(`a deposit by card is held once and confirmed when ${trouble}`, async ({ page, backEnd }) => {
    await signedIn(page, backEnd, RESIDENT);
    await openAt(page, ...BIDDING);
    await go(page, backEnd);
    // If the user was about to bid, the app asks them to confirm. Otherwise it says that the deposit is held.
    const told = page.getByText(/^You are registered for the auction\.|^Your deposit is held/);
    await expect(told.or(page.getByRole('dialog', { name: 'Confirm your bid' })).last()).toBeVisible();
    expect(await orders(backEnd)).toEqual([[expect.any(Number), 'paid']]);
    const { deposits } = await auction(backEnd, AUCTIONS.live);
    expect(deposits.filter(({ accountId }: { accountId: number }) => accountId === 5)).toHaveLength(1);
  });

const AWAY: Record<string, (page: Page, backEnd: BackEnd) => Promise<unknown>> = {
  'the app was ended, and starts elsewhere': page => page.goto('/more'),
  async 'the auction has ended meanwhile'(page, backEnd) {
    await backEnd.steer('POST', 'auction', { id: AUCTIONS.live, do: 'close' });
    await page.goBack();
  },
};

for (const [how, go] of Object.entries(AWAY))
  test(`how a deposit by card ended is told once when ${how}`, async ({ page, backEnd }) => {
    await signedIn(page, backEnd, RESIDENT);
    await openAt(page, ...BIDDING);
    await toBank(page);
    await payUnseen(page, backEnd);
    await go(page, backEnd);
    const news = page.getByRole('alert').filter({ hasText: 'Your deposit is held' });
    await news.getByRole('link').click();
    await expect(button(page, 'Back')).toBeVisible();
    await expect(news).toHaveCount(0);
    expect(await orders(backEnd)).toEqual([[expect.any(Number), 'paid']]);
  });

test('a deposit whose status names a failure is not held', async ({ page, backEnd }) => {
  const body = { status: true, data: { paymentStatus: 'failed' } };
  await backEnd.fault(PAYMENT_STATUS_URL, { body });
  await signedIn(page, backEnd, RESIDENT);
  await openAt(page, ...BIDDING);
  await toBank(page);
  await atCardPage(page, 'Let the bank refuse the card');
  await expect(page.getByText('The payment was not completed')).toBeVisible();
});

test('a top-up whose answer was lost leads to its one invoice, also after a restart', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, OWNER);
  const create = button(page, 'Create SADAD invoice');
  const unconfirmed = page.getByText('We couldn’t confirm your invoice');
  const fill = async () => {
    await openAt(page, routes.WALLET_DESIGN);
    await button(page, 'Add money').click();
    await page.getByRole('textbox', { name: 'Amount to add' }).fill('500');
  };
  await fill();
  await backEnd.fault(SADAD_CREATE_INVOICE, { lost: true, times: 1 });
  await create.click();
  await expect(unconfirmed).toBeVisible();

  await fill();
  await backEnd.fault(SADAD_INVOICE_LISTING, { status: 500 });
  await create.click();
  await expect(unconfirmed).toBeVisible();
  await backEnd.mend();
  await create.click();
  await expect(page.getByText('You have an unpaid invoice')).toBeVisible();
  expect(await backEnd.requests(SADAD_CREATE_INVOICE)).toHaveLength(1);
});
