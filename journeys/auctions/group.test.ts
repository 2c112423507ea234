import type { Page } from '@playwright/test';
import { biddingIdOf } from '../../sandbox/areas/auctions/make';
import { AUCTIONS, GROUPS } from '../../sandbox/areas/auctions/seeds';
import { GROUP_AUCTION_PROPERTIES_URL } from '../../src/services/endpoints/auctions';
import { AUCTION_GROUP_DETAIL_URL } from '../../src/services/endpoints/detail';
import { SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, standStill, test } from '../support/test';
import { turnTo } from '../support/turnTo';

const follow = (page: Page, asset: number) =>
  page
    .getByTestId('groupAsset')
    .nth(asset - 1)
    .getByRole('button', { name: /^Follow/ });
const bids = (page: Page) => page.getByRole('button', { name: /^Bids \(/ }).first();

const groupPage = (auctionId: number) => ({
  params: { auctionId, mongoAuctionId: biddingIdOf(auctionId) },
});

async function openGroup(page: Page) {
  await openAt(page, 'GROUP_AUCTION_PAGE_ROUTE', groupPage(GROUPS.centre));
  await expect(page.getByRole('heading', { name: 'All properties (23)' })).toBeVisible();
}

/** How often the app has entered a group's room. */
const joins = async (backEnd: BackEnd, group: number = GROUPS.centre) => {
  const said: { event: string }[] = await backEnd.steer('GET', `sockets?room=${group}`);
  return said.filter(({ event }) => event === 'auction:join').length;
};

/** Opens the group's page, and waits until the app has entered the group's room. */
async function joinGroup(page: Page, backEnd: BackEnd) {
  await backEnd.steer('DELETE', 'sockets');
  await openGroup(page);
  await expect.poll(() => joins(backEnd)).toBe(1);
}

test('two assets that are followed in quick succession are both followed, and counted once more', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await backEnd.fault(SAVE_FAV_URL, { delayMs: 500 });
  await openGroup(page);
  const before = [Number(await numberIn(page, 1)), Number(await numberIn(page, 2))];
  await follow(page, 1).click();
  await follow(page, 2).click();
  for (const asset of [1, 2]) {
    await expect(follow(page, asset)).toHaveText(`Following${(before[asset - 1] ?? 0) + 1}`);
  }
});

const numberIn = async (page: Page, asset: number) =>
  (await follow(page, asset).textContent())?.replace(/\D/g, '');

test('a page of assets that fails can be asked for again', async ({ page, backEnd }) => {
  // The app reloads the assets once it has entered the room. The test presses "View more" during that reload.
  await backEnd.fault(GROUP_AUCTION_PROPERTIES_URL, { sent: '"page":0', delayMs: 1500 });
  await backEnd.fault(GROUP_AUCTION_PROPERTIES_URL, { sent: '"page":1', status: 500, times: 1 });
  await openGroup(page);
  const more = page.getByRole('button', { name: 'View more' });
  await standStill(more);
  await more.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await more.click();
  await expect(page.getByText('Property 11', { exact: true })).toBeVisible();
  const asked = await backEnd.requests(GROUP_AUCTION_PROPERTIES_URL);
  expect(asked.map(({ body }) => (body as { page: number }).page).filter(Boolean)).toEqual([1, 1]);
});

test('after a lost connection the page catches up, and hears each new bid once', async ({
  page,
  backEnd,
}) => {
  await joinGroup(page, backEnd);
  await expect(bids(page)).toHaveText('Bids (45)');

  await backEnd.steer('POST', 'sockets/drop', { seconds: 2 });
  await backEnd.steer('POST', 'auction', { id: AUCTIONS.asset, do: 'bid' });
  await expect(bids(page)).toHaveText('Bids (46)');
  await expect.poll(() => joins(backEnd)).toBe(2);

  await backEnd.steer('POST', 'auction', { id: AUCTIONS.asset, do: 'bid' });
  await expect(bids(page)).toHaveText('Bids (47)');

  // In the sheet of all bids too, the costs of the highest bid stay open when a new bid comes.
  await bids(page).click();
  await page.getByRole('button', { name: 'What the highest bid costs' }).click();
  const costs = page.getByRole('dialog', { name: 'What the highest bid costs' });
  const told = await costs.innerText();
  await backEnd.steer('POST', 'auction', { id: AUCTIONS.asset, do: 'bid' });
  await expect(costs).not.toHaveText(told, { useInnerText: true });
});

