import type { Page, Route } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import {
  MASTERPLAN_PAYMENT_CHECKOUT_URL,
  MASTERPLAN_PAYMENT_OPTIONS_URL,
  MASTERPLAN_PAYMENT_STATUS_URL,
} from '../../src/services/endpoints/payments';
import { MY_BOOKING_URL } from '../../src/services/endpoints/projects';
import { REMOVE_PRE_RESERVE_URL } from '../../src/services/endpoints/reservations';
import { routes } from '../../src/services/names/routes';
import { atCardPage, bankPage, orders } from '../payments/steps';
import { button, heading } from '../support/find';
import { holdBack } from '../support/moments';
import { goTo, openAt, start } from '../support/openAt';
import { type BackEnd, expect, NOT_THE_APP, pressInFrame, signedIn, test } from '../support/test';

const compoundId = DEVELOPMENTS.masterPlan;
const plotId = (number: number) => compoundId + number;
const BUYER = '500000002';

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });
const cards = (page: Page) => page.getByTestId('childCard');
const sell = (backEnd: BackEnd, id: number) => backEnd.steer('POST', 'units', { id, status: 'sold' });
const openPlot = (page: Page, number: number) =>
  openAt(page, routes.PLOT_DETAIL_PAGE, { params: { id: plotId(number), compoundId } });

/** A plot as everybody's map shows it. */
async function outlineOf(page: Page, number: number) {
  const file = `/files/plans/${compoundId}/outlines.json`;
  const { features } = await (await page.request.get(file, { headers: NOT_THE_APP })).json();
  return features[number - 1];
}

async function reserve(page: Page, from = button(page, 'Reserve')) {
  await from.click();
  await button(page, 'Continue').click();
  await expect(heading(page, 'Payment method')).toBeVisible();
}

async function goOn(page: Page, method = /card/i) {
  await page.getByRole('radio', { name: method }).click();
  await button(page, 'Continue').click();
}

test('a guest reserves a plot, which nobody else can have then', async ({ page, backEnd }) => {
  await openPlot(page, 9);
  await button(page, 'Reserve').click();
  const summary = sheet(page, 'Reserve this plot');
  await expect(summary.getByText('Plot no. 9')).toBeVisible();
  const amount = /[\d,]+/.exec(await summary.getByText(/by paying/).innerText())?.[0];
  await summary.getByRole('checkbox').click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Please confirm this')).toBeVisible();
  await page.mouse.click(5, 5);
  await summary.getByRole('checkbox').click();
  await button(page, 'Continue').click();

  // The closing sheet keeps the focus until it has gone.
  await expect(page.getByTestId('sheetShade')).toHaveCount(0);
  await page.getByLabel('Mobile number').pressSequentially(BUYER);
  await button(page, 'Continue').click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill('1234');
  await expect(page.getByText(`${amount} SAR will be held`)).toBeVisible();
  await expect(page.getByTestId('reservedItem')).toHaveText(
    /Plot no\.9Master planYasmin PlanPrice[\d,]+ SAR$/,
  );
  await expect(button(page, 'Continue')).toBeDisabled();
  await page.getByRole('radio', { name: /card/i }).click();
  await button(page, 'Continue').dblclick();

  // While the outcome is unknown, the app claims neither success nor failure, and opens no second order.
  await backEnd.fault(MASTERPLAN_PAYMENT_STATUS_URL, { status: 500 });
  await atCardPage(page, `Pay ${amount} SAR`);
  await expect.poll(async () => (await backEnd.requests(MASTERPLAN_PAYMENT_STATUS_URL)).length).toBe(2);
  await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
  await backEnd.mend();
  await button(page, 'Check the status').click();
  await expect(page.getByText('Yasmin Plan', { exact: true }).last()).toBeVisible();
  await button(page, 'Go to my bookings').click();
  expect(await orders(backEnd)).toEqual([[Number(amount?.replace(',', '')), 'paid']]);

  await expect(page.getByRole('tab', { name: 'Plots (1)' })).toBeVisible();
  await expect(page.getByTestId('bookingCard')).toHaveText([/^Reserved/]);
  await button(page, 'Back').click();
  await expect(page.getByText('You have reserved this plot.')).toBeVisible();

  expect(await outlineOf(page, 9)).toMatchObject({ id: plotId(9), properties: { avail: 'R', userId: 2 } });

  const { data: other } = await backEnd.signIn('500000004');
  const order = { id: plotId(9), compoundId, entityName: 'APPLEPAY' };
  expect(await backEnd.ask(MASTERPLAN_PAYMENT_CHECKOUT_URL, order, other.token)).toMatchObject({
    status: false,
  });

  // The developer declines: the plot is free again, and the plot's page tells the user once.
  await backEnd.steer('POST', 'booking', { status: 'rejected' });
  await button(page, 'Go to bookings').click();
  await page.getByRole('link', { name: /^Rejected/ }).click();
  const notice = page.getByRole('alert').filter({ hasText: 'Your reservation was declined' }).last();
  await notice.getByRole('button', { name: 'Close' }).click();
  await expect.poll(() => backEnd.requests('/seen')).toMatchObject([{ method: 'PATCH', status: 200 }]);
});

