import type { Page } from '@playwright/test';
import { biddingIdOf } from '../../sandbox/areas/auctions/make';
import { AUCTIONS, GROUPS } from '../../sandbox/areas/auctions/seeds';
import {
  AUCTION_HISTORY_URL,
  AUCTION_SPECIFIC_DATA_URL,
  PLACE_BID_URL,
} from '../../src/services/endpoints/auctions';
import { routes } from '../../src/services/names/routes';
import { button } from '../support/find';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, settled, signedIn, test } from '../support/test';
import { toBids } from '../support/toBids';
import { turnTo } from '../support/turnTo';

const OWNER = '500000001';
const BROKER = '500000004';

const toast = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({ hasText: text });
const confirmation = (page: Page) =>
  page.getByRole('dialog', { name: /^(Confirm your bid|تأكيد المزايدة)$/ });
const countdown = (page: Page) => page.getByRole('timer').filter({ visible: true }).first();

async function openAuction(
  page: Page,
  backEnd: BackEnd,
  person: string,
  auctionId: number,
  language?: 'ar' | 'en',
) {
  await signedIn(page, backEnd, person);
  await openAt(page, routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId } }, language);
}

/** The amounts of the bids that the app has sent. */
const sentBids = async (backEnd: BackEnd) =>
  (await backEnd.requests(PLACE_BID_URL)).map(({ body }) => (body as { amount: number }).amount);
const steer = (backEnd: BackEnd, id: number, what: string, more = {}) =>
  backEnd.steer('POST', 'auction', { id, do: what, ...more });

test('what a person confirms is bid once, and another one sees it at once', async ({
  page,
  backEnd,
  browser,
  server,
}) => {
  test.slow();
  const other = await (await browser.newContext({ baseURL: server })).newPage();
  await openAuction(other, backEnd, BROKER, AUCTIONS.live);
  await openAuction(page, backEnd, OWNER, AUCTIONS.live, 'ar');
  await expect(button(other, 'Place a bid')).toBeEnabled();

  await button(page, 'تقديم مزايدة').click();
  for (const amount of ['9.60 ر.س', '12.00 ر.س', '493.80 ر.س', '452.65 ر.س'])
    await expect(page.getByText(amount)).toBeVisible();
  await button(page, 'تقديم مزايدة').click();
  await expect(confirmation(page)).toContainText('480 ر.س؟');
  // Both people get their notice at the same moment, and the notices soon disappear by themselves.
  await Promise.all([
    expect(toast(page, 'تم تقديم مزايدتك')).toContainText('480 ر.س'),
    expect(toast(other, 'New highest bid')).toContainText('480 SAR'),
    button(page, 'المزايدة بمبلغ 480 ر.س').dblclick(),
  ]);
  expect(await sentBids(backEnd)).toEqual([480]);

  await expect(page.getByText('520 ر.س')).toBeVisible();
  await test.step('a double tap does not answer the warning to whoever leads already', async () => {
    await button(page, 'تقديم مزايدة').click();
    await button(page, /^المزايدة بمبلغ/).dblclick();
    await expect(page.getByText('أعلى مزايدة هي مزايدتك')).toBeVisible();
    await button(page, 'إلغاء').click();
    expect(await sentBids(backEnd)).toEqual([480]);
  });

  await toBids(other);
  await expect(other.getByText('520 SAR')).toBeVisible();

  await test.step('the first one is told of being outbid', async () => {
    await button(other, /^Raise/).click();
    await button(other, 'Place a bid').click();
    await Promise.all([
      expect(toast(page, 'تجاوزتك مزايدة أخرى')).toHaveCount(1),
      expect(toast(page, 'أعلى مزايدة جديدة')).toContainText('560 ر.س'),
      button(other, /^Bid /).click(),
    ]);
    expect(await sentBids(backEnd)).toEqual([480, 560]);
  });
  // Otherwise this page stays in the auction's room, and the next journeys find it there.
  await other.context().close();
});

