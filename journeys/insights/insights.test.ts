/*
 * Browser journeys through the price insights of a listing page: where the deal meter draws its
 * marker, what survives a switch between valuation and forecast, and how the lock treats a guest,
 * a new account and an expired session. The meter is checked by geometry, from the boxes of the
 * drawn elements. The lock tests go through openLocked, which switches paid insights on before the
 * listing opens, and compare the page with the requests that the back end has recorded.
 */
import type { Locator, Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { createWorld } from '../../sandbox/world/world';
import { SAVE_INSIGHTS_URL } from '../../src/services/endpoints/insights';
import { press } from '../support/find';
import { openListing } from '../support/listing';
import { expect, signedIn, test } from '../support/test';
import { openLocked } from './lock';

/**
 * The first match in the generated world, so the id follows the data. The truthy test on bedrooms
 * also rejects 0, and if nothing matches, the file fails while loading.
 */
const VALUED = createWorld().listings.find(
  ({ id, purpose, status, bedrooms }) =>
    id > EXAMPLES.bargain + 20 && purpose === 'sale' && status === 'available' && bedrooms,
)!.id;

const section = (page: Page) => page.getByTestId('priceInsights');

/**
 * An element that is not visible has no bounding box, and the destructuring then throws, so
 * callers wait for the meter's text first.
 */
async function centreOf(locator: Locator) {
  const { x, width } = (await locator.boundingBox())!;
  return { x: x + width / 2, width };
}

for (const { language, id, price, offset } of [
  { language: 'en', id: EXAMPLES.deal, price: '1.2M', offset: -14.04 },
  { language: 'ar', id: EXAMPLES.deal, price: '1.2M', offset: -14.04 },
  { language: 'ar', id: EXAMPLES.bargain, price: '900K', offset: -34 },
] as const)
  test(`${language}: the deal meter puts ${price} at ${offset} %`, async ({ page }) => {
    await openListing(page, id, language);
    await expect(section(page).getByText(`${price} `)).toBeVisible();
    // The Arabic page is mirrored, so the sign flips and both languages share one expected offset.
    // On a track 400 px wide, -14.04 % is 56.16 px left of the centre in English and 56.16 px
    // right of it in Arabic.
    const towardsEnd = language === 'ar' ? -1 : 1;
    const track = await centreOf(page.getByTestId('dealTrack'));
    const offsetOf = async (part: Locator) =>
      (towardsEnd * 100 * ((await centreOf(part)).x - track.x)) / track.width;
    expect(await offsetOf(page.getByTestId('dealMarker'))).toBeCloseTo(offset, 1);
    expect(await offsetOf(section(page).getByText(/\b1M /))).toBeCloseTo(-27, 1);
    // The lookbehind keeps "1.2M " from matching as "2M ".
    expect(await offsetOf(section(page).getByText(/(?<!\.)2M /))).toBeCloseTo(27, 1);
    // The bargain has no forecast to switch to.
    await expect(section(page).getByRole('radio')).toHaveCount(id === EXAMPLES.deal ? 2 : 0);
  });

test('a like outlasts the forecast, whose pointer shows both lines’ values', async ({ page }) => {
  await openListing(page, EXAMPLES.deal);
  await press(page, 'Looks right');
  await page.getByRole('radio', { name: 'Price forecast' }).click();
  await expect(section(page)).toContainText(/5-year return [\d.]+%/);
  await page.getByTestId('forecastChart').click();
  // The anchors and the count admit exactly two readings and no other text.
  await expect(page.getByTestId('forecastTooltip')).toHaveText(/^([\d,]+ SAR\/m²){2}$/);
  await page.getByRole('radio', { name: 'Valuation' }).click();
  await expect(page.getByRole('button', { name: 'Looks right' })).toHaveAttribute('aria-pressed', 'true');
});

test('a guest creates an account at the lock, spends the free views and is offered the plans', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await openLocked(page, backEnd);
  await press(page, 'Sign in for free views');
  await page.getByLabel('Mobile number').pressSequentially('500000003');
  await press(page, 'Continue');
  await page.getByLabel('Verification code').fill('1234');
  await page.getByLabel('Full name').fill('Ali Hassan');
  await page.getByRole('checkbox').click();
  await press(page, 'Continue');

  await expect(page.getByRole('heading', { name: 'Congratulations!' })).toBeVisible();
  await expect(page.getByTestId('insightsLock')).toContainText('2 free views left');
  await press(page, 'View insights');
  await expect(page.getByTestId('dealMarker')).toBeVisible();
  // Arrays must match in length, so this also proves that a single save was sent.
  expect(await backEnd.requests(SAVE_INSIGHTS_URL)).toMatchObject([
    { body: { isPaid: false, propertyId: EXAMPLES.deal }, headers: { module: 'post-property' } },
  ]);

  // Reopening the deal needs no press on the lock, so the second free view is still there for the
  // bargain. VALUED then finds none left and offers the plans.
  await openListing(page, EXAMPLES.deal);
  await expect(page.getByTestId('dealMarker').last()).toBeVisible();
  await openListing(page, EXAMPLES.bargain);
  await press(page, 'Unlock insights');
  await expect(page.getByTestId('insightsLock')).toHaveCount(0);
  await openListing(page, VALUED);
  await press(page, 'See the plans');
  await expect(page.getByRole('heading', { name: 'Choose a plan' })).toBeVisible();
});

test('an unlock in an expired session leaves the guest’s lock', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000004');
  await openLocked(page, backEnd);
  await expect(page.getByTestId('insightsLock')).toContainText('7 of 10 views left');
  // The fault comes after the lock has shown its count, so the listing opens normally and the
  // unlock is what meets the 401.
  await backEnd.fault(SAVE_INSIGHTS_URL, { status: 401 });
  await press(page, 'Unlock insights');
  await expect(page.getByText('7 of 10 views left')).toHaveCount(0);
  await expect.poll(() => backEnd.requests('user/logout')).toHaveLength(1);
  await openListing(page, EXAMPLES.deal);
  await expect(page.getByRole('button', { name: 'Sign in for free views' }).last()).toBeVisible();
});
