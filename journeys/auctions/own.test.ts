import type { Page } from '@playwright/test';
import { AUCTIONS, BROKERS_AUCTIONS, biddingIdOf } from '../../sandbox/areas/auctions/seeds';
import { AUCTION_LIST_URL, FOLLOWED_AUCTIONS } from '../../src/services/endpoints/auctions';
import { SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { WAllet_AUCTION_TRANSACTION_HISTORY_URL } from '../../src/services/endpoints/wallet';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { button, tab } from '../support/find';
import { endSessionAt } from '../support/moments';
import { goTo, openAt } from '../support/openAt';
import { type BackEnd, expect, settled, signedIn, test } from '../support/test';

const OWNER = '500000001';
const BROKER = '500000004';

const cards = (page: Page) => page.getByRole('tabpanel').getByRole('link').filter({ visible: true });

const askedPages = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests(path)).map(({ body }) => (body as { page: number }).page);

test('somebody scrolls through all the auctions that they registered for, past a failed page', async ({
  page,
  backEnd,
}) => {
  const { token } = await signedIn(page, backEnd, BROKER);
  const query = { type: consts.LIVE_ID, page: 0, pageSize: 100 };
  const { data } = await backEnd.ask(AUCTION_LIST_URL, query, token);
  expect(data.count).toBeGreaterThanOrEqual(BROKERS_AUCTIONS.length);
  await backEnd.steer('DELETE', 'log');
  await backEnd.fault(AUCTION_LIST_URL, { sent: '"page":2', status: 500, times: 1 });

  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, {});
  // The list is virtual, so its cards are collected while it scrolls.
  const seen = new Set<string>();
  await cards(page).first().hover();
  await expect(async () => {
    for (const title of await cards(page).allInnerTexts()) seen.add(title);
    const retry = button(page, 'Try again');
    if (await retry.isVisible()) await retry.click();
    await page.mouse.wheel(0, 900);
    expect(seen.size).toBe(data.count);
  }).toPass();
  expect(await askedPages(backEnd, AUCTION_LIST_URL)).toEqual([0, 2, 2, 3]);
});

test('a finger that moves sideways over the list leads to the next status', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, OWNER);
  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, {}, 'ar');
  await expect(cards(page).first()).toBeVisible();
  await settled(page);
  const finger = await page.context().newCDPSession(page);
  const swipe = async (from: number, to: number) => {
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
      finger.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map(x => ({ x, y: 400 })) });
    await touch('touchStart', from);
    for (let step = 1; step <= 8; step++) await touch('touchMove', from + ((to - from) * step) / 8);
    await touch('touchEnd');
  };
  await swipe(100, 260);
  await expect(tab(page, 'قادم')).toHaveAttribute('aria-selected', 'true');
  await swipe(260, 100);
  await expect(tab(page, 'مباشر')).toHaveAttribute('aria-selected', 'true');
});

test('a won auction tells where its deposit went', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, OWNER);
  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, {});
  await tab(page, 'Ended').click();
  await button(page, /You won the auction/).click();
  const sheet = page.getByRole('dialog', { name: 'Transaction details' });
  await expect(sheet).toContainText('7,500');
});

test('a deposit on a card shows whatever the wallet answers', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, BROKER);
  const strip = button(page, /on hold/);
  const sheet = page.getByRole('dialog', { name: 'Transaction details' });
  await backEnd.fault(WAllet_AUCTION_TRANSACTION_HISTORY_URL, { status: 500 });
  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, {});
  await strip.click();
  await expect(sheet).toContainText('4417');

  // On the auction's page only the wallet tells, and a busy gateway says nothing of it.
  const refuse = (status: number, message: string) =>
    backEnd.fault(WAllet_AUCTION_TRANSACTION_HISTORY_URL, { status, body: { message } });
  await refuse(429, 'Too many requests');
  await sheet.getByRole('button', { name: 'Close' }).click();
  await goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: AUCTIONS.live } });
  await strip.click();
  await expect(page.getByText('Too many requests')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await refuse(400, 'No wallet');
  await strip.click();
  await expect(sheet).toContainText('4417');

  await sheet.getByRole('button', { name: 'Close' }).click();
  await expect(sheet).toHaveCount(0);
  await backEnd.mend();
  await endSessionAt(page, backEnd, WAllet_AUCTION_TRANSACTION_HISTORY_URL);
  await strip.click();
  await expect(page.getByRole('heading', { name: 'You have been signed out.' })).toBeVisible();
  await expect(sheet).toHaveCount(0);
});

test('followed auctions open where there are any, though their opener names another tab', async ({
  page,
  backEnd,
}) => {
  const { token } = await signedIn(page, backEnd, OWNER);
  const entityIds = [{ id: biddingIdOf(AUCTIONS.live), propIdentityType: 95 }];
  await backEnd.ask(SAVE_FAV_URL, { type: consts.FOLLOWED_AUCTION, entityIds }, token);
  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, { isFollowedPage: true, tabIndex: 1 });
  await expect(cards(page)).toHaveCount(1);
  await expect(tab(page, 'Live')).toHaveAttribute('aria-selected', 'true');
  expect(await askedPages(backEnd, FOLLOWED_AUCTIONS)).toEqual([0, 0]);
});

test('without the last followed auction the list leads to all others', async ({ page, backEnd }) => {
  const { token } = await signedIn(page, backEnd, OWNER);
  const entityIds = [AUCTIONS.live, AUCTIONS.own].map(auction => ({
    id: biddingIdOf(auction),
    propIdentityType: 95,
  }));
  await backEnd.ask(SAVE_FAV_URL, { type: consts.FOLLOWED_AUCTION, entityIds }, token);

  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, { isFollowedPage: true });
  await expect(cards(page)).toHaveCount(2);
  await cards(page).first().click();
  await button(page, 'Stop following the auction').click();
  await button(page, 'Follow the auction').waitFor();
  await page.goBack();
  await expect(cards(page)).toHaveCount(1);
  await button(page, 'Stop following the auction').click();
  await expect(page.getByText('No followed auctions here')).toBeVisible();
  expect(await askedPages(backEnd, FOLLOWED_AUCTIONS)).toEqual([0, 0]);

  await button(page, 'Explore all auctions').click();
  await expect(page.getByTestId('auctions')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Auctions', selected: true })).toBeVisible();
});
