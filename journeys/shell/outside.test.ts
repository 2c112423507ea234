import type { Page } from '@playwright/test';
import { framed } from '../../src/platform/frames';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { recorded } from '../support/door';
import { expect, open, pressInFrame, signedIn, test } from '../support/test';

declare global {
  interface Window {
    told: unknown[];
  }
}

const ready = (page: Page) => expect(page.getByRole('tab', { name: 'المزيد' })).toBeVisible();

test('tells the analytics who does what, and never a token', async ({ page, backEnd }) => {
  const { token, refreshToken } = await signedIn(page, backEnd);
  await open(page);
  await page.getByRole('tab', { name: 'المزيد' }).click();
  await expect(page.getByRole('button', { name: 'English' })).toBeVisible();
  const events = await recorded(page);
  const common = { language: 'AR', login: 'true', platform: 'ANDROID' };
  expect(events.filter(({ kind }) => kind === 'event').at(-1)?.params).toMatchObject(common);
  for (const secret of [token, refreshToken, '500000001'])
    expect(JSON.stringify(events)).not.toContain(secret);
});

test('a stranger’s page cannot leave its frame, outside of which phones would give it the camera', async ({
  page,
  pageErrors,
}) => {
  const leave = "try { top.location = '/'; textContent = 'left' } catch { textContent = 'stays' }";
  const body = `<button onclick="${leave}">leave</button>`;
  await page.route('https://tour.example/', route => route.fulfill({ contentType: 'text/html', body }));
  await page.setContent(framed('https://tour.example/'));
  const tour = page.frameLocator('iframe').getByRole('button');
  await tour.click();
  await expect(tour).toHaveText('stays');
  // The browser tells of the refusal, too.
  expect(pageErrors.splice(0)).toHaveLength(1);
});

test.describe('a payment page', () => {
  /** Opens a page of the web as a screen does that waits for its result. */
  async function pay(page: Page, path: string) {
    await open(page);
    await ready(page);
    await page.evaluate(path => {
      window.told = [];
      const url = location.origin + path.replace('BACK', encodeURIComponent(`${location.origin}/web/home`));
      const callBackFunction = (...result: unknown[]) => window.told.push(result);
      window.testDoor.go('PAYMENT_WEBVIEW_PAGE_ROUTE', { url, fromMasterplan: true, callBackFunction });
    }, path);
    await expect(page.locator('iframe')).toBeVisible();
    await expect(page.getByRole('progressbar')).toHaveCount(0);
  }
  const told = (page: Page) => page.evaluate(() => window.told);
  const CHECKOUT = '/pages/payment/ar?checkoutId=c1&amount=100&back=BACK';

  for (const [name, link, result] of [
    ['paid', /^دفع/, [{ id: 'c1' }]],
    ['refused', /^رفض البطاقة/, [{ id: 'c1' }]],
    ['too late', /^انتهاء/, ['', true]],
  ] as const)
    test(`hands over one result when ${name}`, async ({ page }) => {
      await pay(page, CHECKOUT);
      await pressInFrame(page, page.frameLocator('iframe').getByRole('link', { name: link }));
      await expect(page.locator('iframe')).toHaveCount(0);
      expect(await told(page)).toEqual([result]);
    });

  test('hands over nothing when it goes to an address that only looks like the one to return to', async ({
    page,
  }) => {
    await pay(page, '/pages/document/ar/licence');
    const frame = page.frameLocator('iframe');
    await expect(frame.getByRole('heading').first()).toBeVisible();
    await frame.locator('body').evaluate(() => location.assign('/web/home-page?id=c1'));
    await page.waitForEvent('framenavigated', frame => frame.url().endsWith('/web/home-page?id=c1'));
    await page.frames().at(-1)?.waitForLoadState();
    expect(await told(page)).toEqual([]);
    await expect(page.locator('iframe')).toHaveCount(1);
  });
});

test('a push that is tapped opens its link, and so does the same one again', async ({ page, backEnd }) => {
  await open(page);
  await ready(page);
  const links = async () => (await backEnd.requests(RESOLVE_DEEPLINK_URL.split('?')[0])).length;
  for (const times of [1, 2]) {
    await page.evaluate(() =>
      window.testDoor.feedMessage('opened', { data: { deepLinkUrl: `${location.origin}/property/1` } }),
    );
    await expect.poll(links).toBe(times);
  }
});
