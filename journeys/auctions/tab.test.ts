import type { Page } from '@playwright/test';
import { AUCTIONS, GROUPS } from '../../sandbox/areas/auctions/seeds';
import { AUCTION_FILTER_LIST_URL, AUCTION_TAB_URL } from '../../src/services/endpoints/auctions';
import { AUCTION_REGIONS_LOCATION } from '../../src/services/endpoints/places';
import { events } from '../../src/services/names/events';
import { routes } from '../../src/services/names/routes';
import { goHome, shownPage } from '../links/steps';
import { openLink, recorded } from '../support/door';
import { goTo, start } from '../support/openAt';
import { type BackEnd, expect, open, signedIn, test } from '../support/test';

test.slow();

const list = (page: Page) => page.getByTestId('auctions');
const lastQuery = async (backEnd: BackEnd) =>
  (await backEnd.requests(AUCTION_FILTER_LIST_URL.slice(0, -1))).at(-1)?.query;
/** Waits until the app follows the list's room. */
const followed = (backEnd: BackEnd) =>
  expect
    .poll(async () => {
      const said: { event: string }[] = await backEnd.steer('GET', 'sockets?room=auction_srp');
      return said.some(({ event }) => /join/.test(event));
    })
    .toBe(true);

test('City: a city narrows the auctions, survives a reload, and is found while answers overtake each other', async ({
  page,
  backEnd,
}) => {
  await open(page, '/auctions', { language: 'en' });
  const places = () => page.getByRole('button', { name: /^Search for a city/ }).click();
  const row = (name: string | RegExp) => page.getByRole('dialog').getByRole('button', { name }).first();

  await places();
  // The notice leaves by itself.
  await Promise.all([
    expect(page.getByText('No auctions in Khobar right now').last()).toBeVisible(),
    row(/^Khobar/).click(),
  ]);
  await expect(row(/^Khobar/)).toBeVisible();

  // The answer for the first letters comes last.
  await backEnd.fault(AUCTION_REGIONS_LOCATION, { sent: '"Je"', delayMs: 2500 });
  const late = page.waitForResponse(response => response.request().postData()?.includes('"Je"') === true);
  const field = page.getByPlaceholder('Search for a city');
  await field.fill('Je');
  await field.fill('Dam');
  await expect(row(/^Dammam/)).toBeVisible();
  await (await late).finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  await expect(row(/^Jeddah/)).toBeHidden();
  await expect(row(/^Dammam/)).toBeVisible();

  // The server knows no such city, the app's own list does.
  await field.fill('jidda');
  await row(/^Jeddah/).click();
  await expect(
    list(page)
      .getByText(/, Jeddah$/)
      .first(),
  ).toBeVisible();
  await expect(list(page).getByText(/^(?!Jeddah).*, (Riyadh|Dammam)$/)).toHaveCount(0);
  const cityId = (await lastQuery(backEnd))?.cityId;
  expect(cityId).toMatch(/^\d+$/);

  await page.reload();
  await expect(page.getByRole('button', { name: 'Search for a city: Jeddah' })).toBeVisible();
  await expect(
    list(page)
      .getByText(/, Jeddah$/)
      .first(),
  ).toBeVisible();
  expect(await lastQuery(backEnd)).toMatchObject({ cityId, page: '0' });
});

