import type { Page } from '@playwright/test';
import { button } from '../support/find';
import { goTo } from '../support/openAt';
import { expect, open, test } from '../support/test';

const LATE_PAGES = /latePages-\w+\.js/;
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const firstCard = (page: Page) => page.getByTestId('virediroCard').first();

test('pages that were never opened work offline', async ({ page, context }) => {
  const loaded = page.waitForEvent('requestfinished', request => LATE_PAGES.test(request.url()));
  await open(page, '/', { language: 'en' });
  await loaded;
  await context.setOffline(true);
  await tab(page, 'More').click();
  await expect(button(page, /عربي/)).toBeVisible();
});

test('a tab has its ground before its page has loaded', async ({ page }) => {
  let release = () => {};
  const held = new Promise<void>(done => {
    release = done;
  });
  await page.route(LATE_PAGES, route => held.then(() => route.continue()));
  await open(page, '/more', { language: 'en' });
  /** The colour at the screen's edge, where no card lies. */
  const ground = () =>
    page.evaluate(() =>
      document
        .elementsFromPoint(2, innerHeight / 2)
        .map(element => getComputedStyle(element).backgroundColor)
        .find(colour => colour !== 'rgba(0, 0, 0, 0)'),
    );
  await expect(page.getByRole('progressbar')).toBeVisible();
  const first = await ground();
  release();
  await expect(button(page, /عربي/)).toBeVisible();
  expect(await ground()).toBe(first);
});

test('a page that cannot load has a way back, and loads on reconnecting', async ({ page, context }) => {
  await page.route(LATE_PAGES, route => route.abort());
  await open(page, '/account-setting-page-route', { language: 'en' });
  await page.getByTestId('failedPage').getByRole('button', { name: 'Back' }).click();
  await expect(firstCard(page)).toBeVisible();

  await context.setOffline(true);
  await tab(page, 'More').click();
  await expect(page.getByTestId('failedPage')).toBeVisible();
  await page.unroute(LATE_PAGES);
  // The connection may be told of before it carries anything.
  await page.route(LATE_PAGES, route => route.abort(), { times: 1 });
  await context.setOffline(false);
  await expect(button(page, /عربي/)).toBeVisible();
});

test('a page loads though the connection returns while its last try is still to fail', async ({
  page,
  context,
}) => {
  let tries = 0;
  let cutOff = () => {};
  const end = new Promise<void>(done => {
    cutOff = done;
  });
  // Two before the page is opened and two for it, of which the last one hangs.
  await page.route(LATE_PAGES, async route => {
    tries++;
    if (tries > 4) return route.continue();
    if (tries === 4) await end;
    return route.abort();
  });
  await open(page);
  await expect.poll(() => tries).toBe(2);
  await context.setOffline(true);
  await tab(page, 'المزيد').click();
  await expect.poll(() => tries).toBe(4);
  await context.setOffline(false);
  cutOff();
  await expect(button(page, /English/)).toBeVisible({ timeout: 5000 });
});

test('a page that fails to render leaves the rest of the app working', async ({ page, pageErrors }) => {
  await open(page);
  await expect(firstCard(page)).toBeVisible();
  // React cannot render a record as a title.
  await goTo(page, 'NEW_HEADER_WEBVIEW', { url: new URL(page.url()).origin, headerTitle: { a: 1 } });
  await page.getByTestId('failedPage').getByRole('button').last().click();
  await expect(page.getByTestId('failedPage')).toBeHidden();
  await tab(page, 'المزيد').click();
  await expect(button(page, /English/)).toBeVisible();
  expect(pageErrors.splice(0)).not.toEqual([]);
});
