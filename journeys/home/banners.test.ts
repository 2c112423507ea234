import type { Page } from '@playwright/test';
import { AUCTIONS } from '../../sandbox/areas/auctions/seeds';
import { MATCHMAKER_STRAPI_URL } from '../../src/services/endpoints/banners';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, test } from '../support/test';

test.slow();

/** What the content service promotes on the home page. */
async function promote(page: Page, backEnd: BackEnd, dynamicBanner: object[]) {
  await backEnd.mend();
  await backEnd.fault(MATCHMAKER_STRAPI_URL, { body: { body_content: { dynamicBanner } } });
  // At the other launches a pop-up covers the page.
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await openAt(page, routes.HOME_PAGE_ROUTE, {});
  await expect(page.getByRole('heading', { name: 'Popular homes' })).toBeVisible();
}

test('only active banners take room, and one for an auction opens it', async ({ page, backEnd, server }) => {
  const entry = (name: string, isActive: boolean, more = {}) => ({
    uid: name,
    isActive,
    imageAltText: name,
    mobileImage: `${server}/content/images/en/finance.webp`,
    ruleData: { width: 375, height: 180 },
    webInApp: true,
    webInAppUrl: `${server}/web/en/business`,
    ...more,
  });
  const banner = (name: string) => page.getByRole('button', { name, exact: true });

  await promote(page, backEnd, [entry('Finance', true), entry('Valuation', false)]);
  await expect(banner('Finance')).toBeVisible();
  await expect(banner('Valuation')).toHaveCount(0);
  expect((await banner('Finance').boundingBox())?.width).toBe(390 - 2 * 16);

  const projects = page.getByRole('heading', { name: 'Projects', exact: true });
  /** Between the homes and the projects, where the banners stand. */
  const room = async () => {
    const home = await page.getByTestId(testIds.virediroCard).first().boundingBox();
    const next = await projects.boundingBox();
    return (next?.y ?? Number.NaN) - (home?.y ?? 0) - (home?.height ?? 0);
  };
  await promote(page, backEnd, [entry('Finance', false), entry('Valuation', false)]);
  await expect(projects).toBeVisible();
  await expect(banner('Finance')).toHaveCount(0);
  await expect.poll(room).toBeLessThan(48);

  const missing = { mobileImage: `${server}/content/images/en/missing.webp` };
  const refused = page.waitForResponse(missing.mobileImage);
  await promote(page, backEnd, [entry('Finance', true, missing)]);
  expect((await refused).status()).toBe(404);
  await expect(banner('Finance')).toHaveCount(0);
  await expect.poll(room).toBeLessThan(48);

  const auction = { uid: AUCTIONS.live, navigateToApp: routes.AUCTION_DETAILS_PAGE_ROUTE };
  await promote(page, backEnd, [entry('Auction', true, { banners: [{ bannerData: [auction] }] })]);
  await banner('Auction').click();
  await expect(page).toHaveURL(/auction-details?-page/);
  const asked = async () => (await backEnd.requests(`auctionId=${AUCTIONS.live}`)).length;
  await expect.poll(asked).toBeGreaterThan(0);
});