test('paid but not reserved: the refund, and the plots that are left', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 7);
  await reserve(page);
  await goOn(page);
  await page.frameLocator('iframe').getByRole('link', { name: /^Pay/ }).waitFor();
  await sell(backEnd, plotId(7));
  await atCardPage(page, /^Pay/);

  const refundPage = heading(page, 'We couldn’t reserve this plot');
  await expect(refundPage).toBeVisible();
  await expect(page.getByText('7400001')).toBeVisible();
  await expect(page.getByRole('link', { name: /800.000.0001/ })).toBeVisible();
  await button(page, 'Check refund status').click();
  const history = sheet(page, 'Transaction details');
  await expect(history.getByText('Amount refunded')).toBeVisible();
  await expect(history.getByText(/XXXX 4242/)).toBeVisible();
  await button(page, 'Close').click();
  await expect(history).toBeHidden();

  await button(page, 'Explore available plots').click();
  await expect(heading(page, 'Available plots (24)')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText(/has been sold/)).toBeVisible();
  await expect(refundPage).toBeHidden();
});

/** Scrolls the top list to its end, and returns the numbers of the plots that passed by. */
async function scrollThrough(page: Page, last: number) {
  const seen = new Set<number>();
  await page.mouse.move(180, 400);
  await expect(async () => {
    const texts = await page.getByRole('link', { name: /Plot no\./ }).allInnerTexts();
    const numbers = texts.map(text => Number(/Plot no\. (\d+)/.exec(text)?.[1]));
    expect(new Set(numbers).size).toBe(numbers.length);
    for (const number of numbers) seen.add(number);
    await page.mouse.wheel(0, 700);
    expect([...seen]).toContain(last);
  }).toPass({ intervals: [150] });
  return [...seen].sort((a, b) => a - b);
}

test('somebody was faster: no checkout, and every free plot once', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BUYER);
  await openAt(page, routes.MUHAKATAT_ALL_PLOTS, { compoundId });
  // This filter belongs to this list only. The later list of available plots must not use it.
  await button(page, 'Filters').click();
  await page.getByRole('button', { name: /^Maximum price/ }).click();
  await page.getByRole('radio', { name: 'SAR 1,250,000', exact: true }).click();
  await button(page, 'Show 3 plots').click();
  await expect(heading(page, 'Plots (3)')).toBeVisible();
  const card = cards(page).filter({ hasText: 'Plot no. 23' });
  await reserve(page, card.getByRole('button', { name: 'Reserve' }));
  await sell(backEnd, plotId(23));
  await goOn(page);

  await expect(page.getByText('This plot could not be reserved.')).toBeVisible();
  await expect(heading(page, 'Available plots (24)')).toBeVisible();
  const free = Array.from({ length: 25 }, (_, index) => index + 1).filter(number => number !== 23);
  expect(await scrollThrough(page, 25)).toEqual(free);
  expect(await backEnd.requests(MASTERPLAN_PAYMENT_CHECKOUT_URL)).toEqual([]);
  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: /^Plots \(/ })).toBeVisible();
});