test('an asset opens its own page and leads back, but not while its seller changes it', async ({
  page,
  backEnd,
}) => {
  await joinGroup(page, backEnd);
  const title = page.getByTestId('groupAsset').first().getByRole('link');

  await backEnd.steer('POST', 'auction', { id: AUCTIONS.asset, do: 'edit' });
  await page.getByRole('button', { name: /^This auction is being updated/ }).click();
  await page.getByRole('button', { name: 'Got it' }).click();
  await expect(page.getByRole('button', { name: 'Got it' })).toBeHidden();

  await backEnd.steer('POST', 'auction', { id: AUCTIONS.asset, do: 'endEdit' });
  await expect(bids(page)).toBeVisible();
  await title.click();
  await expect(page.getByText(new RegExp(`Auction no\\. .?${AUCTIONS.asset}`))).toBeVisible();
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('heading', { name: 'Homes of Riyadh and Jeddah' })).toBeVisible();
  await expect(follow(page, 1)).toBeVisible();
});

test('a group to come says when it starts, also once that was put off', async ({ page, backEnd }) => {
  await openAt(page, 'GROUP_AUCTION_PAGE_ROUTE', groupPage(GROUPS.upcoming));
  const start = page.getByText(/^Starts on \d\d \w+ \d{4}/);
  const before = (await start.textContent()) ?? '';
  await expect.poll(() => joins(backEnd, GROUPS.upcoming)).toBe(1);
  const putOff = (seconds: number) =>
    backEnd.steer('POST', 'auction', { id: GROUPS.upcoming, do: 'extend', seconds });
  // It now starts when it was to end.
  await putOff(92 * 3600);
  await expect(start).not.toHaveText(before);
  await backEnd.steer('POST', 'auction', { id: GROUPS.upcoming, do: 'unapprove' });
  await putOff(5 * 86_400);
  await expect(start).not.toHaveText(before);
});

test('a running group whose update was refused names no start', async ({ page, backEnd }) => {
  await backEnd.steer('POST', 'auction', { id: GROUPS.centre, do: 'unapprove' });
  await openGroup(page);
  await expect(page.getByText(/^(Starts|Ends) on/)).toHaveCount(0);
});

test('a group is shared by its link alone', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openGroup(page);
  await page.getByRole('button', { name: 'Share' }).click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await expect.poll(copied).toMatch(new RegExp(`^http\\S+/en/auction-group/${GROUPS.centre}$`));
});

test('a guest who follows an asset signs in for it, and finds the group again with the asset followed', async ({
  page,
  backEnd,
}) => {
  await openGroup(page);
  await follow(page, 2).click();
  await page.getByLabel('Mobile number').pressSequentially('500000001');
  await page.getByRole('button', { name: 'Continue' }).last().click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(follow(page, 2)).toHaveText(/^Following/);
  await expect(follow(page, 1)).toHaveText(/^Follow\d*$/);
  const [sent] = await backEnd.requests(SAVE_FAV_URL);
  expect(sent?.body).toMatchObject({ type: 'followed_auction', groupId: GROUPS.centre });
});

test('a group is loaded anew, once, when the person returns to the app, and leads on once it is withdrawn', async ({
  page,
  backEnd,
}) => {
  await joinGroup(page, backEnd);
  const loads = async () => (await backEnd.requests(AUCTION_GROUP_DETAIL_URL)).length;
  const before = await loads();
  await backEnd.fault(AUCTION_GROUP_DETAIL_URL, { status: 500, times: 1 });
  await turnTo(page, 'hidden');
  await turnTo(page, 'visible');
  await expect.poll(() => joins(backEnd)).toBe(2);
  await expect.poll(loads).toBe(before + 1);
  await expect(page.getByRole('heading', { name: 'All properties (23)' })).toBeVisible();

  await backEnd.steer('POST', 'auction', { id: GROUPS.centre, do: 'unapprove', status: 'withdrawn' });
  await expect(page.getByRole('heading', { name: 'This auction was withdrawn' })).toBeVisible();
  expect(await loads()).toBe(before + 1);
  await page.getByRole('button', { name: 'Explore auctions' }).click();
  await expect(page.getByRole('heading', { name: 'All properties (23)' })).toBeHidden();
});

test('when the session ends the assets stay in sight, as a guest sees them', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await joinGroup(page, backEnd);
  const entry = (name: string) => page.getByTestId('groupAsset').first().getByRole('button', { name });
  await expect(entry('Place a bid')).toBeVisible();
  await backEnd.fault(SAVE_FAV_URL, { status: 401 });
  await follow(page, 1).click();
  await expect(entry('Register to bid')).toBeVisible();
});
