import type { Page } from '@playwright/test';
import { isFree, priced } from '../../sandbox/areas/listings/listings';
import { createWorld } from '../../sandbox/world/world';
import { PROPERTY_SCHEDULE_URL } from '../../src/services/endpoints/leads';
import { MUHAKATAT_LIST_URL } from '../../src/services/endpoints/plans';
import { button } from '../support/find';
import { expect, open, standStill, test } from '../support/test';

const { plans } = createWorld();
const southern = plans.filter(({ district }) => district.zone?.name.en === 'South Riyadh');
const residential = (maxPrice = Number.POSITIVE_INFINITY) =>
  southern.filter(({ plots }) =>
    priced(plots.filter(isFree)).some(({ use, price }) => use === 'residential' && price <= maxPrice),
  );

const results = (page: Page, { length }: unknown[]) => page.getByText(new RegExp(`^${length} results?$`));

test.slow();

test('the filters of the plan list tell the truth', async ({ page, backEnd }) => {
  await open(page, '/projects', { language: 'en' });
  const toPlans = () => page.getByRole('tab', { name: 'Master plans' }).click();
  const cards = page.getByTestId('masterPlanListCard');

  const retry = button(page, /try again|retry/i);
  await backEnd.fault(MUHAKATAT_LIST_URL, { status: 500, delayMs: 1000, times: 2 });
  // It fails while nobody sees it.
  const refused = page.waitForResponse(`**${MUHAKATAT_LIST_URL}*`);
  await toPlans();
  await page.getByRole('tab', { name: 'Projects' }).first().click();
  await refused;
  await toPlans();
  await expect.poll(async () => (await backEnd.requests(MUHAKATAT_LIST_URL)).length).toBe(2);
  await retry.click();
  await expect(results(page, plans)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Master plans in Saudi Arabia' })).toBeVisible();

  await button(page, /All of Saudi Arabia/).click();
  const places = page.getByRole('dialog', { name: 'Location' });
  await places.getByRole('searchbox').fill('yanbu');
  await places.getByText('Yanbu').click();
  await expect(page.getByText('There are no master plans in Yanbu yet').last()).toBeVisible();
  await places.getByRole('searchbox').fill('الرياض');
  await places.getByText('Riyadh').click();
  await expect(places.getByText('All of Riyadh')).toBeVisible();
  await places.getByText('South Riyadh').click();
  const heading = page.getByRole('heading', { name: 'Master plans in South Riyadh' });
  await expect(heading).toBeVisible();
  await expect(results(page, southern)).toBeVisible();

  await button(page, /Purpose/).click();
  await page.getByRole('checkbox', { name: 'Residential' }).click();
  expect(residential().length).toBeLessThan(southern.length);
  await expect(results(page, residential())).toBeVisible();

  const cheap = residential(900_000);
  const show = button(page, RegExp(`Show ${cheap.length} master plan`));
  const narrow = async () => {
    await button(page, /Filters/).click();
    await button(page, /Maximum price/).click();
    await page.getByRole('radio', { name: 'SAR 900,000', exact: true }).click();
    await expect(show).toBeVisible();
  };
  await narrow();
  await page.goBack();
  await expect(results(page, residential())).toBeVisible();
  // The list stays as it was, in the place to which somebody has scrolled.
  expect((await backEnd.bodies(MUHAKATAT_LIST_URL)).at(-1)).toMatchObject({ includeProperties: false });
  await narrow();
  await show.click();
  await expect(results(page, cheap)).toBeVisible();

  await page.reload();
  await toPlans();
  await expect(heading).toBeVisible();
  await expect(button(page, /Residential/)).toBeVisible();
  await expect(results(page, cheap)).toBeVisible();

  // The list is virtual, so its cards are collected while it scrolls.
  const titles = new Set<string>();
  await cards.first().hover();
  await expect(async () => {
    for (const text of await cards.allInnerTexts()) titles.add(text.match(/\w+ Plan/)?.[0] ?? '');
    await page.mouse.wheel(0, 600);
    expect([...titles].sort()).toEqual([...new Set(cheap.map(({ title }) => title.en))].sort());
  }).toPass();
});

test('a guest sorts the plans and shows interest in one, in Arabic', async ({ page, backEnd }) => {
  await open(page, '/projects');
  await page.getByRole('tab', { name: 'المخططات' }).click();
  await page.getByRole('button', { name: 'الترتيب' }).click();
  await page.getByRole('radio').nth(2).click();
  await expect
    .poll(async () => (await backEnd.requests(MUHAKATAT_LIST_URL)).at(-1)?.body)
    .toMatchObject({ sort: 'lowestPrice' });

  const interest = page.getByRole('button', { name: /اهتمام/ }).first();
  await page.getByTestId('masterPlanListCard').first().hover();
  await expect(async () => {
    if (!(await interest.isVisible())) await page.mouse.wheel(0, 600);
    await expect(interest).toBeVisible({ timeout: 1000 });
  }).toPass();
  await standStill(interest);
  await interest.click();
  const form = page.getByTestId('interestForm');
  await form.getByRole('textbox').first().fill('سارة أحمد');
  await form.getByLabel('رقم الجوال').fill('501234567');
  await form.getByRole('button', { name: /إرسال/ }).click();
  await expect(form.getByRole('alert')).toBeVisible();
  const [sent] = await backEnd.requests(PROPERTY_SCHEDULE_URL);
  const { Property_Id } = (sent?.body ?? {}) as { Property_Id?: number };
  expect(plans.find(({ id }) => id === Property_Id)?.master).toBe(true);
});