test('the time runs out twice, then the bank refuses twice', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 3);
  await reserve(page);
  const timeUp = sheet(page, 'Time’s up');
  for (const times of [1, 2]) {
    await goOn(page);
    await atCardPage(page, 'Let the time run out');
    await expect(timeUp.getByRole('button', { name: 'Reserve now' })).toBeEnabled();
    expect(await backEnd.requests(REMOVE_PRE_RESERVE_URL)).toHaveLength(times);
    // The user may have paid at the last moment, so the app asks for the status at the next press.
    expect(await backEnd.requests(MASTERPLAN_PAYMENT_STATUS_URL)).toHaveLength(times - 1);
    if (times === 2) break;
    await timeUp.getByRole('button').hover();
    const top = ((await timeUp.getByRole('heading').boundingBox())?.y ?? 0) - 190;
    await page.mouse.move(180, top);
    await page.mouse.down();
    await page.mouse.move(180, top + 300, { steps: 8 });
    await page.mouse.up();
    await expect(timeUp).toBeHidden();
  }
  await button(page, 'Reserve now').click();

  for (const isGone of [false, true]) {
    await reserve(page);
    await goOn(page);
    await page.frameLocator('iframe').getByRole('link', { name: /^Pay/ }).waitFor();
    if (isGone) await sell(backEnd, plotId(3));
    await atCardPage(page, 'Let the bank refuse the card');
    await expect(heading(page, 'Your bank refused the card')).toBeVisible();
    await button(page, 'Try again').click();
  }
  await expect(heading(page, 'Available plots (24)')).toBeVisible();
});

test('trying again for a plot that has gone removes its own page, and not the list that it was chosen in', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openAt(page, routes.MUHAKATAT_ALL_PLOTS, { compoundId });
  for (const [number, from, left] of [
    [3, 'page', 24],
    [5, 'card', 23],
  ] as const) {
    const card = cards(page).filter({ hasText: `Plot no. ${number}` });
    if (from === 'page') await card.getByRole('link').click();
    await reserve(page, from === 'page' ? undefined : card.getByRole('button', { name: 'Reserve' }));
    await goOn(page);
    await bankPage(page).waitFor();
    await sell(backEnd, plotId(number));
    await atCardPage(page, 'Let the bank refuse the card');
    await button(page, 'Try again').click();
    await expect(heading(page, `Available plots (${left})`)).toBeVisible();
    await button(page, 'Back').click();
    await expect(heading(page, `Plots (${left})`)).toBeVisible();
  }
});

test('who looks into one payment page after the other holds nothing, however slow the server is', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openAt(page, routes.MUHAKATAT_ALL_PLOTS, { compoundId });
  const open = async (number: number) => {
    const card = cards(page).filter({ hasText: `Plot no. ${number}` });
    await card.getByRole('button', { name: 'Reserve' }).click();
    await button(page, 'Continue').click();
  };
  await open(3);
  await expect(heading(page, 'Payment method')).toBeVisible();
  const letRelease = await holdBack(page, REMOVE_PRE_RESERVE_URL);
  await button(page, 'Back').click();
  await open(5);
  // The app reserves the second plot only after it has released the first. The user can leave meanwhile.
  await expect(page.getByText('Checking availability')).toBeVisible();
  await button(page, 'Back').click();
  letRelease();
  const released = async () => (await backEnd.requests(REMOVE_PRE_RESERVE_URL)).length;
  const standing = async (number: number) => (await outlineOf(page, number)).properties.avail;
  await expect.poll(released).toBe(2);
  await expect.poll(() => standing(5)).toBe('A');

  const letOrder = await holdBack(page, MASTERPLAN_PAYMENT_CHECKOUT_URL);
  const ordered = page.waitForRequest(`**${MASTERPLAN_PAYMENT_CHECKOUT_URL}`);
  await open(7);
  await goOn(page);
  await ordered;
  await page.goBack();
  expect(await standing(7)).toBe('R');
  letOrder();
  await expect.poll(released).toBe(3);
  await expect.poll(() => standing(7)).toBe('A');
});

test('whoever leaves the card page unpaid is led back to their plot, which no list shows meanwhile', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openAt(page, routes.MUHAKATAT_ALL_PLOTS, { compoundId });
  const card = cards(page).filter({ hasText: 'Plot no. 3' });
  await reserve(page, card.getByRole('button', { name: 'Reserve' }));
  await goOn(page);
  await expect(bankPage(page)).toBeVisible();
  for (const place of [heading(page, 'Payment method'), cards(page).first()]) {
    await page.goBack();
    await expect(place).toBeVisible();
  }
  await expect(card).toHaveCount(0);
  const news = page.getByRole('alert');
  await expect(news).toHaveText(/^Your reservation is not paid yetPlot no. 3Pay now/);
  await news.getByRole('link', { name: 'Pay now' }).click();
  await expect(page.getByTestId('reservedItem')).toContainText('Plot no.3');
  await expect(news).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(news).toContainText('Plot no. 3');
  // The server holds one plot at a time for a user, so the app must no longer ask for the payment of plot 3.
  const other = cards(page).filter({ hasText: 'Plot no. 5' });
  await reserve(page, other.getByRole('button', { name: 'Reserve' }));
  await expect(news).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(other).toBeVisible();
  await expect(news).toHaveCount(0);
});

