import type { Page } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import {
  MASTERPLAN_PAYMENT_OPTIONS_URL,
  MASTERPLAN_PAYMENT_STATUS_URL,
  NEW_PAYMENT_STATUS_URL,
  PAYMENT_STATUS_API,
  SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
} from '../../src/services/endpoints/payments';
import { REMOVE_PRE_RESERVE_URL } from '../../src/services/endpoints/reservations';
import { routes } from '../../src/services/names/routes';
import { atCardPage, bankPage, orders, payUnseen } from '../payments/steps';
import { button } from '../support/find';
import { endSessionAt } from '../support/moments';
import { goTo, openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

interface Flow {
  person: string;
  page: [route: string, params: object];
  /** The way to pay, and the button that opens the bank's page; without it that page opens by itself. */
  method?: RegExp;
  press?: string;
  status: string;
  /** What the person reads once it is paid. */
  done: string | RegExp;
  /** What it was paid for, which the person reads after a restart too. */
  item?: string;
  /** What the notice says, if the page that would show it has gone. */
  told: string;
}

const compoundId = DEVELOPMENTS.masterPlan;
const plot = (number: number): Flow['page'] => [
  routes.MUHAKATAT_RESERVATION_PAGE,
  { propertyId: compoundId + number, compoundId, amount: 5000, plotDetail: { title: `Plot no. ${number}` } },
];

const FLOWS: Record<string, Flow> = {
  'a reservation by card': {
    person: '500000002',
    page: plot(9),
    method: /card/i,
    press: 'Continue',
    status: MASTERPLAN_PAYMENT_STATUS_URL,
    done: 'Go to my bookings',
    item: 'Yasmin Plan',
    told: 'Your payment for the reservation went through',
  },
  'a reservation from the wallet': {
    person: '500000001',
    page: plot(9),
    method: /E-wallet/,
    press: 'Continue',
    status: MASTERPLAN_PAYMENT_STATUS_URL,
    done: 'Go to my bookings',
    item: 'Yasmin Plan',
    told: 'Your payment for the reservation went through',
  },
  'a commission': {
    person: '500000001',
    page: [routes.PAYMENT_SECTION_SCREEN, { amount: '500', postPropertyId: '700001' }],
    method: /card/i,
    press: 'Pay now',
    status: PAYMENT_STATUS_API,
    done: /Payment successful/,
    told: 'The commission on your deal is paid',
  },
  'a premium plan': {
    person: '500000005',
    page: [
      routes.PAYMENT_SECTION_SCREEN,
      { amount: '150.4', isSubscriptionPackage: true, matchmakerReqId: 9112 },
    ],
    method: /card/i,
    press: 'Pay now',
    status: SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API,
    done: /is now active/,
    told: 'Your premium plan is active',
  },
  'a plan of insights': {
    person: '500000005',
    page: [
      routes.INSIGHTS_PAYMENT_SCREEN,
      { selectedPackageData: { id: 12, slug: 'searcher', defaultQuantity: 20, price: 49 } },
    ],
    status: NEW_PAYMENT_STATUS_URL,
    done: /Payment successful/,
    told: 'Your payment for the price insights went through',
  },
};

/** From the flow's page to the bank's. */
async function toBank(page: Page, { method, press }: Flow, presses = 1) {
  if (method) await page.getByRole('radio', { name: method }).click();
  if (press) await button(page, press).click({ clickCount: presses });
  await bankPage(page).waitFor();
}

/** The way on for somebody who comes back to the flow's page, and presses once more where that is up to them. */
async function pressAgain(page: Page, { page: [route, params], press, method }: Flow) {
  if (!press) return goTo(page, route, params);
  const chosen = page.getByRole('radio', { name: method });
  if (!(await chosen.isChecked())) await chosen.click();
  await button(page, press).click();
}

const close = (page: Page) => page.goBack();

async function signInAgain(page: Page, phone: string) {
  await page.getByRole('button', { name: 'Sign in', exact: true }).last().click();
  await page.getByLabel('Mobile number').pressSequentially(phone);
  await button(page, 'Continue').click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill('1234');
}

const TROUBLES: Record<string, (page: Page, backEnd: BackEnd, flow: Flow) => Promise<void>> = {
  async 'the bank’s page is closed too early'(page, backEnd, flow) {
    await toBank(page, flow);
    await payUnseen(page, backEnd);
    await close(page);
    await pressAgain(page, flow);
  },
  async 'the bank’s page is left first'(page, backEnd, flow) {
    await toBank(page, flow);
    await close(page);
    await pressAgain(page, flow);
    await atCardPage(page, /^Pay/);
    expect(await orders(backEnd)).toHaveLength(1);
  },
  async 'the app is ended meanwhile'(page, backEnd, flow) {
    await toBank(page, flow);
    await payUnseen(page, backEnd);
    await openAt(page, ...flow.page);
  },
  async 'the session ends meanwhile'(page, backEnd, flow) {
    await toBank(page, flow);
    await payUnseen(page, backEnd);
    await endSessionAt(page, backEnd, flow.status);
    await close(page);
    await pressAgain(page, flow);
    await signInAgain(page, flow.person);
  },
  async 'the status is refused'(page, backEnd, flow) {
    await backEnd.fault(flow.status, {
      status: 400,
      body: { status: false, message: 'The service is busy' },
    });
    await toBank(page, flow);
    await atCardPage(page, /^Pay/);
    await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
    await backEnd.mend();
    await button(page, 'Check the status').click();
  },
  async 'the status gets no answer'(page, backEnd, flow) {
    await backEnd.fault(flow.status, { drop: true });
    await toBank(page, flow);
    await atCardPage(page, /^Pay/);
    await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
    await openAt(page, ...flow.page);
    await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
    await backEnd.mend();
    await button(page, 'Check the status').click();
  },
  async 'the button is pressed twice'(page, _, flow) {
    await toBank(page, flow, 2);
    await atCardPage(page, /^Pay/);
  },
};

/** Where the phone ends the app, and whether the person has paid by then. */
const MOMENTS: Record<string, (page: Page, backEnd: BackEnd, flow: Flow) => Promise<unknown>> = {
  'on the bank’s page': async (page, backEnd, flow) => {
    await toBank(page, flow);
    await payUnseen(page, backEnd);
  },
  'before the verdict came': async (page, backEnd, flow) => {
    await backEnd.fault(flow.status, { drop: true });
    await toBank(page, flow);
    await atCardPage(page, /^Pay/);
    await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
    await backEnd.mend();
  },
};

for (const [name, flow] of Object.entries(FLOWS))
  for (const [moment, go] of Object.entries(MOMENTS))
    test(`the outcome of ${name} is told at the next start when the app was ended ${moment}`, async ({
      page,
      backEnd,
    }) => {
      await signedIn(page, backEnd, flow.person);
      await openAt(page, ...flow.page);
      await go(page, backEnd, flow);
      await page.goto('/more');
      const news = page.getByRole('alert').filter({ hasText: flow.told });
      await news.getByRole('link').click();
      await expect(page.getByText(flow.done).last()).toBeVisible();
      if (flow.item) await expect(page.getByText(flow.item, { exact: true })).toBeVisible();
      await expect(news).toHaveCount(0);
      expect(await orders(backEnd)).toEqual([[expect.any(Number), 'paid']]);
    });

for (const [name, flow] of Object.entries(FLOWS))
  for (const [trouble, go] of Object.entries(TROUBLES))
    test(`${name} is paid once and confirmed when ${trouble}`, async ({ page, backEnd }) => {
      await signedIn(page, backEnd, flow.person);
      await openAt(page, ...flow.page);
      await go(page, backEnd, flow);
      // Where the page has closed for a moment, a notice may have told it already.
      const news = page.getByRole('alert').filter({ hasText: flow.told });
      await expect(news.or(page.getByText(flow.done)).last()).toBeVisible();
      if (await news.isVisible()) await news.getByRole('link').click();
      await expect(page.getByText(flow.done).last()).toBeVisible();
      const paid = (await orders(backEnd)).filter(([, state]) => state === 'paid');
      expect(paid).toHaveLength(1);
    });

for (const name of ['a commission', 'a premium plan'])
  test(`${name} that the bank refuses says why, and the next press pays it`, async ({ page, backEnd }) => {
    const flow = FLOWS[name] as Flow;
    await signedIn(page, backEnd, flow.person);
    await openAt(page, ...flow.page);
    await toBank(page, flow);
    await atCardPage(page, 'Let the bank refuse the card');
    await expect(page.getByText('Your bank refused the card. Nothing was charged.')).toBeVisible();
    await pressAgain(page, flow);
    await atCardPage(page, /^Pay/);
    await expect(page.getByText(flow.done).last()).toBeVisible();
  });

test('a reservation whose status is refused says why', async ({ page, backEnd }) => {
  const flow = FLOWS['a reservation by card'] as Flow;
  await backEnd.fault(flow.status, { body: { status: false, message: 'your card has expired' } });
  await signedIn(page, backEnd, flow.person);
  await openAt(page, ...flow.page);
  await toBank(page, flow);
  await atCardPage(page, 'Let the bank refuse the card');
  await expect(page.getByRole('heading', { name: 'Your card has expired' })).toBeVisible();
});

test('a commission that was not paid when the app ended can be paid at the next start', async ({
  page,
  backEnd,
}) => {
  const flow = FLOWS['a commission'] as Flow;
  await signedIn(page, backEnd, flow.person);
  await openAt(page, ...flow.page);
  await toBank(page, flow);
  await page.goto('/more');
  await page.getByRole('alert').getByRole('link', { name: 'Pay now' }).click();
  await toBank(page, flow);
  await atCardPage(page, /^Pay/);
  await expect(page.getByText(flow.done).last()).toBeVisible();
  expect(await orders(backEnd)).toEqual([[expect.any(Number), 'paid']]);
});

test('a plot that was held when the app ended is given back at the next start', async ({ page, backEnd }) => {
  const { person, page: reservation, method } = FLOWS['a reservation by card'] as Flow;
  await signedIn(page, backEnd, person);
  await openAt(page, ...reservation);
  await page.getByRole('radio', { name: method }).waitFor();
  await page.goto('/more');
  await expect.poll(() => backEnd.requests(REMOVE_PRE_RESERVE_URL)).toHaveLength(1);
});

test('a plot is given back although the payment for another was told meanwhile', async ({
  page,
  backEnd,
}) => {
  const flow = FLOWS['a reservation by card'] as Flow;
  await signedIn(page, backEnd, flow.person);
  await openAt(page, ...flow.page);
  await toBank(page, flow);
  await payUnseen(page, backEnd);
  await backEnd.fault(flow.status, { status: 500 });
  await openAt(page, ...plot(10));
  await page.getByRole('radio', { name: flow.method }).waitFor();
  await backEnd.mend();
  await expect(page.getByRole('alert').filter({ hasText: flow.told })).toBeVisible();
  await button(page, 'Back').click();
  await expect.poll(() => backEnd.requests(REMOVE_PRE_RESERVE_URL)).toHaveLength(1);
});

test('the bank’s page returns to an ended session: whoever signs in again learns the outcome', async ({
  page,
  backEnd,
}) => {
  const flow = FLOWS['a reservation by card'] as Flow;
  await signedIn(page, backEnd, flow.person);
  await openAt(page, ...flow.page);
  await toBank(page, flow);
  await backEnd.steer('POST', 'endSessions');
  // Back in the foreground, the app asks for news.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect.poll(() => backEnd.requests('/logout/')).toHaveLength(1);
  await atCardPage(page, /^Pay/);
  await signInAgain(page, flow.person);
  await expect(page.getByText(flow.done).last()).toBeVisible();
});

test('a reservation that closes because somebody else signs in is not held in their name', async ({
  page,
  backEnd,
}) => {
  const { person, page: reservation, method } = FLOWS['a reservation by card'] as Flow;
  await signedIn(page, backEnd, person);
  await openAt(page, ...reservation);
  await page.getByRole('radio', { name: method }).waitFor();
  // The app sends a request twice if it had to renew its token first.
  const { length } = await backEnd.requests(MASTERPLAN_PAYMENT_OPTIONS_URL);
  await backEnd.steer('POST', 'endSessions');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect.poll(() => backEnd.requests('/logout/')).toHaveLength(1);
  await signInAgain(page, '500000005');
  await expect(page.getByText('Maryam').last()).toBeVisible();
  expect(await backEnd.requests(MASTERPLAN_PAYMENT_OPTIONS_URL)).toHaveLength(length);
  expect(await backEnd.requests(REMOVE_PRE_RESERVE_URL)).toEqual([]);
});

test('a payment that the bank confirms late is waited for also after a restart', async ({
  page,
  backEnd,
}) => {
  const flow = FLOWS['a plan of insights'] as Flow;
  await signedIn(page, backEnd, flow.person);
  await openAt(page, ...flow.page);
  await atCardPage(page, 'Let the bank confirm late');
  await expect(page.getByText('Payment pending')).toBeVisible();
  await openAt(page, ...flow.page);
  await expect(page.getByText('Payment pending')).toBeVisible();
  await expect(page.getByText(flow.done).last()).toBeVisible();
});

const project = DEVELOPMENTS.mixedProject;
for (const [name, route, params] of [
  ['plot', routes.PLOT_DETAIL_PAGE, { id: compoundId + 9, compoundId }],
  ['unit', routes.UNIT_DETAIL_PAGE_ROUTE, { id: project + 1, compoundId: project }],
] as const)
  test(`whoever has left the bank’s page finds the way back to its order on the ${name}’s page`, async ({
    page,
    backEnd,
  }) => {
    const flow = FLOWS['a reservation by card'] as Flow;
    await signedIn(page, backEnd, flow.person);
    await openAt(page, route, { params });
    for (const isLast of [false, true]) {
      await button(page, 'Reserve').click();
      await button(page, 'Continue').click();
      await toBank(page, flow);
      if (isLast) break;
      await button(page, 'Close').click();
      await button(page, 'Back').click();
    }
    await atCardPage(page, /^Pay/);
    await expect(page.getByText(flow.done).last()).toBeVisible();
    expect(await orders(backEnd)).toEqual([[expect.any(Number), 'paid']]);
  });
