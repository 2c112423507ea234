import type { Page } from '@playwright/test';
import { PROPERTIES_FILTER_URL } from '../../src/services/endpoints/listings';
import { MAPBOX_PROPERTIES_FILTER_URL as PINS } from '../../src/services/endpoints/maps';
import { testIds } from '../../src/services/names/testIds';
import { button } from '../support/find';
import { type BackEnd, expect, open, test } from '../support/test';

test.slow();

const pill = (page: Page, name: string | RegExp) =>
  page.getByRole('group', { name: 'Filters' }).getByRole('button', { name, exact: true });
const list = (page: Page) => page.getByTestId('projects');
const cards = (page: Page) => list(page).getByTestId(testIds.virediroCard);
const total = (page: Page) => list(page).getByText(/^\d+ results?$/);

type Query = Record<string, unknown>;
const lastQuery = async (backEnd: BackEnd) =>
  (await backEnd.requests(PROPERTIES_FILTER_URL))
    .map(({ body }) => body as Query)
    .findLast(body => body.project === true && body.includeProperties);

/** The last request holds `expected`, and the list shows the back end's count for it. */
async function expectProjects(page: Page, backEnd: BackEnd, expected: Query) {
  await expect.poll(() => lastQuery(backEnd)).toMatchObject(expected);
  const { data } = await backEnd.ask(PROPERTIES_FILTER_URL, { ...(await lastQuery(backEnd)), page: 0 });
  await expect(total(page)).toHaveText(new RegExp(`^${data.count} `));
  await expect(cards(page).first()).toBeVisible();
  return { count: data.count as number };
}

async function quickFilter(
  page: Page,
  name: string,
  choose: (sheet: ReturnType<Page['getByRole']>) => Promise<void>,
) {
  await pill(page, name).click();
  const sheet = page.getByRole('dialog');
  await choose(sheet);
  await sheet.getByRole('button', { name: 'Apply' }).click();
  await expect(sheet).toBeHidden();
}

test('a city, quick filters and an order narrow the projects, and survive a reload', async ({
  page,
  backEnd,
}) => {
  await open(page, '/projects', { language: 'en' });
  const all = await expectProjects(page, backEnd, { page: 0, type: 'residential' });
  expect(all.count).toBeGreaterThan(10);
  await expect(async () => {
    await cards(page).last().scrollIntoViewIfNeeded();
    expect(await lastQuery(backEnd)).not.toMatchObject({ page: 0 });
  }).toPass();

  await pill(page, /Saudi/).click();
  await page.getByPlaceholder('Search for a city').fill('(');
  await expect(page.getByRole('dialog').getByRole('button', { name: /\(\d+\)/ })).toHaveCount(0);
  await page.getByPlaceholder('Search for a city').fill('riy');
  const riyadh = button(page, /^Riyadh \(\d+\)$/);
  const [promised] = (await riyadh.innerText()).match(/\d+/) ?? [];
  await riyadh.click();
  await expect(list(page).getByRole('heading').first()).toHaveText(/Riyadh$/);
  await expect(total(page)).toHaveText(`${promised} results`);

  await quickFilter(page, 'Property type', sheet =>
    sheet.getByRole('checkbox', { name: 'Apartment' }).click(),
  );
  await quickFilter(page, 'Bedrooms', sheet => sheet.getByRole('checkbox', { name: '3' }).click());
  await quickFilter(page, 'Budget', sheet =>
    sheet.getByRole('slider', { name: 'Maximum' }).press('ArrowDown'),
  );
  await expect(pill(page, 'Filters 3')).toBeVisible();
  const filters = {
    propertyTypeData: ['apartment'],
    bedroomsCount: [3],
    priceRange: [{ min: 0, max: 10_000_000 }],
  };
  const narrowed = await expectProjects(page, backEnd, { ...filters, page: 0 });
  expect(narrowed.count).toBeLessThan(Number(promised));

  // Closing a sheet without Apply changes nothing.
  await pill(page, 'Bedrooms').click();
  await page.getByRole('checkbox', { name: '2' }).click();
  await button(page, 'Close').click();

  await button(page, /^(Sort|Most relevant)/).click();
  await page.getByRole('radio', { name: 'Lowest price' }).click();
  await expect(button(page, 'Lowest price')).toBeVisible();
  await expectProjects(page, backEnd, { ...filters, sort: expect.any(String) });
  const sorted = await lastQuery(backEnd);

  await expect.poll(() => page.evaluate(() => localStorage.getItem('root'))).toContain('lowestPrice');
  await backEnd.steer('DELETE', 'log');
  await page.reload();
  await expect(pill(page, 'Riyadh')).toBeVisible();
  await expect(pill(page, 'Filters 3')).toBeVisible();
  await expectProjects(page, backEnd, sorted ?? {});
});

test('the category, the map and the master plans change what the tab offers', async ({ page, backEnd }) => {
  await backEnd.fault(PROPERTIES_FILTER_URL, { status: 500 });
  await open(page, '/projects', { language: 'en' });
  await expect(list(page).getByRole('alert')).toBeVisible();
  await backEnd.mend();
  await list(page).getByRole('button').click();
  await expectProjects(page, backEnd, { page: 0 });

  await button(page, 'Map').click();
  await expect(page.getByTestId('map')).toBeVisible({ timeout: 20_000 });
  await pill(page, /Saudi/).click();
  await button(page, /^Riyadh \(/).click();
  await expect(page.getByTestId('priceMarker').first()).toBeVisible({ timeout: 20_000 });
  expect((await backEnd.requests(PINS)).at(-1)?.body).toMatchObject({ isProjectOnlySRP: true });
  await button(page, 'List').click();
  await expect(list(page).getByRole('heading').first()).toHaveText(/Riyadh$/);
  // The rows out of sight follow a moment later.
  const scroll = () =>
    list(page).evaluate(box => {
      box.scrollTop = 900;
      return box.scrollTop;
    });
  await expect.poll(scroll).toBe(900);
  await button(page, 'Map').click();
  await expect(page.getByTestId('map')).toBeVisible();
  await page.goBack();
  await expect(list(page).getByRole('heading').first()).toHaveText(/Riyadh$/);
  expect(await list(page).evaluate(box => box.scrollTop)).toBe(900);

  await button(page, 'Map').click();
  await pill(page, 'Filters').click();
  const filters = page.getByRole('dialog');
  await filters.getByRole('switch', { name: 'Commercial properties only' }).click();
  await filters.getByRole('button', { name: /^(Show|Apply)/ }).click();
  await expectProjects(page, backEnd, { type: 'commercial' });
  await expect(button(page, 'Map')).toHaveCount(0);
  await expect(pill(page, 'Property type')).toBeVisible();
  await expect(pill(page, 'Bedrooms')).toBeHidden();

  await list(page).evaluate(box => box.scrollTo(0, 300));
  await page.getByRole('tab', { name: 'Master plans' }).click();
  await expect(page.getByRole('tab', { name: 'Master plans' })).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Purpose')).toBeVisible();
  await expect(button(page, 'Property type')).toBeHidden();
  await expect(list(page)).toBeHidden();
  await page.getByRole('tab', { name: 'Projects' }).first().click();
  await expect(list(page)).toBeVisible();
  expect(await list(page).evaluate(box => box.scrollTop)).toBe(300);
});
