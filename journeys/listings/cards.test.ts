import type { Page } from '@playwright/test';
import { SEARCH_AUTO_SUGGEST } from '../../src/services/endpoints/places';
import { recorded } from '../support/door';
import { lastSearch } from '../support/searched';
import { expect, open, standStill, test } from '../support/test';

const WORDS = {
  en: {
    city: 'Riyadh',
    show: 'Show homes',
    districts: 'Top districts in Riyadh',
    types: 'What kind of home?',
    budgets: 'What is your budget?',
    villa: 'Villa / townhouse',
    budget: 'Over 2 million',
    apply: 'Apply',
  },
  ar: {
    city: 'الرياض',
    show: 'عرض العقارات',
    districts: 'أبرز أحياء الرياض',
    types: 'ما نوع العقار؟',
    budgets: 'ما ميزانيتك؟',
    villa: 'فيلا / تاون هاوس',
    budget: 'أكثر من مليونين',
    apply: 'تطبيق',
  },
} as const;

/** Below which row each card stood that was used, as the app reports it. */
const positions = async (page: Page) =>
  (await recorded(page)).flatMap(({ params }) => params.filter_position ?? []);

/** Goes down the results, from their beginning, until a card shows. */
async function findCard(page: Page, title: string) {
  const heading = page.getByRole('heading', { name: title });
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, -20_000);
  await expect(async () => {
    if (!(await heading.isVisible())) await page.mouse.wheel(0, 500);
    await expect(heading).toBeVisible({ timeout: 100 });
  }).toPass({ intervals: [0] });
  await standStill(heading);
  return heading.locator('..');
}

for (const language of ['en', 'ar'] as const) {
  const { city, show, districts, types, budgets, villa, budget, apply } = WORDS[language];

  test(`${language}: each card between the results changes the search and makes room for the next`, async ({
    page,
    backEnd,
  }) => {
    await open(page, '/search-revamp-route?parentScreen=SRP+List', { language });
    const near = page.waitForResponse(response => response.url().includes(SEARCH_AUTO_SUGGEST));
    await page.getByRole('button', { name: city }).first().click();
    const [first, second] = (await (await near).json()).data.allCities;
    await page.getByRole('button', { name: show }).click();

    const ofTypes = await findCard(page, types);
    await ofTypes.getByRole('checkbox', { name: villa, exact: true }).click();
    await ofTypes.getByRole('button', { name: apply }).click();
    await expect.poll(() => lastSearch(backEnd)).toMatchObject({ propertyTypeData: ['villa-townhouse'] });

    const ofBudgets = await findCard(page, budgets);
    await ofBudgets.getByRole('radio', { name: budget }).click();
    await ofBudgets.getByRole('button', { name: apply }).click();
    await expect.poll(() => lastSearch(backEnd)).toMatchObject({ priceRange: [{ min: 2_000_000 }] });

    const ofDistricts = await findCard(page, districts);
    for (const { srpTitle } of [first, second])
      await ofDistricts.getByRole('checkbox', { name: srpTitle, exact: true }).click();
    await ofDistricts.getByRole('button', { name: apply }).click();
    await expect
      .poll(() => lastSearch(backEnd))
      .toMatchObject({
        propertyTypeData: ['villa-townhouse'],
        priceRange: [{ min: 2_000_000 }],
        districtId: [first.districtId, second.districtId],
      });
    // The budgets had moved up to where the types were.
    await expect.poll(() => positions(page)).toEqual(['8th', '8th', '5th']);
  });
}