test('Live list: it follows the clock and its room, also on a phone whose clock is wrong', async ({
  page,
  backEnd,
}) => {
  const steer = (id: number, what: string, more = {}) =>
    backEnd.steer('POST', 'auction', { id, do: what, ...more });
  await backEnd.steer('POST', 'clock', { aheadSeconds: -3600 });
  await steer(AUCTIONS.edited, 'endEdit');
  await steer(AUCTIONS.live, 'extend', { seconds: 1790 });
  await open(page, '/auctions', { language: 'en' });
  await page.getByRole('button', { name: 'Auction status' }).click();
  await page.getByRole('checkbox', { name: 'Live' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  // All others have hours left.
  const soon = list(page).getByText(/^\d+m\s\d+s$/);
  await expect(soon).toHaveText(/^2\dm\s\d+s$/);
  await expect.poll(() => lastQuery(backEnd)).toMatchObject({ type: 'live', seller: 'all' });

  await followed(backEnd);
  await steer(AUCTIONS.live, 'extend', { seconds: 59 });
  await expect(soon).toHaveText(/^0m\s\d+s$/);
  await steer(AUCTIONS.live, 'extend', { seconds: 300 });
  await expect(soon).toHaveText(/^4m\s\d+s$/);
  await steer(AUCTIONS.live, 'extend', { seconds: 3 });
  await expect(soon).toHaveCount(0);
  await expect(list(page).getByText('Ended')).toHaveCount(0);

  // Without a filter it stays, as one that has ended.
  await page.getByRole('button', { name: 'Live', exact: true }).click();
  await page.getByRole('button', { name: 'Clear' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect.poll(() => lastQuery(backEnd)).not.toHaveProperty('type');
  await steer(AUCTIONS.liveWithoutBids, 'extend', { seconds: 3 });
  await expect(list(page).getByText('Ended', { exact: true })).toBeVisible();

  const notice = list(page).getByText('This auction is being updated');
  await steer(GROUPS.centre, 'unapprove');
  await expect(notice).toBeVisible();
  await notice.click();
  await expect(page.getByText('All registrations and bids have been removed.')).toBeVisible();
  await page.getByRole('button', { name: 'Got it' }).click();
  await steer(GROUPS.centre, 'unapprove', { status: 'withdrawn' });
  await expect(notice).toBeHidden();
});

test('whoever was outbid in an auction that ends on the open list reads that, and where the deposit is', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await open(page, '/auctions', { language: 'en' });
  await expect(list(page)).toContainText(/440\s*SAR/);
  await followed(backEnd);
  for (const what of ['bid', 'close'])
    await backEnd.steer('POST', 'auction', { id: AUCTIONS.live, do: what });
  await expect(list(page)).toContainText('500 SAR returned');
  await expect(list(page)).toContainText(/480\s*SAR/);
});

test('a link opens a status once: the next way to the auctions keeps the one chosen since', async ({
  page,
  backEnd,
}) => {
  const tabs = [
    { id: 89, name: 'All', slug: 'all' },
    { id: 572, name: 'Live', slug: 'live' },
    { id: 573, name: 'Upcoming', slug: 'upcoming' },
  ];
  await backEnd.fault(AUCTION_TAB_URL, { status: 200, body: { status: true, data: tabs } });
  await start(page);
  await openLink(page, '/link/auction?tabType=live');
  const tab = (name: string) => page.getByRole('radio', { name, exact: true });
  await expect(tab('Live')).toBeChecked();
  await page.getByRole('button', { name: 'Seller' }).click();
  await tab('Upcoming').click();
  await expect.poll(() => lastQuery(backEnd)).toMatchObject({ type: 'upcoming' });
  await page.getByRole('button', { name: 'Apply' }).click();

  await goHome(page);
  await goTo(page, routes.AUCTION_LIST_PAGE_ROUTE, { fromHome: true });
  await expect(tab('Upcoming')).toBeVisible();
  await expect(tab('Upcoming')).toBeChecked();
  await expect(tab('Live')).not.toBeChecked();

  // One to a status that the city doesn't have is not kept for another day.
  await goHome(page);
  await openLink(page, '/link/auction?tabType=past&cityid=273');
  await expect(tab('Upcoming')).toBeVisible();
  await expect.poll(async () => (await shownPage(page)).params).not.toContain('past');
  await expect(tab('Upcoming')).toBeChecked();
  const seen = async () =>
    (await recorded(page, events.AUCTION_SRP_OPEN)).map(({ params }) => params.City_Selected);
  await expect.poll(seen).toEqual(['All of Saudi Arabia', 'Riyadh']);
});
