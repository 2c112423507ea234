import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { NEAR_BY_PROPERTY_URL, SIMILER_PROPERTY_URL } from '../../src/services/endpoints/listings';
import { openListing } from '../support/listing';
import { type BackEnd, expect, test } from '../support/test';

const section = (page: Page, name: 'similar' | 'nearby') =>
  page.getByTestId('detailPage').last().getByTestId(`${name}Section`);

/** The radius and page of each request for nearby listings, without those for their count. */
async function pagesAsked(backEnd: BackEnd) {
  const bodies = (await backEnd.requests(NEAR_BY_PROPERTY_URL)).map(
    ({ body }) => body as Record<string, number>,
  );
  return bodies.flatMap(({ distance, page, pageSize }) => (pageSize ? `${distance} km, page ${page}` : []));
}

async function pickRadius(page: Page, backEnd: BackEnd, key: string, distance: number) {
  const query = { property_id: EXAMPLES.deal, distance, pageSize: 0 };
  const { count } = (await backEnd.ask(NEAR_BY_PROPERTY_URL, query)).data;
  await page.getByTestId('radius').last().click();
  await page.getByRole('dialog').getByRole('slider').press(key);
  await page.getByRole('button', { name: `Show ${count} home` }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('the radius is picked on the rail or in the full list, which pages and hands it back', async ({
  page,
  backEnd,
}) => {
  await openListing(page, EXAMPLES.deal);
  await expect(section(page, 'nearby').getByTestId('virediroCard')).toHaveCount(5);
  await pickRadius(page, backEnd, 'ArrowLeft', 4);
  await section(page, 'nearby').getByRole('button', { name: 'See all' }).click();
  await expect(page.getByRole('heading', { name: 'Nearby homes', exact: true })).toBeVisible();
  await expect(page.getByTestId('radius').last()).toContainText('4 km');
  expect(await pagesAsked(backEnd)).toEqual(['5 km, page 0', '4 km, page 0']);

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    expect(await pagesAsked(backEnd)).toContain('4 km, page 1');
  }).toPass();
  await pickRadius(page, backEnd, 'ArrowLeft', 3);
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(section(page, 'nearby').getByTestId('radius')).toContainText('3 km');
  await expect
    .poll(async () => (await pagesAsked(backEnd)).slice(-2))
    .toEqual(['3 km, page 0', '3 km, page 0']);
});

test('similar homes take each other’s place, and the first page keeps its own rail', async ({
  page,
  backEnd,
}) => {
  await openListing(page, EXAMPLES.deal);
  const cards = () => section(page, 'similar').getByTestId('virediroCard');
  await expect(cards()).toHaveCount(5);
  const own = await cards().allTextContents();
  for (const opened of [2, 3]) {
    await cards().first().getByRole('link').last().click();
    await expect.poll(async () => (await backEnd.requests(SIMILER_PROPERTY_URL)).length).toBe(opened);
    await expect(page.getByTestId('detailPage')).toHaveCount(2);
  }

  await backEnd.fault(SIMILER_PROPERTY_URL, { status: 500 });
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByTestId('detailPage')).toHaveCount(1);
  await expect(cards()).toHaveText(own);
  await section(page, 'similar').getByRole('button', { name: 'See all' }).click();
  await expect(page.getByRole('heading', { name: 'Similar homes' }).last()).toBeVisible();
  await expect(page).toHaveURL(/expand/i);
});

test('a nearby home opens over the page, which is back at its top on return', async ({ page }) => {
  await openListing(page, EXAMPLES.deal);
  await section(page, 'nearby').getByTestId('virediroCard').first().getByRole('link').last().click();
  await expect(page.getByTestId('detailPage')).toHaveCount(2);
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByTestId('detailPage')).toHaveCount(1);
  await expect(page.getByTestId('detailBlocks')).toHaveJSProperty('scrollTop', 0);
});
