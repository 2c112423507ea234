import type { Locator, Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { INSIGHTS_VIEW_URL, SAVE_INSIGHTS_URL } from '../../src/services/endpoints/insights';
import { openListing } from '../support/listing';
import { type BackEnd, expect, signedIn, test } from '../support/test';

const section = (page: Page) => page.getByTestId('priceInsights');
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function centreOf(locator: Locator) {
  const { x, width } = (await locator.boundingBox())!;
  return { x: x + width / 2, width };
}

/** Switches paid insights on, and opens a listing once the content service's texts have arrived. */
async function openLocked(page: Page, backEnd: BackEnd) {
  const texts = { aiMonetisationFlag: { showAiMonetisationFlag: true } };
  await backEnd.steer('POST', 'content', { slug: 'strapiConstants', locale: 'en', texts });
  await openListing(page, EXAMPLES.deal, 'en', () =>
    page.waitForFunction(() => localStorage.getItem('SERVER_TRANSLATIONS')),
  );
}

for (const { language, id, price, offset } of [
  { language: 'en', id: EXAMPLES.deal, price: '1.2M', offset: -14.04 },
  { language: 'ar', id: EXAMPLES.deal, price: '1.2M', offset: -14.04 },
  { language: 'ar', id: EXAMPLES.bargain, price: '900K', offset: -34 },
] as const)
  test(`${language}: the deal meter puts ${price} at ${offset} %`, async ({ page }) => {
    await openListing(page, id, language);
    await expect(section(page).getByText(`${price} `)).toBeVisible();
    const towardsEnd = language === 'ar' ? -1 : 1;
    const track = await centreOf(page.getByTestId('dealTrack'));
    const offsetOf = async (part: Locator) =>
      (towardsEnd * 100 * ((await centreOf(part)).x - track.x)) / track.width;
    expect(await offsetOf(page.getByTestId('dealMarker'))).toBeCloseTo(offset, 1);
    expect(await offsetOf(section(page).getByText(/\b1M /))).toBeCloseTo(-27, 1);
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
  await expect(page.getByTestId('forecastTooltip')).toHaveText(/^([\d,]+ SAR\/m²){2}$/);
  await page.getByRole('radio', { name: 'Valuation' }).click();
  await expect(page.getByRole('button', { name: 'Looks right' })).toHaveAttribute('aria-pressed', 'true');
});

test('a guest creates an account at the lock and spends a free view', async ({ page, backEnd }) => {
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
  expect(await backEnd.requests(SAVE_INSIGHTS_URL)).toMatchObject([
    { body: { isPaid: false, propertyId: EXAMPLES.deal }, headers: { module: 'post-property' } },
  ]);
});

test('without views the lock leads to the plans, and bought views show on return', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000005');
  await openLocked(page, backEnd);
  await press(page, 'See the plans');
  const data = { totalViews: 10, remaingViews: '10', propertyIds: [] };
  await backEnd.fault(INSIGHTS_VIEW_URL, { body: { status: true, data } });
  await page.goBack();
  await expect(page.getByTestId('insightsLock')).toContainText('10 of 10 views left');
  expect(await backEnd.requests(SAVE_INSIGHTS_URL)).toEqual([]);
});