test('whoever is outbid before the answer to their bid comes learns it', async ({ page, backEnd }) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  await page.route(`**${PLACE_BID_URL}`, async route => {
    const response = await route.fetch();
    await steer(backEnd, AUCTIONS.live, 'bid');
    await expect(toast(page, 'New highest bid')).toContainText('520 SAR');
    await route.fulfill({ response });
  });
  await button(page, 'Place a bid').click();
  await Promise.all([page.waitForResponse(`**${PLACE_BID_URL}`), button(page, /^Bid /).click()]);
  await expect(toast(page, 'New highest bid')).toHaveCount(0);
  await expect(toast(page, 'You have been outbid')).toBeVisible();
  await expect(toast(page, 'Your bid is in')).toHaveCount(0);
});

test('a bid of somebody else makes an open confirmation void', async ({ page, backEnd }) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.assetWithoutBids);
  await button(page, 'Place a bid').click();
  await expect(button(page, /^Raise/)).toBeDisabled();
  await button(page, 'Place a bid').click();
  await expect(confirmation(page)).toContainText('400 SAR?');

  // A first bid at the opening price does not change the price that the page shows.
  await Promise.all([
    expect(toast(page, 'New highest bid')).toContainText('400 SAR'),
    steer(backEnd, AUCTIONS.assetWithoutBids, 'bid'),
  ]);
  await expect(confirmation(page)).toHaveCount(0);
  await expect(page.getByText('440 SAR')).toBeVisible();
  expect(await sentBids(backEnd)).toEqual([]);

  await test.step('a refused bid says why', async () => {
    await backEnd.fault(PLACE_BID_URL, { body: { status: false, message: 'The auction is paused.' } });
    await button(page, 'Place a bid').click();
    await button(page, /^Bid /).click();
    await expect(toast(page, 'Your bid was not accepted')).toContainText('The auction is paused.');
  });
  await test.step('nobody bids while the seller changes the auction', async () => {
    await steer(backEnd, AUCTIONS.assetWithoutBids, 'edit');
    await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toBeVisible();
    await expect(page).toHaveURL(/auction-details?-page/);
  });
});

test('the returning connection brings the price that a failed request had left behind', async ({
  page,
  context,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await expect(button(page, 'Place a bid')).toBeEnabled();
  await backEnd.fault(AUCTION_SPECIFIC_DATA_URL, { drop: true });
  await backEnd.steer('POST', 'sockets/drop', { seconds: 1 });
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('480 SAR')).toBeVisible();

  await context.setOffline(true);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await backEnd.mend();
  await context.setOffline(false);
  await toBids(page);
  await expect(page.getByText('520 SAR')).toBeVisible();
});

test('whoever is cut off from the auction’s room is told so, and of every higher bid before they are said to lead', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  await button(page, 'Place a bid').click();
  await button(page, 'Bid 480 SAR').click();
  await expect(toast(page, 'Your bid is in')).toBeVisible();

  await backEnd.steer('POST', 'sockets/drop', { seconds: 60 });
  await steer(backEnd, AUCTIONS.live, 'bid');
  await button(page, 'Place a bid').click();
  await expect(toast(page, 'You have been outbid')).toBeVisible();
  await expect(confirmation(page)).toHaveCount(0);

  const notice = toast(page, 'Live updates are interrupted');
  await expect(notice).toBeVisible();
  await page.goBack();
  await expect(notice).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('560 SAR', { exact: true }).first()).toBeVisible();

  await backEnd.steer('POST', 'sockets/drop', { seconds: 0 });
  await expect(notice).toHaveCount(0);
});

test('whoever comes back to the app finds the bids placed meanwhile, and hears the next', async ({
  page,
  backEnd,
}) => {
  const lastSaid = async () => {
    const said: { event: string }[] = await backEnd.steer('GET', 'sockets');
    return said.at(-1)?.event;
  };
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await expect.poll(lastSaid).toBe('auction:ping');

  await turnTo(page, 'hidden');
  await backEnd.steer('POST', 'sockets/forget');
  await expect.poll(lastSaid).toBe('disconnect');
  await steer(backEnd, AUCTIONS.live, 'bid');
  await turnTo(page, 'visible');
  await expect(page.getByText('480 SAR').first()).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('520 SAR').first()).toBeVisible();
});