test('what was paid late is told, also after another plot was taken and the app has started anew', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  await reserve(page);
  await goOn(page);
  const link = (await bankPage(page).getAttribute('href')) ?? '';
  await openPlot(page, 5);
  await reserve(page);
  await backEnd.visit(link);
  await start(page);
  await expect(page.getByRole('alert').filter({ hasText: 'Plot no. 9' })).toContainText(/./);
});

test('that the bank has refused one plot is not read by who pays for another', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  await reserve(page);
  await goOn(page);
  const letGo = await holdBack(page, MASTERPLAN_PAYMENT_STATUS_URL);
  await atCardPage(page, 'Let the bank refuse the card');
  await expect(page).not.toHaveURL(/web-?view/i);
  await start(page);
  letGo();
  const news = page.getByRole('alert');
  await expect(news).toHaveText(/did not go throughPlot no. 9/);
  await openPlot(page, 5);
  await reserve(page);
  await expect(news).toHaveCount(0);
});

test('once the time to pay is over, nobody is invited to, and whoever comes back gets a new payment page', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await page.clock.install();
  await openPlot(page, 9);
  await reserve(page);
  await goOn(page);
  await expect(bankPage(page)).toBeVisible();
  for (const place of [heading(page, 'Payment method'), button(page, 'Reserve')]) {
    await page.goBack();
    await expect(place).toBeVisible();
  }
  const news = page.getByRole('alert').filter({ hasText: 'not paid yet' });
  await expect(news).toBeVisible();
  await page.clock.fastForward('10:00');
  await expect(news).toHaveCount(0);
  await reserve(page);
  await goOn(page);
  await expect(bankPage(page)).toBeVisible();
  expect(await orders(backEnd)).toHaveLength(2);
});

test('a tab that is opened meanwhile leaves the plot to whoever is about to pay for it', async ({
  page,
  context,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  await reserve(page);
  const other = await context.newPage();
  const released = async () => (await backEnd.requests(REMOVE_PRE_RESERVE_URL)).length;
  // If the new tab released plot 9, it would have done so by the time that this page has loaded.
  await openPlot(other, 3);
  await expect(button(other, 'Reserve')).toBeVisible();
  expect(await released()).toBe(0);
  // The tab with the payment is closed, so nobody can pay for plot 9 any more.
  await page.close();
  await start(other);
  await expect.poll(released).toBe(1);
});

test('a payment that is confirmed beneath a linked page ends on its own page', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  await reserve(page);
  await goOn(page);
  const held = new Promise<Route>(hold => page.route(`**${MASTERPLAN_PAYMENT_STATUS_URL}`, hold));
  await atCardPage(page, /^Pay/);
  const asked = await held;
  const other = { id: DEVELOPMENTS.largePlan + 1, compoundId: DEVELOPMENTS.largePlan };
  await goTo(page, routes.PLOT_DETAIL_PAGE, { params: other });
  await asked.continue();
  await expect(page.getByText('Reserved for you')).toBeAttached();
  await expect(page.getByRole('link', { name: 'Nakheel Plan' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(heading(page, 'Reserved for you')).toBeVisible();
  // The row with the plan's name still shows, although the user has opened another plan since.
  await expect(page.getByText('Project', { exact: true })).toBeVisible();
});

/** Opens the bank's page for the open plot, then a second one for a plot that a link opens over it. */
async function reserveTwice(page: Page, second: number) {
  const frames = page.locator('iframe');
  for (const count of [1, 2]) {
    if (count === 2)
      await goTo(page, routes.PLOT_DETAIL_PAGE, { params: { id: plotId(second), compoundId } });
    await button(page, 'Reserve').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: /card/i }).last().click();
    await button(page, 'Continue').click();
    await expect(frames).toHaveCount(count);
  }
  return frames;
}

test('once a plot is paid on one payment page, no other that a link has opened offers to pay for it', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  const frames = await reserveTwice(page, 9);
  await pressInFrame(page, frames.last().contentFrame().getByRole('link', { name: /^Pay/ }));
  await expect(heading(page, 'Reserved for you')).toBeVisible();
  for (const _ of ['the second', 'the first']) {
    await page.goBack();
    await expect(page.getByText('You have reserved this plot.').last()).toBeVisible();
  }
  await expect(frames).toHaveCount(0);
});

