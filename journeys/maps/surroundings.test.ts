import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { createWorld } from '../../sandbox/world/world';
import { button } from '../support/find';
import { openListing } from '../support/listing';
import { atRest, map } from '../support/map';
import { openAt } from '../support/openAt';
import { expect, test } from '../support/test';

test.slow();

const chip = (page: Page, name: string) => page.getByRole('checkbox', { name });

async function openSurroundings(page: Page) {
  const params = { _apiData: { id: 1, location: { lat: 24.806, lon: 46.598 } }, isPDPRevamped: true };
  await openAt(page, 'SURROUND_AREA_MAP', params);
  await atRest(page);
}

test('nearby places, and the route to one of them', async ({ page, backEnd }) => {
  const askedTypes = async () => (await backEnd.requests('nearbysearch')).map(({ query }) => query.types);
  await openSurroundings(page);
  await expect.poll(askedTypes).toEqual(['store']);
  await expect(page.getByTestId(/^place-/)).toHaveCount(0);

  await backEnd.fault('nearbysearch', { delayMs: 500 });
  await chip(page, 'Restaurants').click();
  await chip(page, 'Mosques').click();
  await expect(page.getByTestId('place-restaurant').first()).toBeVisible();
  const mosque = button(page, 'Al Noor Mosque, Al Malqa');
  await mosque.press('Enter');
  const callout = page.getByTestId('routeCallout');
  await expect(callout).toHaveText(/^Al Noor Mosque, Al Malqa\d+\.\d\d min\d+\.\d\d km$/);
  await atRest(page);
  await expect(mosque).toBeInViewport();

  await chip(page, 'Mosques').click();
  await expect(callout).toHaveCount(0);
  await chip(page, 'Mosques').click();
  await expect(callout).toBeVisible();
  expect(await askedTypes()).toEqual(['store', 'restaurant', 'mosque']);
  expect(await backEnd.requests('directions')).toHaveLength(1);
});

test('the route to a searched place needs no chip, and a failure leaves no line', async ({
  page,
  backEnd,
}) => {
  await openSurroundings(page);
  const field = page.getByPlaceholder('Search for a place');
  await field.fill('hittin hosp');
  await button(page, 'Hittin Hospital, Riyadh').click();
  await expect(page.getByTestId('routeCallout')).toContainText('Hittin Hospital');
  await expect(field).toHaveValue('Hittin Hospital');

  await backEnd.fault('directions', { status: 500 });
  await field.fill('yasmin plaza');
  await button(page, 'Al Yasmin Plaza, Riyadh').click();
  await expect(page.getByTestId('routeCallout')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'Al Yasmin Plaza' })).toBeAttached();
});

/**
 * How many levels the map can be zoomed in. The listing's marker is moved 100 pixels aside; then
 * each zoom step about the map's centre doubles its distance from there.
 */
async function zoomStepsLeft(page: Page, marker: string, centre: string) {
  const canvas = map(page).locator('canvas');
  const x = () =>
    map(page)
      .getByRole('img', { name: marker })
      .evaluate(element => {
        const { left, width } = element.getBoundingClientRect();
        return left + width / 2 - innerWidth / 2;
      });
  await button(page, centre).waitFor();
  // The map flies to the listing as it opens, and on a busy machine it may rest for a moment before.
  await atRest(page);
  await button(page, centre).click();
  await atRest(page);
  await canvas.press('ArrowLeft');
  await expect.poll(async () => Math.round(await x())).toBe(100);
  for (let step = 0; step < 6; step++) {
    await canvas.press('+');
    await atRest(page);
  }
  return Math.round(Math.log2((await x()) / 100));
}

test('an approximate listing shows its area and deed, and cannot be zoomed in on', async ({ page }) => {
  const { id } = createWorld().listings.find(({ media }) => !media.images.length)!;
  await openListing(page, id, 'ar');
  const deed = page.getByTestId('deedLocation');
  await deed.scrollIntoViewIfNeeded();
  const text = deed.getByText(/^القطعة/);
  const short = (await text.innerText()).replace(/[\u202A\u202C]/g, '');
  await deed.getByRole('button', { name: 'عرض المزيد' }).click();
  await expect(text).toContainText('بمدينة');
  expect(short).toBe(`${(await text.innerText()).slice(0, 45).trim()}...`);
  await expect(page.getByText('الموقع المعروض تقريبي')).toBeVisible({ timeout: 20_000 });

  await page.getByTestId('mapPreview').click();
  expect(await zoomStepsLeft(page, 'المنطقة المحيطة بالعقار', 'توسيط الخريطة')).toBe(0);
});

test('an exact listing shows its pin, and zooms from 15 to 20', async ({ page }) => {
  await openListing(page, EXAMPLES.detailed);
  await button(page, 'Open the map').click();
  expect(await zoomStepsLeft(page, 'The property’s location', 'Centre the map')).toBe(5);
  await expect(page.getByText('Showing the approximate location')).toHaveCount(0);
});