test('the page for bids follows its auction also when it was opened alone, and so does its open list of bids', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, OWNER);
  await openAt(page, routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: AUCTIONS.live });
  await expect(page.getByText('480 SAR')).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('520 SAR')).toBeVisible();

  await button(page, 'Bid activity').click();
  const sheet = page.getByRole('dialog', { name: 'Bid activity' });
  await expect(sheet.getByText('480 SAR', { exact: true })).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(sheet.getByText('520 SAR', { exact: true })).toBeVisible();
  await sheet.getByRole('button', { name: 'Close' }).first().click();

  await steer(backEnd, AUCTIONS.live, 'edit');
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'endEdit');
  await expect(button(page, 'Place a bid')).toBeEnabled();
  await steer(backEnd, AUCTIONS.live, 'close');
  await expect(page.getByText('The auction has ended')).toBeVisible();
});

test('the clock is the server’s, an extension moves it, and after the end nobody can bid', async ({
  page,
  backEnd,
}) => {
  // The device's clock is ten minutes ahead of the server's.
  await backEnd.steer('POST', 'clock', { aheadSeconds: -600 });
  await steer(backEnd, AUCTIONS.live, 'extend', { seconds: 1800 });
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await expect(countdown(page)).toHaveText(/^Ends in 2[5-9]m\s\d+s$/);
  await toBids(page);
  await expect(countdown(page)).toHaveText(/^Ends in 2[5-9]m\s\d+s$/);

  await steer(backEnd, AUCTIONS.live, 'extend', { seconds: 2400 });
  await expect(toast(page, 'More time to bid')).toContainText(/ends in (39|40)m/);
  await expect(countdown(page)).toHaveText(/^Ends in 3[5-9]m\s\d+s$/);

  await button(page, 'Place a bid').click();
  await expect(confirmation(page)).toBeVisible();
  await steer(backEnd, AUCTIONS.live, 'close');
  await expect(confirmation(page)).toHaveCount(0);
  await openAt(page, routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: AUCTIONS.live } });
  await expect(page.getByText(/^Ended on/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Place a bid' })).toHaveCount(0);
});

test('a live asset’s bid activity follows its room, loads every bid once, and is nobody else’s', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await signedIn(page, backEnd, OWNER);
  const params = { auctionId: GROUPS.centre, mongoAuctionId: biddingIdOf(GROUPS.centre) };
  await openAt(page, routes.GROUP_AUCTION_PAGE_ROUTE, { params });
  const bids = page.getByRole('button', { name: /^Bids \(/ });
  await bids.first().click();
  const sheet = page.getByRole('dialog', { name: 'Bid activity' });
  await expect(sheet.getByText('45 bids')).toBeVisible();

  await steer(backEnd, AUCTIONS.asset, 'bid', { phoneNumber: OWNER });
  await expect(sheet.getByText('46 bids')).toBeVisible();
  await expect(sheet.getByText(/^Bidder \d+ \(You\)$/)).toHaveCount(1);
  await expect(sheet.getByText('just now')).toHaveCount(1);
  await expect(sheet.getByText('2,240 SAR')).toBeVisible();

  await backEnd.steer('POST', 'sockets/drop', { seconds: 2 });
  await steer(backEnd, AUCTIONS.asset, 'bid');
  await expect(sheet.getByText('2,280 SAR')).toHaveCount(1);

  await sheet.getByText('2,280 SAR').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(sheet.getByText('440 SAR', { exact: true })).toBeVisible({ timeout: 500 });
  }).toPass();
  // The list numbers all 47 bids.
  await expect(sheet.getByText('47', { exact: true })).toBeVisible();

  await steer(backEnd, AUCTIONS.asset, 'close');
  await page.getByRole('dialog', { name: 'Bid history' }).getByRole('button', { name: 'Close' }).click();
  await backEnd.fault(AUCTION_HISTORY_URL, { status: 500 });
  await bids.nth(1).click();
  await expect(sheet.getByText('Something went wrong')).toBeVisible();
  await expect(sheet.getByText(/\d SAR$/)).toHaveCount(0);
});