test('the time for one plot runs out beneath the payment for another, which stays held', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  const frames = await reserveTwice(page, 5);
  const timeOut = frames.first().contentFrame().getByRole('link', { name: 'Let the time run out' });
  await timeOut.dispatchEvent('click');
  await expect(frames).toHaveCount(1);
  await button(page, 'Close').click();
  await expect(button(page, 'Continue')).toBeVisible();
  expect(await backEnd.requests(REMOVE_PRE_RESERVE_URL)).toEqual([]);
});

test('who has paid, and leaves before the bank says so, is not asked to pay, and keeps the plot', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await signedIn(page, backEnd, BUYER);
  await openPlot(page, 9);
  await reserve(page);
  await goOn(page);
  await backEnd.fault(MASTERPLAN_PAYMENT_STATUS_URL, { body: { status: true, data: {} } });
  await atCardPage(page, /^Pay/);
  await expect(button(page, 'Check the status')).toBeVisible();
  await page.clock.fastForward('11:00');
  await button(page, 'Back').click();
  const news = page.getByRole('alert');
  await expect(news).toHaveText(/^We couldn’t confirm your paymentPlot no. 9Check the status/);
  expect(await backEnd.requests(REMOVE_PRE_RESERVE_URL)).toEqual([]);
  await backEnd.mend();
  await page.clock.runFor(10_000);
  await expect(news).toHaveText(/went throughPlot no. 9/);
});

test('a unit is paid from the wallet, and joins the earlier bookings', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  const project = DEVELOPMENTS.mixedProject;
  await openAt(page, routes.UNIT_DETAIL_PAGE_ROUTE, { params: { id: project + 1, compoundId: project } });
  await backEnd.fault(MASTERPLAN_PAYMENT_OPTIONS_URL, { status: 500, times: 1 });
  await button(page, 'Reserve').click();
  await button(page, 'Continue').click();
  await button(page, 'Try again').click();
  // The user hasn't paid yet, so the app must not say that a payment may have arrived.
  await backEnd.fault(MASTERPLAN_PAYMENT_OPTIONS_URL, { status: 504, times: 1 });
  await goOn(page, /E-wallet/);
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  // The user may have spent the wallet's money elsewhere since they opened the page.
  const wallet = page.getByRole('radio', { name: /E-wallet/ });
  const leave = (available: number) => backEnd.steer('POST', 'ledger/500000001', { available });
  await leave(0);
  await button(page, 'Continue').click();
  await expect(wallet).toHaveCount(0);
  await leave(24_500);
  await button(page, 'Back').click();
  await reserve(page);
  await goOn(page, /E-wallet/);
  await atCardPage(page, /^Pay/);
  await button(page, 'Done').click();
  await expect(page.getByText('You have reserved this unit.')).toBeVisible();
  const paid = Number((await orders(backEnd))[0]?.[0]);
  expect(await backEnd.steer('GET', 'ledger/500000001')).toMatchObject({
    available: 24_500 - paid,
    blocked: 5000 + paid,
  });

  await button(page, 'Go to my bookings').click();
  await expect(page.getByRole('tab', { name: 'Units (4)', selected: true })).toBeVisible();
  await button(page, 'Transaction history').click();
  await expect(page.getByText('No payments were found for this booking.')).toBeVisible();

  await page.getByRole('tab', { name: 'Plots (12)' }).click();
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    const asked = (await backEnd.requests(MY_BOOKING_URL)).map(({ body }) => body as { page: number });
    expect(asked.map(body => body.page)).toEqual([1, 1, 2, 3]);
  }).toPass({ intervals: [150] });

  await openAt(page, routes.WALLET_DESIGN, {});
  await page.getByText(/^For booking: \d+$/).click();
  const details = sheet(page, 'Transaction details');
  await expect(details).toContainText('Amount on hold');
  await expect(details).not.toContainText(/auction/i);
});
