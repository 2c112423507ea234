import type { Page, Route } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { routes } from '../../src/services/names/routes';
import { goTo, start } from '../support/openAt';
import { expect, test } from '../support/test';
import { onSlowLine } from '../support/traffic';

test.slow();

/** Past the start, whose scripts and typefaces a phone has in its app. */
async function startSlowly(page: Page, language: 'ar' | 'en') {
  await start(page, language);
  await page.waitForFunction(() => 'testDoor' in globalThis);
  // Those of the other language are declared last. On the slow line they would hold up what the page asks for.
  const lastOf = language === 'ar' ? 'Jost-Black' : 'NotoKufiArabic-Black';
  await page.waitForFunction(
    last =>
      [...document.fonts].some(
        ({ family, unicodeRange }) => family === last && unicodeRange === 'U+0-10FFFF',
      ),
    lastOf,
  );
  // Apart, because waiting for a function doesn't wait for what it promises.
  await page.evaluate(async () => {
    await Promise.all([...document.fonts].map(face => face.load()));
  });
  return onSlowLine(page);
}

for (const language of ['ar', 'en'] as const)
  test(`${language}: a listing loads what is in view, and the rest as somebody comes to it`, async ({
    page,
  }) => {
    const line = await startSlowly(page, language);
    await goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.deal } });
    const rail = page.getByTestId('nearbySection');
    await rail.getByTestId('virediroCard').first().waitFor();
    await line.settled();
    const others = () => line.photos().filter(url => !url.includes(`/${EXAMPLES.deal}/`));
    expect(others(), 'photos out of view').toEqual([]);
    expect(line.sizes().all, JSON.stringify(line.sizes())).toBeLessThan(200);

    await rail.scrollIntoViewIfNeeded();
    const photos = rail.locator('img[src*="/images/"]');
    await expect(photos.first()).toBeVisible();
    await line.settled();
    const [some, cards] = [await photos.count(), await rail.getByTestId('virediroCard').count()];
    expect(some).toBeLessThan(cards);
    // The keyboard leads on in the row, as a finger does.
    await rail.getByTestId('virediroCard').first().getByRole('link').first().focus();
    await expect(photos).toHaveCount(cards);
    await line.settled();
    const names = line.photos().map(photo => photo.replace(/\/(w|width)=[^/]*$/, ''));
    expect(names, 'no photo comes in two sizes').toEqual([...new Set(names)]);
  });

test('the home page loads few photos beyond those in view', async ({ page }) => {
  const line = await startSlowly(page, 'ar');
  await goTo(page, routes.HOME_PAGE_ROUTE);
  await page.getByTestId('virediroCard').first().waitFor();
  await line.settled();
  expect(line.photos().length, line.photos().join('\n')).toBeLessThan(12);
  expect(line.sizes().all, JSON.stringify(line.sizes())).toBeLessThan(400);
});

test("a tapped photo shows at once in the size at hand, and a slide's time begins when its photo has come", async ({
  page,
}) => {
  await start(page);
  await goTo(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.deal } });
  const photo = page.getByTestId('mediaCarousel').getByRole('button', { name: 'Photo 1' });
  await expect(photo.locator('img[src*="/images/"]')).toBeVisible();
  const large = new Promise<Route>(hold => page.route(/h=533/, hold, { times: 1 }));
  await photo.click();
  const gallery = page.getByTestId('gallery');
  await expect(gallery.locator('img[src*="/images/"]').first()).toBeVisible();
  // Longer than a slide lasts.
  await page.waitForTimeout(6000);
  const cameAt = Date.now();
  await (await large).continue();
  await expect(gallery.getByRole('img', { name: /^2 of/ })).toBeVisible();
  expect(Date.now() - cameAt).toBeGreaterThan(4000);
});