test('a bid that never arrived, or was refused without a reason, can be placed again', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  for (const [answer, title, text] of [
    [{ html: '<h1>Bad gateway</h1>', status: 502 }, 'No confirmation yet', 'not among the highest'],
    [{ body: { status: false, message: '' } }, 'Your bid was not accepted', 'check the current price'],
  ] as const) {
    await backEnd.fault(PLACE_BID_URL, { ...answer, times: 1 });
    await button(page, 'Place a bid').click();
    await button(page, /^Bid /).click();
    await expect(toast(page, title)).toContainText(text);
  }
});

test('a slow bid that comes once it has been placed again is told as in, and nobody is sent to outbid it', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  let isFirst = true;
  await page.route(`**${PLACE_BID_URL}`, async route => {
    if (isFirst) {
      isFirst = false;
      return route.fulfill({ status: 504, body: '' });
    }
    await route.fetch();
    await expect(page.getByText('520 SAR')).toBeVisible();
    await route.fulfill({ response: await route.fetch() });
  });
  const bid = async () => {
    await button(page, 'Place a bid').click();
    await button(page, 'Bid 480 SAR').click();
  };
  await bid();
  await expect(toast(page, 'No confirmation yet')).toContainText('not among the highest');
  await bid();
  await expect(toast(page, 'Your bid is in')).toContainText('480 SAR');
  await expect(toast(page, /not accepted|No confirmation/)).toHaveCount(0);
  expect(await sentBids(backEnd)).toEqual([480, 480]);
});

test('a slow bid is told also to whoever has gone back to the auction', async ({ page, backEnd }) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  await backEnd.fault(PLACE_BID_URL, { status: 504, body: {}, times: 1 });
  await button(page, 'Place a bid').click();
  await button(page, 'Bid 480 SAR').click();
  await expect(toast(page, 'No confirmation yet')).toContainText('not among the highest');
  await page.goBack();
  await expect(page).toHaveURL(/auction-details?-page/);
  await steer(backEnd, AUCTIONS.live, 'bid', { phoneNumber: OWNER });
  await expect(toast(page, 'Your bid is in')).toContainText('480 SAR');
});

test('whoever hears that the auction was withdrawn is not told that their bid may stand', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  await page.route(`**${PLACE_BID_URL}`, async route => {
    await steer(backEnd, AUCTIONS.live, 'unapprove', { status: 'withdrawn' });
    await expect(page.getByRole('heading', { name: 'This auction was withdrawn' })).toBeVisible();
    await route.fulfill({ status: 504, body: '' });
  });
  await button(page, 'Place a bid').click();
  await Promise.all([page.waitForResponse(`**${PLACE_BID_URL}`), button(page, /^Bid \d/).click()]);
  await button(page, 'Explore auctions').click();
  await expect(page).not.toHaveURL(/auction-details?-page/);
  expect(await page.getByText(/Your bid may stand/).count()).toBe(0);
});

test('the notice of a bid in doubt leads to its auction, also from a sheet over that', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.asset);
  await toBids(page);
  for (const url of [PLACE_BID_URL, AUCTION_HISTORY_URL]) await backEnd.fault(url, { status: 504 });
  await button(page, 'Place a bid').click();
  await button(page, /^Bid \d/).click();
  await expect(toast(page, 'Your bid may stand').first()).toBeVisible();
  await page.goBack();
  await button(page, 'More options').click();
  await button(page, 'Withdraw').click();
  const sheet = page.getByRole('dialog', { name: 'Withdraw from the auction?' });
  await sheet.getByRole('link', { name: 'See the details' }).click();
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('Your bid may stand')).toHaveCount(0);
});

test('whoever bids after the session has ended is asked to sign in, and not told that the price was wrong', async ({
  page,
  backEnd,
}) => {
  await openAuction(page, backEnd, OWNER, AUCTIONS.live);
  await toBids(page);
  await backEnd.fault('access-token', { status: 401, body: {} });
  await backEnd.steer('POST', 'expire');
  await button(page, 'Place a bid').click();
  await button(page, /^Bid /).click();
  await expect(page.getByRole('dialog', { name: 'You have been signed out.' })).toBeVisible();
  await settled(page);
  expect(await page.getByText(/Your bid was not accepted|No confirmation yet/).count()).toBe(0);
});
