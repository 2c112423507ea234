import type { Page } from '@playwright/test';
import { PROPERTIES_FILTER_URL_V5 } from '../../src/services/endpoints/listings';
import { SEARCH_TEXT_URL } from '../../src/services/endpoints/places';
import { holdBack } from '../support/moments';
import { expect, open, test } from '../support/test';

const sentence = (page: Page) => page.getByRole('textbox', { name: 'What are you looking for?' });
const send = (page: Page) => page.getByRole('button', { name: 'Search', exact: true }).last().click();

const openSearch = (page: Page) =>
  page
    .getByRole('button', { name: /^Search/ })
    .first()
    .click();

async function say(page: Page, text: string) {
  await openSearch(page);
  await page.getByRole('tab', { name: /In your words/ }).click();
  await sentence(page).fill(text);
  await send(page);
}

test('a sentence is a search of its own: nothing is left of the rent search before it', async ({
  page,
  backEnd,
}) => {
  await open(page, '/', { language: 'en' });
  await say(page, 'apartment for rent in Jeddah under 60,000');
  await expect(page.getByRole('heading', { name: 'Homes for rent in Jeddah' })).toBeVisible();
  await say(page, 'villa for sale in Riyadh');
  await expect(page.getByRole('heading', { name: 'Homes for sale in Riyadh' })).toBeVisible();

  const { data } = await backEnd.ask(PROPERTIES_FILTER_URL_V5, {
    propertyFor: 'sale',
    cityId: 273,
    propertyTypeData: ['villa-townhouse'],
    includeProperties: false,
  });
  expect(data.count).toBeGreaterThan(0);
  await expect(page.getByText(`${data.count.toLocaleString('en')} results`)).toBeVisible();

  // It waits in its box, to be added to, until somebody searches by place.
  await openSearch(page);
  await expect(sentence(page)).toBeFocused();
  await page.keyboard.type(' with a pool');
  await expect(sentence(page)).toHaveValue('villa for sale in Riyadh with a pool');
  await page.getByRole('tab', { name: 'By place' }).click();
  await page.getByRole('button', { name: 'Show homes' }).click();
  await openSearch(page);
  await expect(page.getByRole('tab', { name: 'By place' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: /In your words/ }).click();
  await expect(sentence(page)).toHaveValue('');
});

test('a sentence that nobody understands stays, to be said in other words', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  await say(page, 'something nice');
  await expect(page.getByText(/could not be understood/)).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(sentence(page)).toHaveValue('something nice');
  await sentence(page).fill('something nice in Abha');
  await send(page);
  await expect(page.getByRole('heading', { name: 'Homes for sale in Abha' })).toBeVisible();
});

test('an answer that comes after the search was closed changes nothing', async ({ page }) => {
  const letGo = await holdBack(page, SEARCH_TEXT_URL);
  await open(page, '/', { language: 'en' });
  const answer = page.waitForResponse(response => response.url().includes(SEARCH_TEXT_URL));
  await say(page, 'villa for rent in Riyadh');
  await expect(page.getByRole('tab', { name: 'By place' })).toBeDisabled();
  await page.getByRole('button', { name: 'Close' }).click();
  letGo();
  await (await answer).finished();

  const title = page.getByRole('heading', { name: 'Homes for sale in Saudi Arabia' });
  await expect(title).toBeVisible();
  // The search opens where it was left, ready for the next sentence.
  await openSearch(page);
  await expect(sentence(page)).toHaveValue('villa for rent in Riyadh');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(title).toBeVisible();
});
